import { useCallback, useEffect, useRef, useState } from 'react';
import type { Position } from '@/platform/location/types';
import { type PlaceInfo, useLocation } from '@/shell/location/useLocation';
import { useRoundSearch, useTextSearch } from './placeApi';

type Answer = Promise<PlaceInfo[] | undefined>;

const nothing = { places: [] as PlaceInfo[], isLoading: false, hasFailed: false };

/**
 * The places that the picker lists, the first of them highlighted. Only the latest search counts, whichever answers
 * last, and none once the picker is closed.
 */
export function usePlaceSearch() {
  const { mutateAsync: searchRound } = useRoundSearch();
  const { mutateAsync: searchText } = useTextSearch();
  const [found, setFound] = useState({ ...nothing, isLoading: true });
  const latest = useRef({ search: 0, tap: 0 });
  const asked = useRef<() => Answer>(undefined);

  useEffect(
    () => () => {
      latest.current = { search: -1, tap: -1 };
    },
    [],
  );

  const list = useCallback(async (ask: () => Answer) => {
    asked.current = ask;
    latest.current.search += 1;
    const { search } = latest.current;
    const isLatest = () => latest.current.search === search;
    setFound((shown) => ({ ...shown, isLoading: true }));
    try {
      const places = (await ask()) ?? [];
      if (!isLatest()) return;
      setFound({ ...nothing, places });
      useLocation.getState().setLocationInfo(places[0] ?? {});
    } catch {
      if (isLatest()) setFound({ ...nothing, hasFailed: true });
    }
  }, []);

  const listAround = useCallback((point: Position) => list(() => searchRound(point)), [list, searchRound]);
  const listNamed = useCallback((keywords: string) => list(() => searchText(keywords)), [list, searchText]);
  /** Lists once more what was asked for last. */
  const reload = useCallback(() => {
    if (asked.current) list(asked.current);
  }, [list]);

  /** Finds the place at a point of the map, unless the user has gone on meanwhile. */
  const findAt = useCallback(
    async (point: Position) => {
      latest.current.tap += 1;
      const { search, tap } = latest.current;
      const isLatest = () => latest.current.search === search && latest.current.tap === tap;
      try {
        const places = await searchRound(point);
        return isLatest() ? places?.[0] : undefined;
      } catch {
        if (isLatest()) setFound({ ...nothing, hasFailed: true });
        return undefined;
      }
    },
    [searchRound],
  );

  return { ...found, listAround, listNamed, reload, findAt };
}
