import { StackActions, type StackActionType, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { RepairParams, RepairRoute } from './params';

/**
 * Moves the stack from the screen that uses it. What was opened over that screen meanwhile stays, and once it is gone
 * nothing moves: plain `goBack` takes whichever screen is on top, such as the one beneath after a second tap.
 */
export const useOwnStack = () => {
  const navigation = useNavigation();
  return useMemo(() => {
    const dispatch = (action: StackActionType) =>
      navigation.dispatch(({ key }) => ({ ...action, target: key }));
    return {
      /** Takes this screen away, with those right beneath it when more than one is to go. */
      leave: (count?: number) => dispatch(StackActions.pop(count)),
      replace: <Route extends RepairRoute>(name: Route, params: RepairParams[Route]) =>
        dispatch(StackActions.replace(name, params)),
    };
  }, [navigation]);
};
