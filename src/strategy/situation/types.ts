import type { UploadItem } from '@/components/Uploader/types';
import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import type { StrategyRectificationLoopType } from '@/task/vocabulary/strategyTaskEnums';

/** What the form of a situation description gives back, beside every key of its `formData`. */
export interface SituationFormValues {
  /** "OTHER" stands for the free text in `itemOtherReason`. */
  itemReason?: string[];
  itemOtherReason?: string | null;
  itemImages?: UploadItem[];
  itemRemark?: string;
  issueType?: 'SELECT_SHOP_ISSUE' | 'SELECT_AT_ONCE_ISSUE';
  isLoopRectify?: 0 | 1;
  /** In days. */
  reformLimit?: number;
  copyUserIds?: ServiceId[];
  loopRectifyType?: StrategyRectificationLoopType;
  /** "YYYY-MM-DD" */
  loopEndTime?: string;
}

/** Which parts the form shows and needs, what it begins with, and who takes the result. */
export interface SituationDescriptionParams {
  showConfig: { reason?: boolean; camera?: boolean; remark?: boolean; rectify?: boolean };
  mustConfig?: {
    reason?: boolean;
    camera?: boolean;
    remark?: boolean;
    /** Offers the way in which the item is put right. */
    issueType?: boolean;
    disabledAlbum?: boolean;
  };
  reasonList?: { label: string; value: string }[];
  /** The judgement that is explained, and its item: under this name the form outlives the end of the login. */
  subject: string;
  formData?: Omit<SituationFormValues, 'itemImages'> & { itemImages?: UploadedFile[] };
  /** Whose gallery the photos can be chosen from. */
  taskId?: ServiceId;
  type?: string;
  /** A `message` refuses the values. */
  validate?: (values: SituationFormValues) => { flag: boolean; message?: string };
  callback?: (values: SituationFormValues) => void;
  documentTitle?: string;
}
