/*
 * Draws the hook inside a `ScopedTheme` and spies on React Native's `Appearance`, through which
 * the light theme has to reach the native parts.
 */
import { renderHook } from '@testing-library/react-native';
import { Appearance } from 'react-native';
import { ScopedTheme } from 'uniwind';
import { useColorScheme } from './useColorScheme';

test("the phone's own parts become light under the theme of a role too", () => {
  const set = jest.spyOn(Appearance, 'setColorScheme');
  renderHook(useColorScheme, {
    wrapper: ({ children }) => <ScopedTheme theme="light">{children}</ScopedTheme>,
  });
  expect(set).toHaveBeenCalledWith('light');
});
