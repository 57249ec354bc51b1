/*
 * Draws a horizontal bar whose filled part glides to its new length over 200 ms whenever the
 * limited value changes.
 */
import * as ProgressPrimitive from '@rn-primitives/progress';
import type { ComponentProps } from 'react';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { cn } from '@/ui/cn';

export interface ProgressProps extends ComponentProps<typeof ProgressPrimitive.Root> {
  indicatorClassName?: string;
}

/** A bar filled up to `value` of 100. */
export function Progress({ value, className, indicatorClassName, ...props }: ProgressProps) {
  // An absent or null value counts as 0, and one beyond either end is cut: 130 gives 100 and -5
  // gives 0, so the fill cannot grow past its track.
  const part = Math.min(100, Math.max(0, value ?? 0));
  const width = useDerivedValue(() => withTiming(part, { duration: 200 }), [part]);
  const bar = useAnimatedStyle(() => ({ width: `${width.value}%` }));
  return (
    <ProgressPrimitive.Root
      value={part}
      className={cn('h-4 w-full overflow-hidden rounded-full bg-secondary', className)}
      {...props}
    >
      <Animated.View className={cn('h-full bg-primary', indicatorClassName)} style={bar} />
    </ProgressPrimitive.Root>
  );
}
