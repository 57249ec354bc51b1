/*
 * Shows the titles in a row, next to a button that opens a sheet with the same titles. A tap on a
 * title and a choice in the sheet both end in `setActiveTabKey`; the selection itself is held by
 * the caller.
 */
import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { actionSheet } from '../actionSheet/actionSheet';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

export interface SimpleTabsProps {
  /**
   * Keys have to be unique, since they identify the titles for React as well as for the selection.
   */
  tabs: readonly { key: string; tab: string }[];
  /**
   * When it is absent or matches no tab, no title is highlighted.
   */
  activeTabKey?: string;
  setActiveTabKey: (key: string) => void;
}

/** Titles wider than this scroll sideways. */
const stripWidth = 172;

/** A short strip of titles, with a sheet that offers them all. */
export function SimpleTabs({ tabs, activeTabKey, setActiveTabKey }: SimpleTabsProps) {
  // True until the content has been measured. From then on the width decides: at 172 the row
  // stands still, at 173 it scrolls.
  const [scrolls, setScrolls] = useState(true);
  const { run } = useRunOnce();

  const offerAll = async () => {
    // Each entry carries the tab's key as its value, so the answer can be passed on as it is.
    const { value } = await actionSheet({
      title: '分类',
      selectedValue: '',
      menuItems: tabs.map(({ key, tab }) => ({ name: tab, value: key })),
    });
    // An empty answer leaves the selection as it was.
    if (value) setActiveTabKey(value);
  };

  return (
    <View className="flex-row">
      <ScrollView
        horizontal
        scrollEnabled={scrolls}
        showsHorizontalScrollIndicator={false}
        contentContainerClassName="gap-2"
        style={{ flexGrow: 0 }}
        onContentSizeChange={(width) => setScrolls(width > stripWidth)}
      >
        {tabs.map(({ key, tab }) => (
          <Pressable
            key={key}
            role="tab"
            aria-selected={key === activeTabKey}
            onPress={() => setActiveTabKey(key)}
          >
            <Text className={key === activeTabKey ? 'text-primary' : undefined}>{tab}</Text>
          </Pressable>
        ))}
      </ScrollView>
      <Pressable
        aria-label="全部分类"
        role="button"
        className="mt-1 ml-2"
        hitSlop={12}
        onPress={() => run(offerAll)}
      >
        <AppIcon name="arrowDown" className="size-4" />
      </Pressable>
    </View>
  );
}
