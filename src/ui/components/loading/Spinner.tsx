import { memo, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { cn } from '@/ui/cn';
import type { IndicatorProps } from './Circular';
import { useLoop } from './useLoop';

const bars = [0, 1, 2, 3, 4, 5, 6, 7];

/** Eight bars of rising opacity that turn together. */
export const Spinner = memo(function Spinner({
  size = 24,
  colorClassName = 'bg-primary',
  className,
  style,
  ...props
}: IndicatorProps) {
  const [rotation] = useState(() => new Animated.Value(0));
  useLoop(rotation, 0, { toValue: 1, duration: 800, easing: Easing.linear });
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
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
