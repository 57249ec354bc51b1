import { type EventArg, type NavigationAction, NavigationContext } from '@react-navigation/native';
import { type ContextType, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { watchLogin } from '../loginEnd';
import { useAuth } from '../stores/useAuth';

interface Standing {
  role: unknown;
  /** The last attempt to close the screen; one that was held back to ask the user is theirs. */
  removal?: EventArg<'beforeRemove', true, { action: NavigationAction }>;
}

export type ScreenNavigation = ContextType<typeof NavigationContext>;

const currentRole = () => useAuth.getState().currentRole?.roleId;

/**
 * Tells, when the calling component goes, whether that is not its user's doing: a notification for a tab closes what lies
 * on the tabs, and another role has other screens. What stands in a sheet belongs to no screen: it names the one
 * `beneath`.
 */
export const useIsCutOff = (beneath?: ScreenNavigation) => {
  const around = useContext(NavigationContext);
  const navigation = beneath ?? around;
  const [hasLoginEnded] = useState(watchLogin);
  const last = useRef<Standing>({ role: currentRole() });
  useEffect(
    () =>
      navigation?.addListener('beforeRemove', (removal) => {
        last.current = { role: currentRole(), removal };
      }),
    [navigation],
  );
  return useCallback(() => {
    if (hasLoginEnded()) return false;
    const { role, removal } = last.current;
    return role !== currentRole() || (removal?.data.action.type === 'NAVIGATE' && !removal.defaultPrevented);
  }, [hasLoginEnded]);
};
