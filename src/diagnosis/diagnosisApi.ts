import { useInfiniteQuery, useMutation, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { untilEmpty, untilFewerThan } from '@/components/listEnds';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions, MutationOptions, QueryOptions } from '@/task/taskApi/options';
import type { Page, ServiceId } from '@/task/types';
import type { AlarmLevel, Category, DiagnosticType } from './diagnosisEnums';

/**
 * The weekly diagnosis. It exists at the main service and, for users with the newer features, at the task service:
 * each call is told which.
 */

/** A shop's diagnosis of one week. */
export interface ShopDiagnosis {
  id: ServiceId;
  shop?: { shopId?: ServiceId; shopName?: string };
  alarmLevel?: AlarmLevel | '';
  score?: number;
  categoryScores?: { category: Category; score?: number | string }[];
}

/** The shops of one person that have a level. The lists are sent back to see the shops behind a count. */
export interface AlarmItem {
  level: AlarmLevel;
  shopCountIds?: ServiceId[];
  /** Diagnosis tasks that were sent for them. */
  sendCountIds?: ServiceId[];
  uncompletedCountIds?: ServiceId[];
}

export interface PersonnelDiagnosis {
  user?: { userId: ServiceId; nickname?: string; phone?: string };
  alarmItems?: AlarmItem[];
}

export interface DiagnosisWeek {
  begin: string;
  end: string;
}

export interface DiagnosisIndicator {
  diagnosticCategory?: Category;
  diagnosticType?: DiagnosticType;
  diagnosticTypeName?: string;
  score?: number | string;
  scoringFormula?: string;
  /** Values of this kind of indicator. */
  additionalInfo?: Record<string, unknown>;
}

/** Somebody who may receive a shop's diagnosis task. */
export interface DiagnosisUser {
  userId: ServiceId;
  nickname?: string;
}

export interface SimpleTask {
  id: ServiceId;
  taskName?: string;
  taskDate?: string;
}

/** Somebody who may be chosen in the filters of diagnoses and transfers. */
export interface RoleUserInfo {
  userId: ServiceId;
  nickName?: string;
  phone?: string;
}

/** Names a diagnosis; the flag goes to the service too. */
interface DiagnosisParams {
  diagnosticInfoId: ServiceId;
  isGrayUser?: boolean;
}

type Dispatch = DiagnosisParams & { inspector: ServiceId };

const period = '/corp/diagnostic/period';
const info = '/corp/diagnostic/info';

const serviceOf = (isGrayUser?: boolean) => (isGrayUser ? '/jx-api' : '/qv-api');

/** Where the lists of a week's report come from. */
export const weekLists = (isGrayUser?: boolean) =>
  isGrayUser
    ? ({
        shops: { url: `/jx-api${period}/statistic-by-shop`, method: 'get' },
        people: { url: `/jx-api${period}/statistic-by-user`, method: 'post' },
        countedShops: { url: `/jx-api${period}/statistic-by-user/task-list`, method: 'post' },
      } as const)
    : ({
        shops: { url: `/qv-api${period}/alarm-shops`, method: 'get' },
        people: { url: `/qv-api${period}/alarm-shops-by-user-group`, method: 'get' },
        countedShops: { url: `/qv-api${period}/alarm-shops-by-user`, method: 'post' },
      } as const);

export const getAlarmShopList = (params: object) =>
  http.get<ShopDiagnosis[]>(`/qv-api${period}/alarm-shops`, { params });

export const getDiagnosticRoleList = (params: object) =>
  http.get<PersonnelDiagnosis[]>(`/qv-api${period}/alarm-shops-by-user-group`, { params });

export const getAlarmShopDetail = (params: { id: ServiceId }) =>
  http.get<DiagnosisIndicator[]>('/qv-api/common/diagnostic/period/alarm-shops/items', { params });

export const getUserInfoList = () =>
  http.post<RoleUserInfo[]>('zk-api/pvx/user/role/getUserInfoList', { bizType: 14 });

/** Sends a diagnosis task to a person. */
export const distributedDiagnosisReport = (params: Dispatch) =>
  params.isGrayUser
    ? http.get(`/jx-api${info}/taskSentUser`, { params })
    : http.post(`/qv-api${info}/create-task`, params);

interface InfiniteOptions<Params> {
  queryKey: readonly unknown[];
  params: Params;
  /** Asks the task service. */
  isGrayer?: boolean;
  enabled?: boolean;
  staleTime?: number;
}

interface RoleListParams {
  pageSize?: number;
  start?: string;
  end?: string;
  [filter: string]: unknown;
}

/** People with the levels of their shops. Without a page size there is one page. */
export const useInfiniteDiagnosticRoleList = ({
  params,
  isGrayer,
  ...options
}: InfiniteOptions<RoleListParams>) =>
  useInfiniteQuery({
    ...options,
    queryFn: async ({ pageParam }) => {
      const page = { ...params, pageNo: pageParam };
      const dates = { startDate: params.start, endDate: params.end };
      const people = isGrayer
        ? http.post<PersonnelDiagnosis[]>(`/jx-api${period}/statistic-by-user`, { ...page, ...dates })
        : getDiagnosticRoleList(page);
      return (await people) ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(params.pageSize ?? Infinity),
  });

/** The weeks that were diagnosed, the newest first. Ends with a page of none. */
export const useInfiniteQueryDiagnosticWeeklyList = ({
  params,
  isGrayer,
  ...options
}: InfiniteOptions<object>) =>
  useInfiniteQuery({
    ...options,
    queryFn: async ({ pageParam }) => {
      const page = { ...params, pageNo: pageParam };
      const path = `${serviceOf(isGrayer)}${period}/list`;
      return (await http.get<Page<DiagnosisWeek>>(path, { params: page }))?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilEmpty,
  });

export const useQueryAlarmShopDetail = ({
  params,
  isGrayUser,
  ...options
}: KeyedOptions<DiagnosisIndicator[], { id: ServiceId }> & { isGrayUser?: boolean }) =>
  useQuery({
    ...options,
    queryFn: async () => {
      const path = `${serviceOf(isGrayUser)}/common/diagnostic/period/alarm-shops/items`;
      return (await http.get<DiagnosisIndicator[]>(path, { params })) ?? [];
    },
  });

/** Who may receive the diagnosis task. */
export const useQueryDiagnosticUsers = ({
  params,
  ...options
}: KeyedOptions<DiagnosisUser[], DiagnosisParams>) =>
  useQuery({
    ...options,
    queryFn: async () =>
      (await http.get<DiagnosisUser[]>(`${serviceOf(params.isGrayUser)}${info}/users`, { params })) ?? [],
  });

export const useQueryDiagnosticTaskSentStatus = ({
  params,
  ...options
}: KeyedOptions<boolean, DiagnosisParams>) =>
  useQuery({
    ...options,
    queryFn: async () => Boolean(await http.get(`${serviceOf(params.isGrayUser)}${info}/sent`, { params })),
  });

export const useMutationDistributedDiagnosis = (options?: MutationOptions<unknown, Dispatch>) =>
  useMutation({ ...options, mutationFn: distributedDiagnosisReport });

/** The tasks behind an indicator. */
export const useQuerySimple = ({
  params,
  isGrayUser,
  ...options
}: KeyedOptions<SimpleTask[] | null, { taskId: unknown }> & { isGrayUser?: boolean }) =>
  useQuery({
    ...options,
    queryFn: () =>
      orNull(http.get<SimpleTask[]>(`${serviceOf(isGrayUser)}/common/self-task/simple`, { params })),
  });

/** One answer serves every screen that asks within half a minute. */
export const useUserInfoList = (options?: QueryOptions<RoleUserInfo[]>) =>
  useQuery({
    queryKey: ['userInfoList'],
    staleTime: 30_000,
    ...options,
    queryFn: async () => (await getUserInfoList()) ?? [],
  });

/** The same people as entries of a filter, and how far they have been loaded. */
export function useUserOptions(settings?: QueryOptions<RoleUserInfo[]>) {
  const query = useUserInfoList(settings);
  const { data: users } = query;
  const options = useMemo(
    () => users?.map(({ nickName = '', userId }) => ({ label: nickName, value: userId })) ?? [],
    [users],
  );
  return { options, query };
}
