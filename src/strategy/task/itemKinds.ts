import type { StrategyCheckItem } from './records';

/** The type of a check item and what it asks for are distinct bits: together they name its kind. */
export enum CheckItemTypeEnum {
  SELF = 1,
  VALIDITY = 2,
  PATROL = 4,
}

export enum CheckItemActionTypeEnum {
  PHOTOGRAPH = 1024,
  JUDGE = 2048,
  GAP_FILLING = 4096,
  SCORE = 8192,
}

const flagOf = (flags: Record<string, unknown>, name: string | undefined) => Number(flags[name ?? ''] ?? 0);

export const kindOf = ({ itemType, worksheetItem }: StrategyCheckItem) =>
  flagOf(CheckItemTypeEnum, itemType) |
  flagOf(CheckItemActionTypeEnum, worksheetItem?.actionType || worksheetItem?.type);

export const kinds = {
  selfPhoto: CheckItemTypeEnum.SELF | CheckItemActionTypeEnum.PHOTOGRAPH,
  selfJudge: CheckItemTypeEnum.SELF | CheckItemActionTypeEnum.JUDGE,
  selfText: CheckItemTypeEnum.SELF | CheckItemActionTypeEnum.GAP_FILLING,
  expiry: CheckItemTypeEnum.VALIDITY,
  patrolJudge: CheckItemTypeEnum.PATROL | CheckItemActionTypeEnum.JUDGE,
  patrolScore: CheckItemTypeEnum.PATROL | CheckItemActionTypeEnum.SCORE,
} as const;

const isJudged = ({ data }: StrategyCheckItem) => typeof data?.itemJudge === 'boolean';
const isSettled = (item: StrategyCheckItem) => isJudged(item) || item.data?.hasApply === false;

/** When an item counts as answered, by its kind; an item of no kind never does. */
export const CheckItemProgressCheckFn: Readonly<Record<number, (item: StrategyCheckItem) => boolean>> = {
  [kinds.selfPhoto]: ({ data }) => !!data?.itemImages?.length,
  [kinds.selfJudge]: isJudged,
  [kinds.selfText]: ({ data }) => !!data?.itemRemark,
  [kinds.expiry]: ({ validityDetails }) => !!validityDetails?.length,
  [kinds.patrolJudge]: isSettled,
  [kinds.patrolScore]: isSettled,
};

export const isFilled = (item: StrategyCheckItem) => CheckItemProgressCheckFn[kindOf(item)]?.(item) ?? false;

export const isReviewed = ({ reviewResult }: StrategyCheckItem) =>
  reviewResult?.hasApply === false || typeof reviewResult?.itemJudge === 'boolean';

export const awaitsReview = ({ reviewItemSnap }: StrategyCheckItem) =>
  !!reviewItemSnap && reviewItemSnap.type !== 'NO_REVIEWS_NEEDED';

export const isNecessary = ({ accentedTermTags }: StrategyCheckItem) =>
  !!accentedTermTags?.includes('NECESSARY');

/** Whether a failed patrol item is put right on the spot. */
export const isRectifiedAtOnce = ({ issueItemSnap, data }: StrategyCheckItem) =>
  issueItemSnap?.issueType === 'AT_ONCE_ISSUE' ||
  (issueItemSnap?.issueType === 'SELECT_ISSUE' && data?.issueConfigDTO?.issueType === 'SELECT_AT_ONCE_ISSUE');
