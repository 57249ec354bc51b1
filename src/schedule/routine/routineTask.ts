import type { SelfTaskCenterDetail } from '@/task/taskApi/taskLists';
import type { ServiceId } from '@/task/types';
import { NormalTaskStatusEnum } from '@/task/vocabulary/taskCenterEnums';

/** A task that the brand gives to people of a shop, with a deadline of its own. */
export type RoutineTaskItem = SelfTaskCenterDetail & {
  /** The user's assignment; every request names it. */
  taskUserId: ServiceId;
};

/** Lists of a shop's tasks hold them among its self-checks. */
export const isRoutineTask = (task: SelfTaskCenterDetail): task is RoutineTaskItem =>
  task.taskFlag === 'ROUTINE' && task.taskUserId !== undefined;

/** The task asks for the shop's budget in a promotion of the brand. */
const isPromotion = ({ tripartiteTaskType }: RoutineTaskItem) => tripartiteTaskType === 'FLOW';

/** What the user may do with a task. A promotion has no progress: its budget is all that it asks for. */
export const routineRights = (task: RoutineTaskItem) => {
  const { InProgress, Delayed, Waiting } = NormalTaskStatusEnum;
  return {
    isPromotion: isPromotion(task),
    canAnswer: task.taskStatus === Waiting,
    canReport: !isPromotion(task) && (task.taskStatus === InProgress || task.taskStatus === Delayed),
  };
};
