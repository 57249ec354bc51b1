/*
 * Keeps one-off tasks in memory and moves them from waiting through acceptance and progress
 * reports to completion. While the module loads, each sample becomes a separate task for each shop
 * and each staff member. Callers first get a task through findRoutine, which checks that the user
 * may see it, and hand it to the functions that answer or report; these check only the task's
 * state and input. Changes are made in place on the shared list, so the next row built from a task
 * shows them.
 */
import dayjs from 'dayjs';
import { type RoutineSample, routineTasks as samples } from './samples/routineTasks';
import { shops } from './samples/shops';
import type { SampleUser } from './samples/users';
import { Refusal } from './service';
import { staff } from './staff';
import { findObject } from './storage';

/** What the brand asks people to do once, each task with the one assignment that it has here. */

/** Of a file that shows the progress. */
interface ProgressFile {
  bucketName: string;
  objectName: string;
  fileName: string;
}

interface Report {
  time: string;
  userName: string;
  progress: number;
  remark?: string;
  fileNames: string[];
}

export interface RoutineTask extends RoutineSample {
  /**
   * Identifies the task to callers; the first one is 700001.
   */
  taskUserId: number;
  /** The shop whose staff does it; without one it is brand staff's own. */
  shopId?: string;
  userId?: number;
  deadline: string;
  updateTime: string;
  /**
   * In percent; it never falls through a report, and 100 completes the task.
   */
  progress: number;
  /** Why it was rejected. */
  reason?: string;
  reports: Report[];
}

const all: RoutineTask[] = [];
let lastId = 700_000;

export const addRoutineTask = (
  owner: Pick<RoutineTask, 'shopId' | 'userId'>,
  sample: RoutineSample,
): RoutineTask => {
  // The promotion is copied because confirmPromotion writes the cost into it. Otherwise one shop's
  // budget would appear in every task made from the same sample. Progress stands before the
  // sample, which may therefore bring its own. With 120 minutes left the last update lies 60
  // minutes back; with -30 it lies 90 minutes back, an hour before the deadline.
  const task = {
    progress: 0,
    ...sample,
    ...owner,
    promotion: sample.promotion && { ...sample.promotion },
    taskUserId: ++lastId,
    deadline: dayjs().add(sample.minutesLeft, 'minute').toISOString(),
    // A completed one was in time.
    updateTime: dayjs()
      .add(Math.min(0, sample.minutesLeft) - 60, 'minute')
      .toISOString(),
    reports: [],
  };
  all.push(task);
  return task;
};

for (const sample of samples) {
  for (const { shopId } of shops) addRoutineTask({ shopId }, sample);
  for (const { id: userId } of staff) addRoutineTask({ userId }, sample);
}

/** The tasks of one of the user's shops, or of all. */
export const shopRoutines = ({ shopIds }: SampleUser, shopId?: unknown) =>
  all.filter(
    (task) =>
      task.shopId !== undefined &&
      shopIds.includes(task.shopId) &&
      (!shopId || task.shopId === String(shopId)),
  );

/** The user's own tasks as brand staff. */
export const ownRoutines = ({ id }: SampleUser) => all.filter(({ userId }) => userId === id);

export const isOpenRoutine = ({ status }: RoutineTask) => status === 'Waiting' || status === 'InProgress';

export const findRoutine = (user: SampleUser, taskUserId: unknown) => {
  // Ids are compared as text, so one from a request matches the stored number. Another user's task
  // gets the same refusal as one that does not exist.
  const task = [...shopRoutines(user), ...ownRoutines(user)].find(
    (each) => String(each.taskUserId) === String(taskUserId),
  );
  if (!task) throw new Refusal('任务不存在或无权查看');
  return task;
};

/**
 * The time comes last, so every change renews it, whatever the members hold.
 */
const change = (task: RoutineTask, members: Partial<RoutineTask>) =>
  Object.assign(task, members, { updateTime: new Date().toISOString() });

const needsAnswer = ({ status }: RoutineTask) => {
  if (status !== 'Waiting') throw new Refusal('任务状态已变更，请刷新后重试');
};

export const answerRoutine = (task: RoutineTask, isAccepted: boolean, reason?: string) => {
  needsAnswer(task);
  // An empty reason is refused like a missing one; accepting needs none.
  if (!isAccepted && !reason) throw new Refusal('请填写理由');
  change(task, { status: isAccepted ? 'InProgress' : 'Rejected', reason });
};

/** Takes part in a promotion with this budget. */
export const confirmPromotion = (task: RoutineTask, actualCost: number) => {
  needsAnswer(task);
  if (!task.promotion) throw new Refusal('投流计划不存在');
  // Also refuses NaN and numbers given as text. It stands before the assignment so that a refusal
  // leaves the promotion unchanged.
  if (!Number.isInteger(actualCost)) throw new Refusal('推广费用必须为整数');
  task.promotion.actualCost = actualCost;
  change(task, { status: 'InProgress' });
};

export const reportProgress = (
  task: RoutineTask,
  { nickName }: SampleUser,
  { progress, remark, files }: { progress: number; remark?: string; files: ProgressFile[] },
) => {
  if (task.status !== 'InProgress') throw new Refusal('任务状态已变更，请刷新后重试');
  // The same progress may be reported again: after 40, another 40 passes and 39 is refused.
  if (progress < task.progress) throw new Refusal(`任务进度不能低于${task.progress}%`);
  // Some tasks need a file with each report, others only with the one that reaches 100.
  if (!files.length && (task.needsFile || (progress === 100 && task.needsLastFile)))
    throw new Refusal('请上传附件');
  // All files are looked up before anything is stored, so one missing file leaves neither a report
  // nor new progress.
  for (const { bucketName: bucket, objectName: key } of files)
    if (!findObject({ bucket, key })) throw new Refusal('附件不存在，请重新上传');
  const fileNames = files.map(({ fileName }) => fileName);
  task.reports.push({ time: new Date().toISOString(), userName: nickName, progress, remark, fileNames });
  // Once completed, the task takes no further report, because the first check asks for InProgress.
  change(task, { progress, status: progress === 100 ? 'Completed' : 'InProgress' });
};

/** The services' numbers of the states. */
const numbers = { Waiting: 0, InProgress: 1, Rejected: 2, Completed: 3, Terminated: 4 };
/**
 * Not a stored state: a row shows it for a task in progress past its deadline, while one still
 * waiting stays 0.
 */
const delayed = 5;

/** A task as all lists show it. */
export const routineRow = (task: RoutineTask) => ({
  id: task.taskUserId,
  taskUserId: task.taskUserId,
  taskFlag: 'ROUTINE',
  taskType: task.taskType,
  taskTitle: task.taskTitle,
  taskInfo: task.taskInfo,
  taskStatus: task.status === 'InProgress' && dayjs().isAfter(task.deadline) ? delayed : numbers[task.status],
  taskDeadline: task.deadline,
  taskUpdateTime: task.updateTime,
  taskCreatorName: '周敏',
  tripartiteTaskType: task.promotion === undefined ? undefined : 'FLOW',
  scheduleValue: task.progress,
  updateAttachRequired: task.needsFile ? 1 : 0,
  finishAttachRequired: task.needsFile || task.needsLastFile ? 1 : 0,
});
