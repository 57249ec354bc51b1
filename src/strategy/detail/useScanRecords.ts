/*
 * Turns products scanned over an open task into expiry records of the worksheet shown. Each
 * product is paired with the items of its name, and its picture is uploaded. Entries that are
 * ready are recorded together; one whose upload failed is tried again and recorded alone. When all
 * have ended, a notice has the worksheets loaded again.
 */
import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { compact, once } from 'es-toolkit';
import { passLoginEnd } from '@/http/errors';
import { uploadPicture } from '@/shell/media/uploadFiles';
import { untilDone } from '@/shell/untilDone';
import { pictureOf, type ScannedProduct } from '@/task/expiry/scannedProduct';
import { useProductScans } from '@/task/expiry/useProductScans';
import { formatUtc } from '@/task/formatUtc';
import type { ServiceId } from '@/task/types';
import { expiryRecords, type ItemExpiry, prepareRecord, withTime } from '../task/expiryRecords';
import type { StrategyCheckItem } from '../task/records';
import { noticeTaskDetail, TaskDetailNotice } from '../task/taskEvents';
import { untilRecorded } from '../task/untilRecorded';
import { activeWorksheet, itemsOf, useStrategyWorksheetsStore } from '../task/useStrategyWorksheetsStore';

/**
 * One pair of the two: a name that stands on two items, or was scanned twice, gives two matches.
 */
interface Match {
  item: StrategyCheckItem;
  product: ScannedProduct;
}

/** The scanned products that stand on a worksheet, by their exact names. */
const matchScanned = (items: StrategyCheckItem[], products: ScannedProduct[]): Match[] =>
  items.flatMap((item) =>
    products
      .filter(({ boomName }) => boomName === item.worksheetItemContent)
      .map((product) => ({ item, product })),
  );

/**
 * The time is taken as seconds: 1700000000 becomes 1700000000000 milliseconds, while 0 or a
 * missing one ends as undefined.
 */
const entryOf = ({ item, product }: Match, imageId?: ServiceId): ItemExpiry => ({
  id: item.id,
  baseTaskId: item.baseTaskId,
  boomName: product.boomName,
  expirationTime: formatUtc(Number(product.expirationTime) * 1000 || undefined),
  ...(imageId && { imageId }),
});

const storePicture = async (client: QueryClient, match: Match) => {
  const picture = pictureOf(match.product);
  return entryOf(match, picture && (await uploadPicture(client, { ...picture, contentType: 'image/jpg' })));
};

/** Records what was scanned, each product on its own: a picture that cannot be stored holds up none of the others. */
const recordScanned = (client: QueryClient, matches: Match[]) => {
  // A failed upload leaves a gap in its place, so that positions still agree with those of
  // `matches`.
  const stored = Promise.all(matches.map((match) => storePicture(client, match).catch(passLoginEnd)));
  const record = (item: StrategyCheckItem, entries: ItemExpiry[]) =>
    untilRecorded(client, item, prepareRecord(entries));
  // All stand on one worksheet.
  const recordStored = once(async (item: StrategyCheckItem) => {
    const entries = await stored;
    return record(item, compact(entries));
  });
  const recordOne = async (match: Match, position: number) => {
    const entry = (await stored)[position];
    if (entry) {
      // Whoever comes first starts the shared request, and the others wait for the same one, its
      // failure included. Of three matches with the second not stored, the first and third share
      // it.
      await recordStored(match.item);
      return entry;
    }
    const late = await untilDone(() => storePicture(client, match), '识别结果没有保存，是否重试？');
    await record(match.item, [late]);
    return late;
  };
  // A submit waits for them.
  const joined = matches.map((match, position) =>
    expiryRecords.attach(match.item, recordOne(match, position), withTime, 0),
  );
  // A record that fails must not keep the caller from its notice.
  return Promise.allSettled(joined);
};

/** Takes the products that are scanned while the screen is open, for the worksheet that it shows then. */
export const useScanRecords = (isShown: () => boolean) => {
  const client = useQueryClient();
  useProductScans(async (products) => {
    // Chosen before anything is awaited: turning to another worksheet during the uploads does not
    // move the records.
    const worksheet = isShown() ? activeWorksheet(useStrategyWorksheetsStore.getState()) : undefined;
    if (!worksheet) return;
    const matches = matchScanned(itemsOf(worksheet), products);
    if (!matches.length) return;
    await recordScanned(client, matches);
    noticeTaskDetail(TaskDetailNotice.TaskDetailUpdateWorksheet);
  });
};
