import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '../text/Text';

interface TimeLineRecord {
  children?: ReactNode;
  /** Stands in front of the content. */
  label?: string;
}

interface TimeLineRowProps extends TimeLineRecord {
  isActive: boolean;
  isLast: boolean;
}

const Row = ({ label, children, isActive, isLast }: TimeLineRowProps) => (
  <View className="flex-row">
    {!!label && <Text className="flex-1">{label}</Text>}
    {!isLast && <View className="absolute top-2.5 left-1.5 h-full w-0.5 bg-track" />}
    <View className="flex-1 justify-center pb-5 pl-7">
      <View
        className={cn(
          'absolute top-0.5 left-0 size-4 items-center justify-center rounded-full',
          isActive && 'bg-[rgba(55,139,255,0.3)]',
        )}
      >
        <View className={cn('rounded-full', isActive ? 'size-2 bg-azure' : 'size-2.5 bg-line-light')} />
      </View>
      {children}
    </View>
  </View>
);

export interface TimeLineProps {
  items?: readonly TimeLineRecord[];
  className?: string;
}

/** The main app's list of events, the first one highlighted. */
export const TimeLine = ({ items = [], className }: TimeLineProps) => (
  <View className={cn('bg-white', className)}>
    {items.map((record, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: an event is known by its place.
      <Row key={index} {...record} isActive={index === 0} isLast={index === items.length - 1} />
    ))}
  </View>
);
