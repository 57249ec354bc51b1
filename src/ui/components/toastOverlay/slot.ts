import type { ReactNode } from 'react';
import { mountOverlay, type OverlayHandle } from '../overlay/rootOverlay';

/** What a hide call may take down: a toast stays when a loading box is hidden. */
type SlotKind = 'toast' | 'loading' | 'permission';

/** The one place in which toasts, loading boxes and permission explainers stand; each replaces the last. */
export const BrkToastRootSiblings: { current?: { handle: OverlayHandle; kind: SlotKind } } = {};

/** Replaces what stands in the slot, for `duration` ms, or until the next call when it is not above 0. */
export function showInSlot(view: ReactNode, kind: SlotKind, duration: number) {
  BrkToastRootSiblings.current?.handle.destroy();
  const mine = { handle: mountOverlay(view), kind };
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
}
