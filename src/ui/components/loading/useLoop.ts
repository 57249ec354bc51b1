import { useEffect } from 'react';
import { Animated, type EasingFunction } from 'react-native';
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
