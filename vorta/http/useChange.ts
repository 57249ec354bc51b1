import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { isUnanswered } from '@/http/errors';
import { http } from './HTTPClient';

/** Has what is shown loaded again, by the keys of its queries. */
export const useReload = () => {
  const client = useQueryClient();
  return useCallback(
    (keys: readonly string[]) => {
      for (const key of keys) void client.invalidateQueries({ queryKey: [key] });
    },
    [client],
  );
};

/**
 * Sends a change, and has all that shows it loaded again, by its keys. Unanswered, the change may have been made, too.
 * `keysOnceMade` are for a screen that does a part of this itself, or leaves as soon as the change is made.
 */
export const useChange = <Change extends object>(
  path: string,
  keys: readonly string[],
  keysOnceMade = keys,
) => {
  const reload = useReload();
  return useMutation({
    mutationFn: (change: Change) => http.post<unknown>(path, change),
    onSuccess: () => reload(keysOnceMade),
    onError: (error) => {
      if (isUnanswered(error)) reload(keys);
    },
  });
};
