import { isEqual, sortBy } from 'es-toolkit';
import { useCallback, useState } from 'react';
import type { ServiceId } from '@/task/types';
import { findProduct, indexOfWorksheet } from '../useSelfStore';
import type { ExternalStatus } from './ExternalItem';
import { type ExternalProduct, listExternalProducts } from './externalProducts';
import { productRecords } from './productTimes';
import { useRecognizeResult } from './useRecognizeResult';
import { useTaskExtend } from './useTaskExtend';

const byName = (products: ExternalProduct[]) => sortBy(products, ['productName']);

/**
 * The products of a worksheet that need a word on why they have no usable expiry time, with what the user has
 * chosen for each. Both begin anew when a scan or the task brings others.
 */
export const useExternalProducts = (worksheetId?: ServiceId) => {
  const { getOverdueTaskDetail } = useTaskExtend();
  const external = useRecognizeResult((state) => state.externalProductMap);
  const build = () => ({
    external,
    products: listExternalProducts(external, getOverdueTaskDetail(indexOfWorksheet(worksheetId))),
    statuses: [] as ExternalStatus[],
  });
  const [list, setList] = useState(build);
  if (list.external !== external) {
    const next = build();
    // A load of the task empties the map, which changes the order, and may come while the user is choosing.
    setList(isEqual(byName(next.products), byName(list.products)) ? { ...list, external } : next);
  }

  const updateExternalValue = useCallback(
    (status: ExternalStatus, index: number) =>
      setList((current) => ({
        ...current,
        statuses: current.products.map((_, at) => (at === index ? status : (current.statuses[at] ?? ''))),
      })),
    [],
  );

  /** Each product with what was chosen for its name. */
  const settled = list.products.flatMap(({ taskItemIds }, index) =>
    taskItemIds.map((taskItemId) => ({ taskItemId, status: list.statuses[index] ?? '' })),
  );

  /** Shows what the service has taken, which a failed refresh would have the user send again. */
  const showStatuses = () => {
    for (const { taskItemId: id, status } of settled)
      if (status && findProduct(id)) productRecords.change({ id }, (product) => ({ ...product, status }));
  };
  return { products: list.products, statuses: list.statuses, settled, updateExternalValue, showStatuses };
};
