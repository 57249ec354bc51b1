import { useFocusEffect } from '@react-navigation/native';
import type { ComponentProps, ReactElement } from 'react';
import { useCallback } from 'react';
import { PagedList } from '@/components/PagedList';
import { useReloadOnRevocation } from '@/shell/useRevocationAction';
import { Empty } from '@/ui/components/empty/Empty';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { emitScheduleRefresh } from '../scheduleRefresh';
import { keyOfScheduled } from './scheduleTasks';

/** Options of its query: the list itself loads it whenever it comes to the front. */
export const reloadedByList = { refetchOnMount: false };

interface ScheduleListProps<Task> {
  query: ComponentProps<typeof PagedList<Task>>['query'];
  /** The list is one of the task service. */
  isGrayUser: boolean;
  /** Keep the same function. `handleUpdate` is called when the user has changed the task. */
  renderTask: (task: Task, handleUpdate: () => Promise<void>) => ReactElement;
  isShown?: (task: Task) => boolean;
}

/** The tasks of one kind. After each change the schedule counts them anew. */
export function ScheduleList<Task extends object>({
  query,
  isGrayUser,
  renderTask,
  isShown,
}: ScheduleListProps<Task>) {
  const { refetch } = query;
  useFocusEffect(
    useCallback(() => {
      refetch();
    }, [refetch]),
  );
  const handleUpdate = usePersistFn(async () => {
    await refetch();
    emitScheduleRefresh(isGrayUser);
  }) as () => Promise<void>;
  useReloadOnRevocation(handleUpdate);
  const renderRow = useCallback((task: Task) => renderTask(task, handleUpdate), [renderTask, handleUpdate]);
  return (
    <PagedList
      query={query}
      keyOf={keyOfScheduled}
      renderRow={renderRow}
      isShown={isShown}
      onPull={handleUpdate}
      // Some kinds end with their first page, whatever follows it.
      endText=""
      failure="任务加载失败"
      empty={<Empty text="暂无任务" />}
      hidesWhileLoading
    />
  );
}
