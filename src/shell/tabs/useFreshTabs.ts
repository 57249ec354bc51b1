import { useNavigation } from '@react-navigation/native';
import type { Query } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useCallback, useRef, useState } from 'react';
import { useAppState } from '../hooks/useAppState';
import { queryClient } from '../queryClient';

const tenMinutes = 600_000;

const today = () => dayjs().format('YYYY-MM-DD');

/** A day begins at midnight and again at 4:00: what a shop has taken until then is the evening's. */
const isOfToday = (time: number) =>
  [0, 4].every((hour) => dayjs(time).subtract(hour, 'hour').isSame(dayjs().subtract(hour, 'hour'), 'day'));

/** Whether an answer is to be loaded again for a user who last came back to the app at `returnedAt`. */
const isOutdated = ({ state, meta }: Query, returnedAt: number) =>
  state.status === 'error' ||
  !isOfToday(state.dataUpdatedAt) ||
  (!meta?.holdsForTheDay && returnedAt - state.dataUpdatedAt > tenMinutes);

/**
 * Keeps what the tabs show from growing old in an app that stays open for days. What has failed, or is of another day,
 * is loaded again when the user comes back to the app or to a tab; at a return to the app also what is older than ten
 * minutes, unless the query's `meta` says that it `holdsForTheDay`. Returns what has to be called when a tab comes to the
 * front. Draws the caller anew on each day, and with it the login cookie, which lasts a week.
 */
export const useFreshTabs = () => {
  const navigation = useNavigation();
  const returnedAt = useRef(0);
  const [, setDay] = useState(today);
  const freshen = useCallback(() => {
    setDay(today());
    // What the screens load by themselves at this moment is under way by then, and not asked for twice.
    queueMicrotask(() => {
      // A screen above the tabs is left alone. Once it has gone, a tab comes to the front.
      if (!navigation.isFocused()) return;
      queryClient.refetchQueries(
        { type: 'active', predicate: (query) => isOutdated(query, returnedAt.current) },
        { cancelRefetch: false },
      );
    });
  }, [navigation]);
  useAppState(
    useCallback(
      (state) => {
        if (state !== 'active') return;
        returnedAt.current = Date.now();
        freshen();
      },
      [freshen],
    ),
  );
  return freshen;
};
