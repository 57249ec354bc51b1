/*
 * Drives a real HTTPClient against played service replies and watches three outlets: what the
 * caller gets or catches, what the toast says, and what the host bridge receives. The login store
 * outlives a single test, so those that check a token set it first.
 */
import { inspect } from 'node:util';
import { host as bridge } from '@/platform/hostBridge/index.web';
import { settings } from '@/platform/settings';
import { Toast } from '@/ui/components/toast/Toast';
import { playServices } from '../../jest/services';
import { useAuth } from '../login/useAuth';
import { HTTPClient, serviceRoot } from './HTTPClient';

jest.mock('@/ui/components/toast/Toast');

const http = new HTTPClient('http://repair.test/api');
const emitted = jest.fn();
// Subscribed once for all tests: clearing the mocks before each one wipes the recorded calls but
// leaves this listener in place.
bridge.onMessage(emitted);
beforeEach(() => jest.clearAllMocks());

test('a request carries the login of this moment, and its payload comes as it is', async () => {
  useAuth.getState().onSetInitValues({ token: 'first' });
  // Null and 0 are both falsy, so a client that tested the payload for truth would lose them.
  const sent = playServices(({ path }) => ({ code: 200, data: path.endsWith('/none') ? null : 0 }));
  expect(await http.post('/none')).toBeNull();
  useAuth.getState().onSetInitValues({ token: 'second' });
  expect(await http.get('/zero', { params: { shopId: 1 } })).toBe(0);
  expect(sent).toMatchObject([
    { path: '/api/none', body: {} },
    { path: '/api/zero', query: { shopId: '1' } },
  ]);
  expect(sent.map(({ headers }) => headers.get('User-Token'))).toEqual(['first', 'second']);
});

// The third column is the thrown message, the fourth the toast; they differ only in the last row,
// where the toast takes the reply's own message. A 401 inside a body with status 200 counts as an
// ordinary failure, so the host hears nothing.
test.each([
  [{ code: 500, msg: '参数异常:缺少门店' }, 200, '缺少门店', '缺少门店'],
  [{ code: 500, message: '维护中' }, 200, '维护中', '维护中'],
  [{ code: 401 }, 200, '未知异常', '未知异常'],
  ['<title>登录</title>', 200, '网络连接失败，请稍后重试', '网络连接失败，请稍后重试'],
  [{ message: '太忙了' }, 500, '服务异常（500）', '太忙了'],
])('the failure %j under status %d is told and thrown', async (body, status, message, told) => {
  playServices(() => Response.json(body, { status }));
  await expect(http.get('/x')).rejects.toThrow(message);
  expect(Toast).toHaveBeenCalledWith(told);
  expect(emitted).not.toHaveBeenCalled();
});

test.each([401, 403])('status %d tells the host that the login has ended', async (status) => {
  playServices(() => Response.json({ message: '不行' }, { status }));
  await expect(http.get('/x')).rejects.toThrow('当前用户未登录或登录已过期');
  expect(Toast).toHaveBeenCalledWith('当前用户未登录或登录已过期');
  expect(emitted.mock.calls).toEqual([['vorta', 'tokenInvalid', {}]]);
});

test('a failure that the caller handles is not told, and none holds the login', async () => {
  useAuth.getState().onSetInitValues({ token: 'secret' });
  playServices(() => ({ code: 500 }));
  const refused = await http.post('/x', {}, { handleError: false }).catch((error: unknown) => error);
  playServices(() => {
    throw new TypeError('Network request failed');
  });
  const dead = await http.post('/x', {}, { handleError: false }).catch((error: unknown) => error);
  expect(Toast).not.toHaveBeenCalled();
  // By default inspect stops at depth 2; going to 10 also reaches headers nested in an error's
  // request config.
  expect(inspect([refused, dead], { depth: 10 })).not.toContain('secret');
});

// The test host ends in a slash and the others do not, yet each root has exactly one before api.
// An empty environment falls through to production.
test.each([
  ['test', 'http://test.host/api'],
  ['stage', 'http://stage.host/api'],
  ['prod', 'http://production.host/api'],
  ['', 'http://production.host/api'],
])('a build for "%s" asks %s', (env, root) => {
  jest.replaceProperty(settings, 'VORTA_TEST_HOST', 'http://test.host/');
  jest.replaceProperty(settings, 'VORTA_STAGE_HOST', 'http://stage.host');
  jest.replaceProperty(settings, 'VORTA_PRODUCTION_HOST', 'http://production.host');
  expect(serviceRoot(env)).toBe(root);
});
