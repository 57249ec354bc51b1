import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { PagerView } from '@/platform/pagerView';
import { cn } from '@/ui/cn';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { TabBarHeader } from './TabBarHeader';
import { TabBarScroller } from './TabBarScroller';
import { usePagerState } from './usePagerState';

export interface VortaTabBarProps {
  /** At least two titles, each only once. */
  tabs: readonly string[];
  /** The pages, as a list in the order of the tabs. */
  children?: ReactNode;
  index?: number;
  /** Told the selected tab, more than once for one tap. */
  onTabChange?: (index: number) => void;
  scrollEnabled?: boolean;
  tabBarHeaderClassName?: string;
  tabClassName?: string;
}

/** Text tabs over pages that are turned by a tap or a swipe. */
export function VortaTabBar({
  tabs,
  children,
  index = 0,
  onTabChange,
  scrollEnabled = true,
  tabBarHeaderClassName,
  tabClassName,
}: VortaTabBarProps) {
  const { pagerRef, setPage, onPageScroll, onPageSelected, onPageScrollStateChanged, ...state } =
    usePagerState();
  const report = usePersistFn((next: number) => onTabChange?.(next));

  useEffect(() => {
    setPage(index, false);
    report(index);
  }, [index, setPage, report]);

  return (
    <View className="flex-1">
      <TabBarScroller page={state.page}>
        <TabBarHeader
          {...state}
          tabs={tabs}
          className={tabBarHeaderClassName}
          tabClassName={cn('px-3', tabClassName)}
          onTabPress={(next) => {
            report(next);
            setPage(next);
          }}
        />
      </TabBarScroller>
      <PagerView
        ref={pagerRef}
        pages={Array.isArray(children) ? children : []}
        pageClassName="flex-1"
        initialPage={state.page}
        scrollEnabled={scrollEnabled}
        onPageScroll={onPageScroll}
        onPageScrollStateChanged={onPageScrollStateChanged}
        onPageSelected={(next) => {
          onPageSelected(next);
          report(next);
        }}
      />
    </View>
  );
}
