import { useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { soundNumber } from '@/http/sound';
import { settings } from '@/platform/settings';
import { HTTPClient, http } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';
import type { KeyedOptions, MutationOptions, ParamsOptions, QueryOptions } from '@/task/taskApi/options';
import type { Page, ServiceId } from '@/task/types';
import { homeApiPaths } from './homeApiPaths';

/** What the home of shop staff tells of one shop. */
type OfShop = { shopId?: string };

/** A shop's diagnosis of the current week. */
export interface DiagnosisWeekly {
  id?: ServiceId;
  level?: string;
  score?: number | string;
  cycleStart?: string;
  cycleEnd?: string;
}

/** The diagnosis of the main service, or of the task service. */
export const useQueryDiagnosisWeekly = ({
  params,
  ...options
}: ParamsOptions<DiagnosisWeekly | null, OfShop & { isGrayUser?: boolean }>) =>
  useQuery({
    queryKey: ['diagnosisWeekly'],
    queryFn: () => {
      const service = params.isGrayUser ? '/jx-api' : '/qv-api';
      return orNull(http.get<DiagnosisWeekly>(`${service}/shop/diagnostic/period/current`, { params }));
    },
    ...options,
  });

/** The self-checks that are about to pass, or have passed, their deadline, in words. */
interface DelayedTasks {
  beforeDeadlineTitle?: string;
  afterDeadlineTitle?: string;
}

export const useSelfTaskController = ({ params, ...options }: KeyedOptions<DelayedTasks, OfShop>) =>
  useQuery({
    queryFn: async () => (await http.post<DelayedTasks>(homeApiPaths.selfTaskController, params)) ?? {},
    ...options,
  });

/** A material that was opened and is about to expire. */
interface OpenedMaterial {
  id: ServiceId;
  name?: string;
  expirationTime?: string;
}

export const useQueryShopExpiryList = ({ params, ...options }: KeyedOptions<OpenedMaterial[], OfShop>) =>
  useQuery({
    queryFn: async () => (await http.get<OpenedMaterial[]>(homeApiPaths.expirationList, { params })) ?? [],
    ...options,
  });

/** Notes that an opened material was thrown away; `data` is its id. */
export const useQueryShopExpiryCheck = (options?: MutationOptions<unknown, { data: ServiceId }>) =>
  useMutation({
    mutationFn: (check) => http.post(homeApiPaths.expiredDetection, check),
    ...options,
  });

/** A material in its factory packaging that is about to expire. */
interface UnopenedMaterial {
  id: ServiceId;
  productName?: string;
  expirationDate?: string;
}

export const useQueryShopPeriodPageList = ({
  params,
  ...options
}: KeyedOptions<UnopenedMaterial[], OfShop & { pageNum: number; pageSize: number }>) =>
  useQuery({
    queryFn: async () => {
      const page = await http.post<Page<UnopenedMaterial>>(homeApiPaths.expiredInfoPageList, params);
      return page?.data ?? [];
    },
    ...options,
  });

/** Notes that an unopened material was used up. */
export const useQueryShopMaterialStatus = (options?: MutationOptions<unknown, OfShop & { id: ServiceId }>) =>
  useMutation({
    mutationFn: (material) => http.post(homeApiPaths.materialOprStatus, material),
    ...options,
  });

/** The takings of a shop's current day. */
interface RealtimeQuantity {
  estimatedRevenue?: number;
  dataUpdateTime?: string;
  dateType?: string;
  yesterdayRevenue?: number | string;
  estimatedRevenueYoy?: number | string;
  partitionEstimatedRevenueYoy?: number | string;
  tcOrderCount?: number | string;
  tcOrderCountYoy?: number | string;
  acRevenue?: number | string;
  acRevenueYoy?: number | string;
}

type OfDay = { shopCode: string; businessDay: boolean };

export const useQueryTotalQuantity = ({ params, ...options }: KeyedOptions<RealtimeQuantity | null, OfDay>) =>
  useQuery({
    queryFn: () => orNull(http.post<RealtimeQuantity>(homeApiPaths.totalQuantity, params)),
    ...options,
  });

export const useQueryChartData = <Chart>({ params, ...options }: KeyedOptions<Chart | null, OfDay>) =>
  useQuery({
    queryFn: () => orNull(http.post<Chart>(homeApiPaths.chartQuantity, params)),
    ...options,
  });

const repairClient = HTTPClient.createForBaseURL(settings.VORTA_API_BASE_URL);

/** Succeeds when the shop may use the repair app. */
export const useAfterSales = () =>
  useMutation({
    mutationFn: (params: { shopId: string }) =>
      repairClient.get(homeApiPaths.afterSaleDetection, { params, rawRes: true }),
  });

/** Its `data` tells whether the shop's food-safety rectification is overdue. */
export const useQueryAuditRectificationTaskShop = ({
  params,
  ...options
}: KeyedOptions<{ data?: unknown } | null, OfShop>) =>
  useQuery({
    queryFn: () => orNull(http.get<{ data?: unknown }>(homeApiPaths.auditRectificationTaskShop, { params })),
    ...options,
  });

/** The shop's open rectifications by kind. */
export const useTaskNum = ({ params, ...options }: ParamsOptions<Record<string, number> | null, OfShop>) =>
  useQuery({
    queryKey: ['taskNum', params],
    queryFn: () => orNull(http.post<Record<string, number>>(homeApiPaths.rectificationTask, params)),
    ...options,
  });

/** How many self-checks the current shop still has to do. */
export const useSelfTaskCount = (options?: QueryOptions<number>) => {
  const shopId = useShopId();
  return useQuery({
    queryKey: ['todoTaskTotalCount', shopId],
    queryFn: async () =>
      soundNumber(await http.get<number>(homeApiPaths.todoTaskCount, { params: { shopId } })),
    enabled: !!shopId,
    ...options,
  });
};
