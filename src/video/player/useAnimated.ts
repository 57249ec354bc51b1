import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { _useVideoStatus as useVideoStatus } from './useVideoStatus';

/** The size of the picture, and its controls that come and go with a tap on it. */
export const useAnimated = () => {
  const { width, height } = useWindowDimensions();
  const isFullScreen = useVideoStatus((status) => status.isFullScreen);
  const controlsOpacity = useSharedValue(1);
  const [areControlsShown, setControlsShown] = useState(true);

  const tap = () => {
    const status = useVideoStatus.getState();
    if (status.isFullScreen && status.showQuality) {
      status.setShowQuality(false);
      return;
    }
    controlsOpacity.value = withTiming(areControlsShown ? 0 : 1, { duration: 500 });
    setControlsShown(!areControlsShown);
  };

  return {
    controlsOpacity,
    /** Controls that cannot be seen must not be pressed. */
    areControlsShown,
    videoFullStyle: { width, height: isFullScreen ? height : 211 },
    tap,
  };
};
