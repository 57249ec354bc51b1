import { delay } from 'es-toolkit';
import { Keyboard } from 'react-native';
import { takeAnswers } from '@/task/answering/takeAnswers';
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
 * Ends when the service has all that was given to some items, and needs the screen still then; says `failure` otherwise.
 * When a colleague has submitted the worksheet, the task goes on with the next one; `leave` takes the user there from
 * another screen.
 */
export const takeItems = (
  items: StrategyCheckItem[],
  { isFocused }: { isFocused: () => boolean },
  failure: string,
  leave?: () => void,
) =>
  takeAnswers({
    allTaken: () => allTaken(items),
    isOnScreen: isFocused,
    failure,
    nameOf: (id) => findItem(id)?.worksheetItemContent,
    isClosed: async () => !!items[0] && hasStatus(items[0].baseTaskId, items[0].worksheetId, 'SUBMITTED'),
    giveUp: () => {
      forgetAnswers(items.map(({ id }) => id));
      noticeTaskDetail(TaskDetailNotice.TaskDetailNextWorksheet);
    },
    goOn: leave,
  });
