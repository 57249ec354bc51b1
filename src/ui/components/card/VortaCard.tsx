/*
 * Provides a card as separate parts that the caller stacks inside the frame: header, content and
 * footer, plus texts for title and description. The parts know nothing of each other, and their
 * spacing assumes that the header comes first.
 */
import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { Text, type TextProps } from '../text/Text';

interface PartProps extends ViewProps {
  ref?: Ref<View>;
}

/** The repair app's `Card`, built from the parts below. */
export function VortaCard({ className, ...props }: PartProps) {
  return (
    <View
      className={cn('rounded-lg border border-border bg-card shadow-lg shadow-foreground/5', className)}
      {...props}
    />
  );
}
VortaCard.displayName = 'Card';

export function CardHeader({ className, ...props }: PartProps) {
  return <View className={cn('gap-1.5 p-6', className)} {...props} />;
}

export function CardTitle({ className, ...props }: TextProps) {
  return (
    <Text
      role="heading"
      className={cn('text-2xl leading-none font-semibold tracking-tight', className)}
      {...props}
    />
  );
}

export function CardDescription({ className, ...props }: TextProps) {
  return <Text className={cn('text-muted-foreground', className)} {...props} />;
}

/**
 * `pt-0` leaves the gap above to the part before it, whose `p-6` already ends in 24 units. Without
 * a header the content starts at the card's top edge unless the caller adds padding.
 */
export function CardContent({ className, ...props }: PartProps) {
  return <View className={cn('p-6 pt-0', className)} {...props} />;
}

export function CardFooter({ className, ...props }: PartProps) {
  return <View className={cn('flex-row items-center p-6 pt-0', className)} {...props} />;
}
