import { delay } from 'es-toolkit';
import { Keyboard } from 'react-native';
import { UnsavedAnswers } from '@/task/answering/createAnswers';
import { showUnsaved } from '@/task/answering/showUnsaved';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { StrategyCheckItem } from '../task/records';
import { allTaken } from '../task/submitting';
import { findItem } from '../task/useStrategyWorksheetsStore';

/** Leaves the field that is being written in: its text is saved then. */
export const leaveField = async () => {
  Keyboard.dismiss();
  // A phone tells the field of it a moment later.
  await delay(50);
};

/**
 * Ends when the service has all that was given to some items. Who has turned to another screen by then no longer sees
 * what would be missing: it fails, and says `failure`.
 */
export const takeAnswers = async (
  items: StrategyCheckItem[],
  { isFocused }: { isFocused: () => boolean },
  failure: string,
) => {
  try {
    await allTaken(items);
  } catch (error) {
    if (error instanceof UnsavedAnswers && isFocused())
      showUnsaved(error, failure, (id) => findItem(id)?.worksheetItemContent);
    throw error;
  }
  if (isFocused()) return;
  showToast({ title: failure, icon: 'none' });
  throw new Error('任务已离开');
};
