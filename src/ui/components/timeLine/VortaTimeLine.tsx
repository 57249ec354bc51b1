import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';

interface TimeLineItemProps {
  /** The item's marker; a small grey dot unless given. */
  dot?: ReactNode;
  children?: ReactNode;
  isLast?: boolean;
}

export const TimeLineItem = ({ dot, children, isLast }: TimeLineItemProps) => (
  <View className="flex-row items-start">
    {!isLast && <View className="absolute top-2 bottom-[-8px] left-2 w-[0.5px] bg-border" />}
    <View className="z-10 w-4 items-center">
      {dot || <View className="mt-1 size-2 rounded-full bg-border" />}
    </View>
    <View className={cn('flex-1 pl-2', !isLast && 'pb-4', dot ? 'top-px' : '-top-1')}>{children}</View>
  </View>
);

export interface VortaTimeLineProps {
  items: readonly Pick<TimeLineItemProps, 'dot' | 'children'>[];
  className?: string;
}

/** Events one below the other, joined by a line. */
export const VortaTimeLine = ({ items, className }: VortaTimeLineProps) => (
  <View className={className}>
    {items.map(({ dot, children }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: an event is known by its place.
      <TimeLineItem key={index} dot={dot} isLast={index === items.length - 1}>
        {children}
      </TimeLineItem>
    ))}
  </View>
);
