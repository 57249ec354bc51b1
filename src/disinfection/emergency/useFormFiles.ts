import { useRef } from 'react';
import { storedIds, unsentFiles } from '@/components/formFields/unsentFiles';
import type { UploadItem, UploadList } from '@/components/Uploader/types';

/** The files of a form's uploader, some of which may still be on their way when the form is submitted. */
export function useFormFiles(start: UploadList = []) {
  const list = useRef(start);
  const listeners = useRef(new Set<() => void>());

  const onChange = (next: UploadList) => {
    list.current = next;
    for (const listener of listeners.current) listener();
    listeners.current.clear();
  };

  /**
   * Waits until all files are stored, and gives their ids. Fails with the first that could not be, unless the user has
   * deleted that.
   */
  const stored = async () => {
    const has = (status: UploadItem['status']) => list.current.some((item) => item?.status === status);
    while (has('loading') && !has('error')) {
      await new Promise<void>((resolve) => listeners.current.add(resolve));
    }
    const failure = unsentFiles(list.current);
    if (failure) throw new Error(failure);
    return storedIds(list.current);
  };
  return { read: () => list.current, onChange, stored, isAwaited: () => listeners.current.size > 0 };
}
