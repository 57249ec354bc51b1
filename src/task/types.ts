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
  start?: string | null;
  end?: string | null;
  /** The end of the time in which it may still be submitted late. */
  end2?: string | null;
  /** In the order they are shown. */
  worksheets?: SelfWorksheet[] | null;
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
  taskDeadline?: string | null;
  categories?: SelfCategory[] | null;
}

export interface SelfCategory {
  name?: string;
  /** Of a worksheet of type "SELF". */
  items?: SelfCheckItem[] | null;
  /** Of a worksheet of type "VALIDITY". */
  validityDtos?: ValidityDto[] | null;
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
  abnormalReasons?: string[] | null;
  abnormalMustSelectReason?: boolean;
  /** What a judgement asks for besides. */
  afterActionType?: ActionType | null;
  afterActionPhotoType?: AfterActionPhotoType | null;
  /** Set when the photos of the follow-up come with a hint. */
  afterActionPhoneMark?: boolean | string | null;
  afterActionPhoneNormalMark?: string | null;
  afterActionPhoneAbnormalMark?: string | null;
  /** What an empty text field says. */
  afterActionInputBoxRemainderCopy?: string | null;
  afterActionRelationSopId?: ServiceId | null;
  sopId?: ServiceId | null;
  reportReviewStandard?: string | null;
  sampleImageUrls?: { url?: string | null }[] | null;
  accentedTermTags?: Tag[] | null;
  minimumImages?: number | null;
  cameraMask?: string | null;
  photoRemark?: string | null;
  /** False when there is nothing to do this time. */
  isNeedCheck?: boolean | null;
  frequencyMark?: string | null;
  shopCheckContent?: ShopCheckContent | null;
}

/** The answer to a check item. */
export interface ShopCheckContent {
  /** Pass or fail; null when not judged. */
  normalFlag?: boolean | null;
  abnormalReasons?: string[] | null;
  otherReason?: string | null;
  images?: UploadedFile[] | null;
  text?: string | null;
}

/** A product on an expiry worksheet. */
export interface ValidityDto {
  taskItemId: ServiceId;
  worksheetItemId?: ServiceId;
  categoryId?: ServiceId;
  /** Its name, by which scanned products are matched. */
  content: string;
  explain?: string | null;
  sort?: number;
  status?: ValidityDtoStatus;
  expirationTimes?: ExpirationTimeEntry[] | null;
}

export interface ExpirationTimeEntry {
  instant: string;
  status?: ExpirationTimeStatus;
  /** The photo of the product being thrown away, or the scanner's. */
  imageId?: ServiceId | null;
  imageUrl?: string | null;
}
