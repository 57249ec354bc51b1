import { TaskStatus } from '../../vocabulary/taskConfigEnums';
import type { ServiceId } from '../types';
import type { OpenTask } from '../useSelfStore';
import {
  calculateWorksheetDisabled,
  calculateWorksheetSubmitted,
  renderSubmitButtonText,
  renderWorksheetType,
} from '../worksheetRules';

/** A service's id may come as a number, and the same id in a link as text. */
const isSame = (one?: ServiceId | null, other?: ServiceId | null) => String(one) === String(other);

/** The position of the first worksheet that still has to be submitted; -1 when there is none. */
export const calcNextIndex = ({ worksheets }: OpenTask) =>
  (worksheets ?? []).findIndex(({ submitted }) => submitted !== true);

const isFinished = ({ taskStatus }: OpenTask) =>
  taskStatus === TaskStatus.Completed || taskStatus === TaskStatus.Overdue;

/** Whether all worksheets are submitted, but not the task. */
export const isReadyToSubmit = (task: OpenTask) =>
  !!task.worksheets?.length && calcNextIndex(task) < 0 && !isFinished(task);

/**
 * What follows when a task is opened for one worksheet: that one is shown, and once it is submitted the next that is
 * open, or the task itself is due.
 */
export const followWorksheet = (task: OpenTask, workSheetId: ServiceId) => {
  const found = (task.worksheets ?? []).findIndex(({ worksheetId }) => isSame(worksheetId, workSheetId));
  const asked = Math.max(found, 0);
  const isDone = !!task.worksheets?.[asked]?.submitted && !isFinished(task);
  const next = isDone ? calcNextIndex(task) : asked;
  return { index: next < 0 ? asked : next, isTaskDue: next < 0 };
};

/** The task with one worksheet submitted or withdrawn. */
export const markWorksheet = (task: OpenTask, worksheetId: ServiceId, submitted: boolean): OpenTask => ({
  ...task,
  worksheets: task.worksheets?.map((worksheet) =>
    isSame(worksheet.worksheetId, worksheetId) ? { ...worksheet, submitted } : worksheet,
  ),
});

/** Whether the answers of a worksheet can be changed. */
export const isEditable = (task: OpenTask, index: number) =>
  !calculateWorksheetDisabled(task, index) && !calculateWorksheetSubmitted(task, index);

export type BarAction = 'withdraw' | 'submitSelf' | 'submitValid' | 'submitTask';

interface BarButtons {
  /** On the right, or all over the bar when it is alone. */
  main?: BarAction;
  side?: 'withdraw' | 'identify';
  /** What the submit button says. */
  submitText: string;
}

/** What the bar below a worksheet offers; `isIdentifying` once products of an expiry worksheet were scanned. */
export const bottomBarOf = (task: OpenTask, index: number, isIdentifying: boolean): BarButtons => {
  const text = renderSubmitButtonText(task, index);
  const isOpen = !!task.worksheets?.[index] && !calculateWorksheetDisabled(task, index);
  const canWithdraw = text === '撤回检查表';
  // Reached when the service has refused the task after its last worksheet.
  if (isReadyToSubmit(task) && (canWithdraw || !isOpen)) {
    return { side: canWithdraw ? 'withdraw' : undefined, main: 'submitTask', submitText: '提交' };
  }
  if (canWithdraw) return { main: 'withdraw', submitText: '' };
  if (!isOpen) return { submitText: '' };
  if (renderWorksheetType(task, index) === 'self') return { main: 'submitSelf', submitText: text };
  if (!isIdentifying) return { side: 'identify', submitText: '' };
  return { side: 'identify', main: 'submitValid', submitText: task.worksheets?.length === 1 ? '提交' : text };
};
