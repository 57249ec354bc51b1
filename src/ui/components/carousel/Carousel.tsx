import { Children, isValidElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { PagerView } from '@/platform/pagerView';

export interface CarouselProps {
  children?: ReactNode;
  /** The entry shown first. */
  selectedIndex?: number;
  /** Goes on to the next entry by itself, instead of being turned by hand. */
  autoplay?: boolean;
  /** Begins anew after the last entry; with `autoplay` only. */
  infinite?: boolean;
  vertical?: boolean;
  width: number;
  height: number;
}

const showsFor = 3000;

/** Shows its children one at a time. */
export function Carousel(props: CarouselProps) {
  const { children, selectedIndex = 0, autoplay, vertical, width, height } = props;
  if (autoplay || vertical) return <Ticker {...props} />;
  const pages = Children.toArray(children).map((entry) => (
    <View key={isValidElement(entry) ? entry.key : String(entry)} style={{ width, height }}>
      {entry}
    </View>
  ));
  return (
    <View style={{ width, height }}>
      <PagerView scrollEnabled pages={pages} initialPage={selectedIndex < pages.length ? selectedIndex : 0} />
    </View>
  );
}

function Ticker({ children, selectedIndex = 0, autoplay, infinite, vertical, width, height }: CarouselProps) {
  const entries = Children.toArray(children);
  const count = entries.length;
  const shown = useRef(selectedIndex);
  const [place] = useState(() => new Animated.Value(selectedIndex));

  useEffect(() => {
    if (shown.current >= count) {
      shown.current = 0;
      place.setValue(0);
    }
    if (!autoplay || count < 2) return;
    const timer = setInterval(() => {
      if (shown.current === count - 1 && !infinite) return;
      // After the last entry the first follows once more; from there the row starts over unseen.
      const next = shown.current + 1;
      shown.current = next % count;
      Animated.timing(place, { toValue: next, duration: 300, useNativeDriver: true }).start(
        ({ finished }) => {
          if (finished && next === count) place.setValue(0);
        },
      );
    }, showsFor);
    return () => clearInterval(timer);
  }, [autoplay, infinite, count, place]);

  const shift = Animated.multiply(place, vertical ? -height : -width);
  return (
    <View className="overflow-hidden" style={{ width, height }}>
      <Animated.View
        style={{
          flexDirection: vertical ? 'column' : 'row',
          transform: [vertical ? { translateY: shift } : { translateX: shift }],
        }}
      >
        {(infinite && count > 1 ? [...entries, entries[0]] : entries).map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an entry is known by its place.
          <View key={index} className="justify-center" style={{ width, height }}>
            {entry}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}
