/*
 * Hands the loaders of these screens down through React context, from a provider above the
 * navigator to whichever component below calls useShellScreens.
 */
import { createContext, useContext } from 'react';
import type { ScreenLoader } from './types';

/** The screens between which the shell itself chooses. */
export type ShellScreens = Record<
  | 'AuthNavigator'
  | 'WebViewScreen'
  | 'ProfileScreen'
  | 'ShopHome'
  | 'SupervisorHome'
  | 'DisinfectionHome'
  | 'AuditorReport'
  | 'ShopTask'
  | 'SupervisorScheduleScreen'
  | 'DisinfectionTask'
  | 'AuditorTask',
  ScreenLoader
>;

const ShellScreensContext = createContext<ShellScreens | undefined>(undefined);

export const ShellScreensProvider = ShellScreensContext.Provider;

export const useShellScreens = () => {
  const screens = useContext(ShellScreensContext);
  // The context defaults to undefined, so a missing provider fails here at once, and callers get a
  // type without undefined.
  if (!screens) throw new Error('The navigator was given no screens');
  return screens;
};
