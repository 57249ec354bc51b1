import { StackActions } from '@react-navigation/native';
import type { BridgeNavigation } from './types';

/** Puts a route in the place of the screen. A tab cannot give up its place: the route opens above the tabs. */
export const replaceScreen = (navigation: BridgeNavigation, name: string, params?: object) => {
  const isInTabs = navigation.getState?.().type === 'tab';
  navigation.dispatch(isInTabs ? StackActions.push(name, params) : StackActions.replace(name, params));
};
