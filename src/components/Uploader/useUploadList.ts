import { useLayoutEffect, useMemo, useReducer, useRef, useState } from 'react';
import { useLatest } from '@/ui/hooks/useLatest';
import type { UploadItem, UploadList } from './types';

interface ListProps {
  list?: UploadList;
  defaultList?: UploadList;
  onChange?: (list: UploadList) => void;
}

/**
 * The newest state of a file that came back in an old copy of the list: a form may hand back the list it was given
 * while the file was still on its way.
 */
function catchUp(item: UploadItem, newest: ReadonlyMap<string, UploadItem>): UploadItem {
  const next = newest.get(item.key);
  if (!next) return item;
  if (next.key !== item.key) return catchUp(next, newest);
  return item.status === 'loading' && next !== item ? { ...item, ...next } : item;
}

const catchUpAll = (list: UploadList, newest: ReadonlyMap<string, UploadItem>) =>
  list.map((item) => item && catchUp(item, newest));

/**
 * The uploader's two lists: the one that is drawn, which a caller may hold, and the one that picks and sends work
 * on, often for minutes. Everything is read when it is needed, never kept from the drawing in which work began.
 */
export function useUploadList({ list, defaultList = [], onChange }: ListProps) {
  const isControlled = !!list;
  const [own, setOwn] = useState(defaultList);
  const [newest] = useState(() => new Map<string, UploadItem>());
  const [version, redraw] = useReducer((count: number) => count + 1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `newest` changes with the version.
  const shown = useMemo(() => (list ? catchUpAll(list, newest) : own), [list, own, newest, version]);
  const working = useRef(shown);
  const drawn = useRef(shown);
  const latest = useLatest({ isControlled, onChange });

  const given = useRef(list);
  useLayoutEffect(() => {
    if (given.current === list) return;
    // A caller that takes its list back empties the uploader.
    if (!list) setOwn([]);
    working.current = list ? shown : [];
    given.current = list;
  }, [list, shown]);
  useLayoutEffect(() => {
    drawn.current = shown;
  });

  const publish = () => {
    const copy = [...working.current];
    // Stands until the next drawing, which shows what the caller made of it.
    drawn.current = copy;
    if (latest.current.isControlled) redraw();
    else setOwn(copy);
    latest.current.onChange?.([...copy]);
  };

  return {
    shown,
    /** The drawn list as it is now. */
    getShown: () => drawn.current,
    find: (key: string) => working.current.find((item) => item?.key === key),
    /** Changes the working list alone. */
    setWorking: (next: UploadList) => {
      working.current = catchUpAll(next, newest);
    },
    /** Puts a file's new state in the place of the old one; a file that is gone stays away. */
    replace: (key: string, item: UploadItem) => {
      newest.set(key, item);
      working.current = working.current.map((entry) => (entry?.key === key ? item : entry));
    },
    publish,
    /** Takes a file out; fixed slots keep its place free. */
    remove: (key: string, keepsPlace: boolean) => {
      if (!working.current.some((item) => item?.key === key)) return;
      working.current = keepsPlace
        ? working.current.map((item) => (item?.key === key ? undefined : item))
        : working.current.filter((item) => item?.key !== key);
      publish();
    },
  };
}
