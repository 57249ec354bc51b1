import { useImperativeHandle, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import NativePagerView from 'react-native-pager-view';
import type { PagerScroll, PagerViewProps } from './types';

export type * from './types';

const AnimatedPagerView = Animated.createAnimatedComponent(NativePagerView);

export const usePagerScroll = (): PagerScroll =>
  useState(() => {
    const position = new Animated.Value(0);
    const offset = new Animated.Value(0);
    const onPageScroll = Animated.event([{ nativeEvent: { position, offset } }], { useNativeDriver: true });
    return { position, offset, onPageScroll };
  })[0];

/** Pages side by side that a finger turns. */
export function PagerView({
  ref,
  pages,
  pageClassName,
  onPageSelected,
  onPageScrollStateChanged,
  ...props
}: PagerViewProps) {
  const pager = useRef<NativePagerView>(null);
  useImperativeHandle(
    ref,
    () => ({
      setPage: (page, animated) =>
        animated ? pager.current?.setPage(page) : pager.current?.setPageWithoutAnimation(page),
    }),
    [],
  );
  return (
    <AnimatedPagerView
      ref={pager}
      style={{ flex: 1 }}
      overdrag
      overScrollMode="always"
      onPageSelected={(event) => onPageSelected?.(event.nativeEvent.position)}
      onPageScrollStateChanged={(event) => onPageScrollStateChanged?.(event.nativeEvent.pageScrollState)}
      {...props}
    >
      {pages.map((page, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place.
        <View key={index} collapsable={false} className={pageClassName}>
          {page}
        </View>
      ))}
    </AnimatedPagerView>
  );
}
