import { useMutation, useQueryClient } from '@tanstack/react-query';
import { isUnanswered } from '@/http/errors';
import { http } from './HTTPClient';

/** Sends a change and has all that shows it loaded again, by its keys. Unanswered, the change may have been made, too. */
export const useChange = <Change extends object>(path: string, ...keys: string[]) => {
  const client = useQueryClient();
  const refresh = () => {
    for (const key of keys) void client.invalidateQueries({ queryKey: [key] });
  };
  return useMutation({
    mutationFn: (change: Change) => http.post<unknown>(path, change),
    onSuccess: refresh,
    onError: (error) => {
      if (isUnanswered(error)) refresh();
    },
  });
};
