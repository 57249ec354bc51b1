import { isAhead } from '@/task/clock';
import type { StrategyTaskStatus } from '@/task/vocabulary/strategyTaskEnums';
import type { StrategyDetailParams } from '../routes';
import { awaitsReview } from '../task/itemKinds';
import type { StrategyCheckItem, StrategyTaskInfo, StrategyWorksheet } from '../task/records';

/** What a task is opened for. */
export const OperateStatusEnum = {
  DO: 'DO',
  REVIEW: 'REVIEW',
  PREVIEW: 'PREVIEW',
  DETAIL: 'DETAIL',
  CONFIRM: 'CONFIRM',
} as const;
export type OperateStatus = keyof typeof OperateStatusEnum;

const open: (StrategyTaskStatus | undefined)[] = ['WAITING_START', 'RUNNING', 'EXPIRED_RUNNING'];

export const isOpen = (info?: StrategyTaskInfo | null) => open.includes(info?.taskStatus);

/** Whether a task takes no more answers, whatever its worksheets say. One that is being handed over may come back. */
export const isOver = (info?: StrategyTaskInfo | null) =>
  info?.taskStatus === 'COMPLETED' ||
  info?.taskStatus === 'EXPIRED' ||
  info?.reportStatus === 'WAITING_CONFIRM';

type Opening = Pick<StrategyDetailParams, 'isPreview' | 'hasReview' | 'readonly'>;

/** Whether a task was opened for a review that has been submitted. A patrol that is made again may have had one, too. */
export const isReviewOver = (info: StrategyTaskInfo | null | undefined, { hasReview }: Opening) =>
  !!hasReview && info?.reviewStatus === 'REVIEWED';

/** There is none while the task is not known, and for one that was cancelled. */
export const modeOf = (
  info: StrategyTaskInfo | null | undefined,
  { isPreview, hasReview, readonly }: Opening,
  isShopStaff: boolean,
): OperateStatus | undefined => {
  if (isShopStaff && info?.reportStatus === 'WAITING_CONFIRM') return 'CONFIRM';
  if (isPreview) return 'PREVIEW';
  if (hasReview) return 'REVIEW';
  if (readonly || isOver(info)) return 'DETAIL';
  return isOpen(info) ? 'DO' : undefined;
};

const isLate = (status?: StrategyTaskStatus) => status === 'EXPIRED' || status === 'EXPIRED_RUNNING';

/** Whether a worksheet takes no more answers. */
export const isClosed = (
  { supportOverdue, selfStatus }: StrategyWorksheet,
  taskStatus?: StrategyTaskStatus,
) => (!supportOverdue && isLate(taskStatus)) || selfStatus === 'SUBMITTED';

/** Whether no other worksheet is left to be submitted after this one. */
export const isLastWorksheet = (worksheets: StrategyWorksheet[]) =>
  worksheets.filter(({ selfStatus }) => selfStatus === 'UN_SUBMITTED').length <= 1;

export const verifyOverdue = (time?: string) => !!time && !isAhead(time);

/** Whether a review has nothing more to say of an item. */
const isReviewDone = (item: StrategyCheckItem) => !!item.reviewed || !awaitsReview(item);

/** The colour of the dot before a worksheet's name; undefined for none. */
export const dotOf = (
  { reviewExpiredTime, selfStatus, supportOverdue, data }: StrategyWorksheet,
  mode?: OperateStatus,
  taskStatus?: StrategyTaskStatus,
) => {
  if (mode === 'REVIEW') {
    if (verifyOverdue(reviewExpiredTime)) return 'bg-required';
    return data?.every((category) => category.data?.every(isReviewDone)) ? 'bg-success' : 'bg-pending';
  }
  if (selfStatus === 'SUBMITTED') return 'bg-success';
  const isTooLate = !supportOverdue && isLate(taskStatus);
  if (selfStatus === 'UN_SUBMITTED') return isTooLate ? 'bg-required' : 'bg-pending';
  return isTooLate ? 'bg-transparent' : undefined;
};

export interface ItemFilter {
  /** Hides what is filled, or in a review what is reviewed. */
  isOpenOnly: boolean;
  isFailedOnly: boolean;
}

export const isHidden = (
  item: StrategyCheckItem,
  mode: OperateStatus | undefined,
  { isOpenOnly, isFailedOnly }: ItemFilter,
) => {
  if (mode === 'DO') return isOpenOnly && !!item.filled;
  if (mode !== 'REVIEW') return false;
  return (isOpenOnly && isReviewDone(item)) || (isFailedOnly && item.data?.itemJudge !== false);
};
