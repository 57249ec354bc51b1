import type { NavigatorScreenParams } from '@react-navigation/native';
import type { RouteName } from './names';

/** The tabs, under the same names for every role. */
export type TabParams = {
  Home: undefined;
  /** Shop staff's tabs are named by `taskType` and `key`, brand staff's kinds of tasks by `queryType`. */
  Task: { taskType?: string; key?: string; queryType?: string } | undefined;
  Collage: undefined;
  Profile: undefined;
};

/**
 * The parameters of the routes. Each feature adds its own from its `routes.ts`; a route without a line takes any
 * record.
 */
export interface RouteParams {
  NoPrivilege: undefined;
  Main: NavigatorScreenParams<TabParams> | undefined;
  Auth: undefined;
  /** `url` is the hash path of a companion page, `customUrl` a whole address; the rest goes to the page. */
  WebView: { url?: string; customUrl?: string; title?: string; [query: string]: unknown } | undefined;
}

export type RootParams = {
  [Name in RouteName | keyof RouteParams]: Name extends keyof RouteParams
    ? RouteParams[Name]
    : object | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootParams {}
  }
}
