import type { OverlayLayer } from '../overlay/showOverlay';
import { Portal } from './Portal';

/** In the newest portal host: above the screens, or above the root overlay that was opened last. */
export const portalLayer: OverlayLayer = (view) => {
  const key = Portal.add(view);
  return { destroy: () => Portal.remove(key), hide: (isHidden) => Portal.hide(key, isHidden) };
};
