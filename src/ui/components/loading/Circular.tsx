/*
 * Draws the default busy indicator out of two movements laid over each other. Each arc runs its
 * dash along its own circle, in 1200 ms outside and 2000 ms inside, while the surrounding view
 * turns once every 800 ms. The radii come from `arcs`, and the stroke colour is resolved from a
 * class name because the SVG circle takes it as a prop.
 */
import { memo, useMemo } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { cn } from '@/ui/cn';
import { useClassValues } from '@/ui/hooks/useClassValues';
import { arcs } from './arcs';
import { useLoop, useRotation } from './useLoop';

export interface IndicatorProps extends ViewProps {
  size?: number;
  colorClassName?: string;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface ArcProps {
  center: number;
  radius: number;
  length: number;
  duration: number;
  stroke?: string;
}

/** Half a circle that sweeps along its circle and off it. */
function Arc({ center, radius, length, duration, stroke }: ArcProps) {
  // The start value hides the dash just before the circle's beginning. The loop moves it to -2 *
  // length, just past the end, where nothing shows either, so the restart is not seen. With a
  // radius of 11, length is about 34.6 and the offset runs from 34.6 to -69.1. A new length needs
  // a new value, since the loop returns to the value's initial number.
  const offset = useMemo(() => new Animated.Value(length), [length]);
  useLoop(offset, length, { toValue: -2 * length, duration, easing: Easing.linear });
  return (
    <AnimatedCircle
      cx={center}
      cy={center}
      r={radius}
      fill="none"
      stroke={stroke}
      strokeWidth={2}
      strokeLinecap="round"
      strokeDasharray={[length, 2 * length]}
      strokeDashoffset={offset}
    />
  );
}

/** Two arcs that sweep along their circles while the whole turns. */
export const Circular = memo(function Circular({
  size = 24,
  colorClassName = 'stroke-primary',
  className,
  style,
  ...props
}: IndicatorProps) {
  const { center, outer, inner } = useMemo(() => arcs(size), [size]);
  const { stroke } = useClassValues(colorClassName);
  // An SVG circle begins at three o'clock; starting the turn at -90 degrees puts that point at the
  // top.
  const rotate = useRotation(800, -90);
  return (
    <Animated.View
      accessible
      role="progressbar"
      className={cn('items-center justify-center', className)}
      style={[{ width: size, height: size, transform: [{ rotate }] }, style]}
      {...props}
    >
      <Svg width={size} height={size}>
        <Arc center={center} {...outer} duration={1200} stroke={stroke} />
        <Arc center={center} {...inner} duration={2000} stroke={stroke} />
      </Svg>
    </Animated.View>
  );
});
