import { mapValues } from 'es-toolkit';
import { isAhead } from '@/task/clock';
import type { ScannedProduct } from '@/task/expiry/scannedProduct';
import { formatUtc } from '@/task/formatUtc';
import type { SelfWorksheet, ServiceId } from '@/task/types';
import { findProduct } from '../useSelfStore';
import { expiryStatus } from './expiryStatus';
import { prepareProductTime, productRecords, untilSaved, withProductTime } from './productTimes';
import { type ExternalProductMap, type RecognizedProduct, useRecognizeResult } from './useRecognizeResult';
import { type ReorganizeItem, useReorganize } from './useReorganize';

/** Notes the products of an expiry worksheet, which scans are matched with; false when there is no worksheet. */
export const storeReorganize = (worksheets: SelfWorksheet[] | undefined, worksheetIndex: number) => {
  const categories = worksheets?.[worksheetIndex]?.categories ?? [];
  const items = categories.flatMap(({ validityDtos }) =>
    (validityDtos ?? []).map(({ content, status, taskItemId, categoryId }) => ({
      productName: content,
      used: false,
      status,
      taskItemId,
      categoryId,
    })),
  );
  useReorganize.getState().setItems(items);
  return !!worksheets?.length;
};

/** The scanned products that are on a worksheet, by name and with the id that they have there. */
export const matchProducts = <Product extends ScannedProduct>(products: Product[], items: ReorganizeItem[]) =>
  products.flatMap((product) => {
    const item = items.find(({ productName }) => productName === product.boomName);
    return item ? { ...product, boomName: item.productName, taskItemId: item.taskItemId } : [];
  });

/** Adds products whose expiry date was read to those found before. */
export const storeReorganizeResult = (products: RecognizedProduct[]) => {
  const { closeTimes, productMap, setProductMap } = useRecognizeResult.getState();
  const found = { ...productMap };
  for (const product of matchProducts(products, useReorganize.getState().items)) {
    const itemStatus = expiryStatus(product.expireDate, closeTimes);
    found[product.boomName] = [...(found[product.boomName] ?? []), { ...product, itemStatus }];
  }
  setProductMap(found);
};

/** In milliseconds since 1970; undefined when the scanner read no date, whatever it reports then. */
const expireDateOf = ({ expirationTime }: ScannedProduct) => {
  const time = Number(expirationTime) * 1000;
  return time > 0 ? time : undefined;
};

type DatedProduct = RecognizedProduct & { expireDate: number; taskItemId: ServiceId };

/** Records an expiry date that was read, for as long as the user wants. */
const recordDate = ({ expireDate, taskItemId, imageId }: DatedProduct) => {
  const instant = formatUtc(expireDate);
  const record = prepareProductTime(taskItemId, instant);
  return untilSaved(taskItemId, () => record(imageId)).then(() => ({ instant, imageId }));
};

/** Records expiry dates. One that is given up in the end no longer looks recorded. */
const recordDates = async (dated: DatedProduct[]) => {
  const records = dated.map(async (product) => {
    const { taskItemId: id, expireDate } = product;
    const record = recordDate(product);
    try {
      // Of a task that was left nothing is shown any more.
      await (findProduct(id) ? productRecords.attach({ id }, record, withProductTime) : record);
    } catch (error) {
      const isUnsaved = (found: RecognizedProduct) =>
        found.taskItemId === id && found.expireDate === expireDate;
      const { productMap, setProductMap } = useRecognizeResult.getState();
      setProductMap(mapValues(productMap, (found) => found.filter((each) => !isUnsaved(each))));
      throw error;
    }
  });
  await Promise.allSettled(records);
  await Promise.all(records);
};

const hasTimeAhead = (taskItemId: ServiceId) =>
  findProduct(taskItemId)?.entry.expirationTimes?.some(({ instant }) => isAhead(instant));

/**
 * Sorts scanned products into the stores, and starts to record the expiry dates that were read; answers the
 * record on its way, if there is one. The stores are those of the worksheet on screen: when the user has left
 * the one that was scanned for, the dates are recorded and nothing else.
 */
export const takeScannedProducts = (
  products: ScannedProduct[],
  scannedFor = useReorganize.getState().items,
) => {
  const { productMap, setExternalProductMap } = useRecognizeResult.getState();
  const isOnScreen = scannedFor[0]?.taskItemId === useReorganize.getState().items[0]?.taskItemId;
  const undated: ExternalProductMap = {};
  const dated = matchProducts(products, scannedFor).flatMap((product) => {
    const { boomName, taskItemId } = product;
    const expireDate = expireDateOf(product);
    if (expireDate) return { ...product, expireDate };
    if (!productMap[boomName]?.length && !hasTimeAhead(taskItemId))
      undated[boomName] = [...(undated[boomName] ?? []), { taskItemId }];
    return [];
  });
  if (isOnScreen) {
    setExternalProductMap(undated);
    storeReorganizeResult(dated);
  }
  return dated.length ? recordDates(dated) : undefined;
};
