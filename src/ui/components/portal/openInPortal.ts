import type { ReactNode } from 'react';
import { type OverlayAnswer, openOverlay } from '../overlay/openOverlay';
import { Portal } from './Portal';

/** Opens a view in the newest portal host for one answer. */
export const openInPortal = <Result>(draw: (answer: OverlayAnswer<Result>) => ReactNode) =>
  openOverlay<Result>((view) => {
    const key = Portal.add(view);
    return () => Portal.remove(key);
  }, draw);
