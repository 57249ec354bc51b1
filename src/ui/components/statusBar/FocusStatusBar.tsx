import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { StatusBar, type StatusBarProps } from 'react-native';

export type FocusStatusBarProps = Pick<
  StatusBarProps,
  'barStyle' | 'backgroundColor' | 'translucent' | 'animated' | 'hidden'
>;

/** Sets the status bar while its screen is in front; outside any screen, for as long as it is shown. */
export function FocusStatusBar(props: FocusStatusBarProps) {
  const isOnScreen = useContext(NavigationContext) !== undefined;
  return isOnScreen ? <ScreenStatusBar {...props} /> : <StatusBar {...props} />;
}

function ScreenStatusBar(props: FocusStatusBarProps) {
  return useIsFocused() ? <StatusBar {...props} /> : null;
}
