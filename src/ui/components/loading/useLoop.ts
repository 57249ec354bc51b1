import { useEffect, useState } from 'react';
import { Animated, Easing, type EasingFunction } from 'react-native';
import { hasAnimationDriver } from '@/platform/animation';

interface LoopOptions {
  toValue: number;
  duration: number;
  easing?: EasingFunction;
}

/** Takes the value to `toValue` again and again, each time from its initial value, while the caller is shown. */
export function useLoop(value: Animated.Value, _from: number, { toValue, duration, easing }: LoopOptions) {
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: hasAnimationDriver }),
    );
    loop.start();
    // Back to the initial value, from which the next loop has to start.
    return () => {
      loop.stop();
      loop.reset();
    };
  }, [value, toValue, duration, easing]);
}

/** Turns a view evenly from an angle on, once in every `duration`: a rotation for its `transform`. */
export function useRotation(duration: number, from = 0) {
  const [turned] = useState(() => new Animated.Value(0));
  useLoop(turned, 0, { toValue: 1, duration, easing: Easing.linear });
  return turned.interpolate({ inputRange: [0, 1], outputRange: [`${from}deg`, `${from + 360}deg`] });
}
