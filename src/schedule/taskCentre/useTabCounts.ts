import { useShopId } from '@/shell/stores/useShopId';
import { countText } from '@/task/countText';
import { useQueryTodayRectTaskCount } from '@/task/taskApi/rectifications';
import { useQueryTaskCenterNormalTaskCount } from '@/task/taskApi/routineTasks';
import { useQueryTaskCenterSelfTaskCount } from '@/task/taskApi/taskCenterApi';

/** The service counts for all shops of the user. */
const allShops = { shopId: '' };

/** How many tasks wait in the tabs of the task centre, as the tabs say it. */
export function useTabCounts() {
  const shopId = useShopId() ?? '';
  const self = useQueryTaskCenterSelfTaskCount({
    params: allShops,
    queryKey: ['queryTaskCenter$$SelfCount'],
  });
  const general = useQueryTaskCenterNormalTaskCount({
    params: { shopId },
    queryKey: ['queryCenterNormalTaskCount'],
  });
  const rectify = useQueryTodayRectTaskCount({
    params: allShops,
    queryKey: ['queryTaskCenter$$RectCount'],
  });
  return {
    self: countText(self.data),
    general: countText(general.data?.principal),
    rectify: countText(rectify.data),
  };
}
