import { useFocusEffect } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { appState } from '@/platform/appState';
import { getItem, setItem } from '@/platform/keyValueStore/storage';

const isClosed = (dateKey: string) => {
  const day = getItem<string>(dateKey);
  return !!day && dayjs().diff(dayjs(day), 'day') < 1;
};

/**
 * A reminder that stays away for the rest of the day once the user has closed it, and asks for nothing until
 * then. The day is kept under `dateKey`; without a key there is nothing to remind of.
 */
export const useDailyReminder = (
  dateKey: string | undefined,
  { refetch }: Pick<UseQueryResult, 'refetch'>,
) => {
  const [shownKey, setShownKey] = useState<string>();
  useFocusEffect(
    useCallback(() => {
      const look = () => {
        const isDue = !!dateKey && !isClosed(dateKey);
        setShownKey(isDue ? dateKey : undefined);
        if (isDue) refetch({ cancelRefetch: false });
      };
      look();
      // The home may stay in front for days.
      return appState.onChange((state) => {
        if (state === 'active') look();
      });
    }, [dateKey, refetch]),
  );
  const close = () => {
    setShownKey(undefined);
    if (dateKey) setItem(dateKey, dayjs().format('YYYY-MM-DD'));
  };
  return { isShown: !!dateKey && shownKey === dateKey, close };
};
