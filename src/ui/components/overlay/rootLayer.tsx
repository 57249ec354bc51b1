import type { ReactNode } from 'react';
import { PortalLayer } from '../portal/Portal';
import { mountOverlay } from './rootOverlay';

/** Mounts a root overlay for any content: what that content opens stands above the overlay. */
export const mountRootLayer = (view: ReactNode) => mountOverlay(<PortalLayer>{view}</PortalLayer>);
