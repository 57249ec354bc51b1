import { delay } from 'es-toolkit';
import { encrypt } from '../crypt';
import { http } from '../http/HTTPClient';
import { FaceModule } from './FaceModule';

const param = encrypt({ shopId: 'S1', path: 'SupervisorSignIn' });

const gate = async (brand: boolean, config: object[], shop: boolean, isFocused = true) => {
  jest.spyOn(http, 'get').mockImplementation(async (path) => (path.includes('config/all') ? config : brand));
  const post = jest.spyOn(http, 'post').mockResolvedValue({ data: { data: shop } });
  const navigate = jest.fn();
  const module = new FaceModule();
  module.initNavigation({ navigate, goBack() {}, dispatch() {}, reset() {}, isFocused: () => isFocused });
  await module.navigateTo({ param });
  expect(post).toHaveBeenCalledWith(
    '/qv-api/corp/ali/faceBody/isGrayEnable',
    { shopId: 'S1' },
    { rawRes: true },
  );
  return navigate.mock.calls;
};

const on = [{ key: 'FACE_BODY_CHECK_IN', value: '1' }];
const face = [['Face', { param, path: 'SupervisorSignIn' }]];
const visit = [['SupervisorSignIn', param]];

test.each([
  ['everything is on', true, on, true, face],
  ['the brand is off', false, on, true, visit],
  ['the configuration is off', true, [{ key: 'FACE_BODY_CHECK_IN', value: '0' }], true, visit],
  ['the configuration says nothing', true, [], true, visit],
  ['the shop takes no part', true, on, false, visit],
])('a visit when %s', async (_, brand, config, shop, opened) => {
  expect(await gate(brand, config, shop)).toEqual(opened);
});

test('a gate that answers late opens nothing over the screen where the user has gone', async () => {
  expect(await gate(true, on, true, false)).toEqual([]);
});

test('of two visits that wait at the gate, the one pressed last opens', async () => {
  jest.spyOn(http, 'get').mockImplementation(() => delay(1000).then(() => on));
  jest.spyOn(http, 'post').mockResolvedValue({ data: { data: true } });
  const navigate = jest.fn();
  const module = new FaceModule();
  module.initNavigation({ navigate, goBack() {}, dispatch() {}, reset() {} });
  const other = encrypt({ shopId: 'S2', path: 'SupervisorSignIn' });
  for (const pressed of [param, other]) {
    module.navigateTo({ param: pressed });
    await jest.advanceTimersByTimeAsync(500);
  }
  await jest.runAllTimersAsync();
  expect(navigate.mock.calls).toEqual([['Face', { param: other, path: 'SupervisorSignIn' }]]);
});

test('a gate without parameters, or with ones that nobody sealed, opens nothing', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const get = jest.spyOn(http, 'get').mockClear();
  const navigate = jest.fn();
  const module = new FaceModule();
  await module.navigateTo({ param });
  module.initNavigation({ navigate, goBack() {}, dispatch() {}, reset() {} });
  await module.navigateTo();
  await module.navigateTo({ param: 'abcd' });
  expect(get).not.toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
});
