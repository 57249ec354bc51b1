import { delay } from 'es-toolkit';
import { Keyboard } from 'react-native';
import { takeAnswers } from '@/task/answering/takeAnswers';
import { forgetAnswers, reviewAnswers } from '../task/answers';
import type { StrategyCheckItem } from '../task/records';
import { allTaken } from '../task/submitting';
import { noticeTaskDetail, TaskDetailNotice } from '../task/taskEvents';
import { findItem } from '../task/useStrategyWorksheetsStore';

/** Leaves the field that is being written in: its text is saved then. */
export const leaveField = async () => {
  Keyboard.dismiss();
  // A phone tells the field of it a moment later.
  await delay(50);
};

type Handover = Parameters<typeof takeAnswers>[0];

interface ItemHandover extends Pick<Handover, 'failure' | 'isClosed' | 'closedText' | 'goOn'> {
  /** Gives up what else came too late. */
  giveUp?: () => void;
}

/**
 * Ends when the service has all that was given to some items, and needs the screen still then. When it takes no more, the
 * task is shown as it stands, with the worksheet to go on with.
 */
export const takeItems = (
  items: StrategyCheckItem[],
  { isFocused }: { isFocused: () => boolean },
  handover: ItemHandover,
) =>
  takeAnswers({
    ...handover,
    allTaken: () => allTaken(items),
    isOnScreen: isFocused,
    nameOf: (id) => findItem(id)?.worksheetItemContent,
    giveUp: () => {
      const ids = items.map(({ id }) => id);
      forgetAnswers(ids);
      reviewAnswers.forget(ids);
      handover.giveUp?.();
      noticeTaskDetail(TaskDetailNotice.TaskDetailNextWorksheet);
    },
  });
