/*
 * Works out which buttons a viewer gets for an application, from its state, the tab it was opened
 * in and the viewer's relation to it. Diagnosis tasks and shop visits follow separate rules: the
 * first depend on canCheck, the second on audit roles. An empty result means nothing can be done.
 */
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import type { Decision } from '../DecisionButtons';
import type { TransferApplication } from '../patrolTransferApi';
import {
  ApplyForStatusEnum,
  ConfirmStatusesEnum,
  TransferApplyForTabKeys as Tab,
  TaskTypeEnum,
  type TransferTaskType,
} from '../transferStates';

/** Who looks at an application, and from which list. */
export interface ApplicationViewer {
  tabKey?: Tab;
  userId?: ServiceId;
  roleIds: readonly ServiceId[];
  /** Holds the right to decide on diagnosis tasks. */
  canCheck: boolean;
}

type Application = Pick<
  TransferApplication,
  'status' | 'confirmStatus' | 'applicant' | 'newInspector' | 'auditRoles'
>;

/** Whether the application names the viewer. */
export const isViewer = (person: { userId?: ServiceId } | undefined, userId: ServiceId | undefined) =>
  isSameId(person?.userId, userId);

const decisionsOnDiagnosis = (application: Application, viewer: ApplicationViewer): Decision[] => {
  const isWaiting = application.status === ApplyForStatusEnum.待审核;
  const isUnconfirmed = application.confirmStatus === ConfirmStatusesEnum.待确认;
  // Open means waiting, or handled with the new inspector's answer outstanding. APPROVED with
  // ACCEPT is closed, even for the applicant.
  if (!isWaiting && !(application.status === ApplyForStatusEnum.已处理 && isUnconfirmed)) return [];
  const decides =
    viewer.tabKey === Tab.权限外转办
      ? isUnconfirmed && isViewer(application.newInspector, viewer.userId)
      : viewer.tabKey === Tab.我处理的 && isWaiting;
  // Returns before the applicant is considered, so an applicant who can decide gets 驳回 and 同意 here
  // but not 取消.
  if (decides) return viewer.canCheck ? ['驳回', '同意'] : [];
  return isViewer(application.applicant, viewer.userId) ? ['取消'] : [];
};

const decisionsOnVisit = (application: Application, viewer: ApplicationViewer): Decision[] => {
  const isOutside = viewer.tabKey === Tab.权限外转办;
  const isWaiting = application.status === ApplyForStatusEnum.待审核;
  const isUnconfirmed = application.confirmStatus === ConfirmStatusesEnum.待确认;
  const isApplicant = isViewer(application.applicant, viewer.userId);
  // The outside tab goes by the confirmation alone. Elsewhere the application must be waiting,
  // except that the applicant may still act while it is unconfirmed.
  if (isOutside ? !isUnconfirmed : !isWaiting && !(isUnconfirmed && isApplicant)) return [];
  // Missing auditRoles match nobody. The comparison converts nothing, so 103 and '103' differ.
  const hasRole = viewer.roleIds.some((id) => application.auditRoles?.includes(id));
  const decides =
    viewer.tabKey !== Tab.我提交的 &&
    ((hasRole && isWaiting) || (isOutside && isViewer(application.newInspector, viewer.userId)));
  // Cancelling and deciding can coincide: an applicant with role 103 gets all three for a waiting
  // visit.
  return [...(isApplicant ? (['取消'] as const) : []), ...(decides ? (['驳回', '同意'] as const) : [])];
};

/** What the viewer may do with an application at the main service, in the order of the buttons. */
export const decisionsOn = (
  taskType: TransferTaskType,
  application: Application,
  viewer: ApplicationViewer,
) =>
  taskType === TaskTypeEnum.诊断任务
    ? decisionsOnDiagnosis(application, viewer)
    : decisionsOnVisit(application, viewer);
