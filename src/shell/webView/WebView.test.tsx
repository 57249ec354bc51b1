import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { host as backButton } from '@/platform/hardwareBack/index.web';
import { host as links } from '@/platform/links/index.web';
import type { WebViewProps } from '@/platform/webView/types';
import { press } from '../../../jest/user';
import { useLocation } from '../location/useLocation';
import { useAuth } from '../stores/useAuth';
import { WebViewScreen } from './WebViewScreen';

interface FakePage extends Pick<WebViewProps, 'onMessage' | 'onCanGoBack'> {
  received: string[];
  goBack: jest.Mock;
}

const mockPages: Record<string, FakePage> = {};

jest.mock('@/platform/webView', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  return {
    WebView: ({ ref, url, onMessage, onCanGoBack }: WebViewProps) => {
      const page: FakePage = mockPages[url] ?? { received: [], goBack: jest.fn(), onMessage, onCanGoBack };
      Object.assign(page, { onMessage, onCanGoBack });
      mockPages[url] = page;
      const postMessage = (text: string) => page.received.push(text);
      useImperativeHandle(ref, () => ({ postMessage, goBack: page.goBack, reload() {} }), []);
      return null;
    },
  };
});

const Stack = createNativeStackNavigator();
const app = createNavigationContainerRef();
const Main = () => <Text>主页</Text>;
const Auth = () => <Text>登录</Text>;

const open = async (...names: string[]) => {
  for (const url of Object.keys(mockPages)) delete mockPages[url];
  useAuth.setState({ user: { shUserId: 1 } });
  useLocation.setState({ location: null });
  jest.spyOn(console, 'log').mockImplementation();
  render(
    <NavigationContainer ref={app}>
      <Stack.Navigator>
        <Stack.Screen name="Main" component={Main} />
        <Stack.Screen name="Auth" component={Auth} />
        <Stack.Screen name="WebView" component={WebViewScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const name of names) {
    await act(async () => app.dispatch(StackActions.push('WebView', { customUrl: name, title: name })));
  }
};

const pageOf = (name: string) => {
  const page = mockPages[name];
  if (!page) throw new Error(`no page ${name}`);
  return page;
};

const say = (name: string, message: unknown) =>
  act(async () => pageOf(name).onMessage(typeof message === 'string' ? message : JSON.stringify(message)));

const call = (module: string, method: string, params?: unknown) => ({
  __KEY__: 'REQUEST',
  callbackFnId: 1,
  module,
  method,
  params,
});

/** A press that no page takes is left to the navigation library, which closes the screen. */
const pressBack = () =>
  act(async () => {
    if (!backButton.press()) app.goBack();
  });

const title = () => {
  const options = app.getCurrentOptions() ?? {};
  return 'title' in options ? options.title : undefined;
};

test('messages of older pages title the screen, dial, ask for the place and open other pages', async () => {
  await open('A');
  await say('A', { title: '新标题' });
  expect(title()).toBe('新标题');
  await say('A', 'no JSON');
  await say('A', { openURL: 'tel:400' });
  expect(links.opened).toEqual(['tel:400']);
  act(() => useLocation.setState({ location: { latitude: 1, longitude: 2 } }));
  await say('A', { getLocation: true });
  const place = '{"location":{"latitude":1,"longitude":2}}';
  expect(pageOf('A').received).toEqual([place, place]);
  await say('A', { params: { message: { url: '/next' } } });
  expect(app.getRootState()?.routes.map(({ name, params }) => [name, params])).toEqual([
    ['Main', undefined],
    ['WebView', { url: '/next' }],
  ]);
});

test('the upper of two pages has the answers and the back button, the lower one after it', async () => {
  await open('A', 'B');
  act(() => pageOf('A').onCanGoBack(true));
  act(() => useLocation.setState({ location: { latitude: 3, longitude: 4 } }));
  expect(pageOf('A').received).toEqual([]);
  await pressBack();
  expect(app.getCurrentRoute()?.params).toMatchObject({ title: 'A' });
  expect(pageOf('A').goBack).not.toHaveBeenCalled();

  await say('A', call('commons', 'version'));
  expect(pageOf('A').received.at(-1)).toContain('1.0.14');
  await say('A', call('util-module', 'setTopTitle', { title: '下层标题' }));
  expect(title()).toBe('下层标题');
  await say('A', call('navigation', 'webGoBack'));
  expect(pageOf('A').goBack).toHaveBeenCalledTimes(1);

  await pressBack();
  expect(pageOf('A').goBack).toHaveBeenCalledTimes(2);
  expect(app.getCurrentRoute()?.params).toMatchObject({ title: 'A' });
});

test('a page that the user has left moves itself, titles its own screen and opens nothing over what they see', async () => {
  await open('A', 'B');
  const place = () => app.getRootState()?.routes.map(({ name, params }) => [name, params]);
  const before = place();
  await say('A', call('navigator', 'push', { pathname: 'Auth' }));
  await say('A', call('navigation', 'navigateTo', { pathname: 'Auth' }));
  await say('A', call('navigation', 'setOptions', { title: '下层', headerTintColor: 'red' }));
  await say('A', call('util-module', 'setTopTitle', { title: '下层标题' }));
  await say('A', { params: { message: { url: '/next' } } });
  await say('A', call('navigation', 'webGoBack'));
  expect(place()).toEqual(before);
  expect(title()).toBe('B');
  expect(pageOf('B').received).toEqual([]);
  expect(pageOf('A').received).toHaveLength(5);
  expect([pageOf('A'), pageOf('B')].map(({ goBack }) => goBack.mock.calls.length)).toEqual([1, 0]);
  await pressBack();
  expect(app.getCurrentOptions()).toMatchObject({ title: '下层标题', headerTintColor: 'red' });
});

test('what no header can show leaves the header as it is', async () => {
  await open('A');
  const before = app.getCurrentOptions();
  const odd = { title: { text: 'x' }, headerTitle: ['x'], headerLeft: 'x', header: {}, headerBackground: 1 };
  await say('A', odd);
  await say('A', call('util-module', 'setTopTitle', odd));
  await say('A', call('header', 'setNavbar', odd));
  await say('A', call('navigation', 'setOptions', odd));
  expect(app.getCurrentOptions()).toEqual({ ...before, headerShown: true });
  await say('A', call('navigation', 'redirectTo', { pathname: 'WebView', data: { customUrl: 'B', ...odd } }));
  expect(title()).toBe('Zumi运营通');
});

test('a page beneath another screen takes no back press', async () => {
  await open('A');
  act(() => pageOf('A').onCanGoBack(true));
  await act(async () => app.dispatch(StackActions.push('Auth')));
  await pressBack();
  expect(pageOf('A').goBack).not.toHaveBeenCalled();
  expect(app.getCurrentRoute()?.params).toMatchObject({ title: 'A' });
  await pressBack();
  expect(pageOf('A').goBack).toHaveBeenCalledTimes(1);
  expect(app.getCurrentRoute()?.params).toMatchObject({ title: 'A' });
});

test('the header leads back in the page, out of it, and to the login when nobody is logged in', async () => {
  await open('A', 'B', 'C');
  act(() => pageOf('C').onCanGoBack(true));
  const pressHeader = () => press(screen.getAllByLabelText('返回').at(-1));
  await pressHeader();
  expect(app.getCurrentRoute()?.params).toMatchObject({ title: 'C' });
  act(() => pageOf('C').onCanGoBack(false));
  await pressHeader();
  expect(app.getCurrentRoute()?.params).toMatchObject({ title: 'B' });
  act(() => useAuth.setState({ user: undefined }));
  await pressHeader();
  expect(app.getCurrentRoute()?.name).toBe('Auth');
});
