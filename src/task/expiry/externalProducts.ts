import dayjs from 'dayjs';
import type { ServiceId } from '../selfCheck/types';
import type { ExternalProductMap, ProductMap } from './useRecognizeResult';

/** A product that needs a word on why it has no usable expiry time. */
export interface ExternalProduct {
  productName: string;
  taskItemId: ServiceId;
}

/** One row a name: first those that a scan could not date, then those that are only `overdue`. */
export const listExternalProducts = (
  external: ExternalProductMap,
  overdue: ExternalProductMap,
): ExternalProduct[] =>
  Object.entries({ ...external, ...overdue }).flatMap(([productName, [first]]) =>
    first?.taskItemId === undefined ? [] : { productName, taskItemId: first.taskItemId },
  );

/** The scanned products that expire before the shop closes today, "原味鸡-2024-05-01 21:30:00". */
export const listExpiringToday = (products: ProductMap) =>
  Object.values(products)
    .flat()
    .filter(({ itemStatus }) => itemStatus === 'TODAYOUTDATE')
    .map(({ boomName, expireDate }) => `${boomName}-${dayjs(expireDate).format('YYYY-MM-DD HH:mm:ss')}`);
