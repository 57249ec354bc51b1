import type { ResourceFile } from './types';

/** Files of disinfection as the app's tiles take them; empty places are left out. */
export const asFiles = (files?: readonly (ResourceFile | null)[] | null) =>
  (files ?? []).flatMap((file) =>
    file ? { ...file, contentType: file.type === 'IMG' ? 'image/jpeg' : 'video/mp4' } : [],
  );
