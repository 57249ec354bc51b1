import { useInfiniteQuery, useMutation, useQuery } from '@tanstack/react-query';
import { untilEmpty } from '@/components/listEnds';
import { orNull } from '@/http/orNull';
import { soundNumber } from '@/http/sound';
import { faceCheck } from '@/platform/faceCheck';
import { faceApiPaths } from '@/shell/bridge/faceApiPaths';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions, MutationOptions, ParamsOptions, QueryOptions } from '@/task/taskApi/options';
import type { Page, ServiceId } from '@/task/types';
import type { FaceRejectReason, UserFaceStatus } from './faceStatus';

/** What the service knows of a user's face. */
export interface FaceUserInfo {
  nickname?: string;
  phone?: string;
  /** The enrolled photo; empty without one. */
  faceUrl?: string;
  /** The same, small. */
  faceSnapUrl?: string;
  userFaceStatus?: UserFaceStatus;
  /** Who decides on a change that waits. */
  approveName?: string;
  /** Of the last rejection. */
  approveResult?: FaceRejectReason;
  approveRemark?: string;
}

/** The service's leave to run one check on this phone. */
export interface CertifyInfo {
  /** "200" when it is given. */
  code: string;
  message?: string;
  certifyId?: string;
}

export type FaceApproveStatus = 'APPROVING' | 'COMPLETED' | 'REJECT';

/** A face that differs from the employee's earlier one, on which a superior decides. */
export interface FaceApproveTask {
  id: ServiceId;
  applyUserName?: string;
  applyUserPhone?: string;
  applyUserNewSnapUrl?: string;
  applyUserNewUrl?: string;
  status?: FaceApproveStatus;
  approveResult?: FaceRejectReason;
  approveRemark?: string;
  applyTime?: string;
  approveTime?: string;
}

export interface FaceModifyLog {
  /** "MODIFY" for a change; anything else is a first enrolment. */
  operation?: string;
  createTime?: string;
}

/** A photo in the object storage. */
interface StoredFace {
  key: string;
  bucket: string;
  /** In bytes. */
  fileSize?: number;
  deviceType: string;
}

export interface FaceDecision {
  taskId?: ServiceId;
  status: 'COMPLETED' | 'REJECT';
  approveRemark?: string;
  approveResult?: FaceRejectReason;
}

/** The record of the logged-in user; whoever changes a face makes it stale. */
export const faceUserInfoKey = ['faceUserInfo'];
/** How many changed faces wait for the user's decision. */
export const faceTaskCountKey = ['faceTaskCount'];
export const approveTaskListKey = ['approveTaskList'];

/** Whether the brand has faces checked at all. */
export const useFaceBodyIsEnable = (options?: QueryOptions<boolean>) =>
  useQuery({
    queryKey: ['faceBodyIsEnable'],
    queryFn: async () => !!(await http.get<boolean>(faceApiPaths.faceBodyIsEnable)),
    ...options,
  });

export const useFaceUserInfo = ({
  params,
  ...options
}: KeyedOptions<FaceUserInfo | null, { userId?: ServiceId }>) =>
  useQuery({
    queryFn: () => orNull(http.get<FaceUserInfo>(faceApiPaths.getFaceUserInfo, { params })),
    ...options,
  });

export const useGetApproveTaskCount = () =>
  useQuery({
    queryKey: faceTaskCountKey,
    queryFn: async () =>
      soundNumber((await http.get<number>(faceApiPaths.getApproveTaskCount, { rawRes: true })).data.data),
  });

/** Hands in a new face. "APPROVED" says that it differs from the earlier one and that a superior was asked. */
export const useSetUserFaceUrl = (
  options?: MutationOptions<{ status?: string; approveUserName?: string } | undefined, StoredFace>,
) =>
  useMutation({
    mutationFn: (face) => http.post(faceApiPaths.setUserFaceUrl, face),
    ...options,
  });

export const useGetMetaInfos = (options?: QueryOptions<string | object | null>) =>
  useQuery({ queryKey: ['getMetaInfo'], queryFn: () => orNull(faceCheck.getMetaInfos()), ...options });

export const useGetCertifyId = ({
  metaInfo,
  ...options
}: QueryOptions<CertifyInfo | null> & { metaInfo?: string | object | null }) =>
  useQuery({
    queryKey: ['certifyId'],
    queryFn: async () => {
      const facts = typeof metaInfo === 'string' ? JSON.parse(metaInfo) : metaInfo;
      const certification = http.post<CertifyInfo>(faceApiPaths.getCertifyId, { metaInfo: facts });
      return orNull(certification);
    },
    ...options,
  });

/** Asks how a check has ended: `passed` is "T" for the user's own living face. */
export const useDescribeFaceVerify = (
  options?: MutationOptions<{ passed?: string } | undefined, { certifyId: string; deviceType: string }>,
) =>
  useMutation({
    mutationFn: (check) => http.post(faceApiPaths.describeFaceVerify, check),
    ...options,
  });

/** Drops a refused change: the earlier face stays. */
export const useOldFace = (options?: MutationOptions<unknown, void>) =>
  useMutation({ mutationFn: () => http.post(faceApiPaths.useOldFace), ...options });

export const useApproveTaskList = (params: { status: FaceApproveStatus[] }) =>
  useInfiniteQuery({
    queryKey: [...approveTaskListKey, params],
    queryFn: async ({ pageParam }) => {
      const page = { pageNo: pageParam, pageSize: 5, ...params };
      return (await http.post<Page<FaceApproveTask>>(faceApiPaths.getApproveTaskList, page))?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilEmpty,
  });

export const useApprove = (options?: MutationOptions<unknown, FaceDecision>) =>
  useMutation({
    mutationFn: (decision) => http.post(faceApiPaths.approveTask, decision),
    ...options,
  });

export const useTaskFaceDetail = ({
  taskId,
  ...options
}: QueryOptions<FaceApproveTask | null> & { taskId?: ServiceId }) =>
  useQuery({
    queryKey: ['taskDetail', taskId],
    queryFn: () => orNull(http.post<FaceApproveTask>(faceApiPaths.approveTaskDetail, { taskId })),
    ...options,
  });

/** What the user has done with their own face. */
export const useGetUserInfoModifyLog = ({
  params,
  ...options
}: Partial<ParamsOptions<FaceModifyLog[], object>> = {}) =>
  useQuery({
    queryKey: ['getUserInfoModifyLog'],
    queryFn: async () =>
      (await http.get<FaceModifyLog[]>(faceApiPaths.getUserInfoModifyLog, { params })) ?? [],
    ...options,
  });
