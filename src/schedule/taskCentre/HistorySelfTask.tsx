import { useIsFocused } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import { noop } from 'es-toolkit';
import { View } from 'react-native';
import { untilEmpty } from '@/components/listEnds';
import { PagedList } from '@/components/PagedList';
import { formatDateToUTC } from '@/shell/formatDateToUTC';
import { getSelfHistoryTaskList } from '@/task/taskApi/taskLists';
import { useTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import { Empty } from '@/ui/components/empty/Empty';
import { Sight } from '@/ui/components/tabs/Sight';
import { FilterHistoryTask } from './filters/FilterHistoryTask';
import { useHistoryDays, useTaskCenterFilter } from './filters/filterStores';
import { useCurrentShop } from './filters/useCurrentShop';
import { isKnownTask, keyOfTask, useRenderTask } from './TaskRow';

/** The tasks of the chosen days, page by page until an empty one. */
function useHistory() {
  const { shopId, taskType, taskStatus } = useTaskCenterFilter();
  const { startTime, endTime } = useHistoryDays();
  const isFocused = useIsFocused();
  const asked = [shopId, taskType, taskStatus, startTime, endTime];
  const query = useInfiniteQuery({
    queryKey: ['selfHistoryTaskList', ...asked],
    // Whoever comes back from a task finds the list loaded again.
    enabled: isFocused && !!shopId,
    queryFn: async ({ pageParam }) => {
      const page = await getSelfHistoryTaskList({
        cyclicalPatterns: taskType,
        status: taskStatus,
        shopId,
        startTime: formatDateToUTC(startTime),
        endTime: formatDateToUTC(endTime),
        pageNo: pageParam,
        pageSize: 10,
      });
      return page?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilEmpty,
  });
  return { query, asked: JSON.stringify(asked) };
}

/** Earlier self-checks and routine tasks of a shop. */
export function HistorySelfTask() {
  useCurrentShop(true);
  const { query, asked } = useHistory();
  const hasShop = useTaskCenterFilter((state) => !!state.shopId);
  const { updateQueryDutyTaskList } = useTaskRefresh();
  // The task centre beneath may list the same task.
  const renderTask = useRenderTask(() => Promise.all([query.refetch(), updateQueryDutyTaskList()]));
  const empty = <Empty text="暂无任务" />;

  return (
    <View className="flex-1 bg-page">
      <FilterHistoryTask onQuery={noop} />
      {hasShop ? (
        // A form about a task stays open when the list goes on to today beneath it.
        <Sight key={asked}>
          <PagedList
            query={query}
            keyOf={keyOfTask}
            renderRow={renderTask}
            isShown={isKnownTask}
            failure="任务加载失败"
            empty={empty}
          />
        </Sight>
      ) : (
        empty
      )}
    </View>
  );
}
