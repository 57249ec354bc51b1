import type { TaskStatus, TaskTransferStatus } from '../taskApi/rectificationSteps';
import type { ServiceId } from '../types';
import type { SignType } from '../vocabulary/signTypes';

/** One of the patrols of a shop that a list shows as one task. */
export interface PatrolSubTask {
  id: ServiceId;
  taskName?: string;
  taskStatus?: TaskStatus;
  /** How far its transfer to somebody else has come. */
  applicationStatus?: TaskTransferStatus;
  /** A transfer may be applied for. */
  hasTransfer?: boolean;
  /** The applicant may name the new inspector. */
  supportChooseTransfer?: boolean;
  taskSubType?: string;
  mustCount?: number | string;
  hasNeedReview?: boolean;
  signType?: SignType;
}

/** A patrol of the task service as its lists give it. */
export interface PatrolTask {
  id?: ServiceId;
  taskId?: ServiceId;
  shopId?: ServiceId;
  shopName?: string;
  shopType?: string;
  shopAddress?: string;
  shopManagerPhoneNumber?: string;
  shopPhone?: string;
  status?: TaskStatus;
  signType?: SignType;
  hasSigned?: boolean;
  hasLeaved?: boolean;
  /** It waits for the inspector's review. */
  hasNeedReview?: boolean;
  /** How many of its worksheets the inspector must choose before the patrol. */
  mustCount?: number | string;
  beginTime?: string;
  expiredTime?: string;
  taskType?: string;
  taskName?: string;
  taskSubType?: string;
  alarmLevel?: string;
  /** The shop's score in the diagnosis from which the task came. */
  diagnosticWeightScore?: number;
  items?: PatrolSubTask[];
}

/** By which a list knows its patrols: the services name them by either member. */
export const keyOfPatrol = ({ id, taskId }: PatrolTask, index: number) => id ?? taskId ?? index;
