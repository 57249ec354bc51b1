import type { UploadItem } from '@/components/Uploader/types';
import type { UploadedFile } from '@/shell/media/types';

const kindOf = (contentType = '') => (contentType.includes('video') ? 'video' : 'image');

/** A stored file as the form's photo field holds it. */
export const toUploadItem = ({ id, name, url, snapshotUrl, contentType }: UploadedFile): UploadItem => {
  const type = kindOf(contentType);
  return {
    key: id,
    filepath: snapshotUrl,
    previewPath: url,
    name,
    type,
    status: 'done',
    origin: { fileId: id, fileUrl: url, filename: name, snapshotUrl, type },
  };
};

/** The records of the files that a form gives back. */
export const toFiles = (items: UploadItem[] = []): UploadedFile[] =>
  items.flatMap(({ origin }) =>
    origin?.fileId === undefined
      ? []
      : {
          id: String(origin.fileId),
          name: origin.filename ?? '',
          url: origin.fileUrl ?? '',
          snapshotUrl: origin.snapshotUrl,
          contentType: kindOf(origin.type) === 'video' ? 'video/mp4' : 'image/jpeg',
        },
  );
