import { StackActions, type StackActionType, useNavigation, useRoute } from '@react-navigation/native';
import { takeWhile } from 'es-toolkit';
import { useMemo } from 'react';

/**
 * Moves the stack from the screen that uses it. What was opened over that screen meanwhile stays, and once it is gone
 * nothing moves: plain `goBack` takes whichever screen is on top, such as the one beneath after a second tap.
 */
export const useOwnStack = <Params extends object = ReactNavigation.RootParamList>() => {
  const navigation = useNavigation();
  const { key: own } = useRoute();
  return useMemo(() => {
    const dispatch = (action: StackActionType) =>
      navigation.dispatch(({ key }) => ({ ...action, target: key }));
    return {
      /** Takes this screen away, with those right beneath it when more than one is to go. */
      leave: (count?: number) => dispatch(StackActions.pop(count)),
      replace: <Route extends keyof Params & string>(name: Route, params: Params[Route]) =>
        dispatch(StackActions.replace(name, params as object | undefined)),
      /** The screens beneath this one, the lowest first. */
      beneath: () => takeWhile(navigation.getState()?.routes ?? [], ({ key }) => key !== own),
    };
  }, [navigation, own]);
};
