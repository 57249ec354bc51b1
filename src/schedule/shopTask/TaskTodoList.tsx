import { noop } from 'es-toolkit';
import { useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, RefreshControl } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useTaskRefresh } from '@/selfCheck/useTaskRefresh';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { TaskCardItem } from './TaskCardItem';
import { type CycleTask, type TodoStatus, tasksOf } from './todoTasks';
import { useTodoTasks } from './useTodoTasks';

const renderTask = ({ item }: { item: CycleTask }) => <TaskCardItem task={item} />;

/** Turns while the user's pull loads again, and long enough after it to be seen. */
function usePull(reload: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(ending.current), []);
  const onRefresh = async () => {
    clearTimeout(ending.current);
    setRefreshing(true);
    await reload();
    ending.current = setTimeout(() => setRefreshing(false), 1000);
  };
  return { refreshing, onRefresh };
}

/** The open tasks of one cycle, or of all. */
export function TaskTodoList({ status }: { status: TodoStatus }) {
  const { data, isLoading, isError } = useTodoTasks();
  const tasks = useMemo(() => tasksOf(status, data?.selfTaskCenterDetailDtoList), [status, data]);
  const { updateQueryTaskList } = useTaskRefresh();
  const reload = () => updateQueryTaskList().catch(noop);
  const pull = usePull(reload);

  if (isLoading) {
    return <Loading className="flex-1 justify-center" />;
  }
  if (isError && data === undefined) {
    return <LoadFailure reason="任务加载失败" onReload={reload} />;
  }
  return (
    <FlatList
      data={tasks}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderTask}
      contentContainerClassName="grow pt-3"
      refreshControl={<RefreshControl {...pull} />}
      ListEmptyComponent={<Empty text="暂无任务" />}
    />
  );
}
