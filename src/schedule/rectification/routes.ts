import '@/shell/routes/params';
import type { FeedbackParams } from '@/task/issues/feedbackForm';
import type { ServiceId } from '@/task/types';

declare module '@/shell/routes/params' {
  interface RouteParams {
    TaskFeedback: FeedbackParams;
    AIIdentifyError: FeedbackParams;
    OnlineReject: FeedbackParams;
    OnShopReject: FeedbackParams;
    OnShopPass: FeedbackParams;
    /** The task service's form: the shop's answer to a rectification, or its rejection by brand staff. */
    TaskFeedbackScreen: {
      id?: ServiceId;
      /** Who handles it. */
      username?: string;
      rectifyMustUpload?: boolean;
      /** "ALLOW", "NOT_ALLOW"; anything else follows the system's setting. */
      allowAlbum?: string;
      isReject?: boolean;
    };
    /** The kinds of rectifications with their counts; "SHOP" counts those of the current shop. */
    TaskRectification: { roleCategory?: string } | undefined;
    /** The task service's rectifications, of one kind or of all. */
    RectificationTask: { taskSubType?: string } | undefined;
  }
}
