/*
 * Draws the block for an empty list by handing a drawing and a line of text to `Result`, whose
 * remaining props pass through.
 */
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { ResultIconEmpty } from '../result/drawings';
import { Result } from '../result/Result';

export interface LibraryEmptyProps extends Pick<ViewProps, 'style' | 'className' | 'testID'> {
  /**
   * Null gives the default text just as a missing value does.
   */
  text?: string | null;
  /** Takes the place of the drawing; null shows none. */
  icon?: ReactNode;
  /**
   * Styles the box around the built-in drawing, so it has no effect once `icon` is given, even as
   * null.
   */
  iconClassName?: string;
  textClassName?: string;
  /** The block fills its parent. */
  full?: boolean;
}

/** What an empty list shows. */
export const LibraryEmpty = ({
  text,
  icon,
  iconClassName,
  textClassName,
  full = false,
  className,
  ...props
}: LibraryEmptyProps) => (
  <Result
    {...props}
    status="info"
    className={cn('items-center justify-center', full && 'flex-1', className)}
    renderIcon={() =>
      icon === undefined ? (
        <View className={cn('mb-2 self-center', iconClassName)}>
          <ResultIconEmpty />
        </View>
      ) : (
        icon
      )
    }
    subtitle={text ?? '暂无数据'}
    subtitleTextClassName={cn('leading-[22px] text-note', textClassName)}
  />
);
