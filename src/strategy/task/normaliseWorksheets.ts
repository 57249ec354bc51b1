import { partition } from 'es-toolkit';
import { clearNulls } from '@/http/sound';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { isFilled, isReviewed } from './itemKinds';
import type { StrategyCheckItem, StrategyWorksheet, WorksheetItemSnap } from './records';

const readSnap = (text?: string): WorksheetItemSnap | undefined => {
  if (!text) return undefined;
  try {
    // A reply has been cleared of them by now, but not the texts in it.
    return clearNulls(JSON.parse(text)) ?? undefined;
  } catch {
    // The item shows its question and no editor.
    return undefined;
  }
};

/**
 * The current reviewer's review, which the service sends apart or among those of others. It leaves these only where the
 * reviewer writes it.
 */
const splitReviews = (item: StrategyCheckItem, worksheet: StrategyWorksheet, isReview: boolean) => {
  if (item.reviewResult) return { reviewResult: item.reviewResult, result: [] };
  const isOwn = ({ taskType, taskId }: { taskType?: string; taskId?: ServiceId }) =>
    taskType === 'REVIEW' &&
    (isSameId(taskId, item.reviewTaskId) || isSameId(taskId, worksheet.reviewTaskId));
  const [own, others] = partition(item.result ?? [], isOwn);
  return { reviewResult: own.at(-1) ?? {}, result: isReview ? others : item.result };
};

/** The worksheets as the screens of a task work with them; `isReview` where items are being reviewed. */
export const normaliseWorksheets = (worksheets: StrategyWorksheet[], isReview = false): StrategyWorksheet[] =>
  worksheets.map((worksheet) => ({
    ...worksheet,
    data: worksheet.data?.map((category) => ({
      ...category,
      data: category.data?.map((item) => {
        const read = {
          ...item,
          ...splitReviews(item, worksheet, isReview),
          worksheetItem: readSnap(item.worksheetItemSnap),
          reviewTaskId: worksheet.reviewTaskId ?? item.reviewTaskId,
          supportOverdue: worksheet.supportOverdue,
        };
        return { ...read, filled: isFilled(read), reviewed: isReviewed(read) };
      }),
    })),
  }));
