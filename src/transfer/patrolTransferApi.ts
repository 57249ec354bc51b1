import { useInfiniteQuery, useMutation, useQuery } from '@tanstack/react-query';
import { untilFewerThan } from '@/components/listEnds';
import type { ShopDiagnosis } from '@/diagnosis/diagnosisApi';
import { orNull } from '@/http/orNull';
import { soundNumber } from '@/http/sound';
import { http } from '@/shell/http/HTTPClient';
import { submitSafely } from '@/task/answering/submits';
import { idKey } from '@/task/idKey';
import { isSameId } from '@/task/isSameId';
import type { MutationOptions, ParamsOptions, QueryOptions } from '@/task/taskApi/options';
import type { ServiceId } from '@/task/types';
import type { Person } from './people/PersonList';
import { type NewTransfer, saveCreateTransfer } from './strategyTransferApi';
import {
  type ApplyForStatus,
  ApplyForStatusEnum,
  type ConfirmStatus,
  TransferApplyForTabKeys,
  type TransferTaskType,
} from './transferStates';
import { useFreshRecord } from './useFreshRecord';

/** The transfers of the main service, for users without the newer features. */

export interface TransferApplication {
  id: ServiceId;
  taskId?: ServiceId;
  taskType?: TransferTaskType;
  taskName?: string;
  taskStatus?: string;
  status?: ApplyForStatus;
  confirmStatus?: ConfirmStatus | 'NONE';
  createTime?: string;
  reason?: string;
  /** The approver's, for a rejection. */
  rejectReason?: string;
  /** Of the inspector from outside who refused. */
  confirmRemark?: string;
  applicant?: { userId?: ServiceId; nickname?: string; phone?: string };
  /** The applicant, in the lists. */
  dqpUser?: { nickname?: string };
  newInspector?: { userId?: ServiceId; nickname?: string };
  /** Ids of the roles whose holders decide on a shop visit. */
  auditRoles?: ServiceId[];
  diagnosticInfo?: ShopDiagnosis;
}

/** What the user may do with tasks of their own. */
export interface TransferRights {
  /** Name the new inspector. */
  hasApplySelectTransfer?: boolean;
  /** Hand over a shop visit; a diagnosis task needs no right. */
  hasTransfer?: boolean;
}

/** Names an application in every decision on it. */
interface Application {
  taskId: ServiceId;
  applicationId: ServiceId;
}

/** Whether the new inspector is one of the approver's own people. */
export type PermissionType = 'IN' | 'OUT';

interface Approval extends Application {
  newInspector?: ServiceId;
  newInspectorPermissionType?: PermissionType;
}

type Rejection = Application & { reason: string };

const base = '/qv-api/corp/patrol/transfer-application';

const createTransfer = (transfer: NewTransfer) =>
  submitSafely(
    `application for ${transfer.taskId}`,
    () => http.post(`${base}/create`, transfer),
    async () => {
      const newest = { pageNo: 1, pageSize: 50, status: ApplyForStatusEnum.待审核 };
      const waiting = await http.post<TransferApplication[]>(`${base}/list/me`, newest);
      return !!waiting?.some(({ taskId }) => isSameId(taskId, transfer.taskId));
    },
  );

/**
 * Applies to hand a task over, at the task service when told so. Answers whether it was sent: an earlier application
 * may have been taken in its place.
 */
export const useMutationTransferTask = (
  options?: MutationOptions<boolean, NewTransfer>,
  useNewService = false,
) =>
  useMutation({
    ...options,
    mutationFn: useNewService ? saveCreateTransfer : createTransfer,
  });

/** How many applications wait for the user. */
export const useQueryTransferApplicationCount = (options?: QueryOptions<number>) =>
  useQuery({
    queryKey: ['transferApplicationCount'],
    queryFn: async () => soundNumber(await http.get<number>(`${base}/list/count-by-type`)),
    ...options,
  });

const lists = {
  [TransferApplyForTabKeys.我处理的]: 'list',
  [TransferApplyForTabKeys.权限外转办]: 'list/me-confirm-app',
  [TransferApplyForTabKeys.我提交的]: 'list/me',
};

interface ListOptions {
  queryKey: readonly unknown[];
  params: { tabKey: TransferApplyForTabKeys; pageSize: number; [filter: string]: unknown };
  enabled?: boolean;
}

export const useInfiniteTransferApplicationList = ({
  params: { tabKey, ...filters },
  ...options
}: ListOptions) =>
  useInfiniteQuery({
    ...options,
    queryFn: async ({ pageParam }) =>
      (await http.post<TransferApplication[]>(`${base}/${lists[tabKey]}`, {
        ...filters,
        pageNo: pageParam,
      })) ?? [],
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(filters.pageSize),
  });

export const transferDetailKey = (id?: ServiceId) => ['transferApplicationDetail', idKey(id)];

const loadApplication = (id: ServiceId) =>
  http.get<TransferApplication>(`${base}/detail`, { params: { id } });

export const useQueryTransferApplicationDetail = ({
  params,
  ...options
}: ParamsOptions<TransferApplication | null, { id: ServiceId }>) =>
  useFreshRecord({
    queryKey: transferDetailKey(params.id),
    queryFn: () => orNull(loadApplication(params.id)),
    ...options,
  });

/** The same record, for the detail of a shop visit. */
export const useQueryPatrolTransferDetail = useQueryTransferApplicationDetail;

export const usePatrolTransferSelectPermiss = (options?: QueryOptions<TransferRights>) =>
  useQuery({
    queryKey: ['TransferIsSelectPermiss'],
    queryFn: async () => (await http.get<TransferRights>(`${base}/has-apply-select-transfer`)) ?? {},
    ...options,
  });

/** The user's own people. The task service offers others. */
export const usePatrolTransferUserList = (options?: QueryOptions<Person[]>) =>
  useQuery({
    queryKey: ['TransferUserList', 'patrol'],
    queryFn: async () => (await http.get<Person[]>(`${base}/inspector-by-user`)) ?? [],
    ...options,
  });

/** Finds people outside the user's own by name or staff number. */
export const usePermissionOutTransferUserList = (options?: MutationOptions<Person[], string>) =>
  useMutation({
    ...options,
    mutationFn: async (keyword) =>
      (await http.get<Person[]>(`${base}/inspector`, { params: { keyword } })) ?? [],
  });

const approve = (approval: Approval) =>
  submitSafely(
    `approval of ${approval.applicationId}`,
    () => http.post(`${base}/approve`, approval),
    async () => (await loadApplication(approval.applicationId))?.status === ApplyForStatusEnum.已处理,
  );

/** Answers whether the approval was sent: an earlier one may have been taken in its place. */
export const useMutationApproveApplication = (options?: MutationOptions<boolean, Approval>) =>
  useMutation({ ...options, mutationFn: approve });

/** The inspector named from outside takes the task. */
export const useMutationPermissionsOutApproveApplication = (options?: MutationOptions<unknown, Approval>) =>
  useMutation({ ...options, mutationFn: (approval) => http.put(`${base}/accept`, approval) });

export const useMutationRejectApplication = (options?: MutationOptions<unknown, Rejection>) =>
  useMutation({ ...options, mutationFn: (rejection) => http.post(`${base}/reject`, rejection) });

/** The inspector named from outside refuses the task. */
export const useMutationPermissionsOutRejectApplication = (options?: MutationOptions<unknown, Rejection>) =>
  useMutation({ ...options, mutationFn: (rejection) => http.put(`${base}/reject-accept`, rejection) });

export const useMutationCancelApplication = (options?: MutationOptions<unknown, Application>) =>
  useMutation({ ...options, mutationFn: (application) => http.post(`${base}/cancel`, application) });
