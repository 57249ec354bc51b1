/*
 * Puts a small heading above its children; `className` is added after the default top margin, for
 * callers that need other spacing.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface InfoSectionProps extends PropsWithChildren {
  title?: string;
  className?: string;
}

export const InfoSection = ({ title, className, children }: InfoSectionProps) => (
  <View className={cn('mt-4', className)}>
    <Text className="mb-2 text-sm font-medium">{title}</Text>
    {children}
  </View>
);
