/*
 * Draws a row with an icon, a label column, a value and a link mark, pressable when it is a link
 * or has a handler. `Cell` settles the box, meaning inset, corners, divider and touch, and
 * `CellContent` fills it unless the caller's children take its place. What differs between the two
 * apps sits in one table, read through `kitApp` on each render.
 */
import type { ReactNode } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { cn } from '@/ui/cn';
import { type KitApp, kitApp } from '@/ui/kitApp';
import { hasContent, isText } from '@/ui/kitUtils';
import { Icon } from '../icon/Icon';
import { Text } from '../text/Text';

/** What a group tells each of its rows. */
export interface CellMarks {
  /** The row draws a divider under itself. */
  cellGroup?: boolean;
  /** The row is its group's last: no divider. */
  isLast?: boolean;
}

export interface CellProps extends CellMarks {
  title?: ReactNode;
  subTitle?: ReactNode;
  /** A text or number fills the rest of the row; an element is drawn as it comes. */
  desc?: ReactNode;
  /**
   * The intersection type accepts other strings while editors still suggest the two named ones.
   */
  descTextAlign?: 'left' | 'right' | (string & {});
  /** Centres a text value whose `descTextAlign` is neither "left" nor "right". */
  center?: boolean;
  /**
   * Makes the row pressable even without `onClick`, and draws the app's arrow unless `linkSlot`
   * supplies something else.
   */
  isLink?: boolean;
  icon?: string;
  iconSlot?: ReactNode;
  linkSlot?: ReactNode;
  roundRadius?: number;
  size?: 'small' | 'base' | 'large';
  onClick?: (event: GestureResponderEvent) => void;
  children?: ReactNode;
  className?: string;
  componentClassName?: string;
  titleWrapperClassName?: string;
  titleClassName?: string;
  descClassName?: string;
}

const insets = { small: 'px-3 py-2', base: 'px-4 py-3', large: 'px-5 py-4' };
const textSizes = { small: 'text-sm', base: 'text-base', large: 'text-lg' };

/**
 * `stylesPressable` tells whether `className` reaches a pressable row. In the repair app it
 * applies only to rows that take no presses.
 */
const looks: Record<KitApp, { insets: typeof insets; arrow: string; stylesPressable: boolean }> = {
  main: { insets: { ...insets, small: 'px-0 py-2' }, arrow: 'chevron-small-right', stylesPressable: true },
  vorta: { insets, arrow: 'vorta-chevron-right', stylesPressable: false },
};

/**
 * The default 'right' is filled in first, so `center` alone still gives 'text-right'. With
 * `descTextAlign` 'auto', say, `center` gives 'text-center', and without `center` the result is
 * 'text-right' again.
 */
export const cellTextAlign = ({ descTextAlign = 'right', center }: CellProps) => {
  if (descTextAlign === 'left') return 'text-left';
  return center && descTextAlign !== 'right' ? 'text-center' : 'text-right';
};

/** A label and its value in one row. */
export function Cell(props: CellProps) {
  const { size = 'base', roundRadius = 6, isLink, onClick, cellGroup, isLast, children, className } = props;
  const look = looks[kitApp()];
  const isPressable = isLink || onClick !== undefined;
  const box = cn('w-full bg-white', look.insets[size], (look.stylesPressable || !isPressable) && className);
  // A row outside a group has no `cellGroup` and so no divider; React Native skips the empty entry
  // in the array.
  const style = [{ borderRadius: roundRadius }, cellGroup && !isLast && styles.divider];
  // Only null or undefined brings in the built-in content. A child of `false` counts as the
  // caller's own and leaves the row empty.
  const content = children ?? <CellContent {...props} />;
  if (!isPressable) {
    return (
      <View className={box} style={style}>
        {content}
      </View>
    );
  }
  return (
    <Pressable className={box} style={style} onPress={onClick}>
      {content}
    </Pressable>
  );
}

function CellContent(props: CellProps) {
  const { title, subTitle, desc, icon, iconSlot, linkSlot, isLink, size = 'base' } = props;
  const grey = 'text-muted-foreground';
  return (
    <View className={cn('w-full flex-row items-center justify-between', props.componentClassName)}>
      {iconSlot}
      {icon ? <Icon name={icon} className="mr-1 size-[18px]" /> : null}
      {hasContent(title) || hasContent(subTitle) ? (
        <View className={cn('mr-2 min-w-[84px] justify-between self-stretch', props.titleWrapperClassName)}>
          <Label className={cn(grey, textSizes[size], props.titleClassName)}>{title}</Label>
          <Label className={cn(grey, 'text-xs')}>{subTitle}</Label>
        </View>
      ) : null}
      {isText(desc) ? (
        <View className="flex-1 self-start">
          <Text className={cn('text-foreground', textSizes[size], cellTextAlign(props), props.descClassName)}>
            {desc}
          </Text>
        </View>
      ) : (
        desc
      )}
      {linkSlot ?? (isLink ? <Icon name={looks[kitApp()].arrow} /> : null)}
    </View>
  );
}

/**
 * An empty string is returned bare, for which React draws nothing, where an empty `Text` could
 * still take up a line. Elements pass through without the classes.
 */
function Label({ className, children }: { className: string; children: ReactNode }) {
  return isText(children) && children !== '' ? <Text className={className}>{children}</Text> : children;
}

/**
 * The hairline width depends on the screen's pixel density, so it is read at run time instead of
 * being written as a class.
 */
const styles = StyleSheet.create({
  divider: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#f5f6f7' },
});
