import type { NavigatorScreenParams } from '@react-navigation/native';
import type { UploadedFile, UploadSource } from '../media/types';
import type { RouteName } from './names';

/** The tabs, under the same names for every role. */
export type TabParams = {
  Home: undefined;
  Task: { taskType?: string; key?: string } | undefined;
  Collage: undefined;
  Profile: undefined;
};

/** The photos and videos of a task: to add to with `isUpload`, else to choose from. */
export interface GalleryParams {
  taskId?: number | string;
  taskType?: string;
  isUpload?: boolean;
  /** Named on the photos that are added. */
  shopId?: string;
  /** Where they may come from. */
  pickerType?: UploadSource[];
  /** What was chosen before. */
  situationItemImages?: { id: string }[];
  /** Takes what the user has chosen. */
  callback?: (files: UploadedFile[]) => void;
}

/** A check item whose photos are chosen; positions name its place in the task on screen. */
interface TaskPhotosParams {
  id: number | string;
  /** "SELF" lets the user choose photos for the item. */
  worksheetType?: string;
  taskWorksheetItemId: number;
  worksheetIndex: number;
  categoryIndex: number;
  categoryItemsIndex: number;
  /** Named on the photos that are taken. */
  shopId?: string;
}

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
  /** A self-check task; with `workSheetId` it is opened for that worksheet alone. */
  TaskDetail: {
    id: number | string;
    workSheetId?: number | string | null;
    noFinishWorksheetCount?: number;
    isDisabled?: boolean;
  };
  /** The required items of a worksheet that still lack an answer. */
  TaskDetailSubmit: {
    id: number | string;
    worksheetType: 'SELF';
    worksheetIndex: number;
    taskWorksheetItemIds: number[];
    /** Whether the task is submitted with the worksheet. */
    isLast: boolean;
  };
  /** The products of an expiry worksheet without a usable date. */
  TaskExternal: { id: number | string; sheetCount: number; worksheetIndex: number };
  PhotosScreen: TaskPhotosParams;
  Gallery: GalleryParams | undefined;
  TaskGallery: GalleryParams | undefined;
  CommonGallery: GalleryParams | undefined;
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
