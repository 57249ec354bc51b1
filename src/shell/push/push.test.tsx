import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { cookies } from '@/platform/cookies';
import { host as crashes } from '@/platform/crashReporting/index.web';
import { host } from '@/platform/hostBridge/index.web';
import { host as updates } from '@/platform/hotUpdate/index.web';
import { storage } from '@/platform/keyValueStore/storage';
import { push } from '@/platform/push';
import { host as phone } from '@/platform/push/index.web';
import type { PushExtras } from '@/platform/push/types';
import { showModal } from '@/ui/components/modal/showModal';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { playServices, type SentRequest } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { ApiProvider } from '../ApiProvider';
import { userApiPaths } from '../login/userApi';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { usePushStore } from '../stores/usePushStore';
import { useAliyunPush } from './useAliyunPush';
import { useNativeRouter } from './useNativeRouter';

jest.mock('@/ui/components/modal/showModal');
jest.mock('@/ui/components/toastOverlay/toastOverlay');

const Stack = createNativeStackNavigator();
const screens = createNavigationContainerRef();

function Root() {
  useAliyunPush();
  useNativeRouter();
  // The screens of a user are there with their login.
  if (useAuth(({ loginStatus }) => loginStatus) === 'loading') return null;
  return (
    <Stack.Navigator>
      {['Main', 'WebView', 'TaskDetail'].map((name) => (
        <Stack.Screen key={name} name={name}>
          {() => null}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}

let sent: SentRequest[];
const toHost = jest.fn();
host.onMessage(toHost);

const open = () =>
  render(
    <ApiProvider>
      <NavigationContainer ref={screens}>
        <Root />
      </NavigationContainer>
    </ApiProvider>,
  );

const tap = (extras: PushExtras) => {
  act(() => phone.send({ actionIdentifier: 'opened', extras }));
  return settle();
};

const place = () => {
  const route = screens.getCurrentRoute();
  return [route?.name, route?.params];
};

const staff = { roleId: 1, roleCategory: '1' };
const manager = { roleId: 2, roleCategory: '2' };

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  sent = playServices(() => ({ code: 200, result: true }));
  crashes.errors.length = 0;
  toHost.mockClear();
  host.setProperty('fromPath', { fromPath: '' });
  phone.startWith(null);
  useAuth.setState({
    ...useAuth.getInitialState(),
    user: { shUserId: 7 },
    token: 't',
    loginStatus: 'login',
    currentRole: staff,
    currentRoleList: [staff, manager],
    currentShopInfo: { shopId: '5' },
  });
});

test.each<[string, PushExtras, unknown[]]>([
  ['no jump', { appJump: 'noJump', url: 'TaskDetail' }, ['Main', undefined]],
  ['a blank route', { appJump: 'app', url: ' ?id=1' }, ['Main', undefined]],
  [
    'a screen',
    { appJump: 'app', url: 'TaskDetail?id=1', id: 3, params: '{"id":4,"type":"a","name":null}' },
    ['TaskDetail', { id: 4, type: 'a' }],
  ],
  ['a page', { appJump: 'h5', url: '/notice' }, ['WebView', { url: '/notice' }]],
  [
    'a page about something',
    { appJump: 'h5', url: '/notice', id: 9 },
    ['WebView', { url: '/notice', id: 9 }],
  ],
])('a tapped notification opens %s', async (_case, extras, expected) => {
  open();
  act(() => phone.send({ actionIdentifier: 'received', extras }));
  expect(place()).toEqual(['Main', undefined]);
  await tap(extras);
  expect(place()).toEqual(expected);
});

test('a notification leaves the screen of another task beneath the one that it opens', async () => {
  const openTask = (id: number) => tap({ appJump: 'app', url: 'TaskDetail', id });
  open();
  await openTask(3);
  await openTask(4);
  await openTask(4);
  act(() => screens.goBack());
  expect(place()).toEqual(['TaskDetail', { id: 3 }]);
});

test('a notification opens a page anew above the one at its address', async () => {
  open();
  for (const id of [1, 1]) await tap({ appJump: 'h5', url: '/tasks', id });
  expect(screens.getRootState()?.routes.map(({ name }) => name)).toEqual(['Main', 'WebView', 'WebView']);
});

test.each([
  [undefined, undefined],
  ['audit-detail', 'audit-detail?quit=true'],
  ['audit-detail?id=1', 'audit-detail?id=1&quit=true'],
])('the repair app is started at %s so that it ends there', async (url, routerName) => {
  open();
  await tap({ appJump: 'vorta', url });
  const login = { token: 't', currentShopInfo: { shopId: '5' } };
  const payload = routerName ? { ...login, routerName } : login;
  expect(toHost.mock.calls).toEqual([['qv_didozivur', 'route', payload]]);
});

test('a notification for another role that starts the app keeps the login', async () => {
  usePrivilege.getState().setPrincipalPrivilegeList([]);
  phone.startWith({
    actionIdentifier: 'opened',
    extras: { roleType: '2', appJump: 'app', url: 'TaskDetail' },
  });
  open();
  await waitFor(() => expect(place()[0]).toBe('TaskDetail'));
  expect(useAuth.getState()).toMatchObject({ loginStatus: 'login', currentRole: manager });
});

test('a notification for a role whose rights are not known yet opens its screen when they are', async () => {
  usePrivilege.getState().setPrincipalPrivilegeList([]);
  jest.mocked(withLoading).mockImplementationOnce((_, work) => work());
  let answer = (_: unknown) => {};
  const codes = [{ roleCategory: '2', principalPrivilegeList: [{ url: 'tasks' }] }];
  sent = playServices(({ path }) =>
    path === userApiPaths.userPrivilege
      ? new Promise((resolve) => {
          answer = resolve;
        })
      : { code: 200, result: { roleInfoList: [staff, manager], shopInfoList: [{ shopId: '5' }] } },
  );
  open();
  await tap({ roleType: '2', appJump: 'app', url: 'TaskDetail' });
  await waitFor(() => expect(sent.map(({ path }) => path)).toContain(userApiPaths.userPrivilege));
  expect(place()).toEqual(['Main', undefined]);
  answer({ code: 200, result: codes });
  await waitFor(() => expect(place()[0]).toBe('TaskDetail'));
  expect(useAuth.getState()).toMatchObject({ currentRole: manager, currentPrivilege: ['tasks'] });
});

test('a user who does not wait for the rights of another role stays in their own', async () => {
  usePrivilege.getState().setPrincipalPrivilegeList([]);
  jest.mocked(withLoading).mockImplementationOnce((_, work) => work());
  jest.mocked(showModal).mockResolvedValueOnce({ errMsg: 'showModal:ok', confirm: false, cancel: true });
  sent = playServices(() => ({ code: 500, msg: '繁忙' }));
  open();
  await tap({ roleType: '2', appJump: 'app', url: 'TaskDetail' });
  await waitFor(() => expect(useAuth.getState().currentRole).toBe(staff));
  expect(showModal).toHaveBeenCalledTimes(1);
  expect(place()).toEqual(['Main', undefined]);
});

test.each([
  ['opens its screen after it', { loginStatus: 'login' }, 'TaskDetail'],
  ['is dropped with the rights that its user lacks', { loginStatus: 'noPrivilege' }, 'Main'],
  ['is dropped when it is given up for another one', { loginStatus: 'login', token: 't2' }, 'Main'],
] as const)('a notification that is tapped during a login %s', async (_case, outcome, shown) => {
  useAuth.getState().setLogined('loading');
  open();
  await tap({ roleType: '1', appJump: 'app', url: 'TaskDetail' });
  await act(async () => useAuth.setState(outcome));
  await settle();
  expect(place()[0]).toBe(shown);
  expect(useAuth.getState()).toMatchObject({ ...outcome, user: { shUserId: 7 } });
});

test('a notification that is tapped while nobody is logged in is not kept for the next user', async () => {
  useAuth.setState(useAuth.getInitialState());
  open();
  await tap({ appJump: 'app', url: 'TaskDetail' });
  expect(place()[0]).toBe('TaskDetail');
  act(() => screens.goBack());
  await act(async () => useAuth.setState({ user: { shUserId: 7 }, token: 't', loginStatus: 'login' }));
  expect(place()[0]).toBe('Main');
});

test('a notification that cannot be read is given up for good', async () => {
  phone.startWith({
    actionIdentifier: 'opened',
    extras: { appJump: 'app', url: 'TaskDetail', params: '{x' },
  });
  open();
  await waitFor(() => expect(crashes.errors).toHaveLength(1));
  await act(async () => useAuth.getState().setToken('t2'));
  expect(crashes.errors).toHaveLength(1);
  expect(place()).toEqual(['Main', undefined]);
});

test('a notification for a role ends a login that is not complete', async () => {
  useAuth.getState().setLogined('noPrivilege');
  open();
  await tap({ roleType: '2' });
  expect(useAuth.getState()).toMatchObject({ loginStatus: 'logout', user: undefined });
});

test('the phone is bound once for each user, not for each change of the record', async () => {
  open();
  await waitFor(() => expect(sent).toHaveLength(1));
  await act(async () => useAuth.getState().setUser({ fUser: { fsUserId: 8 } }));
  await act(async () => useAuth.getState().signIn({ fUser: { fsUserId: 9 } }));
  await waitFor(() => expect(sent).toHaveLength(2));
  expect(sent.map(({ path, body }) => [path, body])).toEqual(
    [7, 9].map((userId) => [
      '/qv-api/user/device/bind',
      expect.objectContaining({ deviceUniqueNum: 'browser-phone', thirdDeviceId: 'browser-push', userId }),
    ]),
  );
});

test('a phone whose push service answers after the sign-out is not bound to the user who has left', async () => {
  let answer = (_: string) => {};
  const waiting = new Promise<string>((resolve) => {
    answer = resolve;
  });
  jest.spyOn(push, 'readDeviceId').mockReturnValueOnce(waiting);
  open();
  await act(async () => useAuth.getState().signOut());
  await act(async () => answer('late'));
  expect(usePushStore.getState().param.userId).toBeUndefined();
  expect(sent).toEqual([]);
});

test('the host starts the app at a route, to which screens that are drawn anew do not return', async () => {
  host.setProperty('fromPath', { fromPath: 'TaskDetail' });
  const { unmount } = open();
  await waitFor(() => expect(place()[0]).toBe('TaskDetail'));
  // As after a failure of that route's screen.
  unmount();
  open();
  await settle();
  expect(place()).toEqual(['Main', undefined]);
});

test('a login that the host has found invalid ends whole, with the notifications of its user', async () => {
  const clearCookies = jest.spyOn(cookies, 'clearAll');
  usePushStore.getState().updateParams({ deviceUniqueNum: 'this-phone' });
  host.setProperty('fromPath', { fromPath: 'tokenInvalid' });
  open();
  await waitFor(() => expect(useAuth.getState()).toMatchObject({ user: undefined, loginStatus: 'logout' }));
  expect(clearCookies).toHaveBeenCalled();
  expect(storage.getString('APP_USER')).toBeUndefined();
  const unbinding = sent.find(({ path }) => path === '/qv-api/user/device/unBind');
  expect(unbinding?.headers.get('Authorization')).toBe('t');
  expect(sent).toEqual([unbinding]);
});

test('the update of the repair app is confirmed when the host has seen it run', async () => {
  host.setProperty('vorta_run_status', 'failed');
  const { unmount } = open();
  await settle();
  expect(updates.healthy).toHaveLength(0);
  host.send('vorta_run_state', {});
  expect(updates.healthy).toHaveLength(1);
  unmount();
  host.send('vorta_run_state', {});
  expect(updates.healthy).toHaveLength(1);
  host.setProperty('vorta_run_status', 'success');
  open();
  await waitFor(() => expect(updates.healthy).toHaveLength(2));
});
