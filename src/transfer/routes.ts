import '@/shell/routes/params';
import type { ServiceId } from '@/task/types';
import type { ApplyForStatus, TransferApplyForTabKeys } from './transferStates';

declare module '@/shell/routes/params' {
  interface RouteParams {
    TransferApplyFor: { status?: ApplyForStatus } | undefined;
    /** An application to hand over a shop visit; one of a diagnosis task opens in "DiagnoseWeekReport". */
    TransferApplyForDetail: { id?: ServiceId; tabKey?: TransferApplyForTabKeys };
    /** Chooses who takes over a diagnosis task: for an application of the user's own, or to agree to another's. */
    TransferPersonnelSelect: {
      taskId?: ServiceId;
      applicationId?: ServiceId;
      isTransferApplyAgree?: boolean;
      /** Who is not offered. */
      filterUserId?: ServiceId;
      /** The period whose counts are shown; today without it. */
      start?: string;
      end?: string;
      isGrayUser?: boolean;
    };
    StrategyTransferApplyList: undefined;
    StrategyTransferApplyDetail: { id?: ServiceId };
    ExecuteConfirm: undefined;
    ExecuteTimeSelect: { id?: ServiceId };
    /** `type` is one of `ApplyTypeEnum`. */
    WorkExecuteEditApply: { type?: string; status?: string } | undefined;
    WorkExecuteEditApplyDetail: { id?: ServiceId; type?: string };
  }
}
