import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';
import { isEqual } from 'es-toolkit';
import type { TabParams } from '../routes/params';

/** The state of the root does not name them. */
const tabs: string[] = ['Home', 'Task', 'Collage', 'Profile'] satisfies (keyof TabParams)[];

/**
 * Opens a screen from outside the app. One of the same kind that is open and shows something else stays beneath, with
 * all that the user has done there. So does a companion page at the same address, as it may show an old state.
 */
export const openAbove =
  (name: string, params: object = {}) =>
  ({ type, routes, index }: Readonly<NavigationState>): NavigationAction => {
    // Named alone, a tab would close what lies on the tabs without a word to those screens.
    if (tabs.includes(name) && index > 0 && routes[0]?.name === 'Main')
      return CommonActions.navigate('Main', { screen: name, params }, { pop: true });
    const { name: shown, params: shownParams = {} } = routes[index] ?? {};
    const opensAnew = name === 'WebView' || !isEqual(shownParams, params);
    return type === 'stack' && shown === name && opensAnew
      ? StackActions.push(name, params)
      : CommonActions.navigate(name, params);
  };
