import { useInfiniteQuery, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { isUnanswered } from '@/http/errors';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import { reloadOutdated } from '../http/reloadOutdated';
import type { Id } from '../http/types';
import { vortaPaths } from '../http/vortaPaths';
import type { AuditProcessNode, OrderReason } from '../orders/types';
import type { AuditDetail, AuditPage } from './types';

interface AuditFilter {
  pageSize: number;
  /** 1 for bills that wait for the shop, 2 for those it has handled. */
  tab?: 1 | 2;
  shopId?: Id;
  status?: number[];
  queryAllType?: boolean;
}

export const useAuditOrderList = (filter: AuditFilter) =>
  useInfiniteQuery({
    queryKey: ['audit_list', filter],
    queryFn: ({ pageParam }) =>
      orNull(http.post<AuditPage | undefined>(vortaPaths.AUDIT_ORDER_LIST, { ...filter, pageNo: pageParam })),
    initialPageParam: 1,
    getNextPageParam: (last) => (last && last.current < last.pages ? last.current + 1 : undefined),
  });

export const useAuditDetail = (params: { id: Id }) => {
  const client = useQueryClient();
  return useQuery({
    queryKey: ['audit_detail', params],
    queryFn: async () => {
      const bill = await orNull(http.get<AuditDetail | undefined>(vortaPaths.AUDIT_ORDER_DETAIL, { params }));
      if (bill) reloadOutdated(client, 'audit_list', { id: params.id, status: bill.auditStatus });
      return bill;
    },
  });
};

export const useAuditProcess = (params: { auditId: Id }) =>
  useQuery({
    queryKey: ['audit_process', params],
    queryFn: () => orNull(http.get<AuditProcessNode[] | undefined>(vortaPaths.AUDIT_PROCESS, { params })),
  });

/** Has whatever is shown of a bill loaded again. */
export const useAuditRefresh = () => {
  const client = useQueryClient();
  return () => {
    for (const key of ['audit_detail', 'audit_process', 'audit_list'])
      void client.invalidateQueries({ queryKey: [key] });
  };
};

/** Decides on a bill. Unanswered, the decision may stand: what is shown of the bill is then loaded again. */
const useDecision = <Decision extends object>(path: string) => {
  const refresh = useAuditRefresh();
  return useMutation({
    mutationFn: (decision: Decision) => http.post<unknown>(path, decision),
    onError: (error) => {
      if (isUnanswered(error)) refresh();
    },
  });
};

export const useMutateOrderConfirm = () =>
  useDecision<{ id: Id; taskId?: Id }>(vortaPaths.AUDIT_ORDER_CONFIRM);

interface BillRejection {
  id: Id;
  taskId?: Id;
  nodeName?: string;
  rejectType?: 'REFUSE';
  reasonId?: Id;
  remark?: string;
}

export const useMutateOrderReject = () => useDecision<BillRejection>(vortaPaths.AUDIT_ORDER_REJECT);

const noReasons: (OrderReason & { label: string; value: Id })[] = [];

/** Why something is rejected, ready for a picker. */
export const useReasonReason = (filter: { typeList: number[]; pageSize: number; status: 1 }) => {
  const { data, ...rest } = useQuery({
    queryKey: ['reject_reason', filter],
    queryFn: async () => {
      const reasons = await http.post<OrderReason[] | undefined>(vortaPaths.AUDIT_REJECT_REASON, filter);
      return reasons?.map((one) => ({ ...one, label: one.reason, value: one.id })) ?? noReasons;
    },
  });
  return { ...rest, data: data ?? noReasons };
};
