/*
 * Draws a vertical timeline: each child gets a marker on its left, and a line runs from it to the
 * next. One position stands out by a coloured disc around a smaller dot; the others get a plain
 * dot.
 */
import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';

interface StepsProps {
  children?: ReactNode;
  /** The position of the step that stands out. */
  active?: number;
  activeColor?: string;
  isShowActiveMiniIcon?: boolean;
  activeMiniIconColor?: string;
  inactiveColor?: string;
  className?: string;
}

const Dot = ({ size, color }: { size: number; color: string }) => (
  <View className="rounded-full" style={{ width: size, height: size, backgroundColor: color }} />
);

/** Steps one under another, joined by a line. */
export const Steps = ({
  children,
  active = 0,
  activeColor = '#C3DDFF',
  isShowActiveMiniIcon = true,
  activeMiniIconColor = '#378BFF',
  inactiveColor = '#EBEBEB',
  className,
}: StepsProps) => {
  // toArray flattens nested lists and drops null, undefined and booleans, so a mapped list and a
  // single step after it are counted as one row of positions. The line spans the full height of
  // its row, so space between steps belongs inside the children, or the line would break.
  const steps = Children.toArray(children);
  return (
    <View className={cn(className)}>
      {steps.map((step, index) => {
        // An active outside the range, such as -1, makes no step stand out.
        const isActive = index === active;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
          <View key={index} className="flex-row gap-3">
            <View className="w-4">
              {index < steps.length - 1 && (
                <View className="absolute inset-y-0 left-[7.5px] w-px bg-line-light" />
              )}
              <View
                className="size-4 items-center justify-center rounded-full"
                style={isActive && { backgroundColor: activeColor }}
              >
                {isActive ? (
                  isShowActiveMiniIcon && <Dot size={8} color={activeMiniIconColor} />
                ) : (
                  <Dot size={10} color={inactiveColor} />
                )}
              </View>
            </View>
            <View className="flex-1">{step}</View>
          </View>
        );
      })}
    </View>
  );
};
