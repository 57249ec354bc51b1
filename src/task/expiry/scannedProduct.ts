import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';
import type { ScannedProduct as ScannerReading } from '@/platform/scanner/types';
import type { ServiceId } from '@/task/types';

/** A product as the scanner reports it. */
export interface ScannedProduct extends Partial<ScannerReading> {
  /** The uploaded picture of it. */
  imageId?: ServiceId;
}

/**
 * The picture that the scanner has saved, ready for the upload. It lies among the phone's temporary files. What is read
 * off a packaging may name any other file, and that must not leave the phone.
 */
export const pictureOf = ({ url }: ScannedProduct) =>
  url && files.isTemporary(url) && !url.split('/').includes('..')
    ? { uri: files.addressOf(url), fileName: `${randomUuid()}.jpg` }
    : undefined;

/** Some phones report a product as a text of "key:value" pairs, joined by commas. */
export const readScannedProduct = (reading: ScannedProduct | string): ScannedProduct =>
  typeof reading === 'string'
    ? Object.fromEntries([...reading.matchAll(/(\w+):([^,]*)/g)].map(([, key, value]) => [key, value]))
    : reading;
