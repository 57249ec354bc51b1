import '@/shell/routes/params';
import type { ServiceId } from '@/task/types';
import type { IssuePageType } from './disinfectionApi';
import type { DisinfectionType } from './disinfectionEnums';
import type { SituationDescriptionParams } from './situation/types';
import type { JurisdictionEntry, UnfilledHandling } from './types';

/** A report that waits for its signature. */
interface FinishedReport {
  taskId: ServiceId;
  summaryContent?: string;
  /** Absent when every item was answered. */
  notFilledItemHandleType?: UnfilledHandling;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** A task with its worksheets, by the task's id. */
    DisinfectionTaskDetail: { id: ServiceId };
    OnSiteDisinfectionTaskDetail: { id: ServiceId };
    /** Describes what was found at a check item. */
    SituationDescription: SituationDescriptionParams;
    /** Where brand staff gives a task to a company; `id` is the task's. */
    AllotDisinfectionFirm: { id: ServiceId };
    OnSiteAllotDisinfectionFirm: { id: ServiceId };
    /** The same for an emergency, with what the shop has reported. */
    EmergencySituation: { id: ServiceId };
    /** Asks for an emergency disinfection; with `taskId` it shows what was asked for. */
    CreateDisinfection: { taskId?: ServiceId } | undefined;
    /** A company's archive, by the company's id. */
    Archives: { id?: ServiceId };
    /** Where a company works; without parameters the user's own shops. */
    Jurisdiction: { type: 'Shop' | 'Organization'; list: JurisdictionEntry[] } | undefined;
    /** Shows the task's detail afterwards with `isGoTaskDetail`, else the screen below. */
    DisinfectionSignIn: { taskId: ServiceId; isGoTaskDetail?: boolean };
    Signature: FinishedReport;
    /** `signature` is the path of the picture. */
    DisinfectionCheckOut: FinishedReport & { signature: string };
    /** The report of a task; of a running one its preview. */
    ReportDetail: { id: ServiceId; notFilledItemHandleType?: UnfilledHandling };
    /** The issues of a finished report, and how far the shop has put them right. */
    ReportRectification: {
      taskId?: ServiceId;
      shopId?: string;
      shopName?: string;
      disinfectionType?: DisinfectionType;
    };
    /** The issues of all reports that the user may see. */
    RectificationFeedBack: { type?: IssuePageType } | undefined;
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
