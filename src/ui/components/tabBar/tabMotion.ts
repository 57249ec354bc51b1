import type { LayoutRectangle } from 'react-native';
import type { PagerScrollState } from '@/platform/pagerView';

/** Where the bar under the tabs stands for each of them: centred below it. */
export const tabStops = (tabs: readonly LayoutRectangle[], barWidth: number) =>
  tabs.map(({ x, width }) => x + width / 2 - barWidth / 2);

/** How far a strip scrolls to bring a tab into its middle. */
export const stripTarget = (
  tab: Pick<LayoutRectangle, 'x' | 'width'>,
  contentWidth: number,
  stripWidth: number,
) => Math.max(0, Math.min(tab.x + tab.width / 2 - stripWidth / 2, contentWidth - stripWidth));

/** Whether the pages still move because of a finger, after the scroll state has changed. */
export function movedByHand(
  before: { scrollState: PagerScrollState; byHand: boolean },
  scrollState: PagerScrollState,
  os: 'android' | 'ios',
) {
  if (scrollState === 'dragging') return true;
  // An iPhone also reports "idle" in the middle of a swipe.
  const atRest = scrollState === 'idle' && (os === 'android' || before.scrollState === 'settling');
  return atRest ? false : before.byHand;
}

interface HeaderState {
  page: number;
  settledPage: number;
  byHand: boolean;
  os: 'android' | 'ios';
}

/** A label's scale and opacity over the scroll position, as ranges of an interpolation. */
export function labelMotion(tab: number, { page, settledPage, byHand, os }: HeaderState) {
  if (os === 'ios' && tab === settledPage && Math.abs(page - settledPage) > 1) {
    return { inputRange: [page - 1, page, page + 1], scale: [1.2, 1, 1.2], opacity: [1, 0.8, 1] };
  }
  const grows = byHand || tab === page || tab === settledPage;
  return {
    inputRange: [tab - 1, tab, tab + 1],
    scale: [1, grows ? 1.2 : 1, 1],
    opacity: [0.8, grows ? 1 : 0.8, 0.8],
  };
}
