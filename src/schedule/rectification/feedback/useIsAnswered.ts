import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { ServiceId } from '@/task/types';

const todayKey = ['rectTodayList'];

/**
 * Tells whether the service has taken the answer to an issue whose reply was lost: such an issue leaves the shop's
 * list. Of an issue that did not stand there nothing is known.
 */
export function useIsAnswered(id?: ServiceId) {
  const client = useQueryClient();
  const isListed = () =>
    client
      .getQueriesData<{ issueId?: ServiceId }[]>({ queryKey: todayKey })
      .some(([, issues]) => issues?.some(({ issueId }) => String(issueId) === String(id)));
  const [wasListed] = useState(isListed);
  return async () => {
    if (!wasListed) return false;
    await client.refetchQueries({ queryKey: todayKey }, { throwOnError: true });
    return !isListed();
  };
}
