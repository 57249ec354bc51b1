import { useEffect } from 'react';
import { scanner } from '@/platform/scanner';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { readScannedProduct, type ScannedProduct } from './scannedProduct';

/** The screens on which products are scanned. */
const taskScreens = ['TaskDetail', 'SelfTaskDetailStrategy', 'PatrolTaskDetailStrategy'];

/** Hears of the products that are scanned while a task is open, unless another task lies above it. */
export const useProductScans = (take: (products: ScannedProduct[]) => void) => {
  const { others } = useOwnStack();
  const takeOwn = usePersistFn((readings: (ScannedProduct | string)[] = []) => {
    if (!others().above.some(({ name }) => taskScreens.includes(name)))
      take(readings.map(readScannedProduct));
  });
  useEffect(() => scanner.onProducts(takeOwn), [takeOwn]);
};
