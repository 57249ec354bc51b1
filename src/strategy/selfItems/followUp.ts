import type { CheckItemAnswer, WorksheetItemSnap } from '../task/records';

/** What a judgement of an item asks for besides. */
export const followUpOfAnswer = (
  { afterActionType, afterActionMethod }: WorksheetItemSnap = {},
  { itemJudge }: CheckItemAnswer = {},
) => {
  const applies =
    typeof itemJudge === 'boolean' &&
    (afterActionMethod === 'ALL' || afterActionMethod === (itemJudge ? 'WHEN_NORMAL' : 'WHEN_ABNORMAL'));
  return applies ? afterActionType : undefined;
};

/** The reasons that are offered when an item fails; of a patrol item they are records. */
export const reasonsOf = ({ unqualifiedReasons }: WorksheetItemSnap = {}) =>
  (unqualifiedReasons ?? []).flatMap((reason) => (typeof reason === 'string' ? reason : reason.reason) || []);
