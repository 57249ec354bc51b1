import '@/shell/routes/params';
import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import type { SealedVisit } from '@/task/visit/shopVisit';

/** By what plans are filtered: one plan, its creator, a worksheet. */
export type PlanFilterType = 'task' | 'inspector' | 'worksheet';

interface AuditVisit {
  taskId: ServiceId;
  shopId?: ServiceId;
}

/** What a web page wants of a patrol's photos and videos. */
interface PatrolGalleryParams {
  taskId?: ServiceId;
  /** Named on the photos that are added. */
  shopId?: string;
  /** The check item that files are chosen for. */
  itemId?: ServiceId;
  /** What was chosen for it before. */
  situationItemImages?: (Partial<UploadedFile> & Pick<UploadedFile, 'id'>)[];
  /** Adds files in place of choosing some. */
  isUpload?: boolean;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** Marks a place; `isSelectMap` hands it to the web page at `url` that asks for it, not to the app. */
    MapSelection: { isSelectMap?: boolean; url?: string } | undefined;
    SupervisorGallery: PatrolGalleryParams | undefined;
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
