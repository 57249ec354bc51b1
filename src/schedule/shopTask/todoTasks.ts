import { isTag } from '@/schedule/routine/KindTag';
import { isRoutineTask, type RoutineTaskItem } from '@/schedule/routine/routineTask';
import { kindsOf } from '@/shell/roles/roleKinds';
import { useAuth } from '@/shell/stores/useAuth';
import type { TacticsTodoTask } from '@/task/taskApi/shopTacticsApi';
import type { SelfTaskCenterDetail } from '@/task/taskApi/taskLists';
import type { ServiceId } from '@/task/types';
import { sealVisit } from '@/task/visit/shopVisit';
import { taskTagNameMap } from '@/task/vocabulary/taskCenterEnums';
import type { Open } from './taskTabs';

/**
 * `status` is compared with a task's own codes, so it must match the service's spelling: 'DAY' in
 * one list, 'DAILY' in the other.
 */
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

/**
 * A task without an id is refused, because the key in `entryOf` and the route in `readOlder` are
 * built from it. The flag 'ROUTINE' is not among `cycles`, so such a task goes on to the routine
 * check.
 */
export const isCycleTask = (task: SelfTaskCenterDetail): task is CycleTask =>
  task.id !== undefined && cycles.some((cycle) => cycle === task.taskFlag);

/** The same of the task service. */
export type StrategyCycleTask = TacticsTodoTask & { id: ServiceId };

/**
 * The tab list doubles as the set of accepted cycles: taking a tab out of it also takes the cycle
 * card from the tasks of that kind, even under "ALL".
 */
const isStrategyCycleTask = (task: TodoTask): task is StrategyCycleTask =>
  task.id !== undefined &&
  'taskCycleType' in task &&
  tacticsTaskListTabList.some(({ status }) => status === task.taskCycleType);

type TodoTask = SelfTaskCenterDetail | TacticsTodoTask;

/** A periodic self-check with the service that lists it. */
export type CycleTaskProps =
  { task: CycleTask; isGrayUser?: false } | { task: StrategyCycleTask; isGrayUser: true };

/** A task with the card that shows it. */
export type TodoEntry =
  | { card: 'routine'; key: string; task: RoutineTaskItem }
  | { card: 'cycle'; key: string; props: CycleTaskProps };

const entryOf = (task: TodoTask, isGrayUser: boolean): TodoEntry | undefined => {
  // The prefix keeps a periodic and a routine task with the same number apart in one list. A
  // missing id would give "cycle undefined", but both guards below refuse such a task before the
  // key is used.
  const key = `cycle ${task.id}`;
  if (isGrayUser && isStrategyCycleTask(task)) return { card: 'cycle', key, props: { task, isGrayUser } };
  if (!isGrayUser && isCycleTask(task)) return { card: 'cycle', key, props: { task } };
  // Tried last and for both services, since either may list routine tasks.
  if (isRoutineTask(task)) return { card: 'routine', key: `routine ${task.taskUserId}`, task };
  // The caller turns this into an empty array, which `flatMap` drops, so a task of unknown kind
  // leaves no gap.
  return undefined;
};

/** The tasks that a list shows, in the order of the reply. */
export const todoEntriesOf = (
  status: string,
  tasks: readonly TodoTask[] | undefined,
  isGrayUser: boolean,
): TodoEntry[] => {
  // Covers a reply that has not come yet as well as one that is no list.
  if (!Array.isArray(tasks)) return [];
  // For the main service, a task with id 7 and the flag 'DAY' passes under "ALL" and 'DAY' and
  // gets the key "cycle 7"; under 'WEEK' it is filtered out.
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

interface ShownCycleTask {
  kind?: string;
  isLate: boolean;
  worksheets: { id: ServiceId; name?: string; isSubmit?: boolean; open: Open }[];
  open: Open;
}

const readOlder = (task: CycleTask): ShownCycleTask => {
  const { noFinishWorksheetCount } = task;
  // Builds the function for a later press. A worksheet passes its own `taskId` and `workSheetId`,
  // the card those of the task, while the unfinished count is the task's in both cases.
  const opens =
    (id: ServiceId, workSheetId?: ServiceId): Open =>
    (navigation) =>
      navigation.navigate('TaskDetail', { id, noFinishWorksheetCount, workSheetId });
  return {
    kind: task.taskFlag,
    isLate: isOverdue(task),
    worksheets: (task.taskWorksheetItemDtoList ?? []).map(({ id, name, isSubmit, taskId, workSheetId }) => ({
      id,
      name,
      isSubmit,
      open: opens(taskId, workSheetId),
    })),
    open: opens(task.id, task.workSheetId),
  };
};

const readStrategy = (task: StrategyCycleTask): ShownCycleTask => {
  const { id: taskId, mustCount } = task;
  // The card and its worksheets share this function, so a press on a worksheet opens the task as a
  // whole.
  const open: Open = (navigation) => {
    // Read at the press, not when the card is drawn, so a change of role in between counts.
    // `getState` is used because this is no place for a hook.
    const { isShopStaff: hasReviewReport } = kindsOf(useAuth.getState().currentRole);
    if (!mustCount) {
      navigation.navigate('SelfTaskDetailStrategy', { taskId, hasReviewReport });
      return;
    }
    // A task with a `mustCount` of 2, say, goes to the options screen first, with 2 as
    // `selectorNumber`. `callNativeBackUrl` names the same screen that the branch above opens
    // directly.
    const choice = sealVisit({
      taskId,
      callNativeBackUrl: 'SelfTaskDetailStrategy',
      selectionCompleted: false,
      selectorNumber: mustCount,
      hasReview: task.hasNeedReview,
      isGrayUser: true,
      hasReviewReport,
    });
    navigation.navigate('SupervisorOptions', choice);
  };
  return {
    kind: [task.taskFlag, task.taskCycleType].find(isTag),
    isLate: task.status === 'EXPIRED_RUNNING',
    worksheets: (task.worksheetList ?? []).map(({ id, worksheetName: name, isSubmit }) => ({
      id,
      name,
      isSubmit,
      open,
    })),
    open,
  };
};

/** What a card shows of a periodic self-check, whichever service has told of it. */
export const readCycleTask = ({ task, isGrayUser }: CycleTaskProps) =>
  isGrayUser ? readStrategy(task) : readOlder(task);
