import { sendOnce } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { allAnswers } from './answers';
import type { StrategyCheckItem } from './records';
import {
  confirmPatrolReoprt,
  loadTaskInfo,
  loadWorksheets,
  revocationSelfWorksheet,
  submitPatrolTask,
  submitReviewSummary,
  submitReviewTask,
  submitSelfTask,
  submitSelfWorksheet,
} from './strategyTaskApi';
import { noticeTaskDetail, TaskDetailNotice } from './taskEvents';
import { findWorksheet, isStrategyTaskShown, setSelfStatus } from './useStrategyWorksheetsStore';

/** By which the submits of a task and of its worksheets are known. */
export const taskSubmitKey = (taskId: ServiceId, part: ServiceId = 'task') => `strategy ${taskId} ${part}`;

/** The same for what is sent of a task as a whole. It begins otherwise: a load of the worksheets says nothing of that. */
const wholeTaskKey = (taskId: ServiceId, part: 'submit' | 'review' | 'confirm') =>
  `strategy task ${taskId} ${part}`;

/** Ends when the service has all that was given to some items. */
export const allTaken = async (items: StrategyCheckItem[]) => {
  const ids = items.map(({ id }) => id);
  await Promise.all(allAnswers.map((answers) => answers.allTaken(ids)));
};

/** Whether the service has a worksheet as submitted, or as open. */
export const hasStatus = async (
  taskId: ServiceId,
  worksheetId: ServiceId | undefined,
  selfStatus: 'SUBMITTED' | 'UN_SUBMITTED',
) => {
  const { worksheets } = await loadWorksheets({ taskId });
  return worksheets.find(({ id }) => isSameId(id, worksheetId))?.selfStatus === selfStatus;
};

/** Has the worksheets loaded again after a failure: a colleague may have changed one. */
const followColleague = (error: unknown): never => {
  noticeTaskDetail(TaskDetailNotice.TaskDetailUpdateWorksheet);
  throw error;
};

/** Submits or withdraws a worksheet; one that is as it is wanted is not sent again. */
export const changeSelfWorksheet = async (
  baseTaskId: ServiceId,
  worksheetId: ServiceId,
  selfStatus: 'SUBMITTED' | 'UN_SUBMITTED',
) => {
  if (findWorksheet(worksheetId)?.selfStatus === selfStatus) return;
  const change = selfStatus === 'SUBMITTED' ? submitSelfWorksheet : revocationSelfWorksheet;
  await sendOnce(
    taskSubmitKey(baseTaskId, selfStatus === 'SUBMITTED' ? worksheetId : `${worksheetId} withdraw`),
    () => change({ baseTaskId, worksheetId }),
    () => hasStatus(baseTaskId, worksheetId, selfStatus),
  ).catch(followColleague);
  // Noted also here: when the next step fails, the worksheet must not be sent again.
  if (isStrategyTaskShown(baseTaskId)) setSelfStatus(worksheetId, selfStatus);
};

/** Submits a shop's task after its last worksheet, and tells the user of it. */
export const finishSelfTask = async (taskId: ServiceId) => {
  await sendOnce(
    wholeTaskKey(taskId, 'submit'),
    () => submitSelfTask(taskId),
    async () => (await loadTaskInfo(taskId))?.taskStatus === 'COMPLETED',
  ).catch(followColleague);
  showToast({ title: '提交成功', icon: 'success' });
};

/** Whether the service has the report of a patrol. */
export const isReportSubmitted = async (taskId: ServiceId) => {
  const { reportStatus } = (await loadTaskInfo(taskId)) ?? {};
  return !!reportStatus && reportStatus !== 'WAITING_SUBMIT';
};

/** Sends the report of a patrol by one of the calls that submit it. */
export const sendPatrolReport = (taskId: ServiceId, send: () => Promise<unknown>) =>
  sendOnce(wholeTaskKey(taskId, 'submit'), send, () => isReportSubmitted(taskId));

/** Submits the report of a patrol. */
export const finishPatrol = (report: Parameters<typeof submitPatrolTask>[0]) =>
  sendPatrolReport(report.taskId, () => submitPatrolTask(report));

/** Whether the service has the review of a report. */
export const isReportReviewed = async (taskId: ServiceId) =>
  (await loadTaskInfo(taskId))?.reviewStatus === 'REVIEWED';

/** Submits the review of a report and its summary, which the service takes only before the review. */
export const finishReview = (review: Parameters<typeof submitReviewTask>[0], summary?: string) =>
  sendOnce(
    wholeTaskKey(review.baseTaskId, 'review'),
    async () => {
      await submitReviewSummary({ taskId: review.baseTaskId, summary });
      await submitReviewTask(review);
    },
    () => isReportReviewed(review.baseTaskId),
  );

export const confirmReport = (taskId: ServiceId) =>
  sendOnce(
    wholeTaskKey(taskId, 'confirm'),
    () => confirmPatrolReoprt(taskId),
    async () => (await loadTaskInfo(taskId))?.reportStatus === 'CONFIRMED',
  );
