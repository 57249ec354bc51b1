import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { hideLoading, showLoading } from '@/ui/components/toastOverlay/toastOverlay';

/** Covers the screen while something is submitted. The box goes when its screen does. */
export const useLoadingBox = () => {
  const navigation = useNavigation();
  const isShown = useRef(false);
  const hide = useCallback(() => {
    if (isShown.current) hideLoading();
    isShown.current = false;
  }, []);
  useEffect(() => hide, [hide]);

  return (work: Promise<unknown>) => {
    if (navigation.isFocused()) {
      isShown.current = true;
      showLoading({ title: '提交中', mask: true, durations: 0 });
    }
    return work.finally(hide);
  };
};
