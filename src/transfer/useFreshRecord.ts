import { type UseQueryOptions, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * Holds back what was known of a record before its screen opened: somebody may have decided on it since. On the open
 * screen it stays while it is read again, with all that the user has begun there.
 */
export const useFreshRecord = <Data>(options: UseQueryOptions<Data>) => {
  // A clock that was set back makes what was read before look new.
  const query = useQuery({ ...options, refetchOnMount: 'always' });
  const { dataUpdatedAt } = query;
  const [before] = useState(dataUpdatedAt);
  return dataUpdatedAt === before ? { ...query, data: undefined } : query;
};
