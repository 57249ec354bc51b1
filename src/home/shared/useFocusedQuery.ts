import { useIsFocused } from '@react-navigation/native';
import { hashKey, type Query, useQueryClient } from '@tanstack/react-query';
import { useReloadOnRevocation } from '@/shell/useRevocationAction';

/**
 * Options of a query that runs only while its screen is in front, anew each time and when a task has changed. Behind
 * another screen it keeps its last figures, so that nothing has moved when the user comes back.
 */
export const useFocusedQuery = (...key: unknown[]) => {
  const isFocused = useIsFocused();
  const client = useQueryClient();
  useReloadOnRevocation(() => client.invalidateQueries({ queryKey: key }));
  return {
    queryKey: [...key, isFocused],
    enabled: isFocused,
    placeholderData: <Data>(last: Data | undefined, query?: Pick<Query, 'queryKey'>) =>
      hashKey(query?.queryKey.slice(0, -1) ?? []) === hashKey(key) ? last : undefined,
  };
};
