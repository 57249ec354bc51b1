import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import type { SelfTaskStatus } from '@/task/vocabulary/taskVocabulary';

/** The task service's records of rectifications. Times are its texts; anything may be missing. */

export type RectificationStatus = (typeof SelfTaskStatus)[keyof typeof SelfTaskStatus];

/** A photo, or a video when `contentType` says so. */
export type IssueFile = Partial<Pick<UploadedFile, 'url' | 'snapshotUrl' | 'contentType'>>;

/** One entry of an issue's history. */
export interface RectificationProcessRecord {
  taskId?: ServiceId;
  operatorName?: string | null;
  operateAction?: string | null;
  createTime?: string | null;
  remark?: string | null;
  imageResources?: IssueFile[] | null;
}

/** What a check has found wanting, and the shop has to put right. */
export interface RectificationListItem {
  /** Every action on the issue sends it. */
  id: ServiceId;
  status?: RectificationStatus;
  /** The deadline of the shop's answer. */
  expiredTime?: string | null;
  shopId?: string | null;
  shopName?: string | null;
  /** The task that has raised it. */
  taskName?: string | null;
  worksheetName?: string | null;
  worksheetCategoryName?: string | null;
  accentedTermTags?: string[] | null;
  worksheetItemContent?: string | null;
  nonconformityReasons?: string[] | null;
  otherReason?: string | null;
  itemRemark?: string | null;
  issueResources?: IssueFile[] | null;
  studyStatus?: string | null;
  /** The oldest first. */
  process?: RectificationProcessRecord[] | null;
  copyRecipientNames?: string[] | null;
  createUserName?: string | null;
  reformMustUpload?: boolean | null;
  allowAlbum?: string | null;
  /** It comes back daily or weekly until brand staff stops it. */
  efficientLoopTaskFlag?: boolean | null;
}

/** The properties of a rectification's card. */
export interface RectificationProps extends RectificationListItem {
  /** Shows who of the shop's staff has learned what the issue asks for. */
  onShowStudy: (id: ServiceId) => unknown;
}
