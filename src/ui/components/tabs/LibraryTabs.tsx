import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { LibrarySeparator } from '../separator/LibrarySeparator';
import { Text } from '../text/Text';
import { Sight } from './Sight';
import { type TabPaneProps, tabPanes } from './tabPanes';
import { useTabInSight } from './useTabInSight';

export interface LibraryTabsProps {
  /** The active pane's key, when the owner holds it. */
  activeKey?: string;
  onChange?: (key: string) => void;
  /** Told of every press on a tab, also on that of the active pane. */
  onPressTab?: (key: string) => void;
  indicatorWidth?: number;
  textClassName?: string;
  textActiveClassName?: string;
  /** Draws a line under the bar. */
  divider?: boolean;
  /** Tabs start at the left edge; without it they share the bar's width. */
  tabAlign?: 'left';
  tabBarClassName?: string;
  tabClassName?: string;
  children?: ReactNode;
}

/** Holds its place for `Tabs`, which draws its content. */
const TabPane = (_props: TabPaneProps) => null;

function TabsRoot({
  indicatorWidth = 24,
  textClassName,
  textActiveClassName,
  divider = false,
  tabAlign,
  tabBarClassName,
  tabClassName,
  onPressTab,
  children,
  ...control
}: LibraryTabsProps) {
  const panes = tabPanes(children);
  const [chosen, choose] = useControllableValue<string | undefined>(control, { valuePropName: 'activeKey' });
  // The chosen pane may be gone, as other rights bring other panes.
  const active = (panes.find(({ key }) => key === chosen) ?? panes[0])?.key;
  const [seen, setSeen] = useState(() => new Set([active]));
  if (!seen.has(active)) setSeen(new Set([...seen, active]));
  const { stripProps, measureTab } = useTabInSight(
    active,
    panes.map(({ key }) => key),
  );
  const hasContent = panes.some((pane) => pane.children);
  return (
    <View className={cn(hasContent && 'flex-1')}>
      <View className={cn('h-11 bg-white', tabBarClassName)}>
        <ScrollView
          {...stripProps}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerClassName="grow"
        >
          {panes.map(({ key, tab }) => {
            const isActive = key === active;
            return (
              <Pressable
                key={key}
                role="tab"
                aria-selected={isActive}
                className={cn(
                  'items-center justify-center px-4',
                  tabAlign !== 'left' && 'grow',
                  tabClassName,
                )}
                onLayout={measureTab(key)}
                onPress={() => {
                  if (!isActive) choose(key);
                  onPressTab?.(key);
                }}
              >
                <Text
                  className={
                    isActive
                      ? cn('font-medium text-primary', textActiveClassName)
                      : cn('text-slate', textClassName)
                  }
                >
                  {tab}
                </Text>
                <View
                  className={cn('absolute bottom-0 h-[3px] rounded-full', isActive && 'bg-primary')}
                  style={{ width: indicatorWidth }}
                />
              </Pressable>
            );
          })}
        </ScrollView>
      </View>
      {divider && <LibrarySeparator />}
      {panes.map(({ key, lazyRender, children: content }) =>
        content && (!lazyRender || seen.has(key)) ? (
          <View key={key} className={key === active ? 'flex-1' : 'hidden'}>
            <Sight isShown={key === active}>{content}</Sight>
          </View>
        ) : null,
      )}
    </View>
  );
}

/** A bar of tabs over panes of which one is shown. */
export const LibraryTabs = attachPropertiesToComponent(TabsRoot, { TabPane });
