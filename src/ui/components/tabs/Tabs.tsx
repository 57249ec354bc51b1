import { type ReactNode, useRef, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { type PagerHandle, PagerView } from '@/platform/pagerView';
import { phone } from '@/platform/phone';
import { cn } from '@/ui/cn';
import { Text } from '../text/Text';

export interface TabsProps {
  tabs: readonly string[];
  /** One page a tab. */
  children?: ReactNode;
  /** The tab shown first. */
  selectedIndex?: number;
  /** Turns the pages when a tab is pressed, instead of swapping them. */
  animation?: boolean;
  /** Drawn between the tabs and the pages. */
  extra?: ReactNode;
  className?: string;
  contentClassName?: string;
  /** Told the chosen tab; a swipe tells the same one many times. */
  onTabChange?: (index: number) => void;
  disableScrollEnabled?: boolean;
}

/** The main app's tabs of equal width with a sliding underline, over their pages. */
export function Tabs({
  tabs,
  children,
  selectedIndex = 0,
  animation = false,
  extra,
  className,
  contentClassName,
  onTabChange,
  disableScrollEnabled,
}: TabsProps) {
  const pager = useRef<PagerHandle>(null);
  const [chosen, setChosen] = useState(selectedIndex);
  const [underline] = useState(() => new Animated.Value(selectedIndex));
  const [tabWidth, setTabWidth] = useState(0);
  const swipes = phone.os !== 'ios';

  const choose = (index: number, duration?: number) => {
    Animated.timing(underline, { toValue: index, duration, useNativeDriver: true }).start();
    setChosen(index);
    onTabChange?.(index);
  };

  const press = (title: string) => {
    const index = tabs.indexOf(title);
    pager.current?.setPage(index, animation);
    choose(index, 200);
  };

  return (
    <View className="flex-1">
      <View role="tablist" className={cn('flex-row', className)}>
        {tabs.map((title, index) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat.
            key={index}
            role="tab"
            aria-selected={index === chosen}
            className="flex-1 items-center py-4"
            onPress={() => press(title)}
            onLayout={(event) => setTabWidth(event.nativeEvent.layout.width)}
          >
            <Text
              numberOfLines={1}
              className={index === chosen ? 'font-semibold text-primary' : 'font-normal text-black'}
            >
              {title}
            </Text>
          </Pressable>
        ))}
      </View>
      <Animated.View
        className="h-0.5 rounded-sm bg-primary"
        style={{ width: tabWidth, transform: [{ translateX: Animated.multiply(underline, tabWidth) }] }}
      />
      {extra}
      <PagerView
        ref={pager}
        // An empty child keeps its place.
        pages={[children].flat(2)}
        pageClassName={cn('flex-1', contentClassName)}
        initialPage={selectedIndex}
        scrollEnabled={swipes && !disableScrollEnabled}
        onPageScroll={swipes ? (event) => choose(event.nativeEvent.position) : undefined}
      />
    </View>
  );
}
