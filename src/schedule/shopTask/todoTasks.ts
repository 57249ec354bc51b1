import type { SelfTaskCenterDetail } from '@/task/taskApi/taskLists';
import { taskTagNameMap } from '@/task/vocabulary/taskCenterEnums';

const cycles = ['DAY', 'WEEK', 'MONTH'] as const;
type Cycle = (typeof cycles)[number];

/** The cycle that a list shows, or all of them. */
export type TodoStatus = 'ALL' | Cycle;

export const todoTabs: readonly { label: string; name: string; status: TodoStatus }[] = [
  { label: '全部', name: 'todoTaskAll', status: 'ALL' },
  { label: taskTagNameMap.DAY, name: 'todoRectTaskDay', status: 'DAY' },
  { label: taskTagNameMap.WEEK, name: 'todoRectTaskWeek', status: 'WEEK' },
  { label: taskTagNameMap.MONTH, name: 'todoRectTaskMonth', status: 'MONTH' },
];

/** A self-check that comes again every day, week or month. */
export type CycleTask = SelfTaskCenterDetail & {
  id: NonNullable<SelfTaskCenterDetail['id']>;
  taskFlag: Cycle;
};

export const isCycleTask = (task: SelfTaskCenterDetail): task is CycleTask =>
  task.id !== undefined && cycles.some((cycle) => cycle === task.taskFlag);

/** The tasks that a list shows, in the order of the reply. */
export const tasksOf = (status: TodoStatus, tasks?: SelfTaskCenterDetail[] | null) =>
  Array.isArray(tasks)
    ? tasks.filter(isCycleTask).filter(({ taskFlag }) => status === 'ALL' || taskFlag === status)
    : [];

/** Past its time, but still open. */
export const isOverdue = ({ deadlinedFlag, statusDesc }: SelfTaskCenterDetail) =>
  deadlinedFlag === true && statusDesc === '逾期进行中';
