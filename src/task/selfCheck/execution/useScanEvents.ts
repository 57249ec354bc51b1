import { noop } from 'es-toolkit';
import { useEffect } from 'react';
import { scanner } from '@/platform/scanner';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { readScannedProduct, type ScannedProduct } from '../../expiry/scannedProduct';
import { notePending } from '../pendingAnswers';
import type { ServiceId } from '../types';
import { useTakePhoto } from '../useTakePhoto';

/** Takes the products that are scanned while a task is open. */
export const useScanEvents = (taskId: ServiceId, isShown: () => boolean) => {
  const { takePhoto } = useTakePhoto();

  const take = usePersistFn((readings: (ScannedProduct | string)[] = []) => {
    if (!isShown()) return;
    const taken = takePhoto({
      worksheetType: 'VALIDITY',
      validImageType: 'RECOGNIZE',
      taskId,
      uploadResponse: readings.map(readScannedProduct),
      worksheetIndex: 0,
      categoryIndex: 0,
      categoryItemsIndex: 0,
      taskWorksheetItemId: 0,
    });
    notePending(taken).catch(noop);
  });

  useEffect(() => scanner.onProducts(take), [take]);
};
