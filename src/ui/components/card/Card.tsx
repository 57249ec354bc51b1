/*
 * Draws a white box with a header above its children. The header is either supplied whole by
 * `extra` or put together from a title side, which takes the free width, and a right side that
 * acts as one touch target. Plain texts get the card's own styles, while elements are drawn as
 * given.
 */
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity, View } from 'react-native';
import { cn } from '@/ui/cn';
import { isText } from '@/ui/kitUtils';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

/**
 * With `extra` set, the title, the right part, the arrow and `extraClick` go unused, since they
 * belong to the card's own header.
 */
export interface CardProps {
  title?: ReactNode;
  /**
   * Follows the title in the same row; a long text title shrinks to make room for it.
   */
  titleExtra?: ReactNode;
  /** The right part of the header. */
  extraRight?: ReactNode;
  /** A flag draws the card's own arrow, whichever it is. */
  rightIcon?: ReactNode;
  /**
   * Takes presses on the right part of the header only, not on the title or the children. Without
   * it that area is disabled.
   */
  extraClick?: () => void;
  /** Draws a header of the caller's own, and leaves the card without an inset. */
  extra?: () => ReactNode;
  /**
   * Applies to a text title only, as does `headerStyle`.
   */
  headerClassName?: string;
  headerStyle?: StyleProp<TextStyle>;
  className?: string;
  children?: ReactNode;
}

/** The main app's white card with a one-line header. */
export function Card({
  title,
  titleExtra,
  extraRight,
  rightIcon,
  extraClick,
  extra,
  headerClassName,
  headerStyle,
  className,
  children,
}: CardProps) {
  return (
    <View className={cn('rounded-xl bg-white', !extra && 'px-3 py-4', className)}>
      {extra ? (
        extra()
      ) : (
        <View className="mb-3 flex-row items-center">
          <View className="flex-1 flex-row items-center gap-[5px] overflow-hidden">
            {isText(title) ? (
              <Text
                numberOfLines={1}
                className={cn('shrink text-[15px] font-medium', headerClassName)}
                style={headerStyle}
              >
                {title}
              </Text>
            ) : (
              title
            )}
            {titleExtra}
          </View>
          <TouchableOpacity
            activeOpacity={0.8}
            className="ml-2 h-6 flex-row items-center"
            disabled={!extraClick}
            onPress={extraClick}
          >
            {isText(extraRight) ? (
              <Text className="text-xs font-normal text-placeholder">{extraRight}</Text>
            ) : (
              extraRight
            )}
            {typeof rightIcon === 'boolean' ? (
              <AppIcon name="chevron-small-right" className="size-6 fill-placeholder" />
            ) : (
              rightIcon
            )}
          </TouchableOpacity>
        </View>
      )}
      {children}
    </View>
  );
}
