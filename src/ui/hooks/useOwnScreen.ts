import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { shownScreen } from '../components/overlay/showOverlay';

/**
 * Gives the screen that the caller belongs to, for the box of work that may begin after the user has gone on: the later
 * ones of several photos do.
 */
export const useOwnScreen = () => {
  const navigation = useContext(NavigationContext);
  const own = useContext(NavigationRouteContext)?.key;
  return () => (navigation?.isFocused() === false ? own : shownScreen());
};
