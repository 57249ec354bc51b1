import { useRef } from 'react';
import type { UploadList } from '@/components/Uploader/types';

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
   * Takes the files that the form holds now, without those that have failed. What it returns waits until all of them
   * are stored and gives their ids, or fails with the first that could not be.
   */
  const take = () => {
    const taken = new Set(list.current.flatMap((item) => (item && item.status !== 'error' ? item.key : [])));
    const held = () => list.current.flatMap((item) => (item && taken.has(item.key) ? item : []));
    return async () => {
      while (held().some(({ status }) => status === 'loading')) {
        await new Promise<void>((resolve) => listeners.current.add(resolve));
      }
      if (held().some(({ status }) => status === 'error')) throw new Error('有文件没有上传成功');
      return held()
        .flatMap(({ origin }) => origin?.fileId ?? [])
        .map(String);
    };
  };
  return { read: () => list.current, onChange, take };
}
