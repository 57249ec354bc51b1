import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';
import type { ScannedProduct as ScannerReading } from '@/platform/scanner/types';
import type { ServiceId } from '@/task/types';

export interface ScannedProduct extends Partial<ScannerReading> {
  /** The uploaded picture of it. */
  imageId?: ServiceId;
}

/** The picture that the scanner has saved, ready for the upload. */
export const pictureOf = ({ url }: ScannedProduct) =>
  url ? { uri: files.addressOf(url), fileName: `${randomUuid()}.jpg` } : undefined;

/** What is printed on a packaging may get into a text, and name any other file: that must not leave the phone. */
const isPicture = (path = '') =>
  (files.isTemporary(path) || files.isExternal(path)) &&
  !path.includes('%') &&
  !path.split('/').includes('..');

/** Some phones report a product as a text of "key:value" pairs, joined by commas. */
export const readScannedProduct = (reading: ScannedProduct | string): ScannedProduct => {
  if (typeof reading !== 'string') return reading;
  const pairs = [...reading.matchAll(/(\w+):([^,]*)/g)].map(([, key, value]) => [key, value]);
  // Only an upload gives the id of a stored file.
  const { url, imageId: _, ...product }: ScannedProduct = Object.fromEntries(pairs);
  return isPicture(url) ? { ...product, url } : product;
};
