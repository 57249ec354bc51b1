/*
 * Draws the bar at the left edge and moves it sideways by `scrollX`; the transform comes last, so
 * one in `style` cannot take its place.
 */
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { cn } from '@/ui/cn';

interface TabBarIndicatorProps {
  scrollX: Animated.AnimatedInterpolation<number> | number;
  className?: string;
  style?: StyleProp<ViewStyle>;
}

export const TabBarIndicator = ({ scrollX, className, style }: TabBarIndicatorProps) => (
  <Animated.View
    className={cn('absolute bottom-0 left-0 h-[3px] w-6 rounded-full bg-primary', className)}
    style={[style, { transform: [{ translateX: scrollX }] }]}
  />
);
