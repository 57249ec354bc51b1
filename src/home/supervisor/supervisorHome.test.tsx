/*
 * Opens the supervisor's home in a navigator among placeholder screens, answers its requests from
 * a table of path endings, and checks what is drawn, where a press leads and which requests go
 * out. A test sets its answers and stores before `open`, since the home asks as soon as it is
 * drawn. After that it changes privileges, clock or route and lets the screen settle before
 * looking again. The array that `play` returns keeps growing with the requests, so tests that
 * count them mark or empty it first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { Home } from './Home';
import { homeTaskTypes } from './homeTaskTypes';

const page = '$app$supervisor$home';

let user = 0;
beforeEach(() => {
  // The hour matters to the tests that move the clock later: one stays within this day and then
  // passes midnight, another goes on to 11:00.
  jest.setSystemTime(new Date('2027-01-02T09:00:00'));
  // A user of its own for every test, so that none finds what another has loaded.
  user += 1;
  useAuth.setState({ user: { shUserId: user } });
  useAuth.setState({ currentRole: { roleId: 1, roleCategory: '1' }, currentPrivilege: [page] });
});
// Lets work still under way end before the next test changes the user and the stores.
afterEach(async () => {
  await settle();
});

/**
 * The first entry whose key ends the path wins, so a key may be as short as the last word of a
 * path. A path that no key fits still succeeds, with `data` undefined, so a test names only the
 * answers it is about.
 */
const play = (answers: Record<string, unknown>) =>
  playServices(({ path }) => {
    const [, data] = Object.entries(answers).find(([end]) => path.endsWith(end)) ?? [];
    return { code: 200, data };
  });

const open = async () => {
  openScreens({ Main: Home, Task: '日程', Organization: '别处', Notice: '通知' }, [{ name: 'Main' }]);
  await settle();
};

const counts = {
  daySelfTaskCount: 120,
  daySelfTaskShopCount: 3,
  patrolTodayFirstReviewCount: 5,
  dayDisinfectionTaskCount: 40,
};

// One answer serves all three steps, and only the privileges change: the sum is 5, then 40, then
// 120, which is drawn as 99+ because it is above 99. A kind without its privilege is neither
// counted nor shown.
test('the sum counts what the current role may see', async () => {
  play({ '/task/count/sum': counts });
  const { PermissionEnum } = homeTaskTypes;
  useAuth.setState({ currentPrivilege: [page, PermissionEnum.巡检第一待点评] });
  await open();
  expect(screen.getByText('您有5项待处理任务未完成，请及时处理')).toBeOnTheScreen();
  expect(screen.queryByLabelText(/消杀任务/)).toBeNull();

  act(() => useAuth.setState({ currentPrivilege: [page, PermissionEnum.消杀任务] }));
  expect(screen.getByText('您有40项待处理任务未完成，请及时处理')).toBeOnTheScreen();
  act(() => useAuth.setState({ currentPrivilege: [page, PermissionEnum.自检待点评] }));
  expect(screen.getByText('您有99+项待处理任务未完成，请及时处理')).toBeOnTheScreen();
  expect(screen.getByText('门店数')).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('自检待点评 99+项待处理'));
  expect(navigation.getCurrentRoute()?.params).toEqual({ queryType: 'ONLY_SELF_TASK' });
});

// `all` is taken out before any privilege is set and read again after each change, so its
// `permission` must follow the store and not keep a first result. Leaving out a single code is
// enough to turn it false.
test('all kinds together take all their privileges', () => {
  const [all] = homeTaskTypes.dayTaskTypes;
  const codes = homeTaskTypes.dayTaskTypes.flatMap(({ title }) =>
    title === '全部' ? [] : homeTaskTypes.PermissionEnum[title as '消杀任务'],
  );
  useAuth.setState({ currentPrivilege: codes });
  expect(all?.permission).toBe(true);
  useAuth.setState({ currentPrivilege: codes.slice(1) });
  expect(all?.permission).toBe(false);
});

// What counts is the calendar day, not 24 hours: closed at 09:00, the reminder is still away at
// 23:59 and is back two minutes later, at 00:01.
test('a closed reminder stays away, and asks for nothing, until the next day', async () => {
  const shops = [1, 2, 3].map((id) => ({ shopId: `100${id}`, shopName: `${id}店` }));
  const sent = play({ '/expired-alert': shops, '/food-safety/shops': shops.slice(0, 2) });
  await open();
  // Three shops are sent but only two are named; the six dots stand for the rest.
  expect(screen.getByText(/^门店1001 1店, 1002 2店\.{6}需要更新证照/)).toBeOnTheScreen();
  expect(screen.getByText(/^10011店, 10022店的食安稽核/)).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('关闭证照更新提醒'));
  expect(screen.queryByText('证照更新提醒')).toBeNull();

  // Takes the focus from the home and gives it back, then counts the alert requests sent since
  // `before`, so those of the first opening stay out of the result.
  const comeBack = async () => {
    const before = sent.length;
    act(() => navigation.navigate('Organization'));
    act(() => navigation.goBack());
    await settle();
    return sent.slice(before).filter(({ path }) => path.endsWith('/expired-alert')).length;
  };
  jest.setSystemTime(new Date('2027-01-02T23:59:00'));
  expect(await comeBack()).toBe(0);
  expect(screen.queryByText('证照更新提醒')).toBeNull();
  jest.setSystemTime(new Date('2027-01-03T00:01:00'));
  expect(await comeBack()).toBe(1);
  expect(screen.getByText('证照更新提醒')).toBeOnTheScreen();
});

// A count of 0 and a count that never came both hide their row or block. This label gives the
// exact 150, unlike the ones that stop at 99+.
test('blocks without anything that waits stay away, and so do rows', async () => {
  play({ '/arrive-shop/statistics': { taskPendingCount: 150 }, getApproveTaskCount: 0 });
  await open();
  expect(screen.getAllByText('食安稽核到店辅导任务')).toHaveLength(2);
  expect(screen.getByLabelText('食安稽核到店辅导任务 150项待处理')).toBeOnTheScreen();
  expect(screen.queryByText('执行时段确认')).toBeNull();
  expect(screen.queryByText('人脸审核待办')).toBeNull();
  expect(screen.queryByText('转办合集')).toBeNull();
});

// The numbers are chosen so that one service alone would fail the test: 60 and 40 make 100, shown
// as 99+, where either would be shown as it is. In the same way the messages, 1 and 2, make 3. One
// average comes as a number and the other as a text, and both must be drawn as 85.50.
test('with the newer features both services have their say', async () => {
  useGray.setState({ isGrayUser: true });
  const week = { begin: '2026-12-21', end: '2026-12-27', avgScore: 85.5 };
  play({
    '/qv-api/corp/app/rectification/task/count': 60,
    '/jx-api/corp/app/rectification/task': { totalCount: 40 },
    '/qv-api/corp/diagnostic/period/current/statistics': week,
    '/jx-api/corp/diagnostic/period/current/statistics': {
      ...week,
      avgScore: '85.5',
      alarmCountVOS: [{ alarmLevel: 'RED', count: 9 }],
    },
    '/unread/num': { unreadTotal: 1 },
    '/message/user/count': 2,
  });
  await open();
  expect(screen.getByLabelText('整改待审核任务 99+项待处理')).toBeOnTheScreen();
  expect(screen.getAllByText('2026/12/21 - 12/27')).toHaveLength(2);
  expect(screen.getAllByText('85.50')).toHaveLength(2);
  expect(screen.getByText('9')).toBeOnTheScreen();
  expect(screen.getByText('3')).toBeOnTheScreen();
  expect(screen.getByText('转办合集')).toBeOnTheScreen();
});

test.each([
  ['最新消息', true],
  ['查看详情', true],
  ['最新消息', false],
])(
  'right after a start “%s” waits for the system’s rules, whether they come or not',
  async (button, hasCome) => {
    // Without a stored config the home has to wait for the answer, as it does right after a start.
    useSystemConfigStore.setState({ config: undefined });
    // The value names this test's own user, so a reply that arrives makes `isGrayUser` true; the
    // failed one must leave it false and still let the press go through.
    const config = hasCome ? { code: 200, data: [{ key: 'GRAY_USER', value: String(user) }] } : { code: 500 };
    playServices(({ path }) =>
      path.endsWith('config/all') ? delay(9000).then(() => config) : { code: 200 },
    );
    await open();
    await press(button);
    // The reply is held back for 9 seconds, so the press must not have led anywhere yet. The 20
    // seconds that follow cover the delay.
    expect(navigation.getCurrentRoute()?.name).toBe('Main');
    await settle(20_000);
    expect(navigation.getCurrentRoute()).toMatchObject({ name: 'Notice', params: { isGrayUser: hasCome } });
  },
);

// The end date has to be worked out for each request. If it were fixed at the opening, the second
// request would still carry 9 o'clock and miss whatever came in since.
test('rectifications are counted up to the moment at which the user comes back', async () => {
  useGray.setState({ isGrayUser: true });
  const sent = play({ '/jx-api/corp/app/rectification/task': { totalCount: 4 } });
  await open();
  jest.setSystemTime(new Date('2027-01-02T11:00:00'));
  act(() => navigation.navigate('Organization'));
  act(() => navigation.goBack());
  await settle();
  const ends = sent.flatMap(({ path, body }) =>
    path === '/jx-api/corp/app/rectification/task' ? (body as { endDate: string }).endDate : [],
  );
  // With no request at all the empty text gives an invalid date, whose hour is NaN, so the check
  // below fails with a readable comparison.
  const later = new Date(ends.at(-1) ?? '');
  expect([ends.length, later.getHours()]).toEqual([2, 11]);
});

test('what waits is counted anew, once, when a task has changed while the home is in front', async () => {
  useGray.setState({ isGrayUser: true });
  const sent = play({});
  await open();
  const change = async () => {
    // Emptied in place, because the played services go on adding to this same array.
    sent.length = 0;
    // `void` drops what `emit` returns, as `act` would treat a returned promise as work to wait
    // for.
    act(() => void RevocationEmit.emit('refresh'));
    await settle();
    return sent.map(({ path }) => path.split('/').slice(-2).join('/'));
  };
  const counted = await change();
  for (const count of ['count/sum', 'transfer/count', 'arrive-shop/statistics'])
    expect(counted.filter((path) => path === count)).toHaveLength(1);
  // With another screen in front the same event must send nothing; coming back to the home counts
  // anew anyway.
  act(() => navigation.navigate('Organization'));
  expect(await change()).toEqual([]);
});

// The refusal has to come before any loading: not one request may go out.
test('the page takes a privilege of its own', async () => {
  const sent = play({});
  useAuth.setState({ currentPrivilege: [] });
  await open();
  expect(screen.getByText('无权限访问')).toBeOnTheScreen();
  expect(screen.queryByText('退出登录')).toBeNull();
  expect(sent).toEqual([]);
});
