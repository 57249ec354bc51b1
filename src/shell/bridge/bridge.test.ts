import { NativeMange } from './NativeMange';
import { NavigationModule } from './NavigationModule';
import { traversalRoutes } from './traversalRoutes';
import { type BridgeNavigation, disposeResult } from './types';
import { webviewRefPlugin } from './WebViewPlugin';

const tabs = { routeNames: ['Home', 'Task'], routes: [{ name: 'Home', state: { routeNames: ['Inner'] } }] };
const root = { routeNames: ['Main', 'WebView'], routes: [{ name: 'Main', state: tabs }] };

const screenIn = (state?: object) => {
  const calls: unknown[] = [];
  const record =
    (name: string) =>
    (...args: unknown[]) => {
      calls.push([name, ...args]);
    };
  const navigation: BridgeNavigation = {
    navigate: record('navigate'),
    goBack: record('goBack'),
    dispatch: record('dispatch'),
    reset: record('reset'),
    setOptions: record('setOptions'),
    getParent: () => (state ? { getState: () => state } : undefined),
  };
  return { navigation, calls };
};

const setUp = () => {
  const bridge = new NativeMange();
  const sent: { callbackFnId?: number; result?: unknown }[] = [];
  const page = {
    current: { postMessage: (text: string) => sent.push(JSON.parse(text)), goBack() {}, reload() {} },
  };
  const say = async (message: unknown, screen = screenIn()) => {
    const text = typeof message === 'string' ? message : JSON.stringify(message);
    bridge.handleWebviewMessage(text, page, screen.navigation);
    await new Promise(process.nextTick);
    return sent.at(-1);
  };
  const call = (module: string, method: string, params?: unknown, screen = screenIn()) =>
    say({ __KEY__: 'REQUEST', callbackFnId: 7, module, method, params }, screen);
  return { bridge, sent, say, call };
};

const ok = (data?: unknown) => JSON.parse(JSON.stringify(disposeResult(true, data)));
const refused = (message: string) => disposeResult(false, null, message);

test.each([
  ['commons', 'version', undefined, ok('1.0.14')],
  ['commons', 'ready', undefined, ok()],
  ['commons', 'getMethods', undefined, ['canIUse', 'version']],
  ['commons', 'canIUse', { module: 'commons', method: 'ready' }, refused('方法不存在')],
  ['commons', 'canIUse', { module: 'navigator', method: 'push' }, ok('ok')],
  ['commons', 'canIUse', { module: 'x', method: 'y' }, refused('模块不存在')],
  ['unknown', 'x', undefined, refused('模块不存在')],
  ['commons', 'x', undefined, refused('方法不存在')],
  ['commons', 'constructor', undefined, refused('方法不存在')],
  ['navigator', 'bind', undefined, refused('方法不存在')],
  ['navigator', 'getAllowRoutes', undefined, ok([])],
  ['navigator', 'redirect', { pathname: 'Main' }, refused('Main 路径不允许重定向')],
  ['navigator', 'canIGoto', { routePath: 'Main' }, refused('Main 路由不存在')],
])('%s.%s(%j)', async (module, method, params, result) => {
  expect(await setUp().call(module, method, params)).toEqual({
    __KEY__: 'RESPONSE',
    callbackFnId: 7,
    result,
  });
});

test('what is no request is ignored, and an operation without a result is answered without one', async () => {
  const { bridge, say, call, sent } = setUp();
  const log = jest.spyOn(console, 'log').mockImplementation();
  for (const message of ['text', 'null', '[1,2]', { __KEY__: 'RESPONSE' }, { __KEY__: 'REQUEST' }])
    await say(message);
  const own = {
    name: 'own',
    offers: ['quiet', 'loud'],
    quiet() {},
    loud: () => Promise.reject(new Error('no')),
    secret: () => 'secret',
  };
  bridge.register(own);
  bridge.register({ name: 'own', offers: [] });
  await call('own', 'loud');
  expect(sent).toEqual([]);
  expect(log).toHaveBeenCalledTimes(2);
  expect(await call('own', 'quiet')).toEqual({ __KEY__: 'RESPONSE', callbackFnId: 7 });
  expect(await call('own', 'secret')).toMatchObject({ result: refused('方法不存在') });
});

test('a page cannot give its screen what would end the app', async () => {
  const { bridge, call } = setUp();
  bridge.register(new NavigationModule());
  const screen = screenIn();
  const sound = { headerTintColor: 'red', animation: 'fade' };
  const odd = {
    sheetInitialDetentIndex: 7,
    scrollEdgeEffects: null,
    presentation: 'window',
    headerBlurEffect: 'fog',
    headerSearchBarOptions: { placement: 'left' },
    headerLeft: '返回',
    headerTitle: {},
  };
  await call('navigation', 'setOptions', { ...sound, ...odd }, screen);
  expect(screen.calls).toEqual([['setOptions', { headerShown: true, ...sound }]]);
});

test('each page moves and titles its own screen', async () => {
  const { call } = setUp();
  const a = screenIn(root);
  const b = screenIn(root);
  await call('header', 'setNavbar', { title: 'A' }, a);
  await call('header', 'setNavbar', { title: 'B', headerShown: false }, b);
  await call('navigator', 'push', { pathname: 'Notice', title: '上一页', message: { id: 1, name: null } }, b);
  expect(a.calls).toEqual([['setOptions', { headerShown: true, title: 'A' }]]);
  expect(b.calls).toEqual([
    ['setOptions', { headerShown: false, title: 'B' }],
    ['navigate', 'Notice', { message: { id: 1 } }],
    ['setOptions', { headerShown: true, title: '上一页' }],
  ]);
});

test('a tab may redirect to the routes of the first two levels', async () => {
  expect(traversalRoutes(root).map(({ routePath, level }) => `${level} ${routePath}`)).toEqual([
    '1 Main',
    '1 WebView',
    '2 Home',
    '2 Task',
    '3 Inner',
  ]);
  const { call } = setUp();
  const screen = screenIn(root);
  expect(await call('navigator', 'redirect', { pathname: 'Inner' }, screen)).toMatchObject({
    result: refused('Inner 路径不允许重定向'),
  });
  await call('navigator', 'redirect', { pathname: 'Task', message: { key: 'x' } }, screen);
  expect(screen.calls).toEqual([['reset', { index: 0, routes: [{ name: 'Task', params: { key: 'x' } }] }]]);
});

test('the page beneath takes over when the upper one closes', () => {
  const pageOf = () => ({ postMessage() {}, goBack() {}, reload() {} });
  const [lower, upper] = [pageOf(), pageOf()];
  const handle = webviewRefPlugin.getWebViewRef();
  const detachLower = webviewRefPlugin.attach(lower);
  const detachUpper = webviewRefPlugin.attach(upper);
  expect(handle.current).toBe(upper);
  detachUpper();
  expect(handle.current).toBe(lower);
  detachLower();
  expect(handle.current).toBeNull();
});
