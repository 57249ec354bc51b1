import { createAnswers } from '@/task/answering/createAnswers';
import { sendOnce } from '@/task/answering/submits';
import { untilTimeSaved } from '@/task/expiry/untilTimeSaved';
import { handleUpdateValidItem, queryValidItem } from '@/task/taskApi/selfTasks';
import type { ExpirationTimeEntry, ServiceId, ValidityDto } from '@/task/types';
import { statusMap } from '@/task/vocabulary/selfCheckTables';
import { ExpirationTimeStatus, ValidityDtoStatus } from '@/task/vocabulary/taskConfigEnums';
import { isSubmitted } from '../isSubmitted';
import { findProduct, shownTask, useSelfStore } from '../useSelfStore';
import { expiryStatus } from './expiryStatus';
import { useRecognizeResult } from './useRecognizeResult';

/**
 * The products of expiry worksheets, by their `taskItemId`. The service adds each time and status to a product by a
 * request of its own, so what joins a product here is saved already.
 */
export const productRecords = createAnswers<{ id: ServiceId }, ValidityDto>({
  name: 'productRecords',
  read: ({ id }) => findProduct(id)?.entry,
  show: ({ id }, product) => {
    const { worksheetIndex, categoryIndex, index } = findProduct(id) ?? {};
    if (worksheetIndex === undefined || categoryIndex === undefined) return;
    useSelfStore.getState().updateValidItem(product, id, worksheetIndex, categoryIndex, index);
  },
});

/** How the service will call the state of a time. */
const statusOf = (instant: string) => {
  const itemStatus = expiryStatus(Date.parse(instant), useRecognizeResult.getState().closeTimes);
  return Object.values(ExpirationTimeStatus).find((status) => statusMap[status] === itemStatus);
};

/** The product with one more expiry time, as the service will give it. */
export const withProductTime = (product: ValidityDto, time: ExpirationTimeEntry): ValidityDto => ({
  ...product,
  status: ValidityDtoStatus.Filled,
  expirationTimes: [...(product.expirationTimes ?? []), { ...time, status: statusOf(time.instant) }],
});

const countOf = (instant: string, product?: ValidityDto) =>
  (product?.expirationTimes ?? []).filter((time) => Date.parse(time.instant) === Date.parse(instant)).length;

/**
 * Prepares the record of an expiry time. The returned function may be called until it succeeds: the time is recorded
 * once, also when the reply to an earlier call was lost.
 */
export const prepareProductTime = (itemId: ServiceId, instant: string) => {
  const before = countOf(instant, findProduct(itemId)?.entry);
  return (imageId?: ServiceId) =>
    sendOnce(
      `expiry ${itemId} ${instant}`,
      () => handleUpdateValidItem({ instant, itemId, imageId }),
      async () => countOf(instant, await queryValidItem(itemId)) > before,
    );
};

/** Tries to save an expiry time of a product for as long as the user wants, and its worksheet takes it. */
export const untilSaved = <Result>(itemId: ServiceId, save: () => Promise<Result>) => {
  const { id: taskId, worksheets } = shownTask();
  const { worksheetId } = worksheets?.[findProduct(itemId)?.worksheetIndex ?? -1] ?? {};
  return untilTimeSaved(save, async () => !!taskId && !!worksheetId && isSubmitted(taskId, worksheetId));
};
