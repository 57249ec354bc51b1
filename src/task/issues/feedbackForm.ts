import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '../types';

/** What the feedback form holds. A member is missing until it was first touched. */
export interface FeedbackFormValues {
  content?: string;
  pics?: UploadedFile[];
}

/** One form for several routes: feedback, the objection to an AI finding, and the audits of a disinfection. */
export interface FeedbackParams {
  /** "feedback" answers a rectification, anything else objects to an AI finding. */
  type?: string;
  /** Of the issue, or of the AI finding. */
  id?: ServiceId;
  patrolTaskTypeSub?: string;
  /** Who handles it. */
  submitedUserName?: string;
  rectifyMustUpload?: boolean;
  /** A notice at the top; the form then takes no videos and names nobody. */
  tips?: string;
  /**
   * Takes the values in place of the form's own request, unchecked; `goBack` takes the form away. The button is busy
   * until the promise settles.
   */
  submit?: (values: FeedbackFormValues, goBack: () => void) => unknown;
  /** Named on the photos, with the phone's place. */
  shopId?: ServiceId;
  documentTitle?: string;
  /** "TaskFeedback" has photos of one flat colour refused, as that route does. */
  title?: string;
}
