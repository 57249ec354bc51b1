import type { SelfTaskCenterDetail } from '@/task/taskApi/taskLists';
import { isRoutineTask } from '../routine/routineTask';
import { TaskNormalCardItem } from '../routine/TaskNormalCardItem';
import { isCycleTask } from '../shopTask/todoTasks';
import { TaskCircleCardItem } from './TaskCircleCardItem';

/** Lists may hold tasks of kinds that this app does not know. */
export const isKnownTask = (task: SelfTaskCenterDetail) => isCycleTask(task) || isRoutineTask(task);

export const keyOfTask = ({ taskFlag, id, taskUserId }: SelfTaskCenterDetail, index: number) =>
  `${taskFlag} ${taskUserId ?? id ?? index}`;

interface TaskRowProps {
  task: SelfTaskCenterDetail;
  /** Called when the user has changed a routine task. */
  handleUpdate: () => unknown;
}

/** A self-check or a routine task of the shop. */
export function TaskRow({ task, handleUpdate }: TaskRowProps) {
  if (isRoutineTask(task)) return <TaskNormalCardItem task={task} handleUpdate={handleUpdate} />;
  return isCycleTask(task) ? <TaskCircleCardItem task={task} /> : null;
}
