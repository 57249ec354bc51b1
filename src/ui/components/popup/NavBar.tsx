/*
 * Draws a bar of fixed height with a centred title and a side area at either end. The side areas
 * are positioned absolutely, so their widths do not shift the title, which is centred in the whole
 * bar.
 */
import { memo, type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { renderTextLikeJSX } from '@/ui/kitUtils';
import { Separator } from '../separator/Separator';
import { HeaderIcon } from './HeaderIcon';

export interface NavBarProps {
  /** A text gets the title's style; an element is drawn as it is. */
  title?: ReactNode;
  /**
   * Stands to the right of the back arrow, or alone at the left end where the arrow is switched
   * off.
   */
  leftExtra?: ReactNode;
  rightExtra?: ReactNode;
  showBackArrow?: boolean;
  onPressBackArrow?: () => void;
  /**
   * Drawn beneath the bar and outside its View, so it adds to the height and `className` does not
   * reach it.
   */
  divider?: boolean;
  className?: string;
  leftClassName?: string;
  rightClassName?: string;
  titleTextClassName?: string;
  testID?: string;
}

/**
 * The title is drawn later and its box spans the bar; the z-index keeps the side areas above it,
 * so that their buttons get the presses.
 */
const area = 'absolute inset-y-0 z-10 flex-row items-center';

/** A title between a back arrow and what the caller puts at either end. */
export const NavBar = memo(function NavBar({
  title,
  leftExtra,
  rightExtra,
  showBackArrow = true,
  onPressBackArrow,
  divider = true,
  className,
  leftClassName,
  rightClassName,
  titleTextClassName,
  testID,
}: NavBarProps) {
  return (
    <>
      <View testID={testID} className={cn('h-14 w-full justify-center px-4', className)}>
        {(showBackArrow || leftExtra) && (
          <View className={cn(area, 'left-4', leftClassName)}>
            {showBackArrow && (
              <Pressable
                role="button"
                aria-label="返回"
                className="h-full justify-center active:opacity-80"
                hitSlop={{ left: 10, right: 10 }}
                onPress={onPressBackArrow}
              >
                <HeaderIcon type="back" />
              </Pressable>
            )}
            {leftExtra}
          </View>
        )}
        {rightExtra && <View className={cn(area, 'right-4', rightClassName)}>{rightExtra}</View>}
        {renderTextLikeJSX(title, cn('text-center text-base font-bold text-black', titleTextClassName))}
      </View>
      {divider && <Separator />}
    </>
  );
});
