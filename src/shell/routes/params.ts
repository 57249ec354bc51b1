import type { NavigatorScreenParams } from '@react-navigation/native';
import type { RouteName } from './names';

/** The tabs, under the same names for every role. */
export type TabParams = {
  Home: undefined;
  Task: { taskType?: string; key?: string } | undefined;
  Collage: undefined;
  Profile: undefined;
};

/** Features name the parameters of their routes here; a route without a line takes any record. */
type KnownParams = {
  NoPrivilege: undefined;
  Main: NavigatorScreenParams<TabParams> | undefined;
  Auth: undefined;
  /** `url` is the hash path of a companion page, `customUrl` a whole address; the rest goes to the page. */
  WebView: { url?: string; customUrl?: string; title?: string; [query: string]: unknown } | undefined;
  /** Hands the finished text to `onSubmit`; stays open when that fails. */
  TaskRemark: {
    value?: string;
    /** Of the template; earlier texts are offered by it. */
    worksheetItemId?: number | string;
    onSubmit?: (text: string) => unknown;
    maxLength?: number;
    TaskRemarkTitle?: string;
  };
  LibraryShopList: undefined;
  /** The name of the shop's folder. */
  LibraryGallery: { folderName: string };
};

export type RootParams = KnownParams & {
  [Name in Exclude<RouteName, keyof KnownParams>]: object | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootParams {}
  }
}
