import {
  NavigationRouteContext,
  StackActions,
  type StackActionType,
  useNavigation,
} from '@react-navigation/native';
import { useContext, useMemo } from 'react';

/**
 * Moves the stack from the screen that uses it. What was opened over that screen meanwhile stays, and once it is gone
 * nothing moves: plain `goBack` takes whichever screen is on top, such as the one beneath after a second tap.
 */
export const useOwnStack = <Params extends object = ReactNavigation.RootParamList>() => {
  const navigation = useNavigation();
  const own = useContext(NavigationRouteContext)?.key;
  return useMemo(() => {
    const placeIn = (routes: { key: string }[] = []) => routes.findIndex(({ key }) => key === own);
    const dispatch = (action: StackActionType) => {
      const isGone = own && placeIn(navigation.getState()?.routes) < 0;
      if (isGone) return;
      navigation.dispatch(({ key }) => ({ ...action, target: key }));
    };
    return {
      /** Takes this screen away, with those right beneath it when more than one is to go. */
      leave: (count?: number) => dispatch(StackActions.pop(count)),
      replace: <Route extends keyof Params & string>(name: Route, params: Params[Route]) =>
        dispatch(StackActions.replace(name, params as object | undefined)),
      /** The other screens of the stack, the lowest first. */
      others: () => {
        const { routes = [] } = navigation.getState() ?? {};
        const place = placeIn(routes);
        return { beneath: routes.slice(0, place), above: routes.slice(place + 1) };
      },
    };
  }, [navigation, own]);
};
