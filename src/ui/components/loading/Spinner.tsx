/*
 * Builds the alternative busy indicator from plain views, without SVG. The bars stand still
 * relative to each other, and a single rotation of the parent carries them all round. A
 * `transform` in the caller's `style` would replace that rotation, because the style is merged
 * last.
 */
import { memo } from 'react';
import { Animated, View } from 'react-native';
import { cn } from '@/ui/cn';
import type { IndicatorProps } from './Circular';
import { useRotation } from './useLoop';

/**
 * Each number is a key, a place and a strength at once: bar 0 stands at 0 degrees with opacity
 * 0.125, bar 7 at 315 degrees with opacity 1, so the strongest bar leads the turn.
 */
const bars = [0, 1, 2, 3, 4, 5, 6, 7];

/** Eight bars of rising opacity that turn together. */
export const Spinner = memo(function Spinner({
  size = 24,
  colorClassName = 'bg-primary',
  className,
  style,
  ...props
}: IndicatorProps) {
  const rotate = useRotation(800);
  return (
    <Animated.View
      accessible
      role="progressbar"
      className={cn('items-center justify-center', className)}
      style={[{ width: size, height: size, transform: [{ rotate }] }, style]}
      {...props}
    >
      {bars.map((bar) => (
        <View
          key={bar}
          className="absolute inset-0 items-center"
          style={{ opacity: 0.125 * (bar + 1), transform: [{ rotate: `${45 * bar}deg` }] }}
        >
          <View className={cn('w-[2px] rounded-full', colorClassName)} style={{ height: '30%' }} />
        </View>
      ))}
    </Animated.View>
  );
});
