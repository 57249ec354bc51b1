import { useNavigation } from '@react-navigation/native';
import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';

const SightContext = createContext((): boolean => true);

/** A part of a screen that gives way to another one, such as the list under a tab. */
export function Sight({ isShown = true, children }: PropsWithChildren<{ isShown?: boolean }>) {
  const isAroundInSight = useContext(SightContext);
  const isShownNow = useRef(false);
  useLayoutEffect(() => {
    isShownNow.current = isShown;
    return () => {
      isShownNow.current = false;
    };
  }, [isShown]);
  const [isInSight] = useState(() => () => isShownNow.current && isAroundInSight());
  return <SightContext value={isInSight}>{children}</SightContext>;
}

/**
 * Gives a check of whether the user still looks at the part of the screen around a component: what comes late may open
 * something only then. It holds also when the component itself is gone, as a row that was scrolled away.
 */
export function useInSight() {
  const navigation = useNavigation();
  const isInSight = useContext(SightContext);
  return useCallback(() => navigation.isFocused() && isInSight(), [navigation, isInSight]);
}
