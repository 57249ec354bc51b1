import dayjs from 'dayjs';
import { uniq } from 'es-toolkit';
import type { SelfWorksheet, ServiceId } from '@/task/types';
import { identifyRows } from './identifyRows';
import type { ExternalProductMap, ProductMap } from './useRecognizeResult';

/** What needs a word on why it has no usable expiry time. */
export interface ExternalProduct {
  productName: string;
  /** Several when products of one name lie in different places. */
  taskItemIds: ServiceId[];
}

/** One row a name: first those that a scan could not date, then those that are only `overdue`. */
export const listExternalProducts = (
  external: ExternalProductMap,
  overdue: ExternalProductMap,
): ExternalProduct[] =>
  Object.entries({ ...external, ...overdue }).map(([productName, products]) => ({
    productName,
    taskItemIds: uniq(products.map(({ taskItemId }) => taskItemId)),
  }));

/**
 * The products of a worksheet that expire before the shop closes today, "原味鸡-2024-05-01 21:30:00". Scanned times
 * are among the recorded ones once the task is loaded again.
 */
export const listExpiringToday = (worksheet: SelfWorksheet | undefined, scanned: ProductMap) => {
  const products = worksheet?.categories?.flatMap(({ validityDtos }) => validityDtos ?? []) ?? [];
  const entries = products.flatMap((product) =>
    identifyRows(product, scanned[product.content])
      .filter(({ itemStatus }) => itemStatus === 'TODAYOUTDATE')
      .map(({ expireDate }) => `${product.content}-${dayjs(expireDate).format('YYYY-MM-DD HH:mm:ss')}`),
  );
  return uniq(entries);
};
