import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import type {
  DisinfectionType,
  OperateAction,
  ShopStatusEnum,
  Solution,
  TaskStatus,
} from './disinfectionEnums';

/** The service's records of disinfection. Times are its texts; anything may be missing. */

/** How items without an answer count: "SET_FULL_SCORE" as qualified, "SET_NOT_APPLY" not at all. */
export type UnfilledHandling = 'SET_FULL_SCORE' | 'SET_NOT_APPLY';

/** A file as disinfection hands it out; `type` "IMG" marks a picture, any other one a video. */
export interface ResourceFile {
  id?: string;
  url?: string;
  snapshotUrl?: string;
  name?: string;
  type?: string;
}

/** One entry of a task's history. */
export interface DisinfectionProcess {
  id?: number;
  operateAction?: OperateAction;
  operatorName?: string;
  createTime?: string;
  /** The first one is the photo of a sign-in or sign-out, or the picture of the signature. */
  resourceImages?: ResourceFile[];
  /** A record as JSON; read it with `readRemark`. */
  remark?: string;
}

export interface DisinfectionTask {
  id?: ServiceId;
  shopId?: string;
  shopName?: string;
  shopAddress?: string;
  shopPhone?: string;
  shopStatus?: ShopStatusEnum;
  shopCloseTimeStart?: string;
  shopCloseTimeEnd?: string;
  disinfectionType?: DisinfectionType;
  taskStatus?: TaskStatus;
  createTime?: string;
  createUserName?: string;
  createUserPhone?: string;
  /** When the company is expected; of a daily task the scheduled day. */
  arriveTime?: string;
  /** The company came late. */
  taskOverdue?: boolean;
  disinfectionCompanyId?: ServiceId;
  disinfectionCompanyName?: string;
  managerUserName?: string;
  managerUserPhone?: string;
  managerUserSign?: boolean;
  disinfectionUserSign?: boolean;
  pmSignProcessList?: DisinfectionProcess[];
  disinfectionSignProcessList?: DisinfectionProcess[];
  disinfectionSignProcess?: DisinfectionProcess;
  /** Of completed tasks. */
  processList?: DisinfectionProcess[];
  /** The same in a shop's emergency requests. */
  processes?: DisinfectionProcess[];
  worksheetNames?: string[];
  reportScore?: number;
  reportCheckCount?: number;
  reportIssueCount?: number;
  reportNoReformCount?: number;
  reportPositive?: boolean;
  waitAuditCount?: number;
  /** Whether the user may work on the task, or audit the issues of its report. */
  hasOperatePermission?: boolean;
  /** Rows of lists know of the worksheets no more than their names. */
  worksheetList?: DisinfectionWorksheet[];
}

export interface DisinfectionWorksheet {
  /** Of this task's copy. */
  id: ServiceId;
  /** Sent with the scores. */
  worksheetId: ServiceId;
  worksheetName?: string;
  categories?: DisinfectionCategory[];
}

export interface DisinfectionCategory {
  worksheetCategoryId: ServiceId;
  worksheetCategoryName?: string;
  filledCount?: number;
  itemCount?: number;
  items?: DisinfectionCheckItem[];
}

/** What the user says of a check item. */
export interface ItemAnswer {
  /** False when the item does not apply; absent until it was answered. */
  hasApply?: boolean;
  /** Null, as the score is, for an item that does not apply. */
  qualified?: boolean | null;
  itemScore?: number | null;
  selectedNonconformityReasons?: string[];
  otherReason?: string;
  itemRemark?: string;
  treatmentScheme?: Solution;
}

/** What a scoring control changes. */
export interface ItemScoreChange extends ItemAnswer {
  /** The files of the finding; the service gets their ids. */
  itemImages?: UploadedFile[];
  /** The files chosen last on this phone; they go before the item's `resourceImages`. */
  curSelectImgs?: UploadedFile[];
}

export interface DisinfectionCheckItem extends ItemScoreChange {
  id: ServiceId;
  taskId?: ServiceId;
  itemType?: 'JUDGE' | 'SCORE';
  /** Whether points are earned or taken away. */
  scoreType?: 'ADD_SCORE' | 'REDUCE_SCORE';
  scoreMax?: number;
  scoreMin?: number;
  hasFillItem?: boolean;
  qualifiedButtonName?: string;
  notQualifiedButtonName?: string;
  reportDisplayScore?: boolean;
  qualifiedMustUpload?: boolean;
  notQualifiedMustUpload?: boolean;
  mustChooseNonconformityReasons?: boolean;
  nonconformityReasons?: string[];
  treatmentSelected?: boolean;
  resourceImages?: ResourceFile[];
  /** What was said of it since the load, and all that the service keeps. Another fail begins with the item's own values. */
  lastScore?: ItemScoreChange;
  accentedTermTags?: string[];
  sopId?: ServiceId;
  scoringStandard?: string;
  worksheetItemContent?: string;
}

/** What the service answers to a score: the category that holds the item, and how many of its items are filled. */
export interface ScoringResult {
  scoringWorksheetId: ServiceId;
  scoringItemCategoryId: ServiceId;
  scoringItemCategoryFilledCount: number;
}

export type IssueStatus = 'WAIT_REFORM' | 'WAIT_AUDIT' | 'EXPIRED' | 'REFORMED';

export type IssueAction =
  'CREATE' | 'FEED_BACK' | 'PASS_OFFLINE' | 'PASS_ONLINE' | 'REJECT_OFFLINE' | 'REJECT_ONLINE';

export interface DisinfectionIssueProcess {
  operatorName?: string;
  operateAction?: IssueAction;
  createTime?: string;
  remark?: string;
  issueImages?: (ResourceFile | null)[];
  /** Of a feedback: it came after the deadline. */
  isOverdue?: boolean;
}

/** What a report has found wanting, and the shop has to put right. */
export interface DisinfectionIssue {
  id: ServiceId;
  shopId?: string;
  shopName?: string;
  shopAddress?: string;
  taskPlanName?: string;
  worksheetName?: string;
  worksheetCategoryName?: string;
  worksheetItemName?: string;
  accentedTermTags?: string[];
  disinfectionType?: DisinfectionType;
  status?: IssueStatus;
  deadlineTime?: string;
  nonconformityReasons?: string[];
  otherReason?: string;
  itemRemark?: string;
  itemImagesInfo?: ResourceFile[];
  issueResources?: unknown[];
  /** The id of the user who raised it, and who alone may audit. */
  createBy?: ServiceId;
  createByName?: string;
  createTime?: string;
  /** The oldest first. */
  processes?: DisinfectionIssueProcess[];
  copyRecipientNames?: string[];
  rectifyMustUpload?: boolean;
}

/** A request for an emergency disinfection as it is stored. */
export interface ExigencyReportedDetail {
  taskId?: ServiceId;
  shopId?: string;
  shopName?: string;
  createUserName?: string;
  createTime?: string;
  /** Without "其他", which `otherPositiveSituation` stands for. */
  positiveSituations?: string[];
  otherPositiveSituation?: boolean;
  positiveSituationsExplain?: string;
  positiveSituationsImageFiles?: {
    id?: string;
    url?: string;
    snapshotUrl?: string;
    name?: string;
    fileType?: string;
  }[];
}

export interface ExigencyReportedBody {
  shopId?: string;
  positiveSituations: string[];
  otherPositiveSituation: boolean;
  positiveSituationExplain?: string;
  positiveSituationImageIds?: ServiceId[];
  assignDisinfectionCompanyId?: ServiceId;
}

export interface DisinfectionCompany {
  id: ServiceId;
  name?: string;
}

export interface DisinfectionCompanyArchive {
  name?: string;
  address?: string;
  managerName?: string;
  managerPhone?: string;
  /** Pictures of the company's documents. */
  urlList?: string[];
  /** "NORMAL", "PAUSE", or another one. */
  status?: string;
}

export interface JurisdictionEntry {
  id: ServiceId;
  name?: string;
}

export interface DisinfectionServiceScope {
  groupList?: JurisdictionEntry[];
  shopList?: JurisdictionEntry[];
}

/** What a finished report says beside its scores. */
export interface DisinfectionReportDetail {
  reportSummary?: string;
  reportIssueCount?: number;
  reportNoReformCount?: number;
  hasOperatePermission?: boolean;
  waitAuditCount?: number;
  issueProcesses?: DisinfectionProcess[];
  /** Its first picture is the signature. */
  reportSubmitTaskProcess?: DisinfectionProcess;
}

/** The scores and worksheets of a report, or of its preview. */
export interface DisinfectionWorksheetDetail {
  /** Of 100. */
  reportScore?: number;
  actualScore?: number;
  fullScore?: number;
  qualifiedItemCount?: number;
  checkItemCount?: number;
  qualifiedCategoryCount?: number;
  categoryCount?: number;
  statistics?: {
    categoryStatistics?: {
      name?: string;
      score?: number;
      fullScore?: number;
      qualifiedItemCount?: number;
      itemCount?: number;
    }[];
  };
  worksheetList?: DisinfectionWorksheet[];
  /** Items that do not apply, and are left out. */
  notHasApplyItemCount?: number;
  /** Of previews alone: whether the user may submit it. */
  submittable?: boolean;
}

/** A row of the lists of finished reports. */
export interface DisinfectionReportItem
  extends Omit<DisinfectionTask, 'worksheetList' | 'processList' | 'id'> {
  /** Of the task. */
  id: ServiceId;
  /** Of the row. */
  sheetId?: ServiceId;
  reportCreateTime?: string;
  processList?: DisinfectionProcess[];
  worksheetList?: { worksheetId: ServiceId; worksheetName?: string }[];
}
