import type { UploadItem } from '@/components/Uploader/types';
import type { UploadedFile } from '@/shell/media/types';
import { uploadOriginOf } from '@/task/worksheet/uploadOriginOf';

/** A stored file as the form's photo field holds it. */
export const toUploadItem = (file: UploadedFile): UploadItem => {
  const origin = uploadOriginOf(file);
  return {
    key: String(file.id),
    filepath: file.snapshotUrl,
    previewPath: file.url,
    name: file.name,
    type: origin.type,
    status: 'done',
    origin,
  };
};

/** The records of the files that a form gives back. */
export const toFiles = (items: UploadItem[] = []): UploadedFile[] =>
  items.flatMap(({ origin }) =>
    origin?.fileId === undefined
      ? []
      : {
          id: origin.fileId,
          name: origin.filename ?? '',
          url: origin.fileUrl ?? '',
          snapshotUrl: origin.snapshotUrl,
          contentType: origin.type?.includes('video') ? 'video/mp4' : 'image/jpeg',
        },
  );
