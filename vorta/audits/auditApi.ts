/*
 * Reads and decides the bills of a shop, as React Query hooks over the HTTP client. The cache is
 * split by three keys, for the lists, one bill's detail and its approval steps, and both mutations
 * name all three. `loadBill` is shared: the detail query returns what it reads, while the
 * mutations call it in `findMade` to tell from the bill's status whether a decision has taken
 * effect. A detail that loads also passes its status on for the cached lists.
 */
import { useInfiniteQuery, useQuery, useQueryClient } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import { reloadOutdated } from '../http/reloadOutdated';
import type { Id } from '../http/types';
import { useChange } from '../http/useChange';
import { useGet } from '../http/useGet';
import { vortaPaths } from '../http/vortaPaths';
import type { AuditProcessNode, OrderReason } from '../orders/types';
import { AuditStatus } from './auditVocabulary';
import type { AuditDetail, AuditPage } from './types';

/**
 * React Query matches keys by their beginning, so this one word reaches the lists of all filters
 * at once.
 */
export const auditListKey = 'audit_list';
const auditDetailKey = 'audit_detail';
const auditProcessKey = 'audit_process';

/** What the screen of a bill shows. */
export const billKeys = [auditDetailKey, auditProcessKey];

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
    queryKey: [auditListKey, filter],
    // `pageNo` comes after the spread filter, so the page asked for is the one React Query passes
    // in. A query function may not resolve to undefined, hence `orNull`.
    queryFn: ({ pageParam }) =>
      orNull(http.post<AuditPage | undefined>(vortaPaths.AUDIT_ORDER_LIST, { ...filter, pageNo: pageParam })),
    initialPageParam: 1,
    // Undefined ends the list: page 2 of 3 leads to 3, while page 3 of 3, or a page that came back
    // as null, leads nowhere.
    getNextPageParam: (last) => (last && last.current < last.pages ? last.current + 1 : undefined),
  });

const loadBill = (params: { id: Id }) =>
  orNull(http.get<AuditDetail | undefined>(vortaPaths.AUDIT_ORDER_DETAIL, { params }));

export const useAuditDetail = (params: { id: Id }) => {
  const client = useQueryClient();
  return useQuery({
    queryKey: [auditDetailKey, params],
    queryFn: async () => {
      const bill = await loadBill(params);
      // Uses the status just read, not the one a list was loaded with; without a bill there is
      // nothing to compare.
      if (bill) reloadOutdated(client, auditListKey, { id: params.id, status: bill.auditStatus });
      return bill;
    },
  });
};

export const useAuditProcess = (params: { auditId: Id }) =>
  useGet<AuditProcessNode[]>(auditProcessKey, vortaPaths.AUDIT_PROCESS, params);

/** Passes a bill, whose screen leaves then. */
export const useMutateOrderConfirm = () =>
  useChange<{ id: Id; taskId?: Id }>(vortaPaths.AUDIT_ORDER_CONFIRM, [...billKeys, auditListKey], {
    keysOnceMade: [auditListKey],
    // Reads the bill anew, past the query cache. If task 7 was passed, a bill still in AUDITING
    // but now at task 8 counts as done, as does AUDIT_PASS; one still at task 7 does not, nor does
    // a bill that came back as null.
    findMade: async ({ id, taskId }) => {
      const bill = await loadBill({ id });
      // After the shop others may have to pass it, each by a task of their own.
      const isPassedOn = bill?.auditStatus === AuditStatus.AUDITING && bill.taskId !== taskId;
      return isPassedOn || bill?.auditStatus === AuditStatus.AUDIT_PASS;
    },
  });

interface BillRejection {
  id: Id;
  taskId?: Id;
  nodeName?: string;
  rejectType?: 'REFUSE';
  reasonId?: Id;
  remark?: string;
}

export const useMutateOrderReject = () =>
  useChange<BillRejection>(vortaPaths.AUDIT_ORDER_REJECT, [...billKeys, auditListKey], {
    // Here the status is enough, with no task to compare as there is for a pass.
    findMade: async ({ id }) => (await loadBill({ id }))?.auditStatus === AuditStatus.AUDIT_FAIL,
  });

/**
 * One array for the whole module, so `data` keeps its identity across renders while there are no
 * reasons.
 */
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
  // Callers search `data` without a check, so it is an array even while loading or after a
  // failure.
  return { ...rest, data: data ?? noReasons };
};
