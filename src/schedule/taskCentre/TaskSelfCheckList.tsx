import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { useOnePage } from '@/components/useOnePage';
import { dutyTaskListKey, type SelfTaskCenterDetail, useQueryDutyTaskList } from '@/task/taskApi/taskLists';
import { Empty } from '@/ui/components/empty/Empty';
import { FilterCondition } from './filters/FilterCondition';
import { useTaskCenterFilter } from './filters/filterStores';
import { useCurrentShop } from './filters/useCurrentShop';
import { isKnownTask, keyOfTask, useRenderTask } from './TaskRow';

const noTasks: SelfTaskCenterDetail[] = [];

export function TaskSelfCheckList({ isShown }: { isShown: boolean }) {
  useCurrentShop();
  const { shopId, taskType, taskStatus } = useTaskCenterFilter();
  const { data, refetch, ...state } = useQueryDutyTaskList({
    params: { cyclicalPatterns: taskType, status: taskStatus, shopId },
    // The rows of other filters must not stand under the new ones, also when the history has changed them.
    queryKey: [dutyTaskListKey, shopId, taskType, taskStatus],
    gcTime: 0,
    enabled: !!shopId,
  });
  const query = useOnePage({ ...state, refetch }, data === null ? noTasks : data);
  const renderTask = useRenderTask(refetch);
  const empty = <Empty text="暂无任务" />;

  /** Another filter is being asked with already; the same one, confirmed again, is not. */
  const ask = () => {
    if (shopId) refetch({ cancelRefetch: false });
  };

  return (
    <View className="flex-1 bg-page">
      <FilterCondition onQuery={ask} isShown={isShown} />
      {shopId ? (
        <PagedList
          query={query}
          keyOf={keyOfTask}
          renderRow={renderTask}
          isShown={isKnownTask}
          failure="任务加载失败"
          endText=""
          empty={empty}
        />
      ) : (
        empty
      )}
    </View>
  );
}
