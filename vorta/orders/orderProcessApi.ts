import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { vortaPaths } from '../http/vortaPaths';
import type { AuditProcessNode, OrderProgressItem } from './types';

export const orderProgressKey = 'order_progress';
export const receiptApprovalsKey = 'list_audit_process';

export const useOrderProgress = ({ id }: { id: Id }) =>
  useQuery({
    queryKey: [orderProgressKey, id],
    queryFn: () =>
      orNull(http.get<OrderProgressItem[] | undefined>(vortaPaths.ORDER_PROGRESS, { params: { id } })),
  });

/** The approvals of a receipt, once its id is known. */
export const useAuditListProcess = (filter: { bizId?: Id; bizType: 'receipt' }) =>
  useQuery({
    queryKey: [receiptApprovalsKey, filter],
    queryFn: () => orNull(http.post<AuditProcessNode[] | undefined>(vortaPaths.LIST_AUDIT_PROCESS, filter)),
    enabled: !!filter.bizId,
  });
