/*
 * Runs the whole shop home against played services and a set clock. Each test opens the screen
 * through `open`, lets time pass with `settle`, and then looks at the texts, the requests sent or
 * the stores. The variable `shop` is shared: it goes up before each test and again wherever a test
 * switches shops, so the answers tell shops apart by id.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { host as appState } from '@/platform/appState/index.web';
import { host } from '@/platform/hostBridge/index.web';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { useEstimatedRevenue } from './dataBoard/useEstimatedRevenue';
import { Shop } from './Shop';

const sentTo = (sent: SentRequest[], end: string) => sent.filter(({ path }) => path.endsWith(end));

/**
 * The first test gets shop 3001, since the number is raised before use.
 */
let shop = 3000;
beforeEach(() => {
  // The dates in the tests below are chosen around this morning.
  jest.setSystemTime(new Date('2027-01-02T09:00:00'));
  // A shop of its own for every test, so that none finds what another has loaded.
  shop += 1;
  useAuth.setState({
    token: 'token',
    currentShopInfo: { shopId: String(shop), shopName: '南京东路店' },
    currentRole: { roleId: 1, roleCategory: '2' },
    currentPrivilege: ['$app$shop$home$diagnosis$weekly$report'],
  });
});
afterEach(async () => {
  await settle();
});

/** Answers by the end of a path; everything else is empty. */
const play = (answers: Record<string, (request: SentRequest) => unknown>) =>
  playServices(async (request) => {
    // The first matching end wins, in the order the answers are written. Without a match `answer`
    // is undefined and the reply carries no data.
    const [, answer] = Object.entries(answers).find(([end]) => request.path.endsWith(end)) ?? [];
    return { code: 200, data: await answer?.(request) };
  });

const open = async () => {
  openScreens({ Main: Shop, Organization: '别处', DiagnosisDetail: '诊断' }, [{ name: 'Main' }]);
  await settle();
};

const materials = (...names: string[]) => names.map((name) => ({ id: name, name, productName: name }));

// Once the first row goes, the next one takes its place under the finger, and a late tap would hit
// it.
test('the second tap of a double tap discards no material that has moved up', async () => {
  let left = materials('生菜', '酱料');
  const sent = play({
    '/validity/list': () => left,
    '/validity/check': ({ body }) => {
      // The service forgets the material, so the list that is loaded afterwards is shorter too.
      left = left.filter(({ id }) => id !== (body as { data: string }).data);
    },
  });
  await open();
  await settle(500);
  fireEvent.press(screen.getByText('生菜'));
  await press('生菜', 0);
  expect(screen.queryByText('生菜')).toBeNull();
  // No time has passed since the last tap, so this one still belongs to the double tap and must
  // send nothing.
  await press('酱料', 0);
  expect(sentTo(sent, '/validity/check').map(({ body }) => body)).toEqual([{ data: '生菜' }]);

  // After half a second a tap counts again; it discards the last material, and the block goes with
  // it.
  await settle(500);
  await press('酱料');
  expect(screen.queryByText('食品过期提醒')).toBeNull();
});

test('a discarded material is gone, though the list cannot be loaded again', async () => {
  let isDown = false;
  playServices(({ path }) => {
    if (isDown) return { code: 500, message: '服务繁忙' };
    // The check itself still succeeds, but it brings the service down: the reload that follows
    // gets code 500. The row can therefore vanish only because it was taken out of the list
    // already held.
    isDown = path.endsWith('/validity/check');
    return { code: 200, data: path.endsWith('/validity/list') ? materials('生菜', '酱料') : undefined };
  });
  await open();
  await settle(500);
  await press('生菜');
  expect(screen.queryByText('生菜')).toBeNull();
  expect(screen.getByText('酱料')).toBeOnTheScreen();
});

test('a material that was discarded though the reply was lost is not offered again', async () => {
  let left = materials('生菜', '酱料');
  play({
    '/validity/list': () => left,
    '/validity/check': () => {
      // The material is discarded before the error is thrown, as when the connection breaks on the
      // way back. Only loading the list again can show that the first row is gone.
      left = left.slice(1);
      throw new TypeError('Failed to fetch');
    },
  });
  await open();
  await settle(500);
  await press('生菜');
  expect(screen.queryByText('生菜')).toBeNull();
  expect(screen.getByText('酱料')).toBeOnTheScreen();
});

test('three unopened materials show until the user asks for all', async () => {
  play({ '/period/pageList': () => ({ data: materials('甲', '乙', '丙', '丁') }) });
  await open();
  // The opened materials got an empty answer, so their block is absent while the unopened ones
  // show.
  expect(screen.queryByText('已开封物料')).toBeNull();
  expect(screen.queryByText('丁')).toBeNull();
  fireEvent.press(screen.getByText('点击查看更多'));
  expect(screen.getByText('丁')).toBeOnTheScreen();
  expect(screen.getByText('收起')).toBeOnTheScreen();
});

test('other screens find the takings that are shown, and none of another shop', async () => {
  // Replaces the privileges set before each test, as this one is about the business data.
  useAuth.setState({ currentPrivilege: ['$app$shop$home$business$data'] });
  const takings = { estimatedRevenue: 1234, dataUpdateTime: '2027-01-02 08:30:00' };
  play({
    // For any other shop the answer takes a second, so its takings are still unknown when the last
    // line looks.
    realtimeTotalQuantity: ({ body }) =>
      (body as { shopCode: string }).shopCode === first ? takings : delay(1000),
  });
  // Must be set before the screen opens, because the answer above reads it at the first request,
  // and before `shop` is raised, because it stands for the former shop.
  const first = String(shop);
  await open();
  // The service calls the time `dataUpdateTime`, the store `dateUpdateTime`.
  const shown = { estimatedRevenue: 1234, dateUpdateTime: '2027-01-02 08:30:00' };
  expect(useEstimatedRevenue.getState()).toMatchObject(shown);
  shop += 1;
  await act(async () =>
    useAuth.setState({ currentShopInfo: { shopId: String(shop), shopName: '徐家汇店' } }),
  );
  expect(useEstimatedRevenue.getState().estimatedRevenue).toBeUndefined();
});

test('a slow check opens the repair app once, and not over another screen', async () => {
  // Stands in for the host and collects what the app tells it.
  const told = jest.fn();
  const end = host.onMessage(told);
  const sent = play({ verifyBetaAccess: () => delay(2000) });
  await open();
  const tap = () => fireEvent.press(screen.getByText('门店报修'));
  // Both taps fall within the two seconds of the check, so one request and one message are
  // expected.
  tap();
  tap();
  await settle(2000);
  expect(sentTo(sent, 'verifyBetaAccess')).toHaveLength(1);
  const payload = { token: 'token', currentShopInfo: useAuth.getState().currentShopInfo, fromPath: 'Home' };
  expect(told.mock.calls).toEqual([['qv_didozivur', 'route', payload]]);

  // The user leaves after one of the two seconds. The check ends while another screen is in front,
  // and the count of messages stays at one.
  tap();
  await settle(1000);
  act(() => navigation.navigate('Organization'));
  await settle(2000);
  expect(told).toHaveBeenCalledTimes(1);

  act(() => navigation.goBack());
  tap();
  await settle(1000);
  // This time the home stays in front, but the shop changes halfway through the check, so its
  // result concerns a shop no longer chosen.
  shop += 1;
  act(() => useAuth.setState({ currentShopInfo: { shopId: String(shop), shopName: '徐家汇店' } }));
  await settle(2000);
  expect(told).toHaveBeenCalledTimes(1);
  // Stops listening, so later tests do not reach this mock.
  end();
});

test('a reminder that was closed comes back on the next day, also when the home was never left', async () => {
  const sent = play({
    '/food-safety/exist': () => ({ data: true }),
    '/license/alerts': () => [{ alarmType: 'CONTRACT', localDate: '2027-01-02' }],
  });
  await open();
  await settle(500);
  // Closes only the rectification card; the licence card stays open to show that its text follows
  // the date.
  await press(screen.getByLabelText('关闭整改超时提醒'));
  // Empties the list in place, since the services go on adding to this same array.
  sent.length = 0;
  // Moves the clock and then brings the app to the front, without any change of screen.
  const comeBack = async (time: string) => {
    jest.setSystemTime(new Date(time));
    act(() => appState.set('active'));
    await settle();
  };
  // Still the day of closing: nothing is asked again and the card stays away. The contract's last
  // day is today, so it counts as about to expire.
  await comeBack('2027-01-02T23:59:00');
  expect(sentTo(sent, '/food-safety/exist')).toEqual([]);
  expect(screen.queryByText('整改超时提醒')).toBeNull();
  expect(screen.getByText(/合同即将到期/)).toBeOnTheScreen();
  // Seven hours into the next day the closed card is back, and the same contract of 2 January now
  // reads as expired.
  await comeBack('2027-01-03T07:00:00');
  expect(screen.getByText('整改超时提醒')).toBeOnTheScreen();
  expect(screen.getByText(/合同过期/)).toBeOnTheScreen();
});

test('nothing unread is told of until it is known', async () => {
  let isCounted = false;
  // Until `isCounted` is set the reply comes after a second and holds nothing.
  play({ '/unread/num': () => (isCounted ? { unreadTotal: 2 } : delay(1000)) });
  await open();
  // The text must match in full, so this label would not be found if it already spoke of unread
  // messages.
  expect(screen.getByLabelText('通知')).toBeOnTheScreen();
  isCounted = true;
  await settle(1000);
  // Leaving and coming back makes the home ask for the count again.
  act(() => navigation.navigate('Organization'));
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByLabelText('通知，有未读消息')).toBeOnTheScreen();
});

test('the diagnosis leads to its detail, and stays while another screen lies above', async () => {
  const sent = play({
    'period/current': ({ query }) => ({ id: `week of ${query.shopId}`, level: 'ORANGE', score: 88 }),
  });
  // The service sends more of a shop than the app knows.
  const shopInfo = { id: 5, shopId: String(shop), shopName: '南京东路店' };
  useAuth.setState({ currentShopInfo: shopInfo });
  await open();
  // Finds the diagnosis by its period, a text that starts with 2027 and has a hyphen further on.
  fireEvent.press(screen.getByText(/^2027.*-/));
  // The shop's own `id` of 5 has to stay out, or it could take the place of the diagnosis's `id`
  // in the parameters.
  const { id: _, ...named } = shopInfo;
  expect(navigation.getCurrentRoute()?.params).toEqual({
    id: `week of ${shop}`,
    ...named,
    score: 88,
    isGrayUser: false,
  });
  // The home now lies beneath the detail, where its elements count as hidden, so they are asked
  // for expressly.
  expect(screen.getByText('88', { includeHiddenElements: true })).toBeTruthy();
  // Opening the detail has not made the home load its diagnosis a second time.
  expect(sentTo(sent, 'period/current')).toHaveLength(1);
});

test('a shop is called sound only by a diagnosis that has come', async () => {
  let isRefused = true;
  // Afterwards the service answers 200 without data, which the home reads as no abnormality. The
  // refusal before it must not look the same.
  playServices(({ path }) =>
    isRefused && path.endsWith('period/current') ? { code: 500, message: '服务繁忙' } : { code: 200 },
  );
  await open();
  expect(screen.getByText('诊断周报加载失败')).toBeOnTheScreen();
  expect(screen.queryByText(/无异常/)).toBeNull();
  isRefused = false;
  act(() => navigation.navigate('Organization'));
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText(/无异常/)).toBeOnTheScreen();
});

test('a count of tasks that could not be loaded is not taken for none', async () => {
  playServices(({ path }) => ({ code: path.endsWith('/wait-task/count') ? 500 : 200 }));
  await open();
  expect(screen.getByText('待办任务加载失败')).toBeOnTheScreen();
  // A zero would tell the shop that nothing is left to do.
  expect(screen.queryByText('0')).toBeNull();
});

test('every block follows the shop, and shows nothing of the former one', async () => {
  // Keeps the first shop's id, as `shop` itself moves on below while the answers go on comparing.
  const former = String(shop);
  // The new shop's count is held back for five seconds, so a 7 carried over from the former shop
  // would be noticed.
  const sent = play({
    '/wait-task/count': ({ query }) => (query.shopId === former ? 7 : delay(5000)),
    '/rectification/count': ({ body }) => ((body as { shopId: string }).shopId === former ? 8 : 0),
    '/food-safety/exist': ({ query }) => ({ data: query.shopId === former }),
    '/license/alerts': ({ query }) =>
      query.shopId === former ? [{ alarmType: 'CONTRACT', localDate: '2027-01-09' }] : [],
    '/validity/list': ({ query }) => (query.shopId === former ? materials('生菜') : []),
    'period/current': ({ query }) => (query.shopId === former ? { id: 1, level: 'RED', score: 61 } : {}),
    '/banner/query': ({ query }) => (query.shopId === former ? [{ id: 1, title: '甲店公告' }] : []),
  });
  await open();
  // One text for each block that the former shop fills.
  const texts = ['7', '8', '整改超时提醒', '证照更新提醒', '生菜', '61', '甲店公告'];
  // Some texts occur more than once: the 7 stands both in the pill and in the sentence below it.
  for (const text of texts) expect(screen.getAllByText(text)[0]).toBeOnTheScreen();

  const before = sent.length;
  shop += 1;
  act(() => useAuth.setState({ currentShopInfo: { shopId: String(shop), shopName: '徐家汇店' } }));
  // Checked twice: right after the switch, when old data might linger, and again once replies have
  // come, when they might bring it back.
  for (const text of texts) expect(screen.queryByText(text)).toBeNull();
  await settle();
  for (const text of texts) expect(screen.queryByText(text)).toBeNull();
  const later = sent.slice(before).map(({ path }) => path);
  // Requests under this path do not depend on the shop and need no repeat.
  expect(later.filter((path) => path.startsWith('/jx-api/common'))).toEqual([]);
  // A set drops duplicates, so equal sizes mean that no path was asked twice for the new shop.
  expect(new Set(later).size).toBe(later.length);
});

test('a count that is no number counts nothing', async () => {
  play({ '/rectification/count': () => ({}), '/validity/list': () => materials('生菜') });
  await open();
  await settle(500);
  // Seeing the material proves that the blocks have loaded, so the missing rectification row is
  // not merely late.
  expect(screen.getByText('生菜')).toBeOnTheScreen();
  expect(screen.queryByText('整改任务')).toBeNull();
});
