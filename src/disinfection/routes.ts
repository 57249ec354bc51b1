import '@/shell/routes/params';
import type { ServiceId } from '@/task/types';
import type { UnfilledHandling } from './types';

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** The report of a task; of a running one its preview. */
    ReportDetail: { id: ServiceId; notFilledItemHandleType?: UnfilledHandling };
    /** Chooses a worksheet to filter reports by, or their issues; `showPanel` opens the filters again. */
    DisinfectionReportFilter: {
      type: 'worksheet' | 'worksheetFromRectification';
      isDisinfectionPlanType?: boolean;
      /** Given the worksheet's id; needed for reports. */
      onSelectResult?: (worksheetId: ServiceId) => void;
      showPanel?: () => void;
    };
  }
}
