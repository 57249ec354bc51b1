import { useInfiniteQuery, useMutation, useQuery } from '@tanstack/react-query';
import { untilFewerThan } from '@/components/listEnds';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import { idKey } from '@/task/idKey';
import type { MutationOptions, ParamsOptions, QueryOptions } from '@/task/taskApi/options';
import type { Page, ServiceId } from '@/task/types';
import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';
import { useFreshRecord } from '../useFreshRecord';

/** Applications around the coaching that a shop gets after a food-safety audit. */

export const ApplyTypeEnum = {
  执行时段修改申请: '_48_HOURS_ARRIVE_SHOP',
  执行人员调整申请: 'OVER_48_HOURS_ARRIVE_SHOP',
} as const;
type ApplyType = CodeOf<typeof ApplyTypeEnum> | 'OVER_72_HOURS_ARRIVE_SHOP';

/** The two kinds of application speak of the same states in other words. */
export const FoodSafeApplyStatusEnum = {
  待审核: 'TO_BE_AUDITED',
  待处理: 'TO_BE_AUDITED',
  已处理: 'AGREE',
  同意: 'AGREE',
  驳回: 'REJECTED',
} as const;
export type FoodSafeApplyStatus = CodeOf<typeof FoodSafeApplyStatusEnum>;

interface StatusLook {
  label: string;
  value: FoodSafeApplyStatus;
  color: string;
}

/** Of an application for a longer period. */
export const executeStatusEnum: readonly StatusLook[] = [
  { label: '待审核', value: 'TO_BE_AUDITED', color: '#EA0000' },
  { label: '同意', value: 'AGREE', color: '#6CCD5F' },
  { label: '驳回', value: 'REJECTED', color: '#EA0000' },
];

/** Of an application for another inspector. */
export const transferStatusEnum: readonly StatusLook[] = [
  { label: '待处理', value: 'TO_BE_AUDITED', color: '#EA0000' },
  { label: '已处理', value: 'AGREE', color: '#6CCD5F' },
];

/** Whether the period is to grow; every other application is for another inspector. */
export const isPeriodChange = (type?: string) => type === ApplyTypeEnum.执行时段修改申请;

export const statusesOf = (type?: string) => (isPeriodChange(type) ? executeStatusEnum : transferStatusEnum);

export enum FoodSafeApplyForTabKeys {
  我处理的 = 0,
  我提交的 = 1,
}

export interface FoodSafeApplication {
  id: ServiceId;
  taskId?: ServiceId;
  type?: ApplyType;
  status?: FoodSafeApplyStatus;
  shopId?: ServiceId;
  shopName?: string;
  taskName?: string;
  taskCreateTime?: string;
  createUserName?: string;
  createPhone?: string;
  createTime?: string;
  applyReason?: string;
  handlerUserName?: string;
  handlerTime?: string;
  /** The reason of a rejection. */
  handlerRemark?: string;
  assignUserName?: string;
  assignUserPhone?: string;
}

interface Decision {
  id: ServiceId;
  taskId: ServiceId;
}

export interface FoodSafeWorkCount {
  exePeriodNotConfirmCount?: number;
  taskPendingCount?: number;
  exePeriodChangeApplyPendingCount?: number;
  exeStaffAdjustmentApplyPendingCount?: number;
}

const base = '/qv-api/corp/patrol/task/food-safety-arrive-shop/exe-period/apply';

/** The service may give fewer rows than asked for and still have more. */
const fewRows = 5;

interface ListOptions {
  queryKey: readonly unknown[];
  params: object;
  enabled?: boolean;
}

export const useInfiniteFoodSafeApplyList = ({ params, ...options }: ListOptions) =>
  useInfiniteQuery({
    ...options,
    queryFn: async ({ pageParam }) => {
      const page = { ...params, pageNo: pageParam };
      return (await http.post<Page<FoodSafeApplication>>(`${base}/list-page`, page))?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(fewRows),
  });

export const foodSafeDetailKey = (id?: ServiceId) => ['foodSafeApplyDetail', idKey(id)];

export const useQueryFoodSafeApplyDetail = ({
  params,
  ...options
}: ParamsOptions<FoodSafeApplication | null, { id: ServiceId }>) =>
  useFreshRecord({
    queryKey: foodSafeDetailKey(params.id),
    queryFn: () => orNull(http.get<FoodSafeApplication>(`${base}/${params.id}/detail`)),
    ...options,
  });

export const useMutationRejectApply = (options?: MutationOptions<unknown, Decision & { reason: string }>) =>
  useMutation({ ...options, mutationFn: (decision) => http.put(`${base}/reject`, decision) });

/** Agrees to a longer period, or gives the task to another inspector. */
export const useMutationAgreeApply = (
  options?: MutationOptions<unknown, Decision & { assignUserId?: ServiceId }>,
) => useMutation({ ...options, mutationFn: (decision) => http.put(`${base}/agree`, decision) });

export const useQueryFoodSafeWorkCount = (options?: QueryOptions<FoodSafeWorkCount>) =>
  useQuery({
    queryKey: ['FoodSafeWorkCount'],
    queryFn: async () =>
      (await http.get<FoodSafeWorkCount>(
        '/qv-api/corp/task-center/patrol/task/food-safety/arrive-shop/statistics',
      )) ?? {},
    ...options,
  });
