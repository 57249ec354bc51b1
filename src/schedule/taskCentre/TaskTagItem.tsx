import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Card, type CardProps } from '@/ui/components/card/Card';

interface TaskTagItemProps extends Omit<CardProps, 'extra'> {
  /** Stand at the left and the right of a row above the card's header. */
  tag?: ReactNode;
  tagExtra?: ReactNode;
}

/** The app's card with a row above its header. */
export const TaskTagItem = ({ tag, tagExtra, className, ...card }: TaskTagItemProps) => (
  <View className={cn('overflow-hidden rounded-xl bg-white', className)}>
    {(tag || tagExtra) && (
      <View className="flex-row items-start justify-between">
        {tag}
        {tagExtra}
      </View>
    )}
    <Card {...card} className={cn(tag && 'pt-2')} />
  </View>
);
