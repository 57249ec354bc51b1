import type { UploadedFile } from '@/shell/media/types';
import type { ResourceFile } from './types';

/** Files of disinfection as the rest of the app holds them; empty places are left out. */
export const asFiles = (files?: readonly (ResourceFile | null)[]): UploadedFile[] =>
  (files ?? []).flatMap((file) =>
    file
      ? {
          id: file.id ?? '',
          name: file.name ?? '',
          url: file.url ?? '',
          snapshotUrl: file.snapshotUrl,
          contentType: file.type === 'IMG' ? 'image/jpeg' : 'video/mp4',
        }
      : [],
  );
