import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import spinner from '@/assets/images/spinner.png';
import { useLoop } from '../loading/useLoop';

/** The small turning picture of the loading box: one turn in two seconds. */
export function LoadingView() {
  const [rotation] = useState(() => new Animated.Value(0));
  useLoop(rotation, 0, { toValue: 1, duration: 2000, easing: Easing.linear });
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.Image
      accessible
      role="progressbar"
      source={spinner}
      style={{ width: 25, height: 25, transform: [{ rotate }] }}
    />
  );
}
