import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { hardwareBack } from '@/platform/hardwareBack';
import { useShieldAtChange } from '@/ui/components/overlay/PressShield';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/** Has the phone's back button close what is open within a screen, while no other screen lies above. */
export const useBackCloses = (isOpen: boolean, close: () => void) => {
  const closeIt = usePersistFn(close);
  useFocusEffect(
    useCallback(() => {
      if (!isOpen) return undefined;
      return hardwareBack.add(() => {
        closeIt();
        return true;
      });
    }, [isOpen, closeIt]),
  );
  useShieldAtChange(isOpen);
};
