import '@/shell/routes/params';
import type { ServiceId } from '@/task/types';
import type { StrategyTaskType } from '@/task/vocabulary/strategyTaskEnums';
import type { SituationDescriptionParams } from './situation/types';
import type { NotFilledItemHandleType } from './task/notFilled';

export interface StrategyDetailParams {
  taskId: ServiceId;
  /** Shows the report as it will be submitted. */
  isPreview?: boolean;
  /** The reviewer's view. */
  hasReview?: boolean;
  readonly?: boolean;
  /** The list to load again, by the first element of its key, when the report was confirmed. */
  isReportRefresh?: boolean;
  refreshQueryKey?: string;
  /** How the preview counts what was not answered. */
  notFilledItemHandleType?: NotFilledItemHandleType;
  reviewSumUp?: string;
  hasReviewReport?: boolean;
  /** "SHOP" when opened from the shop's task centre. */
  from?: string;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    SelfTaskDetailStrategy: StrategyDetailParams;
    PatrolTaskDetailStrategy: StrategyDetailParams;
    /** What still keeps a worksheet from being submitted. */
    TaskMiddle: {
      taskId: ServiceId;
      worksheetId: ServiceId;
      shopId?: string;
      taskType?: StrategyTaskType;
      isLastWorksheet?: boolean;
    };
    TaskSituationDescription: SituationDescriptionParams;
  }
}
