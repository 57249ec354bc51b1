import type { WalkedState } from './types';

interface RouteEntry {
  routePath: string;
  /** The depth of the navigator that declares the route. */
  level: number;
}

/** Every route that a navigator declares, then those of the navigators nested in its open routes. */
export function traversalRoutes(state: WalkedState | undefined, level = 1): RouteEntry[] {
  if (!state) return [];
  const own = (state.routeNames ?? []).map((routePath) => ({ routePath, level }));
  const nested = (state.routes ?? []).flatMap((route) => traversalRoutes(route.state, level + 1));
  return [...own, ...nested];
}
