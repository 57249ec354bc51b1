import { delay, noop } from 'es-toolkit';
import { Keyboard } from 'react-native';
import { type ItemId, UnsavedAnswers } from '@/task/answering/createAnswers';
import { closedMeanwhile, isTooLate, showUnsaved } from '@/task/answering/showUnsaved';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { forgetAnswers } from '../task/answers';
import type { StrategyCheckItem } from '../task/records';
import { allTaken, hasStatus } from '../task/submitting';
import { noticeTaskDetail, TaskDetailNotice } from '../task/taskEvents';
import { findItem } from '../task/useStrategyWorksheetsStore';

/** Leaves the field that is being written in: its text is saved then. */
export const leaveField = async () => {
  Keyboard.dismiss();
  // A phone tells the field of it a moment later.
  await delay(50);
};

/**
 * Ends when the service has all that was given to some items. Who has turned to another screen by then no longer sees
 * what would be missing: it fails, and says `failure`. When a colleague has submitted the worksheet, the task goes on
 * with the next one; `leave` takes the user there from another screen.
 */
export const takeAnswers = async (
  items: StrategyCheckItem[],
  { isFocused }: { isFocused: () => boolean },
  failure: string,
  leave = noop,
) => {
  const nameOf = (id: ItemId) => findItem(id)?.worksheetItemContent;
  const isClosed = async () =>
    !!items[0] && hasStatus(items[0].baseTaskId, items[0].worksheetId, 'SUBMITTED');
  try {
    await allTaken(items);
  } catch (error) {
    const isUnsaved = error instanceof UnsavedAnswers;
    if (isUnsaved && (await isTooLate(error, isClosed)) && isFocused()) {
      // They hear of it here, and not again when the worksheets are loaded.
      forgetAnswers(items.map(({ id }) => id));
      const told = showUnsaved(error, closedMeanwhile, nameOf);
      noticeTaskDetail(TaskDetailNotice.TaskDetailNextWorksheet);
      await told;
      if (isFocused()) leave();
    } else if (isUnsaved && isFocused()) showUnsaved(error, failure, nameOf);
    throw error;
  }
  if (isFocused()) return;
  showToast({ title: failure, icon: 'none' });
  throw new Error('任务已离开');
};
