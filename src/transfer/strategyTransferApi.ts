import { useMutation, useQuery } from '@tanstack/react-query';
import type { ShopDiagnosis } from '@/diagnosis/diagnosisApi';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import { submitSafely } from '@/task/answering/submits';
import { idKey } from '@/task/idKey';
import type { MutationOptions, QueryOptions } from '@/task/taskApi/options';
import type { TaskTransferStatus } from '@/task/taskApi/rectificationSteps';
import type { ServiceId } from '@/task/types';
import type { Person } from './people/PersonList';
import { useFreshRecord } from './useFreshRecord';

/** The transfers of the task service, for users with the newer features. */

/** What was done to an application, by the code of each step. */
export const TransferOperationActionCN = {
  CONFIRM_ARRIVE: '转办确认到店',
  UN_ARRIVE_APPLY_CREATE: '无法按时到店申请转办',
  UN_ARRIVE_AUTO_APPROVED: '无法按时到店自动转办',
  UN_ARRIVE_AUTO_CONFIRM: '无法按时到店自动确认',
  CREATE_WAIT_AUDIT: '申请转办待审核',
  CREATE_AUTO_APPROVED: '申请转办自动转办',
  TRANSFER_REJECT: '转办拒绝',
  TRANSFER_CANCEL: '转办取消',
  TRANSFER_APPROVED: '转办审核通过',
  TRANSFER_OVERDUE: '工单超时流转',
  TASK_OVERDUE_AUTO_CANCEL: '任务超时，自动取消',
} as const;
export type TransferOperateRecordAction = keyof typeof TransferOperationActionCN;

/** A row of the application lists. */
export interface StrategyTransferApplication {
  id: ServiceId;
  shopId?: ServiceId;
  shopName?: string;
  applicantUserInfo?: { nickname?: string };
  taskSubType?: string;
  transferApplicationStatus?: TaskTransferStatus;
  createTime?: string;
  /** While it waits for its audit. */
  auditDeadline?: string;
}

export interface StrategyTransferDetail {
  id: ServiceId;
  taskId: ServiceId;
  shop?: { shopId?: ServiceId; shopName?: string };
  patrolShopType?: string;
  taskName?: string;
  /** The period in which the task is to be carried out. */
  beginTime?: string;
  expiredTime?: string;
  createTime?: string;
  applicantInfo?: { userId?: ServiceId; nickname?: string };
  newInspectorInfo?: { userId?: ServiceId; nickname?: string };
  reason?: string;
  rejectReason?: string;
  transferApplicationStatus?: TaskTransferStatus;
  /** Ids of the roles whose holders decide. */
  auditRoles?: ServiceId[];
  /** A rejection chooses between the present period and a longer one, in place of a reason. */
  adjustTaskExecuteTimeFlag?: boolean;
  /** Holds the hours by which the period can grow. */
  auditAddExecuteDuration?: string | number;
  diagnosticInfo?: ShopDiagnosis;
}

/** A task that came to the user, who is to say whether the shop can be reached in time. */
export interface TransferConfirmItem {
  id: ServiceId;
  taskId: ServiceId;
  transferApplicationStatus?: TaskTransferStatus;
  taskStatus?: string;
  taskSubType?: string;
  dqpUser?: { nickname?: string };
  createTime?: string;
  shopId?: ServiceId;
  shopName?: string;
  shopAddress?: string;
  shopContact?: string;
  beginTime?: string;
  expiredTime?: string;
  signType?: string;
  hasSigned?: boolean;
  mustCount?: number;
}

export interface TransferOperationRecord {
  processorInfo?: { nickname?: string };
  operateAction: TransferOperateRecordAction;
  createTime?: string;
}

export interface StrategyTransferCount {
  waitConfirmCount?: number;
  waitAuditCount?: number;
}

/** An application, as the decisions on it name it. */
interface Application {
  taskId: ServiceId;
  applicationId: ServiceId;
}

export interface NewTransfer {
  taskId: ServiceId;
  reason: string;
  newInspector?: ServiceId;
}

type Rejection = Application & ({ reason: string } | { executeDurationAddFlag: boolean });

type PeriodAnswer = { taskId: ServiceId } & (
  | { confirmedOnTime: true }
  | { confirmedOnTime: false; reason: string }
);

interface Page {
  pageNo: number;
  pageSize: number;
  [filter: string]: unknown;
}

const base = '/jx-api/corp/task/transfer';

/** Applies to hand a task over. Answers whether it was sent: an earlier application may have been taken in its place. */
export const saveCreateTransfer = (transfer: NewTransfer) =>
  submitSafely(
    `new application for ${transfer.taskId}`,
    () => http.post(`${base}/create`, transfer),
    async () => {
      const [last] = await getOperationRecord(transfer.taskId);
      // One that was approved by itself may be the one that has brought the user the task.
      return last?.operateAction === 'CREATE_WAIT_AUDIT';
    },
  );

export const saveAgreeTransfer = (decision: Application & { newInspector?: ServiceId }) =>
  http.post(`${base}/approve`, decision);

export const saveRejectTransfer = (decision: Rejection) => http.post(`${base}/reject`, decision);

export const saveCancelTransfer = (application: Application) => http.post(`${base}/cancel`, application);

export const saveExecutetimeConfirm = (answer: PeriodAnswer) =>
  http.post(`${base}/execute-time/confirm`, answer);

const loadPage =
  <Row>(list: string) =>
  async (page: Page) =>
    (await http.post<Row[]>(`${base}/${list}`, page)) ?? [];

/** What the user may decide. */
export const getTransferApproveList = loadPage<StrategyTransferApplication>('approve-list');
export const getTransferSubmitList = loadPage<StrategyTransferApplication>('my-submit-list');
export const getTransferConfirmList = loadPage<TransferConfirmItem>('confirm-list');

export const getTransferConfirmDetail = (id: ServiceId) =>
  http.get<StrategyTransferDetail>(`${base}/detail`, { params: { id } });

export const getTransferInspectorUser = async () =>
  (await http.get<Person[]>(`${base}/inspector-by-user`)) ?? [];

export const getTransferStrategyApplyCount = async () =>
  (await http.get<StrategyTransferCount>(`${base}/count`)) ?? {};

/** All that was done to the transfers of a task, the newest first. */
export const getOperationRecord = async (taskId: ServiceId) =>
  (await http.get<TransferOperationRecord[]>(`${base}/queryTransferLogByTaskId`, { params: { taskId } })) ??
  [];

export const useMutationCreateTransfer = (options?: MutationOptions<boolean, NewTransfer>) =>
  useMutation({ ...options, mutationFn: saveCreateTransfer });

export const useMutationAgreeTransfer = (
  options?: MutationOptions<unknown, Parameters<typeof saveAgreeTransfer>[0]>,
) => useMutation({ ...options, mutationFn: saveAgreeTransfer });

export const useMutationRejectTransfer = (options?: MutationOptions<unknown, Rejection>) =>
  useMutation({ ...options, mutationFn: saveRejectTransfer });

export const useMutationCancelTransfer = (options?: MutationOptions<unknown, Application>) =>
  useMutation({ ...options, mutationFn: saveCancelTransfer });

export const useMutationHandleSubmit = (options?: MutationOptions<unknown, PeriodAnswer>) =>
  useMutation({ ...options, mutationFn: saveExecutetimeConfirm });

export const useQueryTransferStrategyCountexport = (options?: QueryOptions<StrategyTransferCount>) =>
  useQuery({
    queryKey: ['TransferCount'],
    queryFn: getTransferStrategyApplyCount,
    ...options,
  });

/** Who may take a task over. The older service offers other people. */
export const useTransferUserList = (options?: QueryOptions<Person[]>) =>
  useQuery({
    ...options,
    queryKey: ['TransferUserList', 'strategy'],
    queryFn: getTransferInspectorUser,
  });

export const transferRecordKey = (id?: ServiceId) => ['transferConfirmDetail', idKey(id)];

/** An application, or a task that came to the user. */
export const useTransferRecord = (id?: ServiceId) =>
  useFreshRecord({
    queryKey: transferRecordKey(id),
    queryFn: () => orNull(getTransferConfirmDetail(id ?? '')),
    enabled: !!id,
  });
