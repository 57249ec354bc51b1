import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { isEqual } from 'es-toolkit';
import { useEffect, useMemo, useReducer, useState } from 'react';

/**
 * The days that a list covers: those that the user chose, or else the standard ones, which are counted from today
 * anew with each load. Give the beginning of the list's query key, and count whole days: they belong into that key.
 */
export function useListDays<Days extends object>(listKey: string, countDays: () => Days) {
  const cache = useQueryClient().getQueryCache();
  const isFocused = useIsFocused();
  const [loads, addLoad] = useReducer((count: number) => count + 1, 0);
  useEffect(
    () =>
      cache.subscribe((event) => {
        if (event.type !== 'updated' || event.action.type !== 'fetch') return;
        // A further page is one of the same days as those above it.
        if (event.query.queryKey[0] === listKey && !event.action.meta?.fetchMore) addLoad();
      }),
    [cache, listKey],
  );
  // Most lists are loaded at the return to them, and ask for the new days at once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the clock is read again whenever one of these changes.
  const standard = useMemo(countDays, [isFocused, loads]);
  const [chosen, setChosen] = useState<Days>();
  /** Without days, or with the standard ones, the list goes on with today again. */
  const choose = (days?: Days) => setChosen(isEqual(days, standard) ? undefined : days);
  return { days: chosen ?? standard, standard, chosen, choose };
}
