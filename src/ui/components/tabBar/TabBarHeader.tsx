/*
 * Draws the labels and the bar under them, both driven by the sum of the pager's `position` and
 * `offset`, so they follow the pages while these scroll. Tab layouts are gathered first, and only
 * a complete set yields the bar's stops and is handed to the parent. How a label grows depends on
 * the selected page, the page last at rest and whether a finger moves the pages, which is worked
 * out from changes of the scroll state.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import {
  Animated,
  type LayoutRectangle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { PagerScroll, PagerScrollState } from '@/platform/pagerView';
import { phone } from '@/platform/phone';
import { cn } from '@/ui/cn';
import { TabBarIndicator } from './TabBarIndicator';
import { TabBarItem } from './TabBarItem';
import { labelMotion, movedByHand, tabStops } from './tabMotion';

interface TabBarHeaderProps extends Pick<PagerScroll, 'position' | 'offset'> {
  tabs: readonly string[];
  page: number;
  isIdle: boolean;
  scrollState: PagerScrollState;
  spacing?: number;
  tabClassName?: string;
  className?: string;
  labelClassName?: string;
  indicatorStyle?: StyleProp<ViewStyle>;
  onTabPress?: (index: number) => void;
  onTabsLayout?: (tabs: LayoutRectangle[]) => void;
}

/** The tabs above a pager: the bar beneath them and their labels move with its pages. */
export function TabBarHeader({
  tabs,
  position,
  offset,
  page,
  isIdle,
  scrollState,
  spacing = 8,
  tabClassName,
  className,
  labelClassName,
  indicatorStyle,
  onTabPress,
  onTabsLayout,
}: TabBarHeaderProps) {
  // Kept in a ref because a single layout changes nothing on screen; the render comes from
  // `setStops` once all are in.
  const layouts = useRef(new Map<number, LayoutRectangle>());
  const [stops, setStops] = useState<number[]>([]);
  // Lags behind `page` until the pager is idle, so during a jump the header knows both the tab it
  // leaves and the one it heads for.
  const [settledPage, setSettledPage] = useState(0);
  const [motion, setMotion] = useState({ scrollState, byHand: false });
  const { os } = phone;

  // Setting state while rendering makes React render again at once, before the labels are drawn
  // with an outdated `byHand`. The new scroll state is stored along with it, which ends the loop.
  if (motion.scrollState !== scrollState) {
    setMotion({ scrollState, byHand: movedByHand(motion, scrollState, os) });
  }
  useEffect(() => {
    if (isIdle) setSettledPage(page);
  }, [page, isIdle]);

  // With position 1 and offset 0.5 this is 1.5, halfway between tabs 1 and 2.
  const scroll = useMemo(() => Animated.add(position, offset), [position, offset]);
  const barWidth = StyleSheet.flatten(indicatorStyle)?.width;

  const measure = (index: number, layout: LayoutRectangle) => {
    layouts.current.set(index, layout);
    // Looks up only the present tabs, so entries left from a longer list are ignored. A tab of
    // width 0 counts as not yet measured.
    const measured = tabs.flatMap((_, tab) => {
      const known = layouts.current.get(tab);
      return known?.width ? [known] : [];
    });
    if (measured.length !== tabs.length) return;
    // A width that is not a number, such as a percentage, cannot be reckoned with, so 24 is taken.
    setStops(tabStops(measured, typeof barWidth === 'number' ? barWidth : 24));
    onTabsLayout?.(measured);
  };

  const stop = (index: number) => stops[index] ?? 0;
  // An interpolation needs at least two points, so a lone tab gets a plain number. Until the tabs
  // are measured every stop is 0.
  const scrollX =
    tabs.length > 1
      ? scroll.interpolate({ inputRange: tabs.map((_, i) => i), outputRange: tabs.map((_, i) => stop(i)) })
      : stop(0);

  return (
    <View role="tablist" className={cn('h-11 flex-row items-center', className)}>
      {tabs.map((title, index) => {
        const { inputRange, scale, opacity } = labelMotion(index, {
          page,
          settledPage,
          byHand: motion.byHand,
          os,
        });
        // Clamping holds the edge value beyond the neighbouring pages. Without it a label scaled
        // 1.2 at its own page and 1 at the next would shrink to 0.6 three pages away.
        const follow = (outputRange: number[]) =>
          scroll.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
        return (
          <TabBarItem
            key={title}
            title={title}
            className={tabClassName}
            labelClassName={labelClassName}
            labelStyle={{ opacity: follow(opacity), transform: [{ scale: follow(scale) }] }}
            style={{ marginLeft: index ? spacing : 0 }}
            onPress={() => onTabPress?.(index)}
            onLayout={(event) => measure(index, event.nativeEvent.layout)}
          />
        );
      })}
      <TabBarIndicator scrollX={scrollX} style={indicatorStyle} />
    </View>
  );
}
