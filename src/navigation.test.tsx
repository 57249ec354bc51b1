/*
 * Draws the real navigator with the real routes, but with screens that show only their own name,
 * so the texts found tell which screens are mounted. A test goes through `open`, which fills the
 * login store before the first drawing, and then changes the store or moves by `navigation`.
 * Toasts and page reports are mocks, and their calls are counted from each `open` on.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { host as links } from '@/platform/links/index.web';
import { ApiProvider } from '@/shell/ApiProvider';
import { NavigationContainer } from '@/shell/navigation/NavigationContainer';
import { RootNavigator } from '@/shell/navigation/RootNavigator';
import { report } from '@/shell/report';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { Toast } from '@/ui/components/toast/Toast';
import { settle } from '../jest/user';
import { routes } from './routes';
import { screens } from './screens';

/**
 * Set by whichever placeholder screen was drawn last, so it can be used only after `open` has
 * shown one.
 */
let navigation: NavigationProp<RootParams>;

/** Stands for every feature's screen: it draws its own name. */
const mockScreen = (name: string) => () => {
  navigation = useNavigation();
  return <Text>{name}</Text>;
};

// Jest lifts this call above the imports and lets its factory use outside names only if they begin
// with `mock`, hence `mockScreen`. It is called only when a screen is loaded, by which time the
// constant exists.
jest.mock('./screens', () => {
  // Keeps one component for each name: a new one at every load would be another type to React,
  // which would unmount the screen and lose its state.
  const shown: Record<string, ComponentType> = {};
  const load = (_: object, name: string) => () => {
    shown[name] ??= mockScreen(name);
    return shown[name];
  };
  // Answers for whatever name is asked, so a new route needs no entry here.
  return { screens: new Proxy({}, { get: load }) };
});
jest.mock('@/shell/navigation/useBackground', () => ({ useBackground: () => {} }));
jest.mock('@/shell/report');
jest.mock('@/ui/components/toast/Toast');

const manager = { roleId: 1, roleName: '店长', roleCategory: '2' };
const login = {
  user: { shUserId: 1, mobile: '138' },
  loginStatus: 'login' as const,
  currentRole: manager,
  currentRoleList: [manager],
  currentPrivilege: ['me$idcard'],
};

/**
 * `state` is spread last, so even `user: undefined` replaces the user of `login`.
 */
const open = async (state: object) => {
  jest.clearAllMocks();
  useAuth.setState({ ...login, ...state });
  render(
    <ApiProvider>
      <NavigationContainer>
        <RootNavigator routes={routes} screens={screens} />
      </NavigationContainer>
    </ApiProvider>,
  );
  await settle();
};

test.each([
  ['a login', {}, 'ShopHome'],
  ['a user without rights', { loginStatus: 'noPrivilege' }, '无权限访问'],
  ['nobody', { user: undefined }, 'AuthNavigator'],
  ['a login that is being checked', { user: undefined, loginStatus: 'loading' }, 'AuthNavigator'],
  ['a user whose login has ended', { loginStatus: 'logout' }, 'AuthNavigator'],
])('%s starts on its own screen', async (_, state, text) => {
  await open(state);
  expect(screen.getByText(text)).toBeTruthy();
});

// Four rows share category 3, so there the role's name decides on the first screen and the tabs.
test.each([
  ['CORP', '督导', 'SupervisorHome', ['首页', '日程', '学院', '我的']],
  ['3', '供应商', 'ShopHome', ['首页', '任务', '学院', '我的']],
  ['3', '消杀公司', 'DisinfectionTask', ['任务', '报告', '数据', '我的']],
  ['3', '二方稽核', 'AuditorTask', ['任务', '报告', '学院', '我的']],
  ['3', '消杀二方', 'AuditorTask', ['任务', '报告', '数据', '我的']],
])('a role of category %s named %s starts on %s', async (roleCategory, roleName, first, labels) => {
  await open({ currentRole: { roleId: 1, roleCategory, roleName } });
  // The pattern finds every text that is not empty, so the comparison also proves the order and
  // that nothing else is drawn.
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual([first, ...labels]);
});

// The role is already in the store here; `loginStatus` alone holds the screens back.
test('nothing but the loader shows until roles and rights are in', async () => {
  await open({ loginStatus: 'loading' });
  expect(screen.queryByText(/./)).toBeNull();
  act(() => useAuth.setState({ loginStatus: 'login' }));
  expect(screen.getByText('ShopHome')).toBeTruthy();
});

test('screens exist as the rights allow, and a missing one is told', async () => {
  await open({});
  act(() => navigation.navigate('License'));
  expect(navigation.getState().routes.at(-1)?.name).toBe('License');
  act(() => navigation.navigate('VideoScreen', { shopId: '1001' }));
  expect(Toast).toHaveBeenCalledWith({ type: 'warn', message: '暂无权限' });
  // Replaces the whole list of privileges while the navigator stays mounted, so the screen has to
  // appear without a new start.
  act(() => useAuth.setState({ currentPrivilege: ['home$video$view'] }));
  act(() => navigation.navigate('VideoScreen', { shopId: '1001' }));
  expect(screen.getByText('VideoScreen')).toBeTruthy();
  // Still the one toast from before, so the second attempt gave no warning.
  expect(Toast).toHaveBeenCalledTimes(1);
});

test('a web page that was open goes with the login', async () => {
  await open({});
  act(() => links.send('qv-didozivur://webview?mobile=138&url=/tasks'));
  expect(screen.getByText('WebViewScreen')).toBeTruthy();
  act(() => useAuth.setState({ user: undefined }));
  expect(screen.getByText('AuthNavigator')).toBeTruthy();
  expect(screen.queryByText('WebViewScreen')).toBeNull();
});

// The sign-in screen leaves no trace: the first page after the login has an empty `prePage`.
test('only pages of a login are reported, each with the one before it', async () => {
  await open({ user: undefined, loginStatus: 'logout' });
  expect(report).not.toHaveBeenCalled();
  act(() => useAuth.setState(login));
  act(() => navigation.navigate('Notice'));
  expect(jest.mocked(report).mock.calls).toEqual([
    [{ type: 'page', page: 'Home', prePage: '' }],
    [{ type: 'page', page: 'Notice', prePage: 'Home' }],
  ]);
});
