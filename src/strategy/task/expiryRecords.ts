import dayjs from 'dayjs';
import { createAnswers } from '@/task/answering/createAnswers';
import { sendOnce } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import type { StrategyCheckItem, ValidityDetail } from './records';
import {
  type ExpiryEntry,
  handleBatchSaveValidityItem,
  handleSaveValidityItem,
  loadWorksheets,
} from './strategyTaskApi';
import { allItems, changeItem, findAnswered, findItem } from './useStrategyWorksheetsStore';

type Details = Pick<StrategyCheckItem, 'validityDetails'>;

/**
 * The expiry times of products. The service adds each to those it has, so what joins a product here is recorded
 * already.
 */
export const expiryRecords = createAnswers<{ id: ServiceId }, Details>({
  name: 'expiryRecords',
  read: ({ id }) => {
    const item = findAnswered(id);
    return item && { validityDetails: item.validityDetails };
  },
  show: ({ id }, details) => changeItem(id, details),
});

const statusOf = (time: string): ValidityDetail['status'] => {
  if (!time) return undefined;
  if (!dayjs(time).isAfter(dayjs())) return 'PAST_DUE';
  return dayjs(time).isSame(dayjs(), 'day') ? 'TODAY_PAST_DUE' : 'VALID';
};

/** The product with one more time, as it stands until the service says how it sees it. */
export const withTime = (
  { validityDetails }: Details,
  { expirationTime, imageId }: ExpiryEntry,
): Details => ({
  validityDetails: [
    ...(validityDetails ?? []),
    { expirationTime, imageId, status: statusOf(expirationTime) },
  ],
});

export type ItemExpiry = ExpiryEntry & Pick<StrategyCheckItem, 'id' | 'baseTaskId'>;

const countOf = ({ expirationTime }: ExpiryEntry, item?: StrategyCheckItem) =>
  (item?.validityDetails ?? []).filter(
    (detail) =>
      (detail.expirationTime || '') === expirationTime ||
      +dayjs(detail.expirationTime) === +dayjs(expirationTime),
  ).length;

/**
 * Prepares the record of expiry times of one task. The returned function may be called until it succeeds: they are
 * recorded once, also when the reply to an earlier call was lost.
 */
export const prepareRecord = (entries: ItemExpiry[]) => {
  const [first] = entries;
  if (!first) return async () => undefined;
  const { baseTaskId } = first;
  const before = countOf(first, findItem(first.id));
  const send = () =>
    entries.length > 1 || first.boomName
      ? handleBatchSaveValidityItem({ baseTaskId, data: entries })
      : handleSaveValidityItem(first);
  const isRecorded = async () => {
    const { worksheets } = await loadWorksheets({ taskId: baseTaskId });
    return (
      countOf(
        first,
        allItems(worksheets).find(({ id }) => isSameId(id, first.id)),
      ) > before
    );
  };
  return () =>
    sendOnce(
      `strategy expiry ${entries.map(({ id, expirationTime }) => `${id} ${expirationTime}`).join()}`,
      send,
      isRecorded,
    );
};
