import { useCallback } from 'react';
import { useAppState } from '../hooks/useAppState';

/** Asks again each time the app comes back to the foreground, while `enabled`. */
export const useRefetchOnReturn = (refetch: () => unknown, enabled: boolean) =>
  useAppState(
    useCallback(
      (state) => {
        if (enabled && state === 'active') refetch();
      },
      [refetch, enabled],
    ),
  );
