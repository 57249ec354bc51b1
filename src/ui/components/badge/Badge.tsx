import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '../text/Text';

export interface BadgeProps extends ViewProps {
  /** A number above 99 is cut; 0 and an absent count draw nothing. */
  count?: number | string;
  /** A dot instead of the count. */
  dot?: boolean;
  color?: string;
  children?: ReactNode;
}

/** Marks the upper right corner of its children with a count or a dot. */
export function Badge({ count, dot = false, color, className, children, ...props }: BadgeProps) {
  const colors = color === undefined ? undefined : { backgroundColor: color };
  return (
    <View className={cn('flex-row', className)} {...props}>
      <View className="shrink">
        {children}
        {dot ? (
          <View className="absolute -right-1 -top-1 size-2 rounded-full bg-danger" style={colors} />
        ) : count ? (
          <View
            className="absolute bottom-full left-full -mb-2 -ml-2 h-4 min-w-4 items-center justify-center rounded-full bg-danger px-1"
            style={colors}
          >
            <Text numberOfLines={1} className="text-[10px] leading-4 text-white">
              {typeof count === 'number' && count > 99 ? '99+' : count}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}
