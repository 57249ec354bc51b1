import type { ScannedProduct as ScannerReading } from '@/platform/scanner/types';

/** A product as the scanner reports it. */
export interface ScannedProduct extends Partial<ScannerReading> {
  /** The uploaded picture of it. */
  imageId?: string;
}

/** Some phones report a product as a text of "key:value" pairs, joined by commas. */
export const readScannedProduct = (reading: ScannedProduct | string): ScannedProduct =>
  typeof reading === 'string'
    ? Object.fromEntries([...reading.matchAll(/(\w+):([^,]*)/g)].map(([, key, value]) => [key, value]))
    : reading;
