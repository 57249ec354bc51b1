import { isRoutineTask, type RoutineTaskItem } from '@/schedule/routine/routineTask';
import type { TacticsTodoTask } from '@/task/taskApi/shopTacticsApi';
import type { SelfTaskCenterDetail } from '@/task/taskApi/taskLists';
import type { ServiceId } from '@/task/types';
import { taskTagNameMap } from '@/task/vocabulary/taskCenterEnums';

interface TodoTab {
  label: string;
  name: string;
  /** The kind of tasks that the list shows, or "ALL". */
  status: string;
}

const allTasks: TodoTab = { label: '全部', name: 'todoTaskAll', status: 'ALL' };

/** The kinds of the main service's tasks. */
export const taskListTabList: readonly TodoTab[] = [
  allTasks,
  { label: taskTagNameMap.DAY, name: 'todoRectTaskDay', status: 'DAY' },
  { label: taskTagNameMap.WEEK, name: 'todoRectTaskWeek', status: 'WEEK' },
  { label: taskTagNameMap.MONTH, name: 'todoRectTaskMonth', status: 'MONTH' },
  { label: taskTagNameMap.ROUTINE, name: 'todoRectTaskNormal', status: 'ROUTINE' },
];

/** The same of the task service. */
export const tacticsTaskListTabList: readonly TodoTab[] = [
  allTasks,
  { label: taskTagNameMap.DAILY, name: 'todoRectTaskDay', status: 'DAILY' },
  { label: taskTagNameMap.WEEKLY, name: 'todoRectTaskWeek', status: 'WEEKLY' },
  { label: taskTagNameMap.MONTHLY, name: 'todoRectTaskMonth', status: 'MONTHLY' },
  { label: taskTagNameMap.QUARTERLY, name: 'todoRectTaskSeason', status: 'QUARTERLY' },
];

const cycles = ['DAY', 'WEEK', 'MONTH'] as const;

/** A self-check that comes again every day, week or month. */
export type CycleTask = SelfTaskCenterDetail & {
  id: NonNullable<SelfTaskCenterDetail['id']>;
  taskFlag: (typeof cycles)[number];
};

export const isCycleTask = (task: SelfTaskCenterDetail): task is CycleTask =>
  task.id !== undefined && cycles.some((cycle) => cycle === task.taskFlag);

/** The same of the task service. */
export type TacticsCycleTask = TacticsTodoTask & { id: ServiceId };

const isTacticsCycleTask = (task: TodoTask): task is TacticsCycleTask =>
  task.id !== undefined &&
  'taskCycleType' in task &&
  tacticsTaskListTabList.some(({ status }) => status === task.taskCycleType);

type TodoTask = SelfTaskCenterDetail | TacticsTodoTask;

/** A task with the card that shows it. */
export type TodoEntry =
  | { card: 'routine'; key: string; task: RoutineTaskItem }
  | { card: 'cycle'; key: string; task: CycleTask }
  | { card: 'tactics'; key: string; task: TacticsCycleTask };

const entryOf = (
  task: SelfTaskCenterDetail | TacticsTodoTask,
  isGrayUser: boolean,
): TodoEntry | undefined => {
  if (isGrayUser && isTacticsCycleTask(task)) return { card: 'tactics', key: `cycle ${task.id}`, task };
  if (!isGrayUser && isCycleTask(task)) return { card: 'cycle', key: `cycle ${task.id}`, task };
  if (isRoutineTask(task)) return { card: 'routine', key: `routine ${task.taskUserId}`, task };
  return undefined;
};

/** The tasks that a list shows, in the order of the reply. */
export const entriesOf = (
  status: string,
  tasks: readonly TodoTask[] | undefined,
  isGrayUser: boolean,
): TodoEntry[] => {
  if (!Array.isArray(tasks)) return [];
  return tasks
    .filter(
      (task) =>
        status === 'ALL' ||
        task.taskFlag === status ||
        ('taskCycleType' in task && task.taskCycleType === status),
    )
    .flatMap((task) => entryOf(task, isGrayUser) ?? []);
};

/** Past its time, but still open. */
export const isOverdue = ({ deadlinedFlag, statusDesc }: SelfTaskCenterDetail) =>
  deadlinedFlag === true && statusDesc === '逾期进行中';
