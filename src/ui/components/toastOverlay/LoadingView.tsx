import { Animated } from 'react-native';
import spinner from '@/assets/images/spinner.png';
import { useRotation } from '../loading/useLoop';

/** The small turning picture of the loading box: one turn in two seconds. */
export function LoadingView() {
  const rotate = useRotation(2000);
  return (
    <Animated.Image
      accessible
      role="progressbar"
      source={spinner}
      style={{ width: 25, height: 25, transform: [{ rotate }] }}
    />
  );
}
