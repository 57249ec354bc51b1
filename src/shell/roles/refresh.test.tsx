/*
 * Plays the user service for a user who starts the app, switches roles, comes back to it or signs
 * out, and checks which role, codes and shop result. `playServices` passes each request to
 * `answer`, which replies from the shared `service` object; a test changes that object, holds or
 * refuses a path, and then mounts the hooks or brings the app to the front. The outcome is read
 * from the `useAuth` store by `state`, or gathered by `watch` where the states on the way count
 * too.
 */
import { act, renderHook } from '@testing-library/react-native';
import { host as phone } from '@/platform/appState/index.web';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { playServices, type SentRequest } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { ApiProvider } from '../ApiProvider';
import { userApiPaths } from '../login/userApi';
import { resetLogin } from '../resetLogin';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { actInCategory } from './actInCategory';
import { applyRole, applyShop } from './serviceReplies';
import { useGlobalPermission } from './useGlobalPermission';
import { useSwitchRole } from './useSwitchRole';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

const staff = { roleId: 1, roleCategory: '1', roleName: '督导' };
const manager = { roleId: 2, roleCategory: '2', roleName: '店长' };

/** The user service: what it knows of the user who asks, and how it is held up. */
const service = {
  roles: [staff, manager],
  codes: {} as Record<string, string[]>,
  /** Paths whose replies wait for `release`. */
  held: new Set<string>(),
  release: () => {},
  refused: '',
};

const rolesPath = userApiPaths.userInfo;
const privilegesPath = userApiPaths.userPrivilege;

/**
 * Releasing does not lift the hold: later requests to the path wait again until `service.held` is
 * cleared.
 */
const hold = (path: string) => {
  service.held.add(path);
};

const answer = async ({ path }: { path: string }) => {
  // Read before the wait, so a held reply tells what the service knew when it was asked, not when
  // it is released.
  const { roles, codes } = service;
  if (service.held.has(path)) {
    await new Promise<void>((resolve) => {
      // Each waiting reply wraps the release before it, so one call of `service.release` lets all
      // of them go.
      const { release } = service;
      service.release = () => {
        release();
        resolve();
      };
    });
  }
  if (path === service.refused) return { code: 500 };
  if (path === rolesPath) {
    return { code: 200, result: { roleInfoList: roles, shopInfoList: [{ shopId: 's1' }, { shopId: 's2' }] } };
  }
  return {
    code: 200,
    result: Object.entries(codes).map(([roleCategory, urls]) => ({
      roleCategory,
      principalPrivilegeList: urls.map((url) => ({ url })),
    })),
  };
};

/**
 * The rights are loaded as soon as the hooks are mounted; tests that do not call `switchRole` rely
 * on that.
 */
const open = () =>
  renderHook(
    () => {
      useGlobalPermission();
      return useSwitchRole().switchRole;
    },
    { wrapper: ApiProvider },
  ).result;

const storeLogin = (shUserId: string) =>
  act(() => useAuth.setState({ user: { shUserId }, token: `token of ${shUserId}` }));

const state = () => {
  const { loginStatus, currentRole, currentPrivilege, currentShopInfo } = useAuth.getState();
  return [loginStatus, currentRole?.roleName, currentPrivilege.join(), currentShopInfo?.shopId];
};

let sent: SentRequest[] = [];

beforeEach(() => {
  sent = playServices(answer);
  useAuth.setState(useAuth.getInitialState(), true);
  usePrivilege.setState(usePrivilege.getInitialState(), true);
  Object.assign(service, {
    roles: [staff, manager],
    codes: { 1: ['a'], 2: ['b'] },
    release: () => {},
    refused: '',
  });
  service.held.clear();
});

test('a chosen shop stays until a refresh brings something new', async () => {
  storeLogin('A');
  const { current: switchRole } = open();
  await act(switchRole);
  expect(state()).toEqual(['login', '督导', 'a', 's1']);
  // The replies put s1 first, so s2 shows whether a refresh resets the shop: equal replies must
  // leave it, the changed codes further down bring s1 back.
  act(() => useAuth.getState().setCurrentShopInfo({ shopId: 's2' }));
  await settle();
  await act(async () => phone.set('active'));
  await settle();
  expect(state()).toEqual(['login', '督导', 'a', 's2']);
  service.codes = { 1: ['a', 'c'] };
  await act(async () => phone.set('active'));
  await settle();
  expect(state()).toEqual(['login', '督导', 'a,c', 's1']);
});

test('one press switches to a role of another category, and the refresh after it leaves it', async () => {
  storeLogin('B');
  service.codes = { 2: ['b'] };
  const { current: switchRole } = open();
  await act(switchRole);
  expect(state()).toEqual(['noPrivilege', '督导', '', 's1']);
  await act(() => switchRole({ isSwitch: true }));
  expect(state()).toEqual(['login', '店长', 'b', 's1']);
  await settle();
  expect(sent.filter(({ path }) => path === privilegesPath)).toHaveLength(3);
  expect(state()).toEqual(['login', '店长', 'b', 's1']);
});

test('a role that is asked for before the first reply holds afterwards', async () => {
  storeLogin('C');
  useAuth.setState({
    loginStatus: 'login',
    currentRole: staff,
    currentRoleList: [staff, manager],
    currentPrivilege: ['a'],
  });
  // No role has category 9, so this call changes nothing. The next one takes 店长 but keeps code a,
  // because no privilege reply has filled `usePrivilege` yet.
  actInCategory('9');
  actInCategory('2');
  expect(state()).toEqual(['login', '店长', 'a', undefined]);
  hold(privilegesPath);
  open();
  await settle();
  // The roles have been answered by now, yet nothing is applied, not even the shop, until the
  // privileges are there too.
  expect(state()).toEqual(['login', '店长', 'a', undefined]);
  service.release();
  await settle();
  expect(state()).toEqual(['login', '店长', 'b', 's1']);
  // The codes of both categories are stored now, so this switch takes effect at once.
  act(() => actInCategory('1'));
  expect(state()).toEqual(['login', '督导', 'a', 's1']);
});

test('a role and a shop that are chosen before the first reply stay with it, not with later news', async () => {
  const assistant = { roleId: 3, roleCategory: '2', roleName: '店助' };
  service.roles = [staff, manager, assistant];
  storeLogin('H');
  useAuth.setState({ loginStatus: 'login', currentRole: staff, currentPrivilege: ['a'] });
  hold(rolesPath);
  open();
  await settle();
  // The role comes with its own codes, so 店助 gets b while the service is still held. Both choices
  // then outlast the first reply, although 督导 and s1 come first in it.
  const privilegeList = [{ roleCategory: '2', principalPrivilegeList: [{ url: 'b' }] }];
  act(() => {
    applyRole(assistant, { privilegeList });
    applyShop({ shopId: 's2' });
  });
  service.release();
  await settle();
  expect(state()).toEqual(['login', '店助', 'b', 's2']);
  service.held.clear();
  service.codes = { 1: ['a', 'c'], 2: ['b'] };
  await returnToApp();
  expect(state()).toEqual(['login', '督导', 'a,c', 's1']);
});

/** Every standing that the app is in from now on. */
const watch = () => {
  // Notes the standing at every change of the store, so an empty set means that nothing changed.
  // Repeats count once.
  const seen = new Set<string>();
  useAuth.subscribe(() => seen.add(state().join()));
  return seen;
};

const returnToApp = async () => {
  await act(async () => phone.set('active'));
  await settle();
};

test('a role whose category has changed comes with its own rights, or not at all', async () => {
  storeLogin('D');
  service.roles = [staff];
  const { current: switchRole } = open();
  await act(switchRole);
  await settle();
  const seen = watch();
  // The new roles arrive while the privileges fail: 店长 with the codes of 督导 would show up in
  // `seen`.
  Object.assign(service, { roles: [manager], codes: { 2: ['b'] }, refused: privilegesPath });
  await returnToApp();
  expect(seen).toEqual(new Set());
  Object.assign(service, { refused: '' });
  hold(privilegesPath);
  await returnToApp();
  expect(seen).toEqual(new Set());
  service.release();
  await settle();
  // A single entry: role, codes and shop must change together, with no mixed state in between.
  expect(seen).toEqual(new Set(['login,店长,b,s1']));
});

test('a start of the app leaves the user in the role that has rights', async () => {
  storeLogin('E');
  service.codes = { 2: ['b'] };
  useAuth.setState({ loginStatus: 'login', currentRole: manager, currentPrivilege: ['b'] });
  // Watching starts before the hooks are mounted, so even a passing switch to 督导, who has no codes
  // here, would be caught.
  const seen = watch();
  open();
  await settle();
  expect(seen).toEqual(new Set(['login,店长,b,s1']));
});

test('a switch that fails, for want of an answer too, leaves the role as it was', async () => {
  storeLogin('G');
  const { current: switchRole } = open();
  await act(switchRole);
  await settle();
  const seen = watch();
  hold(privilegesPath);
  const failure = jest.fn();
  // Not awaited, because the promise settles during the wait below; the catch has to be in place
  // by then.
  switchRole({ isSwitch: true }).catch(failure);
  await settle(30_000);
  expect(failure).toHaveBeenCalled();
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title: '网络连接失败，请稍后重试' }));
  expect(seen).toEqual(new Set());
  service.release();
});

test('replies that come after the sign-out do not bring the user back', async () => {
  storeLogin('F');
  const { current: switchRole } = open();
  hold(rolesPath);
  // The catch makes `switching` resolve whatever becomes of the switch, so the test can wait for
  // its end after the sign-out.
  const switching = switchRole().catch(() => {});
  act(() => useAuth.getState().setLogined('login'));
  await settle();
  act(resetLogin);
  service.release();
  await act(() => switching);
  await settle();
  expect(useAuth.getState()).toMatchObject({ user: undefined, loginStatus: 'logout' });
});
