import { useFocusEffect } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useReloadOnRevocation } from '../useRevocationAction';

/**
 * Loads a query again whenever its screen comes to the front, where a request that is under way serves for it, and when
 * a task has changed while it is there.
 */
export const useRefetchOnFocus = ({ refetch }: Pick<UseQueryResult, 'refetch'>, isWanted = true) => {
  useFocusEffect(
    useCallback(() => {
      if (isWanted) refetch({ cancelRefetch: false });
    }, [refetch, isWanted]),
  );
  // What is under way may have been answered before the change.
  useReloadOnRevocation(() => isWanted && refetch());
};
