/*
 * Takes the login and push stores through several starts of the app against one phone storage.
 * Each start loads the modules afresh, so a store knows only its defaults and what it reads back,
 * while entries from an earlier start or from `keep` remain. The tests compare the state in memory
 * with the raw entries. Storage is emptied before each test, or one test's login would be restored
 * in the next.
 */
import { getItem, setItem, storage } from '@/platform/keyValueStore/storage';
import { onFullPhone } from '../../../jest/fullPhone';

/** The stores as a start of the app makes them from what the phone holds. */
const start = () => {
  // The requires run inside the isolated registry and share one copy of each module, so
  // `resetLogin` acts on the very stores and cookies object returned here.
  const load = () => ({
    cookies: (require('@/platform/cookies') as typeof import('@/platform/cookies')).cookies,
    auth: require('./useAuth') as typeof import('./useAuth'),
    push: require('./usePushStore') as typeof import('./usePushStore'),
    resetLogin: (require('../resetLogin') as typeof import('../resetLogin')).resetLogin,
  });
  let modules: ReturnType<typeof load> | undefined;
  jest.isolateModules(() => {
    modules = load();
  });
  // `isolateModules` has run its callback by now; the check narrows the type, which still allows
  // undefined.
  if (!modules) throw new Error('not loaded');
  return modules;
};

/**
 * Writes the envelope of zustand's `persist`. Version 0 is its default; an entry of another
 * version would be dropped for want of a migration.
 */
const keep = (key: string, state: object) => storage.set(key, JSON.stringify({ state, version: 0 }));

beforeEach(() => storage.clearAll());

test('the login is held again after a restart, in the form that the repair app reads', () => {
  const first = start().auth;
  expect(first.user).toBeUndefined();
  const { signIn, setToken, setCurrentShopInfo, setLogined } = first.useAuth.getState();
  signIn({ shUserId: 1 });
  setToken('t');
  setCurrentShopInfo({ shopId: 's' });
  setLogined('login');
  expect(first.user).toEqual({ shUserId: 1 });
  // `currentRole` is absent because it is undefined, and JSON leaves such members out.
  expect(JSON.parse(storage.getString('APP_USER') ?? '')).toEqual({
    state: {
      user: { shUserId: 1 },
      token: 't',
      loginStatus: 'login',
      currentRoleList: [],
      currentShopInfo: { shopId: 's' },
      currentPrivilege: [],
    },
    version: 0,
  });
  const again = start().auth;
  expect(again.user).toEqual({ shUserId: 1 });
  expect(again.useAuth.getState()).toMatchObject({ token: 't', loginStatus: 'login' });
});

test.each([
  ['a login that was cut off', { user: { shUserId: 1 }, loginStatus: 'loading', token: 't' }],
  ['an entry that lacks fields', { currentShopInfo: { shopId: 's' } }],
])('%s starts at the login', (_case, state) => {
  keep('APP_USER', state);
  expect(start().auth.useAuth.getState()).toMatchObject({
    user: undefined,
    token: undefined,
    loginStatus: 'logout',
    currentRoleList: [],
  });
});

test('a damaged entry leaves the defaults, and a stored record replaces the whole default', () => {
  // The JSON breaks off, so parsing it throws and the store stays at its initial state.
  storage.set('APP_USER', '{"state"');
  keep('app-aliyun-params', { param: { owner: 4 } });
  const { auth, push } = start();
  expect(auth.useAuth.getState().loginStatus).toBe('logout');
  // This store merges only at the top level: the stored `param` displaces the default object, and
  // `clientType` and the others are not filled in.
  expect(push.usePushStore.getState().param).toEqual({ owner: 4 });
});

test('the end of a login leaves nothing on the phone, and no token for a later write', () => {
  const { auth, push, resetLogin, cookies } = start();
  const clearCookies = jest.spyOn(cookies, 'clearAll');
  auth.useAuth.getState().signIn({ shUserId: 1 });
  auth.useAuth.getState().setToken('t');
  push.usePushStore.getState().updateParams({ thirdDeviceId: 'd' });
  storage.set('other', 'x');
  resetLogin();
  expect(['APP_USER', 'app-aliyun-params', 'other'].map(storage.getString)).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect(clearCookies).toHaveBeenCalled();
  // Each change writes the whole login again, so a token left in memory would return to the phone
  // here.
  auth.useAuth.getState().setLogined('logout');
  expect(storage.getString('APP_USER')).not.toContain('"t"');
});

test('who logs out on a full phone is not logged in again at the next start', async () => {
  const { auth, resetLogin } = start();
  auth.useAuth.getState().signIn({ shUserId: 1 });
  auth.useAuth.getState().setLogined('login');
  await onFullPhone(resetLogin);
  expect(start().auth.useAuth.getState()).toMatchObject({ user: undefined, loginStatus: 'logout' });
});

test.each([
  [true, true],
  [{ a: [1] }, { a: [1] }],
  [false, null],
  [0, null],
  ['', null],
])('%j is read back as %j', (value, read) => {
  setItem('key', value);
  expect(getItem('key')).toEqual(read);
});
