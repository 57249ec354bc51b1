import type { ServiceId } from '@/task/types';
import {
  type TransferApplication,
  useMutationApproveApplication,
  useMutationCancelApplication,
  useMutationPermissionsOutApproveApplication,
  useMutationPermissionsOutRejectApplication,
  useMutationRejectApplication,
} from '../patrolTransferApi';
import { TransferApplyForTabKeys } from '../transferStates';

/** The requests behind the buttons of a tab: whoever is named from outside answers at addresses of their own. */
export function useDecisionRequests(tabKey?: TransferApplyForTabKeys) {
  const isOutside = tabKey === TransferApplyForTabKeys.权限外转办;
  const approve = useMutationApproveApplication();
  const accept = useMutationPermissionsOutApproveApplication();
  const reject = useMutationRejectApplication();
  const refuse = useMutationPermissionsOutRejectApplication();
  const cancel = useMutationCancelApplication();
  return {
    agree: (isOutside ? accept : approve).mutateAsync,
    reject: (isOutside ? refuse : reject).mutateAsync,
    cancel: cancel.mutateAsync,
  };
}

/** How requests name the application; nothing when the record lacks an id. */
export const idsOf = ({ taskId }: TransferApplication, applicationId: ServiceId | undefined) =>
  taskId && applicationId ? { taskId, applicationId } : undefined;
