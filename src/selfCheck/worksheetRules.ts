import { isAhead, isPast } from '@/task/clock';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { DataStatus, TaskStatus, WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import type { OpenTask } from './useSelfStore';

/** What may be done with the worksheets of a task; `index` is a worksheet's position. */
type Rule<Answer> = (task?: OpenTask, index?: number) => Answer;

const worksheetOf = (task?: OpenTask, index = -1) => task?.worksheets?.[index];

export const renderWorksheetType: Rule<'valid' | 'self'> = (task, index) =>
  worksheetOf(task, index)?.worksheetType === WorksheetType.Validity ? 'valid' : 'self';

/** What is next for a worksheet: to be submitted, as the last one or with others to follow, or to be taken back. */
export const stepOf: Rule<'submitLast' | 'submit' | 'withdraw'> = (task, index) => {
  const worksheets = task?.worksheets ?? [];
  const worksheet = worksheetOf(task, index);
  const submitAs = (isLast: boolean) => (isLast ? 'submitLast' : 'submit');

  if (index !== undefined && !worksheet?.categories?.[0]?.items?.length) {
    return submitAs(index === worksheets.length - 1);
  }
  const isWithdrawable =
    worksheet?.submitted &&
    isAhead(worksheet.taskDeadline) &&
    worksheet.status !== DataStatus.Reviewed &&
    task?.taskStatus !== TaskStatus.Overdue;
  if (isWithdrawable) return 'withdraw';

  const areAllSubmitted = !!task?.worksheets && worksheets.every(({ submitted }) => submitted);
  return submitAs(areAllSubmitted || worksheets.filter(({ submitted }) => submitted === false).length === 1);
};

const stepTexts = { submitLast: '提交', submit: '提交并处理下一份', withdraw: '撤回检查表' };

export const renderSubmitButtonText: Rule<string> = (task, index) => stepTexts[stepOf(task, index)];

/** Whether the whole task is closed for answers. */
export const calculateTaskDisabled: Rule<boolean> = (task, index) => {
  const { taskStatus, end, end2, worksheets } = task ?? {};
  if (taskStatus === TaskStatus.InProgress) {
    const isOnlyLateOnesOpen = !worksheets?.some((each) => !each.supportOverdue && each.submitted === false);
    return !isAhead(end) && !isOnlyLateOnesOpen && isPast(end2);
  }
  if (taskStatus === TaskStatus.Completed) {
    const worksheet = worksheetOf(task, index);
    return !(worksheet?.supportOverdue && isAhead(worksheet.taskDeadline));
  }
  return taskStatus === TaskStatus.Overdue && isPast(end2);
};

/** Whether a worksheet, the first when none is named, is closed for answers. */
export const calculateWorksheetDisabled: Rule<boolean> = (task, index = 0) => {
  const worksheet = worksheetOf(task, index);
  switch (task?.taskStatus) {
    case TaskStatus.Completed:
    case TaskStatus.Overdue:
      return true;
    case TaskStatus.InProgress:
      return !!worksheet?.submitted;
    case TaskStatus.Expired:
      return !worksheet?.supportOverdue || worksheet.status === DataStatus.Reviewed;
    default:
      return false;
  }
};

export const calculateWorksheetSubmitted: Rule<boolean | undefined> = (task, index) =>
  worksheetOf(task, index)?.submitted;

/** The position of the first worksheet that still has to be submitted; -1 when there is none. */
export const calcNextIndex = ({ worksheets }: OpenTask) =>
  (worksheets ?? []).findIndex(({ submitted }) => submitted !== true);

export const isFinished = ({ taskStatus }: OpenTask) =>
  taskStatus === TaskStatus.Completed || taskStatus === TaskStatus.Overdue;

/** Whether the task is to be submitted: all its worksheets are, but not the task itself. */
export const isTaskDue = (task: OpenTask) =>
  !!task.worksheets?.length && calcNextIndex(task) < 0 && !isFinished(task);

/** The task with one worksheet submitted or withdrawn. */
export const markWorksheet = (task: OpenTask, worksheetId: ServiceId, submitted: boolean): OpenTask => ({
  ...task,
  worksheets: task.worksheets?.map((worksheet) =>
    isSameId(worksheet.worksheetId, worksheetId) ? { ...worksheet, submitted } : worksheet,
  ),
});
