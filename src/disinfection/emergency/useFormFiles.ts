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
   * Takes the files that the form holds now. What it returns waits until all of them are stored and gives their ids,
   * or fails with the first that could not be, unless the user has deleted that.
   */
  const take = () => {
    // One that is sent again gets another key.
    const taken = new Set(list.current.map((item) => item?.uri));
    const held = () => list.current.filter((item) => item && taken.has(item.uri));
    const has = (status: UploadItem['status']) => held().some((item) => item?.status === status);
    return async () => {
      while (has('loading') && !has('error')) {
        await new Promise<void>((resolve) => listeners.current.add(resolve));
      }
      const failure = unsentFiles(held());
      if (failure) throw new Error(failure);
      return storedIds(held());
    };
  };
  return { read: () => list.current, onChange, take };
}
