import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { hideLoading, showLoading } from '@/ui/components/toastOverlay/toastOverlay';

/** The box that covers the screen while something is submitted; it goes when its screen does. */
export const useLoadingBox = () => {
  const navigation = useNavigation();
  const [box] = useState(() => {
    let isShown = false;
    return {
      show: () => {
        if (!navigation.isFocused()) return;
        isShown = true;
        showLoading({ title: '提交中', mask: true, durations: 0 });
      },
      hide: () => {
        if (isShown) hideLoading();
        isShown = false;
      },
    };
  });
  useEffect(() => box.hide, [box]);
  return box;
};
