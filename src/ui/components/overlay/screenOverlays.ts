import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native';
import { leaveOverlaysWith, showOverlaysOf } from './showOverlay';

type State = NavigationState | PartialState<NavigationState>;

const holds = ({ routes }: State, key: string): boolean =>
  routes.some((route) => route.key === key || (!!route.state && holds(route.state, key)));

/** Leaves the sheets and dialogs that are open with the screen beneath them: another one opens from outside the app. */
export const leaveOverlays = (state?: State) => {
  const key = state && findFocusedRoute(state)?.key;
  if (key) leaveOverlaysWith(key);
};

/** Shows the sheets and dialogs that were left with the screen that the user is at now. */
export const bringOverlays = (state?: State) => {
  const key = state && findFocusedRoute(state)?.key;
  if (key) showOverlaysOf(key, (screen) => holds(state, screen));
};
