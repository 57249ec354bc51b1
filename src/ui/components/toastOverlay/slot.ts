import type { ReactNode } from 'react';
import { endWithAll, mountOverlay, type OverlayHandle } from '../overlay/rootOverlay';

/** What a hide call may take down: a toast stays when a loading box is hidden, and a work's box until it is done. */
type SlotKind = 'toast' | 'loading' | 'permission' | 'work';

/** The one place in which toasts, loading boxes and permission explainers stand; each replaces the last. */
export const BrkToastRootSiblings: { current?: { handle: OverlayHandle; kind: SlotKind; view: ReactNode } } =
  {};

/** The boxes of all work under way, the newest last. It stands whenever the slot is free. */
const boxes = new Set<ReactNode>();

/** Replaces what stands in the slot, for `duration` ms, or until the next call when it is not above 0. */
export function showInSlot(view: ReactNode, kind: SlotKind, duration: number) {
  BrkToastRootSiblings.current?.handle.destroy();
  const mine = { handle: mountOverlay(view), kind, view };
  BrkToastRootSiblings.current = mine;
  if (duration > 0) {
    setTimeout(() => {
      if (BrkToastRootSiblings.current === mine) clearSlot();
    }, duration);
  }
}

export function clearSlot() {
  BrkToastRootSiblings.current?.handle.destroy();
  BrkToastRootSiblings.current = undefined;
  const box = [...boxes].at(-1);
  if (box) showInSlot(box, 'work', 0);
}

/** Shows a box for as long as the work takes, except while something newer stands in the slot. */
export async function holdSlot<Result>(box: ReactNode, work: () => Promise<Result>) {
  boxes.add(box);
  showInSlot(box, 'work', 0);
  try {
    return await work();
  } finally {
    boxes.delete(box);
    if (BrkToastRootSiblings.current?.view === box) clearSlot();
  }
}

endWithAll(() => {
  boxes.clear();
  if (BrkToastRootSiblings.current?.kind !== 'toast') clearSlot();
});
