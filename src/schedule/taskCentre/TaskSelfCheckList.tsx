import { useCallback, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useOnePage } from '@/components/onePage';
import { PagedList } from '@/components/PagedList';
import { useAuth } from '@/shell/stores/useAuth';
import { dutyTaskListKey, type SelfTaskCenterDetail, useQueryDutyTaskList } from '@/task/taskApi/taskLists';
import { Empty } from '@/ui/components/empty/Empty';
import { useTaskNormal } from '../routine/useTaskNormal';
import { FilterCondition } from './filters/FilterCondition';
import { useTaskCenterFilter } from './filters/filterStores';
import { isKnownTask, keyOfTask, TaskRow } from './TaskRow';

/** Filters by the shop for which the user acts, as long as the list is there. */
function useCurrentShop() {
  const shopId = useAuth((state) => state.currentShopInfo?.shopId ?? '');
  const shopName = useAuth((state) => state.currentShopInfo?.shopName ?? '');
  useLayoutEffect(() => {
    const { setShopId, setShopName, clear } = useTaskCenterFilter.getState();
    setShopId({ shopId });
    setShopName({ shopName });
    return clear;
  }, [shopId, shopName]);
}

const noTasks: SelfTaskCenterDetail[] = [];

/** The shop's self-checks and routine tasks. */
export function TaskSelfCheckList() {
  useCurrentShop();
  const { shopId, taskType, taskStatus } = useTaskCenterFilter();
  const { data, refetch, ...state } = useQueryDutyTaskList({
    params: { cyclicalPatterns: taskType, status: taskStatus, shopId },
    queryKey: [dutyTaskListKey, shopId],
    enabled: !!shopId,
  });
  const query = useOnePage({ ...state, refetch }, shopId ? (data === null ? noTasks : data) : noTasks);

  // The rows of other filters must not stand under the new ones while the answer is on its way.
  const [isFiltering, setFiltering] = useState(false);
  const filter = async () => {
    setFiltering(true);
    await refetch();
    setFiltering(false);
  };

  const { updateQueryTaskCenterList } = useTaskNormal();
  const handleUpdate = useCallback(
    () => Promise.all([updateQueryTaskCenterList(), refetch()]),
    [updateQueryTaskCenterList, refetch],
  );
  const renderTask = useCallback(
    (task: SelfTaskCenterDetail) => <TaskRow task={task} handleUpdate={handleUpdate} />,
    [handleUpdate],
  );

  return (
    <View className="flex-1 bg-page">
      <FilterCondition onQuery={filter} />
      <PagedList
        // Other filters begin at the top.
        key={`${taskType} ${taskStatus}`}
        query={query}
        keyOf={keyOfTask}
        renderRow={renderTask}
        isShown={isKnownTask}
        failure="任务加载失败"
        endText=""
        empty={<Empty text="暂无任务" />}
        hidesWhileLoading={isFiltering}
      />
    </View>
  );
}
