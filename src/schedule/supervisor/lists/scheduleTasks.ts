import type { DisinfectionTask } from '@/disinfection/types';
import type { RoutineTaskItem } from '@/schedule/routine/routineTask';
import type { ServiceId } from '@/task/types';
import type { PatrolTask } from '@/task/visit/patrolTask';
import type { ReportToReview, SelfReport } from '../cards/reportCards';
import type { ShopPatrols } from '../cards/shopPatrols';

interface Of<Kind extends string> {
  /** Chooses the card. */
  appStatisticTaskType: Kind;
}

/** Tasks that look alike in the lists of both services. */
export type SharedDayTask =
  | (Of<'ROUTINES_TASK'> & RoutineTaskItem)
  | (Of<'FOOD_SAFETY_TASK' | 'PATROL_TASK_BATCH'> & ShopPatrols)
  | (Of<'DISINFECTION_TASK'> & DisinfectionTask);

/** What the main service has for the day. */
export type DayTask = SharedDayTask | (Of<'SELF_TASK'> & SelfReport) | (Of<'PATROL_TASK'> & ShopPatrols);

/** What the task service has. */
export type StrategyDayTask =
  SharedDayTask | (Of<'SELF_TASK'> & ReportToReview) | (Of<'PATROL_TASK'> & PatrolTask);

interface AnyTask {
  appStatisticTaskType?: string;
  id?: ServiceId;
  taskId?: ServiceId;
  taskUserId?: ServiceId;
  items?: { id: ServiceId }[];
}

/** A shop's patrols have no id of their own: they go by the first of them. */
export const keyOfScheduled = (task: object, index: number) => {
  const { appStatisticTaskType, id, taskId, taskUserId, items } = task as AnyTask;
  const assignment = appStatisticTaskType === 'ROUTINES_TASK' ? taskUserId : undefined;
  return `${appStatisticTaskType} ${assignment ?? id ?? taskId ?? items?.[0]?.id ?? index}`;
};
