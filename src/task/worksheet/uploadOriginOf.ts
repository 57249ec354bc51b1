import { isVideo } from '@/components/Uploader/files/mediaTypes';
import type { UploadOrigin } from '@/components/Uploader/types';
import type { UploadedFile } from '@/shell/media/types';

/** A photo or video of an answer as the uploader's tiles know it. */
export const uploadOriginOf = (file: Partial<UploadedFile>): UploadOrigin => ({
  fileId: file.id,
  filename: file.name ?? '',
  fileUrl: file.url,
  snapshotUrl: file.snapshotUrl,
  type: isVideo(file) ? 'video' : 'image',
});
