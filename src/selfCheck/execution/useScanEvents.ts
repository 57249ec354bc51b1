import { noop } from 'es-toolkit';
import { useEffect } from 'react';
import { scanner } from '@/platform/scanner';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { readScannedProduct, type ScannedProduct } from '../expiry/scannedProduct';
import { useTakePhoto } from '../useTakePhoto';

/** Takes the products that are scanned while a task is open. */
export const useScanEvents = (isShown: () => boolean) => {
  const { takePhoto } = useTakePhoto();

  const take = usePersistFn((readings: (ScannedProduct | string)[] = []) => {
    if (!isShown()) return;
    takePhoto({
      worksheetType: 'VALIDITY',
      validImageType: 'RECOGNIZE',
      uploadResponse: readings.map(readScannedProduct),
    }).catch(noop);
  });

  useEffect(() => scanner.onProducts(take), [take]);
};
