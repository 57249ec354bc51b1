/*
 * Draws a form heading in a row, with an optional mark before it and room for an element at its
 * right end.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface SectionTitleProps {
  title?: string;
  className?: string;
  wrapperClassName?: string;
  require?: boolean;
  right?: ReactNode;
}

/**
 * `require` is true by default, so headings of optional fields must pass false.
 */
export const SectionTitle = ({
  title,
  className,
  wrapperClassName,
  require = true,
  right,
}: SectionTitleProps) => (
  <View className={cn('flex-row items-center gap-1', wrapperClassName)}>
    {require && <Icon name="vorta-require" />}
    <Text className={cn('flex-1 font-medium', className)}>{title}</Text>
    {right}
  </View>
);
