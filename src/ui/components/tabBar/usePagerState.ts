import { useCallback, useRef, useState } from 'react';
import { type PagerHandle, type PagerScrollState, usePagerScroll } from '@/platform/pagerView';

/** The state of one pager, for the pager and for the header that follows it. */
export function usePagerState() {
  const pagerRef = useRef<PagerHandle>(null);
  const [page, onPageSelected] = useState(0);
  const [scrollState, onPageScrollStateChanged] = useState<PagerScrollState>('idle');
  const setPage = useCallback(
    (next: number, animated = true) => pagerRef.current?.setPage(next, animated),
    [],
  );
  return {
    ...usePagerScroll(),
    pagerRef,
    setPage,
    page,
    scrollState,
    isIdle: scrollState === 'idle',
    onPageSelected,
    onPageScrollStateChanged,
  };
}
