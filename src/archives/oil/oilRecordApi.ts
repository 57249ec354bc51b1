import { useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions } from '@/task/taskApi/options';

/** The frying cylinders that a shop may have. */
export const OilCylinderNameEnum = {
  一号双缸左: 'ONE_DOUBLE_LEFT',
  一号双缸右: 'ONE_DOUBLE_RIGHT',
  二号双缸左: 'TWO_DOUBLE_LEFT',
  二号双缸右: 'TWO_DOUBLE_RIGHT',
  一号单缸大: 'ONE_SINGLE_BIG',
  二号单缸大: 'TWO_SINGLE_BIG',
  三号单缸大: 'THREE_SINGLE_BIG',
  None: 'NONE',
} as const;

/** What a day's test of the oil came to. */
export const StatusEnum = {
  换油: 'CHANGE',
  用户测试正常: 'NORMAL',
  不需要换油: 'NONEED',
} as const;

export interface OilCylinder {
  oilCylinderName: string;
  status?: string;
  /** Who signed the day. */
  dutyManager?: string;
}

export interface OilDay {
  vestingDay?: number | string;
  oilCylinders?: OilCylinder[];
}

export interface OilMonth {
  details?: OilDay[];
  /** The cylinders that the shop has. */
  oilCylinderTypes?: string[];
}

type Month = number | string;

interface YearParams {
  vestingYear?: number;
  shopId?: string;
}
type MonthParams = YearParams & { vestingMonth?: Month };

/** The main service has the records, and for gray shops the task service. */
const prefixOf = (isStrategy: boolean) => (isStrategy ? '/jx-api/' : '/qv-api/');

/** The months of a year that have records. */
export const getShopOilRecordList = async (body: YearParams, isStrategy = false) =>
  (await http.post<Month[]>(`${prefixOf(isStrategy)}common/selfShopOilLog/queryShopOilMonths`, body)) ?? [];

export const getShopOilDetail = async (body: MonthParams, isStrategy = false) =>
  (await http.post<OilMonth>(
    `${prefixOf(isStrategy)}common/selfShopOilLog/queryShopOilMonthLogsDetail`,
    body,
  )) ?? {};

type OilOptions<Data, Params> = KeyedOptions<Data, Params> & { isStrategy?: boolean };

export const useQueryShopOilRecordList = ({
  params,
  isStrategy,
  ...options
}: OilOptions<Month[], YearParams>) =>
  useQuery({ queryFn: () => getShopOilRecordList({ ...params }, isStrategy), ...options });

export const useQueryShopOilDetail = ({
  params,
  isStrategy,
  ...options
}: OilOptions<OilMonth, MonthParams>) =>
  useQuery({ queryFn: () => getShopOilDetail({ ...params }, isStrategy), ...options });
