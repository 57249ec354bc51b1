/*
 * Renders a scrolling column of options as tabs, or a message in its place while loading or
 * without options. A press records its value and then sets it as the active one; an effect on the
 * active value scrolls to the row unless that record shows a press as the cause. The rows report
 * their tops through layout events, and these are kept in a ref, so that measuring causes no
 * render. Each row is also told how it stands to the active one, from which it takes its corners
 * and colours.
 */
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { ScrollView, View, type ViewProps } from 'react-native';
import { useResolveClassNames } from 'uniwind';
import { cn } from '@/ui/cn';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { Badge, type BadgeProps } from '../badge/Badge';
import { Loading } from '../loading/Loading';
import { ResultIconEmpty } from '../result/drawings';
import { Result } from '../result/Result';
import { Text } from '../text/Text';
import { minRowHeight, type RowSide, SidebarRow } from './SidebarRow';

export interface SidebarOption {
  /** Unique in the list. */
  value: string | number;
  /**
   * Drawn only when there is no `renderItem`.
   */
  label?: string;
  /**
   * Stops presses only; the option can still be made active through `activeValue`.
   */
  disabled?: boolean;
  badge?: BadgeProps | null;
}

export interface SidebarProps<Option extends SidebarOption> extends ViewProps {
  options: readonly Option[];
  /**
   * A value that no option has leaves all rows inactive.
   */
  activeValue?: Option['value'] | null;
  defaultActiveValue?: Option['value'];
  onChange?: (value: Option['value']) => void;
  loading?: boolean;
  /** Shown when there are no options; null shows nothing. */
  empty?: ReactNode;
  /**
   * Replaces the label; the badge is still put around the result.
   */
  renderItem?: (option: Option, active: boolean) => ReactNode;
  showIndicator?: boolean;
  /** The colour of a row while it is pressed. */
  underlayColor?: string;
  /** Styles the list behind the rows. */
  itemClassName?: string;
  activeItemClassName?: string;
  /** Kept free under the last option, in pixels. */
  spaceBelow?: number;
}

const column = 'h-full w-[88px]';
const message = cn(column, 'items-center justify-center bg-rule');

const noOptions = (
  <Result
    status="warning"
    subtitle="暂无数据"
    renderIcon={(box) => (
      <View className={cn(box, 'bg-transparent')}>
        <ResultIconEmpty width={60} height={60} />
      </View>
    )}
  />
);

/** A column of options at the left of a screen; the active one reads as joined to the pane on its right. */
export function Sidebar<Option extends SidebarOption>(props: SidebarProps<Option>) {
  // The names with an underscore are taken out only to keep them from the `View` that receives
  // `block`. Their values are read from `props` further down.
  const {
    options,
    activeValue: _activeValue,
    defaultActiveValue: _defaultActiveValue,
    onChange: _onChange,
    loading = false,
    empty: _empty,
    renderItem,
    showIndicator = true,
    underlayColor = '#EDEFF2',
    className,
    itemClassName,
    activeItemClassName,
    spaceBelow,
    ...block
  } = props;
  const [activeValue, setActiveValue] = useControllableValue<Option['value'] | null | undefined>(props, {
    valuePropName: 'activeValue',
    defaultValuePropName: 'defaultActiveValue',
  });
  const scroll = useRef<ScrollView>(null);
  // The top of each measured row within the list, by option value.
  const tops = useRef(new Map<unknown, number>());
  // Set by a press and cleared by the effect below, so that a later change to the same value from
  // outside scrolls again.
  const pressedValue = useRef<Option['value']>(undefined);
  /** What becomes active without a press may lie out of sight. The option before it stays in view. */
  const bringIntoView = useCallback(
    (top: number) => scroll.current?.scrollTo({ y: Math.max(top - minRowHeight, 0) }),
    [],
  );
  useEffect(() => {
    const isPressed = activeValue === pressedValue.current;
    pressedValue.current = undefined;
    // Undefined while the row has not been measured, as when the list first appears; its first
    // `onLayout` then does the scrolling.
    const top = tops.current.get(activeValue);
    if (!isPressed && top !== undefined) bringIntoView(top);
  }, [activeValue, bringIntoView]);
  const listClassName = cn('bg-white', itemClassName);
  const activeClassName = cn('bg-rule', activeItemClassName);
  // The rows need the two backgrounds as plain colours, to paint a neighbour's corner, so the
  // classes are resolved to styles. These are hooks and must stay above the early returns.
  const list = useResolveClassNames(listClassName);
  const activeRow = useResolveClassNames(activeClassName);
  if (loading) {
    return (
      <View className={cn(message, className)} {...block}>
        <Loading vertical textClassName="text-sm text-note">
          加载中...
        </Loading>
      </View>
    );
  }
  if (options.length === 0) {
    // Asks for the key, not the value: `empty={undefined}` shows nothing, and only leaving the
    // property out brings the default message.
    return (
      <View className={cn(message, className)} {...block}>
        {'empty' in props ? props.empty : noOptions}
      </View>
    );
  }
  const activePosition = options.findIndex((option) => option.value === activeValue);
  // With three options and the second active this becomes above, active, below. With the first
  // active, 'above' lands on index -1, which no row reads; with the last active, 'below' lands
  // past the end in the same way.
  const sides: (RowSide | undefined)[] = [];
  if (activePosition >= 0) {
    sides[activePosition - 1] = 'above';
    sides[activePosition] = 'active';
    sides[activePosition + 1] = 'below';
  }
  return (
    <View className={cn(column, className)} {...block}>
      <ScrollView
        ref={scroll}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: spaceBelow }}
      >
        <View role="tablist" className={listClassName}>
          {options.map((option, position) => {
            const active = position === activePosition;
            return (
              <SidebarRow
                key={option.value}
                side={sides[position]}
                disabled={option.disabled}
                colors={{
                  list: list.backgroundColor,
                  active: activeRow.backgroundColor,
                  pressed: underlayColor,
                }}
                activeClassName={activeClassName}
                showIndicator={showIndicator}
                onLayout={({ nativeEvent: { layout } }) => {
                  // Must run before the top is stored, or the condition could not hold. Later
                  // layouts only update the top, so a row that changes its size does not move the
                  // list under the user.
                  if (active && !tops.current.has(option.value)) bringIntoView(layout.y);
                  tops.current.set(option.value, layout.y);
                }}
                onPress={() => {
                  // Recorded before the value changes, so that the effect finds it and leaves the
                  // list where it is.
                  pressedValue.current = option.value;
                  setActiveValue(option.value);
                }}
              >
                <Marked badge={option.badge}>
                  {renderItem ? (
                    renderItem(option, active)
                  ) : (
                    <Text
                      className={cn(
                        'text-sm leading-5 text-slate',
                        active && 'text-ink',
                        option.disabled && 'text-faint',
                      )}
                    >
                      {option.label}
                    </Text>
                  )}
                </Marked>
              </SidebarRow>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * Without a badge the children are returned bare, with no element around them.
 */
const Marked = ({ badge, children }: Pick<SidebarOption, 'badge'> & { children: ReactNode }) =>
  badge ? <Badge {...badge}>{children}</Badge> : children;
