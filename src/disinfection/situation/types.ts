import type { UploadedFile } from '@/shell/media/types';
import type { DisinfectionCheckItem, ItemAnswer } from '../types';

/** What was found at a check item. */
export interface SituationDescriptionValues
  extends Pick<
    ItemAnswer,
    'selectedNonconformityReasons' | 'otherReason' | 'itemRemark' | 'treatmentScheme'
  > {
  itemImages?: UploadedFile[];
}

export interface SituationDescriptionParams {
  init: DisinfectionCheckItem;
  /** The item is qualified: photos and a remark are all there is to say. */
  pass?: boolean;
  /** What the form begins with. */
  formData?: SituationDescriptionValues;
  /** Takes the values once they are complete; the form leaves by itself. */
  callback: (values: SituationDescriptionValues) => void;
  isDaily?: boolean;
  isExigency?: boolean;
  /** Named on the photos. */
  shopId?: string;
}
