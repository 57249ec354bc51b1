import { noop } from 'es-toolkit';
import { useEffect } from 'react';
import { scanner } from '@/platform/scanner';
import { readScannedProduct, type ScannedProduct } from '@/task/expiry/scannedProduct';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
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
