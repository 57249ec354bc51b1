import { useShopId } from '@/shell/stores/useShopId';
import { countText } from '@/task/countText';
import { rectTabCountKey, useQueryTodayRectTaskCount } from '@/task/taskApi/rectifications';
import { routineTabCountKey, useQueryTaskCenterNormalTaskCount } from '@/task/taskApi/routineTasks';
import { selfTabCountKey, useQueryTaskCenterSelfTaskCount } from '@/task/taskApi/taskCenterApi';

/** The service counts for all shops of the user. */
const allShops = { shopId: '' };

/** How many tasks wait in the tabs of the task centre, as the tabs say it. */
export function useTabCounts() {
  const shopId = useShopId() ?? '';
  const self = useQueryTaskCenterSelfTaskCount({
    params: allShops,
    queryKey: [selfTabCountKey],
  });
  const general = useQueryTaskCenterNormalTaskCount({
    params: { shopId },
    queryKey: routineTabCountKey,
  });
  const rectify = useQueryTodayRectTaskCount({
    params: allShops,
    queryKey: [rectTabCountKey],
  });
  return {
    self: countText(self.data),
    general: countText(general.data?.principal),
    rectify: countText(rectify.data),
  };
}
