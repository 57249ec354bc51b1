import type { UploadedFile } from '@/shell/media/types';
import type {
  ActionType,
  AfterActionPhotoType,
  DataStatus,
  ExpirationTimeStatus,
  Tag,
  TaskStatus,
  ValidityDtoStatus,
  WorksheetType,
} from '@/task/vocabulary/taskConfigEnums';

/** Passed on as the service sends it. */
export type ServiceId = number | string;

/** A part of a list as most services give it. */
export interface Page<Row> {
  data?: Row[];
}

/** A shop's self-check task with its worksheets and answers; times are the service's texts. */
export interface SelfTaskDetail {
  id: ServiceId;
  taskName?: string;
  shopId?: string;
  shopName?: string;
  taskStatus?: TaskStatus;
  start?: string;
  end?: string;
  /** The end of the time in which it may still be submitted late. */
  end2?: string;
  /** In the order they are shown. */
  worksheets?: SelfWorksheet[];
  /** What `performance.now()` said when it was asked for: answers given since may be missing. */
  loadedSince?: number;
}

export interface SelfWorksheet {
  /** Sent when the worksheet is submitted or withdrawn, and named by links. */
  worksheetId: ServiceId;
  taskWorksheetId?: ServiceId;
  name?: string;
  worksheetType?: WorksheetType;
  submitted?: boolean;
  status?: DataStatus;
  /** Whether it may be submitted late. */
  supportOverdue?: boolean;
  /** Until then a submitted worksheet can be withdrawn. */
  taskDeadline?: string;
  categories?: SelfCategory[];
}

export interface SelfCategory {
  name?: string;
  /** Of a worksheet of type "SELF". */
  items?: SelfCheckItem[];
  /** Of a worksheet of type "VALIDITY". */
  validityDtos?: ValidityDto[];
}

/** A check item and its answer. */
export interface SelfCheckItem {
  /** Of this task; answers are saved under it. */
  taskWorksheetItemId: number;
  /** Of the worksheet's template; earlier remarks are found by it. */
  worksheetItemId?: ServiceId;
  content?: string;
  actionType?: ActionType;
  normalButtonName?: string;
  abnormalButtonName?: string;
  abnormalReasons?: string[];
  abnormalMustSelectReason?: boolean;
  /** What a judgement asks for besides. */
  afterActionType?: ActionType;
  afterActionPhotoType?: AfterActionPhotoType;
  /** Set when the photos of the follow-up come with a hint. */
  afterActionPhoneMark?: boolean | string;
  afterActionPhoneNormalMark?: string;
  afterActionPhoneAbnormalMark?: string;
  /** What an empty text field says. */
  afterActionInputBoxRemainderCopy?: string;
  afterActionRelationSopId?: ServiceId;
  sopId?: ServiceId;
  reportReviewStandard?: string;
  sampleImageUrls?: { url?: string }[];
  accentedTermTags?: Tag[];
  minimumImages?: number;
  cameraMask?: string;
  photoRemark?: string;
  /** False when there is nothing to do this time. */
  isNeedCheck?: boolean;
  frequencyMark?: string;
  shopCheckContent?: ShopCheckContent;
}

/** The answer to a check item. */
export interface ShopCheckContent {
  /** Pass or fail; null when not judged. */
  normalFlag?: boolean | null;
  abnormalReasons?: string[];
  otherReason?: string;
  images?: UploadedFile[];
  text?: string;
}

/** A product on an expiry worksheet. */
export interface ValidityDto {
  taskItemId: ServiceId;
  worksheetItemId?: ServiceId;
  categoryId?: ServiceId;
  /** Its name, by which scanned products are matched. */
  content: string;
  explain?: string;
  sort?: number;
  status?: ValidityDtoStatus;
  expirationTimes?: ExpirationTimeEntry[];
}

export interface ExpirationTimeEntry {
  instant: string;
  status?: ExpirationTimeStatus;
  /** The photo of the product being thrown away, or the scanner's. */
  imageId?: ServiceId;
  imageUrl?: string;
}
