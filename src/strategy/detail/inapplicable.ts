import { awaitsReview } from '../task/itemKinds';
import type { StrategyCheckItem, StrategyWorksheet } from '../task/records';
import { itemsOf } from '../task/useStrategyWorksheetsStore';

/** Whether some worksheet would have no judgement at all if all that is open counted as not applicable. */
export const leavesNothingToCount = (worksheets: StrategyWorksheet[], isReview: boolean) =>
  worksheets.some((worksheet) => {
    const items = isReview ? itemsOf(worksheet).filter(awaitsReview) : itemsOf(worksheet);
    const isCounted = ({ reviewResult, data }: StrategyCheckItem) =>
      typeof (isReview ? reviewResult : data)?.itemJudge === 'boolean';
    return items.length > 0 && !items.some(isCounted);
  });
