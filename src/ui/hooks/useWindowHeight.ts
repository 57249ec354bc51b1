import { useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaFrameContext } from 'react-native-safe-area-context';

/** The height in which the app draws. What Android calls its window may leave out the status bar beneath which it draws. */
export function useWindowHeight() {
  const frame = useContext(SafeAreaFrameContext);
  const window = useWindowDimensions();
  return frame?.height || window.height;
}
