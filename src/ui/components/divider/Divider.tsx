import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { renderTextLikeJSX } from '@/ui/kitUtils';
import { LibrarySeparator } from '../separator/LibrarySeparator';

export interface DividerProps extends ViewProps {
  /** Stands in the middle of the line. */
  children?: ReactNode;
}

/** A line between two blocks, with or without a text in it. */
export function Divider({ children, className, ...props }: DividerProps) {
  return (
    <View className={cn('flex-row items-center gap-3 py-3', className)} {...props}>
      <LibrarySeparator className="w-auto flex-1" />
      {renderTextLikeJSX(children, 'text-sm text-muted-foreground')}
      {children !== undefined && <LibrarySeparator className="w-auto flex-1" />}
    </View>
  );
}
