import { TaskTransferStatus } from '@/task/taskApi/rectificationSteps';
import type { ServiceId } from '@/task/types';
import type { Decision } from '../DecisionButtons';
import type { StrategyTransferDetail } from '../strategyTransferApi';

interface Viewer {
  userId?: ServiceId;
  /** Of all the user's roles, not of the acting one alone. */
  roleIds: readonly ServiceId[];
}

type Application = Pick<StrategyTransferDetail, 'transferApplicationStatus' | 'applicantInfo' | 'auditRoles'>;

/** What the viewer may do with an application at the task service, in the order of the buttons. */
export const strategyDecisionsOn = (application: Application, { userId, roleIds }: Viewer): Decision[] => {
  if (application.transferApplicationStatus !== TaskTransferStatus.转办待审核) return [];
  const applicant = application.applicantInfo?.userId;
  const isApplicant = applicant !== undefined && applicant === userId;
  const audits = roleIds.some((id) => application.auditRoles?.includes(id));
  return [...(isApplicant ? (['取消'] as const) : []), ...(audits ? (['驳回', '同意'] as const) : [])];
};
