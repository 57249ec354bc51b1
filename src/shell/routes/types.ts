import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RouteName } from './names';

/** Loads a screen when it is first opened. */
export type ScreenLoader = () => ComponentType;

/** A screen above the tabs. */
export interface RouteConfig {
  name: RouteName;
  getComponent: ScreenLoader;
  options?: NativeStackNavigationOptions;
  /** The route exists only for a user who holds one of these privilege codes. */
  permission?: string[];
}
