import { noop } from 'es-toolkit';
import { useProductScans } from '@/task/expiry/useProductScans';
import { useTakePhoto } from '../useTakePhoto';

/** Takes the products that are scanned while a task is open. */
export const useScanEvents = (isShown: () => boolean) => {
  const { takePhoto } = useTakePhoto();
  useProductScans((uploadResponse) => {
    if (!isShown()) return;
    takePhoto({ worksheetType: 'VALIDITY', validImageType: 'RECOGNIZE', uploadResponse }).catch(noop);
  });
};
