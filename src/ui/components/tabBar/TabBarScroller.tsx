/*
 * Scrolls a horizontal strip so that the selected tab stands in the middle, as far as the ends of
 * the strip allow. The tab layouts come from the child, into which an `onTabsLayout` is put, and
 * the two widths come from the ScrollView.
 */
import { cloneElement, type ReactElement, useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView, type ScrollViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { stripTarget } from './tabMotion';

interface TabBarScrollerProps extends Omit<ScrollViewProps, 'children'> {
  page: number;
  /**
   * Has to be a single element, as it is cloned; an `onTabsLayout` of its own is replaced.
   */
  children: ReactElement<{ onTabsLayout?: (tabs: LayoutRectangle[]) => void }>;
}

/** A strip of tabs that keeps the selected one in its middle. */
export function TabBarScroller({ page, children, className, style, ...props }: TabBarScrollerProps) {
  const strip = useRef<ScrollView>(null);
  const [tabs, setTabs] = useState<LayoutRectangle[]>([]);
  const [contentWidth, setContentWidth] = useState(0);
  const [width, setWidth] = useState(0);

  useEffect(() => {
    const tab = tabs[page];
    // The three measurements arrive in no fixed order. Each is a dependency, so the effect runs
    // again until the last one is there.
    if (!tab || !contentWidth || !width) return;
    strip.current?.scrollTo({ x: stripTarget(tab, contentWidth, width), animated: true });
  }, [page, tabs, contentWidth, width]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      bounces
      showsHorizontalScrollIndicator={false}
      className={cn('h-11', className)}
      style={[{ flexGrow: 0 }, style]}
      // Few tabs can share the whole width.
      contentContainerStyle={{ flexGrow: 1 }}
      onContentSizeChange={setContentWidth}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      {...props}
    >
      {cloneElement(children, { onTabsLayout: setTabs })}
    </ScrollView>
  );
}
