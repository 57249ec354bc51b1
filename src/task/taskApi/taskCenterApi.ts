import { useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { soundNumber } from '@/http/sound';
import { http } from '@/shell/http/HTTPClient';
import { soundShops } from '@/shell/stores/soundLogin';
import type { ShopInfoItem } from '@/shell/stores/types';
import type { ServiceId } from '@/task/types';
import type { KeyedOptions, MutationOptions, ParamsOptions } from './options';
import { taskApiPaths } from './taskApiPaths';

export { useShopTree } from '@/shell/loaders/queries';
export { TaskType } from '../vocabulary/taskCommonEnums';

export enum TypeEnum {
  组织 = 1,
  门店 = 2,
}

export const TypeTagEnum = { 组织: 'ORGANIZATION', 门店: 'SHOP' } as const;

export enum ShopStatusEnum {
  筹备中 = 1,
  营业中 = 2,
  停业中 = 3,
  闭店中 = 4,
  待营业 = 8,
}

export enum ShopTypeEnum {
  大加盟 = 1,
  小加盟 = 2,
}

export const useShopTasks = ({ params, ...options }: ParamsOptions<unknown, object>) =>
  useQuery({
    queryKey: ['tasks', params],
    queryFn: () => orNull(http.post<unknown>('/jx-api/corp/task/app-page', { ...params })),
    ...options,
  });

/** Begins the key of the task service's issues, and of the self-checks beside them in the task centre. */
export const centreListKey = 'selfTasks';

/** Of the count in the task centre. */
export const selfTabCountKey = 'queryTaskCenter$$SelfCount';

/** How many periodic self-checks stand in the task centre. */
export const useQueryTaskCenterSelfTaskCount = ({
  params: { shopId },
  ...options
}: KeyedOptions<number, { shopId?: string }>) =>
  useQuery({
    queryFn: async () =>
      soundNumber(await http.post<number>(taskApiPaths.queryTaskCenterCheckTaskCount, { shopId })),
    ...options,
  });

/** The shops of an organisation, or all that the user may see. */
export const useGroupShop = ({
  params,
  ...options
}: ParamsOptions<ShopInfoItem[], { fightGroupId?: number | null; [field: string]: unknown }>) =>
  useQuery({
    ...options,
    queryKey: ['groupShop', params],
    queryFn: async () =>
      soundShops(
        await http.post<ShopInfoItem[]>('/zk-api/pvx/shop/getShopList', {
          groupType: 2,
          privilegeCode: 1,
          ...params,
        }),
      ),
  });

/** Somebody of the brand's staff. */
export interface UserBase {
  userId: ServiceId;
  nickname?: string;
}

export const useAllUserBase = ({ params, ...options }: Partial<ParamsOptions<UserBase[], object>> = {}) =>
  useQuery({
    queryKey: ['userBase', params],
    queryFn: async () =>
      (await http.post<UserBase[]>('/zk-api/pvx/user/getInspectionPersonneldetails', {
        bizType: 14,
        roleCategory: 1,
        ...params,
      })) ?? [],
    ...options,
  });

/** What a shop plans to spend on a promotion of the brand, in yuan. */
export interface TaskInvestRate {
  estimatedCost?: number;
  /** In a month. */
  actualCost?: number;
  /** Expected income for each yuan. */
  roi?: number;
  accountBalance?: number;
}

/** Takes the user's assignment of the task. */
export const queryTaskInvestRate = (taskUserId: ServiceId) =>
  http.get<TaskInvestRate>(`${taskApiPaths.queryInvestRate}?id=${encodeURIComponent(taskUserId)}`);

export const useQueryTaskInvestRate = ({
  params,
  ...options
}: KeyedOptions<TaskInvestRate | null, { id: ServiceId }>) =>
  useQuery({
    ...options,
    queryFn: () => orNull(http.get<TaskInvestRate>(taskApiPaths.queryInvestRate, { params })),
  });

export const useUpdateTaskInvestRate = (
  options?: MutationOptions<
    { code?: number | string; msg?: string; data?: unknown },
    { id: ServiceId; actualCost: number }
  >,
) =>
  useMutation({
    ...options,
    mutationFn: async (plan) => {
      const { code, msg, data } = (await http.post(taskApiPaths.updateInvestRate, plan, { rawRes: true }))
        .data;
      return { code, msg, data };
    },
  });
