import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '../types';
import type { SelfTaskStatus } from '../vocabulary/taskVocabulary';

/** The task service's records of rectifications. Times are its texts; anything may be missing. */

export type RectificationStatus = (typeof SelfTaskStatus)[keyof typeof SelfTaskStatus];

/** A photo, or a video when `contentType` says so. */
type IssueFile = Partial<Pick<UploadedFile, 'url' | 'snapshotUrl' | 'contentType'>>;

/** One entry of an issue's history. */
export interface RectificationProcessRecord {
  taskId?: ServiceId;
  operatorName?: string;
  operateAction?: string;
  createTime?: string;
  remark?: string;
  imageResources?: IssueFile[];
}

/** What a check has found wanting, and the shop has to put right. */
export interface RectificationListItem {
  /** Every action on the issue sends it. */
  id: ServiceId;
  status?: RectificationStatus;
  /** The deadline of the shop's answer. */
  expiredTime?: string;
  shopId?: string;
  shopName?: string;
  /** The task that has raised it. */
  taskName?: string;
  worksheetName?: string;
  worksheetCategoryName?: string;
  accentedTermTags?: string[];
  worksheetItemContent?: string;
  nonconformityReasons?: string[];
  otherReason?: string;
  itemRemark?: string;
  issueResources?: IssueFile[];
  studyStatus?: string;
  /** The oldest first. */
  process?: RectificationProcessRecord[];
  copyRecipientNames?: string[];
  createUserName?: string;
  reformMustUpload?: boolean;
  allowAlbum?: string;
  /** It comes back daily or weekly until brand staff stops it. */
  efficientLoopTaskFlag?: boolean;
}
