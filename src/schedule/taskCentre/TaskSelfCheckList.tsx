import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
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

/** The shop's self-checks and routine tasks. */
export function TaskSelfCheckList({ isShown }: { isShown: boolean }) {
  useCurrentShop();
  const { shopId, taskType, taskStatus } = useTaskCenterFilter();
  const client = useQueryClient();
  const queryKey = [dutyTaskListKey, shopId];
  const { data, refetch, ...state } = useQueryDutyTaskList({
    params: { cyclicalPatterns: taskType, status: taskStatus, shopId },
    queryKey,
    enabled: !!shopId,
  });
  // The rows of other filters must not stand under the new ones: not while these load, and not when they cannot.
  const [filtering, setFiltering] = useState<'busy' | 'failed'>();
  const latest = useRef(0);
  const filter = async () => {
    latest.current += 1;
    const own = latest.current;
    setFiltering('busy');
    // A first load that is still under way would answer for the filters of before.
    await client.cancelQueries({ queryKey });
    const { isError } = await refetch();
    if (own === latest.current) setFiltering(isError ? 'failed' : undefined);
  };

  // Whatever has loaded since, also for another shop, was asked for with the filters of now.
  const isOutdated = filtering === 'failed' && state.isError;
  const rows = shopId ? (data === null ? noTasks : data) : noTasks;
  const query = useOnePage(
    { ...state, refetch: filtering ? filter : refetch },
    isOutdated ? undefined : rows,
  );
  const renderTask = useRenderTask(refetch);

  return (
    <View className="flex-1 bg-page">
      <FilterCondition onQuery={filter} isShown={isShown} />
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
        hidesWhileLoading={filtering === 'busy'}
      />
    </View>
  );
}
