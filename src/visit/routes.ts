import '@/shell/routes/params';
import type { ServiceId } from '@/selfCheck/types';
import type { SealedVisit } from './shopVisit/shopVisit';

/** By what plans are filtered: one plan, its creator, a worksheet. */
export type PlanFilterType = 'task' | 'inspector' | 'worksheet';

interface AuditVisit {
  taskId: ServiceId;
  shopId?: ServiceId;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** Chooses one to filter by; `showPanel` opens the filters again. */
    PlanSelectionSheet: { type: PlanFilterType; showPanel: () => void };
    /** Signs in and out lie behind the face gate: `enterVisit` leads there. */
    SupervisorSignIn: SealedVisit;
    SupervisorCheckout: SealedVisit;
    /** Chooses the worksheets of a visit. */
    SupervisorOptions: SealedVisit;
    /** A second-party auditor's sign-in and sign-out. */
    SecondSupplierSignIn: AuditVisit;
    SecondSupplierSignOut: AuditVisit & {
      /** The report is submitted with the sign-out. */
      isSubmitReport?: boolean;
      summaryContext?: string;
      /** The same from the task's detail. */
      summary?: string;
      /** How items without an answer count. */
      notFilledItemHandleType?: string;
    };
  }
}
