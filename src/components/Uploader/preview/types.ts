import type { ComponentType } from 'react';
import type { UploadItem, UploadList } from '../types';

export interface ViewerProps {
  /** The file that is shown. */
  target: UploadItem;
  /** The files beside it. */
  list: UploadList;
  onClose: () => void;
  /** The viewer turned to another file. */
  onChangeCurrent: (item: UploadItem) => void;
}

/** Viewers by file extension or, in the main app, by the kind of a file. */
export type ViewerTable = Record<string, ComponentType<ViewerProps>>;
