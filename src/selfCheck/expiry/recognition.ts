import { mapValues } from 'es-toolkit';
import { eachUntilDone } from '@/shell/untilDone';
import { formatUtc } from '@/task/formatUtc';
import { handleUpdateValidItem } from '@/task/taskApi/selfTasks';
import { notePending } from '../pendingAnswers';
import type { SelfWorksheet, ServiceId } from '../types';
import { expiryStatus } from './expiryStatus';
import type { ScannedProduct } from './scannedProduct';
import { type ExternalProductMap, type RecognizedProduct, useRecognizeResult } from './useRecognizeResult';
import { type ReorganizeItem, useReorganize } from './useReorganize';

/** Notes the products of an expiry worksheet, which scans are matched with; false when there is no worksheet. */
export const storeReorganize = (worksheets: SelfWorksheet[] | null | undefined, worksheetIndex: number) => {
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
const matchProducts = <Product extends ScannedProduct>(products: Product[], items: ReorganizeItem[]) =>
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

/** Records expiry dates that were read. One that is given up in the end no longer looks recorded. */
const recordDates = async (products: DatedProduct[]) => {
  const unsaved = new Set(products);
  const record = async (product: DatedProduct) => {
    const { expireDate, taskItemId: itemId, imageId } = product;
    await handleUpdateValidItem({ instant: formatUtc(expireDate), itemId, imageId });
    unsaved.delete(product);
  };
  try {
    await eachUntilDone(products, record, '效期没有保存，是否重试？');
  } catch (error) {
    const isUnsaved = (found: RecognizedProduct) =>
      [...unsaved].some(
        ({ taskItemId, expireDate }) => taskItemId === found.taskItemId && expireDate === found.expireDate,
      );
    const { productMap, setProductMap } = useRecognizeResult.getState();
    setProductMap(mapValues(productMap, (found) => found.filter((product) => !isUnsaved(product))));
    throw error;
  }
};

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
    if (!productMap[boomName]?.length) undated[boomName] = [...(undated[boomName] ?? []), { taskItemId }];
    return [];
  });
  if (isOnScreen) {
    setExternalProductMap(undated);
    storeReorganizeResult(dated);
  }
  return dated.length ? notePending(recordDates(dated)) : undefined;
};

/** A reading that succeeded but falls on the very end of the day has no status, and is left out. */
const isClassified = ({ success, itemStatus }: RecognizedProduct) => !success || !!itemStatus;

/** Records the expiry dates of all products found; fails as soon as one record fails. */
export const handleSubmitValidRecognize = async () => {
  const products = Object.values(useRecognizeResult.getState().productMap).flat();
  await Promise.all(
    products.filter(isClassified).map(({ expireDate, taskItemId }) => {
      if (!expireDate || !taskItemId) return undefined;
      return handleUpdateValidItem({ instant: formatUtc(expireDate), itemId: taskItemId });
    }),
  );
};
