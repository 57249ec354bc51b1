/*
 * Drives the client against played services, whose recorded requests show what was sent. Failures
 * are followed to the error that the caller catches, the toast and the crash list. The login store
 * is both input and outcome: its token, user and role go into the headers when a request is sent,
 * and a refusal or a late reply is judged by comparing the sent token with the stored one. Only
 * the toast module is mocked here; the store is the real one and starts afresh before each test.
 */
import { inspect } from 'node:util';
import { AxiosError } from 'axios';
import { isInDoubt, isUnanswered, ServerError, UnauthorizedError } from '@/http/errors';
import { host as crashes } from '@/platform/crashReporting/index.web';
import { storage } from '@/platform/keyValueStore/storage';
import { host as network } from '@/platform/network/index.web';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { playServices } from '../../../jest/services';
import { useAuth } from '../stores/useAuth';
import { HTTPClient, http } from './HTTPClient';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

/**
 * Fills what the headers are made of: the first brand's id, 3, becomes Brand-Id, and the token
 * goes into two headers. Tests that change logins pass their own token to tell them apart.
 */
const login = (token = 'token-1') => {
  useAuth.getState().signIn({ shUserId: 7, brandBaseInfos: [{ brandId: 3 }] });
  useAuth.getState().setToken(token);
  useAuth.getState().setLogined('login');
};

/**
 * Must match what `tellFailure` passes, field by field.
 */
const toast = (title: string) => ({ title, position: 'bottom', icon: 'none', duration: 1000 });

// `true` replaces the state instead of merging, so nothing of an earlier login stays. The crash
// list is emptied in place, because the host holds the same array.
beforeEach(() => {
  useAuth.setState(useAuth.getInitialState(), true);
  crashes.errors.length = 0;
});

// The payload is `data || result`: a `data` of 0 falls through to the absent `result` and gives
// undefined, while two nulls end in null. Inside a payload, null fields become undefined and null
// list entries go, so four tags shrink to two.
test.each([
  ['an object in data', { code: 200, data: { id: 1 } }, { id: 1 }],
  ['a list in result', { code: 200, result: [1] }, [1]],
  ['a payload that counts as nothing', { code: 200, data: 0 }, undefined],
  ['no payload', { code: 200, data: null, result: null }, null],
  [
    'fields without a value, and no empty entries of a list',
    { code: 200, data: { rate: null, tags: [null, { name: null }, null, 'a'] } },
    { rate: undefined, tags: [{ name: undefined }, 'a'] },
  ],
])('gives the payload: %s', async (_case, reply, payload) => {
  playServices(() => reply);
  expect(await http.get('/x')).toStrictEqual(payload);
});

// Only the number 200 counts as success; the text '200' does not. A prefix up to the colon is cut
// from the error's message, but the toast keeps it when the text came in `message`. A code of 401
// in a reply with HTTP status 200 is an ordinary failure and leaves the login alone.
test.each([
  [{ code: 500, msg: '参数异常:缺少门店' }, '缺少门店', '缺少门店'],
  [{ code: 500, message: '参数异常:缺少门店' }, '缺少门店', '参数异常:缺少门店'],
  [{ code: 500, msg: '维护中', message: '' }, '维护中', '维护中'],
  [{ code: '200', data: 1 }, '未知异常', '未知异常'],
  [{ code: 401, msg: '请稍后' }, '请稍后', '请稍后'],
])('a reply that is marked as failed is an error: %j', async (reply, message, title) => {
  login();
  playServices(() => reply);
  const failure = await http.get('/x', { rawRes: true }).catch((error) => error);
  expect(failure).toBeInstanceOf(ServerError);
  expect(failure.message).toBe(message);
  expect(failure.response.data).toEqual(reply);
  expect(showToast).toHaveBeenLastCalledWith(toast(title));
  expect(useAuth.getState().loginStatus).toBe('login');
});

// The first request leaves before the login and has no token. The second shows that a relative
// path gets the login under another base address too, that the client's own `tag` overrides the
// caller's, and that a header it does not manage, `shop-id`, passes through.
test('requests carry the login as it is when they are sent', async () => {
  const sent = playServices(() => ({ code: 200 }));
  await http.post('/zk-api/x');
  login();
  useAuth.getState().setCurrentRole({ roleId: 1, roleCategory: '3', roleName: '消杀公司' });
  await new HTTPClient('http://other.test/base/').get('/x', {
    params: { ids: [1, 2] },
    headers: { tag: 'mine', 'shop-id': '9' },
  });
  expect(sent[0]).toMatchObject({ method: 'POST', path: '/zk-api/x', body: {} });
  expect(sent[1]).toMatchObject({ method: 'GET', path: '/base/x' });
  const headers = (names: string[]) => sent.map((request) => names.map((name) => request.headers.get(name)));
  expect(headers(['Authorization', 'User-Token', 'Brand-Id', 'Role-type', 'tag', 'shop-id'])).toEqual([
    [null, null, null, 'CORP', 'gray', null],
    ['token-1', 'token-1', '3', 'DISINFECTION', 'gray', '9'],
  ]);
});

// Without a role or a category the type falls back to CORP, and an unknown category such as '8' is
// sent as it is.
test.each([
  [undefined, 'CORP'],
  [{ roleId: 1 }, 'CORP'],
  [{ roleId: 1, roleCategory: '2' }, 'SHOP'],
  [{ roleId: 1, roleCategory: '3' }, 'SUPPLIER'],
  [{ roleId: 1, roleCategory: '8' }, '8'],
])('role %j is sent as %s', async (role, type) => {
  const sent = playServices(() => ({ code: 200 }));
  useAuth.getState().setCurrentRole(role);
  await http.get('/x');
  expect(sent[0]?.headers.get('Role-type')).toBe(type);
});

// With a failed HTTP status, a 403 in the body refuses the login as well. Turning off error
// handling silences only the toast; the login still ends.
test.each([
  [401, {}],
  [403, {}],
  [500, { code: 403 }],
])('HTTP status %d with %j ends the login, also for a caller that handles errors', async (status, body) => {
  login();
  playServices(() => Response.json(body, { status }));
  jest.mocked(showToast).mockClear();
  await expect(http.get('/x', { handleError: false })).rejects.toBeInstanceOf(UnauthorizedError);
  expect(showToast).not.toHaveBeenCalled();
  expect(useAuth.getState()).toMatchObject({ user: undefined, token: undefined, loginStatus: 'logout' });
  expect(storage.getString('APP_USER')).toBeUndefined();
  // The first refusal has ended the login, so the told case needs a new one.
  login();
  await expect(http.get('/x')).rejects.toBeInstanceOf(UnauthorizedError);
  expect(showToast).toHaveBeenLastCalledWith(toast('当前用户未登录或登录已过期'));
});

test('a request that is under way when its login ends fails at once, and the user is not told', async () => {
  login();
  jest.mocked(showToast).mockClear();
  // This reply never comes, so only the end of the login can settle the call.
  playServices(() => new Promise(() => {}));
  const asked = http.get('/x');
  useAuth.getState().signOut();
  await expect(asked).rejects.toBeInstanceOf(UnauthorizedError);
  expect(showToast).not.toHaveBeenCalled();
});

const lost = () => Promise.reject(new TypeError('Network request failed'));
const page = '<!DOCTYPE html><title>登录</title>';

// The service did answer, but unreadably, so the caller cannot know whether the change was made.
// Such a failure counts as unanswered and in doubt, and is told as a lost connection.
test.each([
  ['the first half of it', '{"code":200,"data":{"id":'],
  ['the page of a Wi-Fi that asks for a login', page],
  ['nothing', null],
])('a change whose reply is %s may have been made', async (_case, answer) => {
  playServices(() => new Response(answer));
  const failure = await http.post('/x').catch((error) => error);
  expect([isInDoubt(failure), isUnanswered(failure)]).toEqual([true, true]);
  expect(showToast).toHaveBeenLastCalledWith(toast('网络连接失败，请稍后重试'));
  expect(crashes.errors).toEqual([failure]);
});

// Only a phone known to be offline that gets no reply rules the change out. With null the state is
// still unknown, and a reply of whatever kind shows that the network was there after all.
test.each([
  ['a phone without a network', false, lost, false],
  ['a phone that has yet to find out', null, lost, true],
  ['a phone that was wrong about its network', false, () => Response.json({}, { status: 502 }), true],
  ['such a phone, with a page for a reply', false, () => new Response(page), true],
])('a change that fails on %s', async (_phone, isConnected, answer, mayBeDone) => {
  network.setConnected(isConnected);
  playServices(answer);
  const failure = await http.post('/x').catch((error: Error) => error);
  // The network state is shared by the whole file, so it is set back for the tests that follow.
  network.setConnected(true);
  expect(isInDoubt(failure)).toBe(mayBeDone);
  expect(showToast).toHaveBeenLastCalledWith(toast((failure as Error).message));
});

test.each([
  ['a refusal', () => Response.json({}, { status: 401 })],
  ['an answer', () => ({ code: 200, data: 'of the first user' })],
])('%s that comes after a new login changes nothing there and is not told', async (_case, reply) => {
  login('old');
  jest.mocked(showToast).mockClear();
  // The login changes while the service is at work on a request sent with 'old'. A 401 for that
  // token must not end the login that holds 'new'.
  playServices(() => {
    useAuth.getState().signOut();
    login('new');
    return reply();
  });
  await expect(http.get('/x')).rejects.toBeInstanceOf(UnauthorizedError);
  expect(useAuth.getState()).toMatchObject({ token: 'new', loginStatus: 'login' });
  expect(showToast).not.toHaveBeenCalled();
});

test('the login goes to the services alone, wherever an address leads', async () => {
  login();
  const sent = playServices(({ path }) =>
    path === '/refused' ? Response.json({}, { status: 401 }) : { code: 200 },
  );
  // The second address has the origin of the first, since the case of the scheme and the default
  // port 80 do not matter. The third differs in its scheme, and the fourth merely begins with the
  // same host name.
  const addresses = [
    'http://services.test/x',
    'HTTP://services.test:80/x',
    'https://services.test/x',
    'http://services.test.evil.test/x',
  ];
  for (const address of addresses) await http.get(address);
  expect(sent.map(({ headers }) => headers.get('Authorization'))).toEqual(['token-1', 'token-1', null, null]);
  expect(sent[3]?.headers.get('User-Token')).toBeNull();
  // A foreign host's 401 says nothing about the app's login, so it stays an ordinary service
  // error.
  await expect(http.get('http://evil.test/refused')).rejects.toThrow('服务异常（401）');
  expect(useAuth.getState().loginStatus).toBe('login');
});

test('a request on a dead connection ends after half a minute, or when its caller says', async () => {
  playServices(() => new Promise(() => {}));
  const ended = jest.fn();
  http.get('/x').catch(({ message }) => ended(message));
  http.post('/x', {}, { timeout: 60_000 }).catch(() => ended('of the caller'));
  // At 30,000 ms only the get has ended; another 30,000 reach the 60,000 that the post asked for.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(ended.mock.calls).toEqual([['网络连接失败，请稍后重试']]);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(ended).toHaveBeenLastCalledWith('of the caller');
});

test('other failures show what the server says, or else the error itself, and hold no secret', async () => {
  login('secret');
  playServices(({ path }) => {
    // As a phone's request fails.
    if (path === '/dead')
      throw Object.assign(new AxiosError('Network Error'), { event: { token: 'secret' } });
    if (path === '/refused') return { code: 500, msg: '密码错误' };
    return Response.json({ message: '维护中' }, { status: 502 });
  });
  await expect(http.post('/x', { password: 'secret' })).rejects.toMatchObject({ response: { status: 502 } });
  expect(showToast).toHaveBeenLastCalledWith(toast('维护中'));
  await expect(http.get('/dead')).rejects.toThrow('网络连接失败');
  expect(showToast).toHaveBeenLastCalledWith(toast('网络连接失败，请稍后重试'));
  await expect(http.post('/refused', { password: 'secret' })).rejects.toThrow('密码错误');
  // The crash list gets the error's own message with the status, though the user was shown the
  // service's text.
  expect(crashes.errors).toMatchObject([
    { message: '服务异常（502）' },
    { message: '网络连接失败，请稍后重试' },
    { message: '密码错误' },
  ]);
  // Token and password are both 'secret', so one search through the nested fields covers both.
  expect(inspect(crashes.errors, { depth: 10 })).not.toContain('secret');
});

// A binary response type skips the unwrapping of `data` and `result`, so the bytes arrive
// untouched.
test('a download gives the file itself', async () => {
  playServices(() => new Response('bytes'));
  const file = await http.get<ArrayBuffer>('/file', { responseType: 'arraybuffer' });
  expect(new TextDecoder().decode(file)).toBe('bytes');
});
