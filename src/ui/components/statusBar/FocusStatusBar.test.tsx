/*
 * Checks in a real stack navigator which `FocusStatusBar` renders a `StatusBar`: the one outside
 * the screens keeps its own, while those inside screens take turns as the user moves.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { FocusStatusBar } from './FocusStatusBar';

test('only the root and the screen in front set the status bar', () => {
  const Stack = createNativeStackNavigator<{ list: undefined; detail: undefined }>();
  const navigation = createNavigationContainerRef<{ list: undefined; detail: undefined }>();
  render(
    <NavigationContainer ref={navigation}>
      <FocusStatusBar backgroundColor="root" />
      <Stack.Navigator>
        <Stack.Screen name="list">{() => <FocusStatusBar backgroundColor="list" />}</Stack.Screen>
        <Stack.Screen name="detail">{() => <FocusStatusBar backgroundColor="detail" />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The background colour serves as a name for whoever rendered the bar. The bars come in tree
  // order, so the root is first.
  const shown = () => screen.UNSAFE_getAllByType(StatusBar).map((bar) => bar.props.backgroundColor);
  expect(shown()).toEqual(['root', 'list']);
  act(() => navigation.navigate('detail'));
  // The stack keeps `list` mounted beneath `detail`, so its bar is gone because the screen lost
  // focus, not because it was unmounted.
  expect(shown()).toEqual(['root', 'detail']);
  act(() => navigation.goBack());
  expect(shown()).toEqual(['root', 'list']);
});
