import { type InvalidateOptions, type InvalidateQueryFilters, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';

/** Refreshes cached server data that a change has made stale, by the beginning of its key. */
export const useClient = () => {
  const client = useQueryClient();
  const invalidateQueries = useCallback(
    (queryKey: unknown[], filters?: InvalidateQueryFilters, options?: InvalidateOptions) =>
      client.invalidateQueries({ ...filters, queryKey }, options),
    [client],
  );
  return { invalidateQueries };
};
