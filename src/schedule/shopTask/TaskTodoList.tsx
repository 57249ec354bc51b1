import { useCallback, useMemo } from 'react';
import { TaskRoutineCardItem } from '@/schedule/routine/TaskRoutineCardItem';
import { TaskCardItem } from './TaskCardItem';
import { TodoList } from './TodoList';
import type { TodoTabProps } from './taskTabs';
import { type TodoEntry, todoEntriesOf } from './todoTasks';
import { useTodoTasks } from './useTodoTasks';

const keyOf = ({ key }: TodoEntry) => key;

/** The open tasks of one kind, or of all. */
export function TaskTodoList({ status, ...tab }: TodoTabProps & { status: string }) {
  const { isGrayUser } = tab;
  const { tasks, source, handleUpdate } = useTodoTasks(tab);
  const entries = useMemo(() => todoEntriesOf(status, tasks, isGrayUser), [status, tasks, isGrayUser]);
  const renderEntry = useCallback(
    ({ item }: { item: TodoEntry }) => {
      // `card` decides which fields an entry has: a cycle entry carries ready-made props, the
      // other kind a bare task. Only the routine card is given `handleUpdate`.
      if (item.card === 'cycle') return <TaskCardItem {...item.props} />;
      return <TaskRoutineCardItem task={item.task} handleUpdate={handleUpdate} />;
    },
    [handleUpdate],
  );
  return <TodoList rows={entries} source={source} renderItem={renderEntry} keyExtractor={keyOf} />;
}
