/*
 * Draws one sidebar row as a pressable tab, with corners and colours that follow from its `side`.
 * It keeps no state: the list decides which row is active and receives the presses and the layout.
 */
import type { ReactNode } from 'react';
import { type ColorValue, Pressable, View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';

/** Where a row stands to the active one; its neighbours are rounded towards it. */
export type RowSide = 'above' | 'active' | 'below';

/**
 * Also the distance that the list keeps free above a row it scrolls to.
 */
export const minRowHeight = 48;

interface SidebarRowProps extends Pick<ViewProps, 'onLayout'> {
  /**
   * Undefined for rows that do not touch the active one; they stay square and let the list's
   * background through.
   */
  side?: RowSide;
  disabled?: boolean;
  colors: Record<'list' | 'active', ColorValue | undefined> & { pressed: string };
  activeClassName: string;
  showIndicator: boolean;
  onPress: () => void;
  children: ReactNode;
}

export function SidebarRow({
  side,
  disabled,
  colors,
  activeClassName,
  showIndicator,
  onLayout,
  onPress,
  children,
}: SidebarRowProps) {
  const active = side === 'active';
  const isNeighbour = side !== undefined && !active;
  // `onLayout` belongs on the outer view, which makes `y` the row's top within the list. On the
  // `Pressable` it would be measured from this view instead.
  return (
    // What a rounded corner leaves free continues the active row.
    <View style={isNeighbour && { backgroundColor: colors.active }} onLayout={onLayout}>
      <Pressable
        role="tab"
        aria-selected={active}
        disabled={disabled}
        className={cn(
          'justify-center overflow-hidden p-3',
          side === 'above' && 'rounded-br-lg',
          side === 'below' && 'rounded-tr-lg',
          active && activeClassName,
        )}
        style={({ pressed }) => [
          { minHeight: minRowHeight },
          isNeighbour && { backgroundColor: colors.list },
          pressed && { backgroundColor: colors.pressed },
        ]}
        onPress={onPress}
      >
        {active && showIndicator && (
          <View className="absolute -left-[3px] top-1/2 -mt-2 h-4 w-1.5 rounded-full bg-primary" />
        )}
        {children}
      </Pressable>
    </View>
  );
}
