import type { ReactNode } from 'react';
import { create } from 'zustand';
import { endWithAll, mountOverlay, type OverlayHandle } from '../overlay/rootOverlay';
import { useShownScreen } from '../overlay/showOverlay';

interface Box {
  view: ReactNode;
  /** The one screen on which the box is seen; without it that is every screen. */
  screen?: string;
}

interface Slot {
  /** What a hide call may take down differs: a toast stays when a loading box is hidden. */
  standing?: { handle: OverlayHandle; kind: 'toast' | 'loading' | 'permission' };
  /** The boxes of all work under way, the newest last. It is seen whenever nothing else stands in the slot. */
  boxes: readonly Box[];
}

/** The one place in which toasts, loading boxes and permission explainers stand; each replaces the last. */
export const BrkToastRootSiblings = create<Slot>(() => ({ boxes: [] }));

/** Replaces what stands in the slot, for `duration` ms, or until the next call when it is not above 0. */
export function showInSlot(view: ReactNode, kind: NonNullable<Slot['standing']>['kind'], duration: number) {
  BrkToastRootSiblings.getState().standing?.handle.destroy();
  const standing = { handle: mountOverlay(view), kind };
  BrkToastRootSiblings.setState({ standing });
  if (duration > 0) {
    setTimeout(() => {
      if (BrkToastRootSiblings.getState().standing === standing) clearSlot();
    }, duration);
  }
}

export function clearSlot() {
  BrkToastRootSiblings.getState().standing?.handle.destroy();
  BrkToastRootSiblings.setState({ standing: undefined });
}

const changeBoxes = (change: (boxes: Slot['boxes']) => Slot['boxes']) =>
  BrkToastRootSiblings.setState(({ boxes }) => ({ boxes: change(boxes) }));

/** Keeps its layer from first to last, so that a question which the work asks stands above it. */
function BoxOfWork({ box }: { box: Box }) {
  const { key: shown } = useShownScreen();
  const newest = BrkToastRootSiblings(({ boxes }) =>
    boxes.findLast(({ screen = shown }) => screen === shown),
  );
  const isFree = BrkToastRootSiblings(({ standing }) => !standing);
  return isFree && newest === box ? box.view : null;
}

/** Shows a box for as long as the work takes, except while something newer stands in the slot. */
export async function holdSlot<Result>(box: Box, work: () => Promise<Result>) {
  clearSlot();
  changeBoxes((boxes) => [...boxes, box]);
  const { destroy } = mountOverlay(<BoxOfWork box={box} />);
  try {
    return await work();
  } finally {
    changeBoxes((boxes) => boxes.filter((other) => other !== box));
    destroy();
  }
}

endWithAll(() => {
  changeBoxes(() => []);
  if (BrkToastRootSiblings.getState().standing?.kind !== 'toast') clearSlot();
});
