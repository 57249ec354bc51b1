import { useLayoutEffect, useState } from 'react';
import type { ServiceId } from '@/task/types';
import type { GalleryFile } from './GalleryContext';

/** A gallery's files for the user to tick; every new answer brings back the ticks of what is attached. */
export function useTickedFiles(answer?: GalleryFile[], attached?: readonly Pick<GalleryFile, 'id'>[]) {
  const [files, setFiles] = useState<GalleryFile[]>([]);
  // Before the screen is drawn, or an answer would first look like none.
  useLayoutEffect(() => {
    if (!answer) return;
    const ids = new Set(attached?.map(({ id }) => id));
    setFiles(answer.map((file) => ({ ...file, checked: ids.has(file.id) })));
  }, [answer, attached]);
  return [files, setFiles] as const;
}

/** Ticks or unticks a file, wherever it is listed. */
export const withTick = (fileId: ServiceId, checked: boolean) => (files: GalleryFile[]) =>
  files.map((file) => (file.id === fileId ? { ...file, checked } : file));
