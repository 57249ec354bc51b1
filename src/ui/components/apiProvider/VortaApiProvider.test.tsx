/*
 * Runs a failing query under the provider, then moves the app and the network through their states
 * by hand to see the query library's focus and online managers follow.
 */
import { focusManager, onlineManager, useQuery } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { host as app } from '@/platform/appState/index.web';
import { host as phone } from '@/platform/network/index.web';
import { VortaApiProvider } from './VortaApiProvider';

const load = jest.fn().mockRejectedValue(new Error('服务异常'));

function Screen() {
  const { error } = useQuery({ queryKey: ['devices'], queryFn: load });
  return <Text>{error?.message ?? '加载中'}</Text>;
}

test('a query fails at once and stays so when the app comes back to the front', async () => {
  render(
    <VortaApiProvider>
      <Screen />
    </VortaApiProvider>,
  );
  expect(await screen.findByText('服务异常')).toBeOnTheScreen();
  act(() => app.set('background'));
  expect(focusManager.isFocused()).toBe(false);
  act(() => app.set('active'));
  expect(focusManager.isFocused()).toBe(true);
  act(() => phone.setConnected(false));
  expect(onlineManager.isOnline()).toBe(false);
  act(() => phone.setConnected(true));
  expect(onlineManager.isOnline()).toBe(true);
  // Still one call: the failure brought no retry, and neither the return to the front nor the
  // regained connection brought a refetch.
  expect(load).toHaveBeenCalledTimes(1);
});
