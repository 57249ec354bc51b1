import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAuth } from '@/shell/stores/useAuth';
import { rectTaskCountKey, useQueryTodayRectTaskCount } from '@/task/taskApi/rectifications';
import { useQueryToStudy } from '@/task/taskApi/studies';
import { selfTaskCountKey, useQueryTodaySelfTaskCount } from '@/task/taskApi/taskLists';

const fresh = { staleTime: 0, gcTime: 0 };

/** How much the shop still has to do, counted anew whenever the screen comes to the front. */
export function useTodoCounts() {
  const shopId = useAuth((state) => state.currentShopInfo?.shopId);
  const { data: selfTaskCount = 0, refetch: countSelfTasks } = useQueryTodaySelfTaskCount({
    params: { shopId },
    queryKey: [selfTaskCountKey, shopId],
    enabled: !!shopId,
    ...fresh,
  });
  const { data: rectTaskCount = 0, refetch: countRectTasks } = useQueryTodayRectTaskCount({
    params: { shopId: shopId ?? '' },
    queryKey: [rectTaskCountKey, shopId],
    ...fresh,
  });
  const { data: studies } = useQueryToStudy({ enabled: !!shopId }, false);
  useFocusEffect(
    useCallback(() => {
      countRectTasks();
      if (shopId) countSelfTasks();
    }, [shopId, countSelfTasks, countRectTasks]),
  );
  return { selfTaskCount, rectTaskCount, todoStudyCount: studies?.length ?? 0 };
}
