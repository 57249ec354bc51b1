import { PortalLayer } from '../portal/Portal';
import { mountOverlay } from './rootOverlay';
import type { OverlayLayer } from './showOverlay';

/** Above the whole app. What the content opens stands above it in turn. */
export const rootLayer: OverlayLayer = (view) => mountOverlay(<PortalLayer>{view}</PortalLayer>);
