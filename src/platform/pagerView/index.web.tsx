import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import type { PagerScroll, PagerScrollState, PagerViewProps } from './types';

export type * from './types';

/** A scroll that has been silent for this long has come to rest. */
const restAfter = 120;

/** A browser rests a fraction of a pixel beside the page. */
const placeOf = (pages: number) => {
  const nearest = Math.round(pages);
  return Math.max(0, Math.abs(pages - nearest) < 0.01 ? nearest : pages);
};

export const usePagerScroll = (): PagerScroll =>
  useState(() => {
    const position = new Animated.Value(0);
    const offset = new Animated.Value(0);
    const onPageScroll: PagerScroll['onPageScroll'] = ({ nativeEvent }) => {
      position.setValue(nativeEvent.position);
      offset.setValue(nativeEvent.offset);
    };
    return { position, offset, onPageScroll };
  })[0];

/** The phone's pager as a row of pages that snaps into place. */
export function PagerView({
  ref,
  pages,
  pageClassName,
  initialPage = 0,
  scrollEnabled,
  onPageScroll,
  onPageSelected,
  onPageScrollStateChanged,
}: PagerViewProps) {
  const row = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const page = useRef(initialPage);
  const state = useRef<PagerScrollState>('idle');
  const touched = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(rest.current), []);

  const report = (next: PagerScrollState) => {
    if (state.current === next) return;
    state.current = next;
    onPageScrollStateChanged?.(next);
  };
  const select = (next: number) => {
    if (page.current === next) return;
    page.current = next;
    onPageSelected?.(next);
  };

  // A new width moves every page: put the chosen one back in view.
  useLayoutEffect(() => {
    if (width) row.current?.scrollTo({ x: page.current * width, animated: false });
  }, [width]);

  useImperativeHandle(ref, () => ({
    setPage: (next, animated) => {
      if (next < 0 || next >= pages.length) return;
      row.current?.scrollTo({ x: next * width, animated });
      select(next);
    },
  }));

  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!width) return;
    const place = placeOf(nativeEvent.contentOffset.x / width);
    const position = Math.floor(place);
    onPageScroll?.({ nativeEvent: { position, offset: place - position } });
    report(touched.current ? 'dragging' : 'settling');
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      if (touched.current) return;
      select(Math.round(place));
      report('idle');
    }, restAfter);
  };

  return (
    <ScrollView
      ref={row}
      horizontal
      pagingEnabled
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={1}
      style={{ flex: 1 }}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      onScroll={scrolled}
      onTouchStart={() => {
        touched.current = true;
      }}
      onTouchEnd={() => {
        touched.current = false;
      }}
    >
      {pages.map((entry, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place.
        <View key={index} className={pageClassName} style={{ width }}>
          {entry}
        </View>
      ))}
    </ScrollView>
  );
}
