import '@/shell/routes/params';
import type { ServiceId } from '@/task/types';

/** One shop's diagnosis of a week. */
interface DiagnosisParams {
  id?: ServiceId;
  /** Of a past week: its task can no longer be sent. */
  isPrevious?: boolean;
  shopId?: ServiceId;
  shopName?: string;
  score?: number | string;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** A companion page hands its values over in `message`; they are always the main service's. */
    DiagnosisDetail: DiagnosisParams & {
      isGrayUser?: boolean;
      message?: DiagnosisParams & { isNoDistribute?: boolean };
    };
    DiagnoseWeekReport: {
      /** The first and the last moment of the week. */
      start?: string;
      end?: string;
      isGrayUser?: boolean;
      isPrevious?: boolean;

      /** The shops behind a count of one person. */
      isPersonnelGoShop?: boolean;
      title?: string;
      nickname?: string;
      ids?: ServiceId[];
      alarmLevel?: string;
      filterUserId?: ServiceId;

      /** An application to hand over a diagnosis task, in place of the report. */
      isTransferApply?: boolean;
      tabKey?: number;
      id?: ServiceId;
    };
    HistoryDiagnosisWeekly: { isGrayUser?: boolean };
  }
}
