import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';
import { isEqual } from 'es-toolkit';

/**
 * Opens a screen from outside the app. One of the same kind that is open and shows something else stays beneath, with
 * all that the user has done there.
 */
export const openAbove =
  (name: string, params: object = {}) =>
  ({ type, routes, index }: Readonly<NavigationState>): NavigationAction => {
    const { name: shown, params: shownParams = {} } = routes[index] ?? {};
    const isOther = type === 'stack' && shown === name && !isEqual(shownParams, params);
    return isOther ? StackActions.push(name, params) : CommonActions.navigate(name, params);
  };
