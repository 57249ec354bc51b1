import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import type { SignType } from '@/task/vocabulary/signTypes';
import type {
  PatrolCheckItemType,
  SelfCheckItemActionType,
  SelfCheckItemAfterActionMethod,
  StrategyOperationAction,
  StrategyRectificationLoopType,
  StrategyRectificationMethod,
  StrategyReviewType,
  StrategyTaskReportReviewStatus,
  StrategyTaskReportStatus,
  StrategyTaskStatus,
  StrategyTaskType,
  StrategyValidityStatus,
} from '@/task/vocabulary/strategyTaskEnums';
import type { TaskSubType } from '@/task/vocabulary/taskCommonEnums';
import type { AllowUploadSystemFile, ExpirationTimeStatus, Tag } from '@/task/vocabulary/taskConfigEnums';

/** The records of one task of the task service. Times are its texts, ids are passed back as they came. */

export interface StrategyTaskInfo {
  taskId: ServiceId;
  taskName?: string;
  taskStatus?: StrategyTaskStatus;
  taskSubType?: TaskSubType;
  reportStatus?: StrategyTaskReportStatus;
  reviewStatus?: StrategyTaskReportReviewStatus;
  shopId?: string;
  shopName?: string;
  /** Of the shop's manager. */
  shopPhone?: string;
  taskStartTime?: string;
  taskEndTime?: string;
  /** The inspector's. */
  summary?: string;
  /** "SYSTEM" follows the system configuration. */
  signType?: SignType;
  /** When the inspector signed out. */
  leaveTime?: string;
  diagnosticScore?: number | string;
  diagnosticWeightScore?: number | string;
  diagnosticId?: ServiceId;
  alarmLevel?: string;
  /** Who should have done the task, and who has passed it on. */
  transferApplicant?: { nickname?: string };
  transferProcessor?: { nickname?: string };
}

export interface WorksheetListReply {
  data?: StrategyWorksheet[];
}

export interface StrategyWorksheet {
  id: ServiceId;
  name?: string;
  type?: StrategyTaskType;
  /** Of a shop's worksheets. */
  selfStatus?: 'UN_SUBMITTED' | 'SUBMITTED';
  /** Whether it may be carried out after the task's deadline. */
  supportOverdue?: boolean;
  reviewTaskId?: ServiceId;
  /** Until when it has to be reviewed. */
  reviewExpiredTime?: string;
  data?: StrategyCategory[];
}

export interface StrategyCategory {
  id: ServiceId;
  name?: string;
  data?: StrategyCheckItem[];
}

export interface StrategyCheckItem {
  /** Of this task; answers and reviews are saved under it. */
  id: ServiceId;
  baseTaskId: ServiceId;
  worksheetId: ServiceId;
  /** Of the worksheet's template. */
  worksheetItemId?: ServiceId;
  itemType?: StrategyTaskType;
  /** The question, or the product of an expiry item. */
  worksheetItemContent?: string;
  /** JSON of the `worksheetItem`. */
  worksheetItemSnap?: string;
  accentedTermTags?: Tag[];
  sopId?: ServiceId;
  simpleImages?: Pick<UploadedFile, 'url' | 'snapshotUrl'>[];
  remark?: string;
  /** False when there is nothing to do this time; `frequencyMark` says why. */
  isNeedCheck?: boolean;
  frequencyMark?: string;
  data?: CheckItemAnswer;
  issueItemSnap?: IssueItemSnap;
  reviewItemSnap?: ReviewItemSnap;
  /** The current reviewer's review; empty when there is none. */
  reviewResult?: ReviewResult;
  /** The reviews of others. */
  result?: RecordedResult[];
  validityDetails?: ValidityDetail[];

  /** The review task under which the item is reviewed: its worksheet's. */
  reviewTaskId?: ServiceId;
  /** Its worksheet's. */
  supportOverdue?: boolean;
  worksheetItem?: WorksheetItemSnap;
  filled?: boolean;
  reviewed?: boolean;
}

/** An item as it was defined when the task was issued. */
export interface WorksheetItemSnap {
  normalButtonName?: string;
  unqualifiedButtonName?: string;
  /** Texts for a self-check item, records for a patrol item. */
  unqualifiedReasons?: (string | { reason?: string })[];
  unqualifiedMustSelectReason?: boolean;
  scoringStandard?: string;

  /** The rest, up to `type`, belongs to self-check items. */
  actionType?: SelfCheckItemActionType;
  photoRemark?: string;
  fillRemark?: string;
  /** What a judgement asks for besides. */
  afterActionType?: 'PHOTOGRAPH' | 'GAP_FILLING';
  afterActionMethod?: SelfCheckItemAfterActionMethod;
  afterActionRelationSopId?: ServiceId;
  afterActionPhotoMark?: boolean;
  afterActionPhotoNormalMark?: string;
  afterActionPhotoUnqualifiedMark?: string;
  afterActionInputBoxRemainderCopy?: string;

  /** The rest belongs to patrol items. */
  type?: PatrolCheckItemType;
  displayScore?: boolean;
  scoreMax?: number;
  /** Whether a photo goes with a pass, and with a fail. */
  normalMustUpload?: boolean;
  unqualifiedMustUpload?: boolean;
  uploadImageMethod?: AllowUploadSystemFile;
}

/** How a failed patrol item is put right. */
export interface IssueItemSnap {
  issueType?: StrategyRectificationMethod;
  reformEnable?: boolean;
  /** What is put right on the spot needs a photo or a video. */
  reformMustUpload?: boolean;
}

export interface ReviewItemSnap {
  type?: StrategyReviewType;
  normalButtonName?: string;
  abnormalButtonName?: string;
  displayScore?: boolean;
  scoreMax?: number;
  abnormalMustSelectReason?: boolean;
  abnormalReasons?: string[];
  standard?: string;
}

interface Verdict {
  /** False when the item is set as not applicable. */
  hasApply?: boolean;
  itemJudge?: boolean;
  itemScore?: number;
  itemRemark?: string;
  itemReason?: string[];
  itemOtherReason?: string | null;
}

/** Always saved whole. */
export interface CheckItemAnswer extends Verdict {
  itemImages?: UploadedFile[];
  issueConfigDTO?: IssueConfigDTO;
  /** What was put right on the spot. */
  issueAtOnceImages?: UploadedFile[];
  issueAtOnceRemark?: string;
  isRectify?: boolean;
  /** In days. */
  reformLimit?: number;
  copyUserIds?: ServiceId[];
  validityStatus?: StrategyValidityStatus;
  taskId?: ServiceId;
  taskItemId?: ServiceId;

  /** As the form of a failed item has them, beside `issueConfigDTO`. */
  issueType?: IssueConfigDTO['issueType'];
  isLoopRectify?: 0 | 1;
  loopRectifyType?: IssueConfigDTO['loopRectifyType'];
  loopEndTime?: string;
}

export interface IssueConfigDTO {
  issueType?: 'SELECT_SHOP_ISSUE' | 'SELECT_AT_ONCE_ISSUE';
  isLoopRectify?: boolean;
  loopRectifyType?: StrategyRectificationLoopType;
  /** "YYYY-MM-DD" */
  loopEndTime?: string;
}

export interface ReviewResult extends Verdict {
  /** The review task and the reviewed item. */
  taskId?: ServiceId;
  taskItemId?: ServiceId;
}

interface RecordedResult extends ReviewResult {
  taskType?: string;
}

/** A recorded expiry time of a product. */
export interface ValidityDetail {
  expirationTime?: string;
  status?: ExpirationTimeStatus;
  /** The photo of a product that was thrown away. */
  imageId?: ServiceId;
  imageUrl?: string;
  image?: Partial<UploadedFile>;
}

export interface TaskStatistics {
  /** 0 to 100 */
  percentScore?: number;
  score?: number;
  totalScore?: number;
  itemCount?: number;
  qualifiedItemCount?: number;
  categoryStatistics?: CategoryStatistics[];
}

export interface CategoryStatistics {
  id: ServiceId;
  name?: string;
  itemCount?: number;
  qualifiedItemCount?: number;
  score?: number;
  totalScore?: number;
}

/** By a text that follows the label of the summaries. */
export type ReviewSummary = Record<string, { username?: string; roleNames?: string[]; summary?: string }[]>;

export interface OperationLogEntry {
  operatorName?: string;
  updateTime?: string;
  operateAction?: StrategyOperationAction;
  remark?: string;
}

/** Whether a shop's staff have passed the exam of their coaching. */
export interface ExamSituation {
  confirm?: boolean;
  remark?: string;
}
