import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import type { OpenTask } from '../useSelfStore';
import {
  calcNextIndex,
  calculateWorksheetDisabled,
  calculateWorksheetSubmitted,
  isFinished,
  isTaskDue,
  renderSubmitButtonText,
  renderWorksheetType,
  stepOf,
} from '../worksheetRules';

/** What a task that is opened for one worksheet shows: that one, and once it is submitted the next that is open. */
export const followWorksheet = (task: OpenTask, workSheetId: ServiceId) => {
  const found = (task.worksheets ?? []).findIndex(({ worksheetId }) => isSameId(worksheetId, workSheetId));
  const asked = Math.max(found, 0);
  const isDone = !!task.worksheets?.[asked]?.submitted && !isFinished(task);
  const next = isDone ? calcNextIndex(task) : asked;
  return next < 0 ? asked : next;
};

/** Whether the answers of a worksheet can be changed. */
export const isEditable = (task: OpenTask, index: number) =>
  !calculateWorksheetDisabled(task, index) && !calculateWorksheetSubmitted(task, index);

export type BarAction = 'withdraw' | 'submitSelf' | 'submitValid' | 'submitTask';

interface BarButtons {
  /** On the right, or all over the bar when it is alone. */
  main?: Exclude<BarAction, 'withdraw'>;
  side?: 'withdraw' | 'identify';
  /** What the submit button says. */
  submitText: string;
}

/** What the bar below a worksheet offers; `isIdentifying` once products of an expiry worksheet were scanned. */
export const bottomBarOf = (task: OpenTask, index: number, isIdentifying: boolean): BarButtons => {
  const isOpen = !!task.worksheets?.[index] && !calculateWorksheetDisabled(task, index);
  const canWithdraw = stepOf(task, index) === 'withdraw';
  // Reached when the service has refused the task after its last worksheet.
  if (isTaskDue(task) && (canWithdraw || !isOpen)) {
    return { side: canWithdraw ? 'withdraw' : undefined, main: 'submitTask', submitText: '提交' };
  }
  if (canWithdraw) return { side: 'withdraw', submitText: '' };
  if (!isOpen) return { submitText: '' };
  const text = renderSubmitButtonText(task, index);
  if (renderWorksheetType(task, index) === 'self') return { main: 'submitSelf', submitText: text };
  if (!isIdentifying) return { side: 'identify', submitText: '' };
  return { side: 'identify', main: 'submitValid', submitText: task.worksheets?.length === 1 ? '提交' : text };
};
