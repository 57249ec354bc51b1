import type { UploadSource } from '@/components/Uploader/types';
import type { UploadedFile } from '@/shell/media/types';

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
  situationItemImages?: Pick<UploadedFile, 'id'>[];
  /** Takes what the user has chosen, and from which files. */
  callback?: (files: UploadedFile[], listed: UploadedFile[]) => void;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    Gallery: GalleryParams | undefined;
    TaskGallery: GalleryParams | undefined;
    CommonGallery: GalleryParams | undefined;
  }
}
