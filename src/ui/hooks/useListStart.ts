import { useLayoutEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

/** For a list that stays while it is searched: it begins with its first row whenever something else is `sought`. */
export const useListStart = (sought: unknown) => {
  const list = useRef<FlatList>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was found before may have been read to its end.
  useLayoutEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [sought]);
  return list;
};
