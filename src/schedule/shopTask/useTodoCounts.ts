import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useShopId } from '@/shell/stores/useShopId';
import {
  rectTaskCountKey,
  rectTodayListKey,
  useQueryTodayRectTaskCount,
} from '@/task/taskApi/rectifications';
import { useQueryToStudy } from '@/task/taskApi/studies';
import { selfTaskCountKey, useQueryTodaySelfTaskCount } from '@/task/taskApi/taskLists';

/** The list of rectifications is not loaded at each return to the screen, but has to agree with its count. */
function useListOfCount(shopId?: string, count?: number) {
  const client = useQueryClient();
  useEffect(() => {
    const queryKey = [rectTodayListKey, shopId];
    const listed = client.getQueryData<unknown[]>(queryKey);
    if (!listed || count === undefined || listed.length === count) return;
    // One that is on its way after a change of the user's own will do.
    client.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }, [client, shopId, count]);
}

const fresh = { staleTime: 0, gcTime: 0 };

/** How much the shop still has to do, counted anew whenever the screen comes to the front. */
export function useTodoCounts() {
  const shopId = useShopId();
  const selfTasks = useQueryTodaySelfTaskCount({
    params: { shopId },
    queryKey: [selfTaskCountKey, shopId],
    enabled: !!shopId,
    ...fresh,
  });
  const rectTasks = useQueryTodayRectTaskCount({
    params: { shopId: shopId ?? '' },
    queryKey: [rectTaskCountKey, shopId],
    ...fresh,
  });
  useListOfCount(shopId, rectTasks.data);
  const { data: studies } = useQueryToStudy({ enabled: !!shopId }, false);
  useRefetchOnFocus(selfTasks, !!shopId);
  useRefetchOnFocus(rectTasks);
  return {
    selfTaskCount: selfTasks.data ?? 0,
    rectTaskCount: rectTasks.data ?? 0,
    todoStudyCount: studies?.length ?? 0,
  };
}
