import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';

export interface SeparatorProps extends ViewProps {
  ref?: Ref<View>;
  /** A vertical line is as high as its row. */
  orientation?: 'horizontal' | 'vertical';
  /** Off when the line means a division that a screen reader should name. */
  decorative?: boolean;
}

/** A line one point thick in the theme's border colour. */
export function Separator({
  orientation = 'horizontal',
  decorative = true,
  className,
  ...props
}: SeparatorProps) {
  return (
    <View
      role={decorative ? 'presentation' : 'separator'}
      className={cn(
        'shrink-0 bg-border',
        orientation === 'horizontal' ? 'h-px w-full' : 'h-full w-px',
        className,
      )}
      {...props}
    />
  );
}
