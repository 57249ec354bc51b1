import { useEffect } from 'react';
import { hardwareBack } from '@/platform/hardwareBack';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/** Has the phone's back button close what is open before it leaves the screen. */
export const useBackButton = (isOpen: boolean, close: () => void) => {
  const latest = usePersistFn(close);
  useEffect(() => {
    if (!isOpen) return;
    return hardwareBack.add(() => {
      latest();
      return true;
    });
  }, [isOpen, latest]);
};
