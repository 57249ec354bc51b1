import type { UploadedFile } from '@/shell/media/types';
import type { DisinfectionCheckItem, ItemAnswer, ResourceFile } from '../types';

/** A file of a finding: taken or chosen just now, or as the service has stored it with the item. */
export type FindingFile = UploadedFile | (ResourceFile & { id: string });

/** What was found at a check item. */
export interface SituationDescriptionValues
  extends Pick<
    ItemAnswer,
    'selectedNonconformityReasons' | 'otherReason' | 'itemRemark' | 'treatmentScheme'
  > {
  itemImages?: FindingFile[];
}

export interface SituationDescriptionParams {
  init: DisinfectionCheckItem;
  /** The item is qualified: photos and a remark are all there is to say. */
  pass?: boolean | null;
  /** What the form begins with. */
  formData?: SituationDescriptionValues;
  /** Takes the values once they are complete; the form leaves by itself. */
  callback: (values: SituationDescriptionValues) => void;
  isDaily?: boolean;
  isExigency?: boolean;
  /** Named on the photos. */
  shopId?: string;
}
