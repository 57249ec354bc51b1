import type { ReactNode, Ref } from 'react';
import type { Animated } from 'react-native';

export type PagerScrollState = 'idle' | 'dragging' | 'settling';

interface PageScrollEvent {
  /** The page at the leading edge, and the fraction of the way to the next one. */
  nativeEvent: { position: number; offset: number };
}

export interface PagerHandle {
  setPage: (page: number, animated: boolean) => void;
}

export interface PagerViewProps {
  ref?: Ref<PagerHandle>;
  /** One entry a page; an empty entry is an empty page. */
  pages: readonly ReactNode[];
  pageClassName?: string;
  initialPage?: number;
  /** Whether a finger can turn the pages. */
  scrollEnabled?: boolean;
  onPageScroll?: (event: PageScrollEvent) => void;
  onPageSelected?: (page: number) => void;
  onPageScrollStateChanged?: (state: PagerScrollState) => void;
}

/** Animated values that follow a pager whose `onPageScroll` is the one given here. */
export interface PagerScroll {
  position: Animated.Value;
  offset: Animated.Value;
  onPageScroll: (event: PageScrollEvent) => void;
}
