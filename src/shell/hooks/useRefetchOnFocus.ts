import { useFocusEffect } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import { useCallback } from 'react';

/** Loads a query again whenever its screen comes to the front. A request that is under way serves for it. */
export const useRefetchOnFocus = ({ refetch }: Pick<UseQueryResult, 'refetch'>, isWanted = true) =>
  useFocusEffect(
    useCallback(() => {
      if (isWanted) refetch({ cancelRefetch: false });
    }, [refetch, isWanted]),
  );
