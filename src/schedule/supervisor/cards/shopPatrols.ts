import type { ServiceId } from '@/task/types';
import type { SignType } from '@/task/vocabulary/signTypes';
import { TaskTypeEnum } from '@/transfer/transferStates';

/** One patrol of a shop in the main service. */
export interface ShopPatrol {
  id: ServiceId;
  taskName?: string;
  taskType?: string;
  displayStatus?: string;
  /** It cannot be handed over. */
  mustCheck?: boolean;
  alarmLevel?: string;
  /** It waits for the user's first or second review. */
  hasNeedReview?: boolean;
  hasNeedSecondReview?: boolean;
  hasSigned?: boolean;
  signType?: SignType;
  /** Its worksheets are chosen. */
  selectionCompleted?: boolean;
  /** How many are to be chosen. */
  selectorNumber?: number | string;
  /** When it is to be carried out. */
  start?: string;
  end?: string;
}

/** All patrols of a shop, as the main service lists them. */
export interface ShopPatrols {
  taskDate?: string;
  shopId?: ServiceId;
  shopName?: string;
  shopType?: string;
  startTime?: string;
  expiredTime?: string;
  shopAddress?: string;
  shopPhone?: string;
  items?: ShopPatrol[];
}

/** Somebody else may soon have it: nothing is done with it until that is decided. */
export const awaitsTransfer = ({ displayStatus }: ShopPatrol) => displayStatus === 'CREATED';

export const isToReview = ({ hasNeedReview, hasNeedSecondReview }: ShopPatrol) =>
  !!(hasNeedReview || hasNeedSecondReview);

interface TransferRights {
  hasTransfer?: boolean;
}

/** Whether the user may apply to hand the patrol over. */
export const canHandOver = (patrol: ShopPatrol, { hasTransfer }: TransferRights) =>
  patrol.displayStatus === 'NOT_READY' &&
  !patrol.mustCheck &&
  (patrol.taskType === TaskTypeEnum.诊断任务 || (patrol.taskType === TaskTypeEnum.到店巡检 && !!hasTransfer));
