import { useInfiniteQuery, useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import { vortaPaths } from '../http/vortaPaths';
import type { AuditProcessNode, Id, OrderReason } from '../orders/types';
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

export const useAuditDetail = (params: { id: Id }) =>
  useQuery({
    queryKey: ['audit_detail', params],
    queryFn: () => orNull(http.get<AuditDetail | undefined>(vortaPaths.AUDIT_ORDER_DETAIL, { params })),
  });

export const useAuditProcess = (params: { auditId: Id }) =>
  useQuery({
    queryKey: ['audit_process', params],
    queryFn: () => orNull(http.get<AuditProcessNode[] | undefined>(vortaPaths.AUDIT_PROCESS, { params })),
  });

export const useMutateOrderConfirm = () =>
  useMutation({
    mutationFn: (pass: { id: Id; taskId?: Id }) => http.post<unknown>(vortaPaths.AUDIT_ORDER_CONFIRM, pass),
  });

export interface BillRejection {
  id: Id;
  taskId?: Id;
  nodeName?: string;
  rejectType?: 'REFUSE';
  reasonId?: Id;
  remark?: string;
}

export const useMutateOrderReject = () =>
  useMutation({
    mutationFn: (rejection: BillRejection) => http.post<unknown>(vortaPaths.AUDIT_ORDER_REJECT, rejection),
  });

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
