import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

interface RingProps {
  /** Of the whole square, in pixels. */
  size: number;
  /** To the middle of the line. */
  radius: number;
  thickness: number;
  color: string;
  /** 0 to 100 */
  progress: number;
  /** Stands in the centre. */
  children: ReactNode;
}

/** A ring that is filled clockwise from its top, as far as a value goes. */
export const Ring = ({ size, radius, thickness, color, progress, children }: RingProps) => {
  const around = 2 * Math.PI * radius;
  const filled = (Math.min(100, Math.max(0, progress)) / 100) * around;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: thickness, fill: 'none' };
  return (
    <View className="items-center justify-center" style={{ width: size, height: size }}>
      <View className="absolute" style={{ transform: [{ rotate: '-90deg' }] }}>
        <Svg width={size} height={size}>
          <Circle {...ring} stroke="#F5F5F5" />
          {filled > 0 && <Circle {...ring} stroke={color} strokeDasharray={[filled, around]} />}
        </Svg>
      </View>
      {children}
    </View>
  );
};
