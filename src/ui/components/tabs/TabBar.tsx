/*
 * Draws a header of tabs over a pager and keeps the two in step through `chosen`. A press sets and
 * reports it, and an effect then turns the pager. A swipe comes the other way, through the pager's
 * `onPageSelected`, and is taken up only when it differs from `chosen`. A new `index` from the
 * owner replaces the choice without being reported.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { type PagerHandle, PagerView } from '@/platform/pagerView';
import { cn } from '@/ui/cn';
import { Text } from '../text/Text';
import { useTabInSight } from './useTabInSight';

export interface TabBarItem {
  index: number;
  tabName: string;
  isActive: boolean;
  /** Chooses the given tab, or this one. */
  onChangeTab: (index?: number) => void;
}

export interface TabBarProps {
  tabs: readonly string[];
  /** The pages, as a list in the order of the tabs. */
  children?: ReactNode;
  index?: number;
  /**
   * Draws the content of every tab in place of the default one. No press handling is added around
   * it, so the item has to call `onChangeTab` itself.
   */
  renderTabItem?: (item: TabBarItem) => ReactNode;
  /**
   * Also told of a press on the tab that is already chosen.
   */
  onTabChange?: (index: number) => void;
  /** Lets the tabs scroll sideways, for many of them. */
  isTabAdaption?: boolean;
  scrollEnabled?: boolean;
  className?: string;
  activateBarClassName?: string;
}

/** The main app's tab header, with items of the caller's own if wanted, over its pages. */
export function TabBar({
  tabs,
  children,
  index = 0,
  renderTabItem,
  onTabChange,
  isTabAdaption,
  scrollEnabled = true,
  className,
  activateBarClassName,
}: TabBarProps) {
  const pager = useRef<PagerHandle>(null);
  // Starts from `index` and then follows the user. The effect below runs only when `index`
  // changes, so an owner that ignores `onTabChange` does not undo a choice.
  const [chosen, setChosen] = useState(index);
  // Tabs are known by place here, so the keys are 0, 1, 2 and so on, matching what `measureTab` is
  // given below.
  const { stripProps, measureTab } = useTabInSight(chosen, [...tabs.keys()]);

  useEffect(() => setChosen(index), [index]);
  // Runs for every change of `chosen`, whether from a press, a swipe or the owner; after a swipe
  // it names the page the pager has just reported.
  useEffect(() => pager.current?.setPage(chosen, true), [chosen]);

  const choose = (next: number) => {
    setChosen(next);
    onTabChange?.(next);
  };

  const items = tabs.map((tabName, place) => {
    const isActive = place === chosen;
    const item = renderTabItem?.({
      index: place,
      tabName,
      isActive,
      // The default applies only to undefined, so 0 still chooses the first tab.
      onChangeTab: (next = place) => choose(next),
    });
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a tab is known by its place.
      <View key={place} className={isTabAdaption ? undefined : 'flex-1'} onLayout={measureTab(place)}>
        {renderTabItem ? (
          item
        ) : (
          <Pressable
            role="tab"
            aria-selected={isActive}
            className="items-center"
            onPress={() => choose(place)}
          >
            <Text className="p-3 font-normal text-black">{tabName}</Text>
            <View
              className={cn('h-1 w-6 rounded-full bg-primary', activateBarClassName)}
              style={{ opacity: isActive ? 1 : 0 }}
            />
          </Pressable>
        )}
      </View>
    );
  });

  return (
    <View className="flex-1">
      <View className={cn('mb-2 h-14 flex-row', className)}>
        {isTabAdaption ? (
          <ScrollView {...stripProps} horizontal showsHorizontalScrollIndicator={false}>
            {items}
          </ScrollView>
        ) : (
          items
        )}
      </View>
      <PagerView
        ref={pager}
        pages={tabs.map((_, place) => (Array.isArray(children) ? children[place] : null))}
        pageClassName="flex-1"
        initialPage={index}
        scrollEnabled={scrollEnabled}
        onPageSelected={(next) => {
          // Keeps a turn made by the effect above from being reported again: with 2 chosen, the
          // pager's report of 2 is dropped, while a swipe to 1 goes through `choose`.
          if (next !== chosen) choose(next);
        }}
      />
    </View>
  );
}
