import { useMemo, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { type DropdownConfig, DropdownContext } from './config';

export interface DropdownMenuProps extends ViewProps, Omit<DropdownConfig, 'MenuRef'> {
  /** A line along the bar's bottom edge. */
  divider?: boolean;
}

/** A filter bar: a row of titles whose panels slide out of it. */
export function DropdownMenu({
  titleClassName,
  titleTextClassName,
  iconClassName,
  direction = 'down',
  duration,
  zIndex = 10,
  closeOnPressOutside = true,
  divider = true,
  className,
  ...props
}: DropdownMenuProps) {
  const MenuRef = useRef<View>(null);
  const config = useMemo(
    () => ({
      titleClassName,
      titleTextClassName,
      iconClassName,
      direction,
      duration,
      zIndex,
      closeOnPressOutside,
      MenuRef,
    }),
    [titleClassName, titleTextClassName, iconClassName, direction, duration, zIndex, closeOnPressOutside],
  );
  return (
    <DropdownContext value={config}>
      <View
        ref={MenuRef}
        // Android leaves out views that only lay out others; this one has to be measured.
        collapsable={false}
        className={cn('h-10 flex-row items-center bg-white', divider && 'border-b border-muted', className)}
        {...props}
      />
    </DropdownContext>
  );
}
