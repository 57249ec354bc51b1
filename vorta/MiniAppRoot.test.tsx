// biome-ignore lint/style/noRestrictedImports: shows whatever a screen is given.
import { useRoute } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { host as bridge } from '@/platform/hostBridge/index.web';
import { storage } from '@/platform/keyValueStore/storage';
import { phone } from '@/platform/phone/index.web';
import { host as push } from '@/platform/push/index.web';
import { onFullPhone } from '../jest/fullPhone';
import { settle } from '../jest/user';
import { useAuth } from './login/useAuth';
import { MiniAppRoot } from './MiniAppRoot';

/** Stands for every screen: it draws its route and parameters. */
const MockScreen = () => {
  // Draws "name {json}", so a route without parameters reads "home {}" and the tests can match
  // screen and parameters in one text.
  const { name, params } = useRoute();
  return <Text>{`${name} ${JSON.stringify(params ?? {})}`}</Text>;
};
// The real routes keep their names and other properties; only the way to their component is
// replaced. The mock may be hoisted above MockScreen because that name is read when getComponent
// is called, not when the factory runs.
jest.mock('./navigation/routes', () => {
  const { routes } = jest.requireActual('./navigation/routes');
  return { routes: routes.map((route: object) => Object.assign(route, { getComponent: () => MockScreen })) };
});

/**
 * One listener serves the whole file, so its calls pile up until `start` clears them.
 */
const emitted = jest.fn();
bridge.onMessage(emitted);

/**
 * The calls are cleared before the render, since the run status is emitted during it.
 */
const start = async (routerName?: string) => {
  emitted.mockClear();
  render(<MiniAppRoot routerName={routerName} />);
  await settle();
};

const stored = (state: object) => storage.set('APP_USER', JSON.stringify({ state, version: 0 }));

// An unknown route falls back to home but keeps its parameters, and values stay text: `id=12`
// arrives as "12", not as a number.
test.each([
  [undefined, 'home {}'],
  ['audit-list', 'audit-list {}'],
  ['nowhere?a=1', 'home {"a":"1"}'],
  ['work-order-detail?id=12&quit=true', 'work-order-detail {"id":"12","quit":"true"}'],
])('a start with %s opens %s', async (routerName, shown) => {
  await start(routerName);
  expect(screen.getByText(shown)).toBeTruthy();
});

test.each([
  [
    { token: 't', currentShopInfo: { shopId: 7, shopName: '店' } },
    { token: 't', shopId: 7, shopName: '店' },
  ],
  [{ token: 't' }, { token: 't', shopId: undefined, shopName: undefined }],
  [undefined, { token: undefined, shopId: undefined, shopName: undefined }],
])('the login %j of the main app is taken over, whatever an earlier start held', async (login, expected) => {
  // Old values fill all three fields first. The expected `undefined` is compared as well, so a
  // shop 1 left over from here would fail the test.
  useAuth.getState().onSetInitValues({ token: 'old', shopId: 1, shopName: '旧店' });
  if (login) stored(login);
  else storage.set('APP_USER', 'no JSON');
  await start();
  expect(useAuth.getState()).toMatchObject(expected);
  expect(emitted).toHaveBeenCalledWith('vorta', 'vorta_run_status', {});
});

test('it starts on a full phone, too', async () => {
  stored({ token: 'full' });
  await onFullPhone(start);
  expect(screen.getByText('home {}')).toBeTruthy();
  expect(useAuth.getState().token).toBe('full');
});

test('an iPhone opens tapped notifications here, each bill in a screen of its own, or hands them to the host', async () => {
  phone.os = 'ios';
  await start();
  const tap = (extras?: object) => act(() => push.send({ actionIdentifier: 'opened', extras }));
  // These three must leave home in place: an unknown route, a jump without a url, and a
  // notification that was received but not tapped.
  tap({ appJump: 'vorta', url: 'nowhere?id=1' });
  tap({ appJump: 'vorta' });
  act(() =>
    push.send({ actionIdentifier: 'received', extras: { appJump: 'vorta', url: 'acceptance?id=8' } }),
  );
  expect(screen.getByText('home {}')).toBeTruthy();
  tap({ appJump: 'vorta', url: 'acceptance?id=7' });
  expect(screen.getByText('acceptance {"id":"7"}')).toBeTruthy();
  // Two taps on bill 8 must give one screen, while bill 7 keeps its own beneath.
  tap({ appJump: 'vorta', url: 'acceptance?id=8' });
  tap({ appJump: 'vorta', url: 'acceptance?id=8' });
  // Covered screens count as hidden, so without this option the query would miss bill 7.
  const opened = screen.getAllByText(/^acceptance/, { includeHiddenElements: true });
  expect(opened.map(({ children }) => children)).toEqual([
    ['acceptance {"id":"7"}'],
    ['acceptance {"id":"8"}'],
  ]);
  tap({ appJump: 'h5', url: '/x', params: '{}' });
  expect(emitted).toHaveBeenLastCalledWith('vorta', 'navigation', { appJump: 'h5', url: '/x', params: '{}' });
  // A tap without extras still reaches the host, as an empty object.
  tap();
  expect(emitted).toHaveBeenLastCalledWith('vorta', 'navigation', {});
});
