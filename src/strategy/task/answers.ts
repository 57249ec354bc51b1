import { createAnswers } from '@/task/answering/createAnswers';
import type { ServiceId } from '@/task/types';
import { expiryRecords } from './expiryRecords';
import type { CheckItemAnswer, ReviewResult, StrategyCheckItem } from './records';
import {
  handleSavePatrolItem,
  handleSaveReviewItem,
  handleSaveSelfItem,
  handleSaveUpdateValidityItemStatus,
} from './strategyTaskApi';
import { changeItem, findAnswered, findItem } from './useStrategyWorksheetsStore';

type ItemKey = Pick<StrategyCheckItem, 'id' | 'baseTaskId' | 'itemType' | 'reviewTaskId'>;

/** An answer with the newest reason why a product has no expiry time: that is saved on its own. */
const withStock = (id: ServiceId, answer: CheckItemAnswer): CheckItemAnswer => {
  const item = findAnswered(id);
  return item ? { ...answer, validityStatus: item.data?.validityStatus } : answer;
};

/** The answers to the check items of a task. */
export const itemAnswers = createAnswers<ItemKey & Pick<StrategyCheckItem, 'data'>, CheckItemAnswer>({
  name: 'itemAnswers',
  read: ({ id }) => {
    const item = findAnswered(id);
    return item && (item.data ?? {});
  },
  readDrawn: ({ data }) => data ?? {},
  show: ({ id }, answer) => changeItem(id, { data: withStock(id, answer) }),
  send: ({ id, baseTaskId, itemType }, answer) =>
    (itemType === 'PATROL' ? handleSavePatrolItem : handleSaveSelfItem)({
      ...withStock(id, answer),
      id,
      baseTaskId,
    }),
});

/** The current reviewer's reviews of the items. */
export const reviewAnswers = createAnswers<ItemKey & Pick<StrategyCheckItem, 'reviewResult'>, ReviewResult>({
  name: 'reviewAnswers',
  read: ({ id }) => {
    const item = findAnswered(id);
    return item && (item.reviewResult ?? {});
  },
  readDrawn: ({ reviewResult }) => reviewResult ?? {},
  show: ({ id }, reviewResult) => changeItem(id, { reviewResult }),
  send: ({ id, reviewTaskId }, review) =>
    handleSaveReviewItem({ ...review, taskId: reviewTaskId, taskItemId: id }),
});

export const saveReview = (item: StrategyCheckItem, review: ReviewResult) =>
  void reviewAnswers.change(item, () => review);

/** Why a product has no expiry time: it is out of stock, or not sold. */
type StockStatus = Pick<CheckItemAnswer, 'validityStatus'>;

export const stockAnswers = createAnswers<ItemKey, StockStatus>({
  name: 'stockAnswers',
  read: ({ id }) => {
    const item = findAnswered(id);
    return item && { validityStatus: item.data?.validityStatus };
  },
  show: ({ id }, status) => changeItem(id, { data: { ...findItem(id)?.data, ...status } }),
  send: ({ id, baseTaskId }, { validityStatus }) =>
    handleSaveUpdateValidityItemStatus({ id, baseTaskId, status: validityStatus }),
});

/** All that a task is answered with. */
export const allAnswers = [itemAnswers, reviewAnswers, stockAnswers, expiryRecords];

/** Gives up what a shop has not saved of some items; returns those that had something. */
export const forgetAnswers = (ids: ServiceId[]) =>
  [itemAnswers, stockAnswers].flatMap((answers) => answers.forget(ids));
