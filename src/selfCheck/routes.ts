import '@/shell/routes/params';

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

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** Hands the finished text to `onSubmit`; stays open when that fails. */
    TaskRemark: {
      value?: string;
      /** What the text is about. */
      content?: string;
      /** Of the template; earlier texts are offered by it. */
      worksheetItemId?: number | string;
      /** Of the item itself; a text that was broken off is found again by it. */
      taskWorksheetItemId?: number;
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
  }
}
