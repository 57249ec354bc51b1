/*
 * Lays out a row of icon, content and trailing group, with an optional line below. Row and line
 * are returned as siblings in a fragment, so a `gap` set by the parent also falls between them.
 * The trailing group reaches the far edge only if the content takes the free width, for instance
 * with `flex-1`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

export interface ListItemProps {
  leftIcon?: ReactNode;
  children?: ReactNode;
  rightNode?: ReactNode;
  /**
   * Only undefined hides it; 0 is drawn.
   */
  count?: string | number;
  countColor?: string;
  showRightIcon?: boolean;
  /** Draws a line under the row. */
  division?: boolean;
}

/** A row with a count at its end. Callers make it pressable. */
export const ListItem = ({
  leftIcon,
  children,
  rightNode,
  count,
  countColor = '#F00',
  showRightIcon = true,
  division,
}: ListItemProps) => (
  <>
    <View className="flex-row items-center py-4">
      {leftIcon}
      {children}
      <View className="flex-row items-center">
        {rightNode}
        {count !== undefined && (
          <Text className="ml-2 font-medium" style={{ color: countColor }}>
            {count}
          </Text>
        )}
        {showRightIcon && <AppIcon name="chevron-small-right" className="size-6 fill-placeholder" />}
      </View>
    </View>
    {division && <View className="h-px w-full bg-border" />}
  </>
);
