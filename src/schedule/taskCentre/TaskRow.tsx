import { useCallback } from 'react';
import type { SelfTaskCenterDetail } from '@/task/taskApi/taskLists';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { isRoutineTask } from '../routine/routineTask';
import { TaskNormalCardItem } from '../routine/TaskNormalCardItem';
import { useTaskNormal } from '../routine/useTaskNormal';
import { isCycleTask } from '../shopTask/todoTasks';
import { TaskCircleCardItem } from './TaskCircleCardItem';

/** Lists may hold tasks of kinds that this app does not know. */
export const isKnownTask = (task: SelfTaskCenterDetail) => isCycleTask(task) || isRoutineTask(task);

export const keyOfTask = (task: SelfTaskCenterDetail, index: number) =>
  `${task.taskFlag} ${(isRoutineTask(task) ? task.taskUserId : task.id) ?? index}`;

/** Draws a self-check or a routine task; a change of it loads the list again, and the other lists of the shop. */
export function useRenderTask(refetch: () => Promise<unknown>) {
  const { updateQueryTaskCenterList } = useTaskNormal();
  const handleUpdate = usePersistFn(() => Promise.all([updateQueryTaskCenterList(), refetch()]));
  return useCallback(
    (task: SelfTaskCenterDetail) => {
      if (isRoutineTask(task)) return <TaskNormalCardItem task={task} handleUpdate={handleUpdate} />;
      return isCycleTask(task) ? <TaskCircleCardItem task={task} /> : null;
    },
    [handleUpdate],
  );
}
