import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useAuth } from '@/shell/stores/useAuth';
import { rectTaskCountKey, useQueryTodayRectTaskCount } from '@/task/taskApi/rectifications';
import { useQueryToStudy } from '@/task/taskApi/studies';
import { selfTaskCountKey, useQueryTodaySelfTaskCount } from '@/task/taskApi/taskLists';

const fresh = { staleTime: 0, gcTime: 0 };

/** How much the shop still has to do, counted anew whenever the screen comes to the front. */
export function useTodoCounts() {
  const shopId = useAuth((state) => state.currentShopInfo?.shopId);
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
  const { data: studies } = useQueryToStudy({ enabled: !!shopId }, false);
  useRefetchOnFocus(selfTasks, !!shopId);
  useRefetchOnFocus(rectTasks);
  return {
    selfTaskCount: selfTasks.data ?? 0,
    rectTaskCount: rectTasks.data ?? 0,
    todoStudyCount: studies?.length ?? 0,
  };
}
