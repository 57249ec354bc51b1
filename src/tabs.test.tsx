/*
 * Opens the tab navigator with the shop's home and task screens against a played service and a
 * clock that the tests set, and checks which paths are asked for when the user returns, changes
 * tabs or taps a notification. `openInTheEvening` brings the app to the same start and gives
 * `ask`, which empties the list of requests as it reads it. So each `ask()` tells what the steps
 * since the last one have caused, and a test must call it before a step that it wants to see
 * alone.
 */
import { act, screen } from '@testing-library/react-native';
import { logInForEach } from '../jest/login';
import { navigation, openScreens } from '../jest/screens';
import { playServices } from '../jest/services';
import { press, settle } from '../jest/user';
import { Shop } from './home/shop/Shop';
import { host as appState } from './platform/appState/index.web';
import { cookies } from './platform/cookies';
import { Task } from './schedule/shopTask/Task';
import { screens } from './screens';
import { openNotification } from './shell/push/openNotification';
import { ShellScreensProvider } from './shell/routes/shellScreens';
import { TabNavigator } from './shell/tabs/TabNavigator';

const takings = '/qv-api/common/performance/dashboard/v2/realtimeTotalQuantity';
const tasks = '/qv-api/selfTaskCenter';

const shop = { shopId: '1001', shopName: '南京东路店' };
logInForEach({
  user: { shUserId: 1 },
  token: 'token',
  currentShopInfo: shop,
  currentRole: { roleId: 1, roleCategory: '2' },
  currentPrivilege: ['$app$shop$home$business$data', '$app$selftask'],
});

const Tabs = () => (
  <ShellScreensProvider value={{ ...screens, ShopHome: () => Shop, ShopTask: () => Task }}>
    <TabNavigator />
  </ShellScreensProvider>
);

/** A shop's tabs, both seen on an evening, the tasks last. Gives what was asked for since the last look. */
const openInTheEvening = async (answer: (path: string) => object = () => ({ code: 200 })) => {
  // Set before the screens open, so that what they load first dates from 20:00.
  jest.setSystemTime(new Date('2040-12-31T20:00:00'));
  const sent = playServices(({ path }) => answer(path));
  openScreens({ Main: Tabs, License: '证照' }, [{ name: 'Main' }]);
  await settle();
  await press('任务');
  const ask = () => sent.splice(0).map(({ path }) => path);
  // This look also uses up the requests of the opening, so a test starts with none.
  expect(ask()).toEqual(expect.arrayContaining([takings, tasks]));
  return ask;
};

/**
 * The clock moves while the app is in the background. Setting it runs no timers, so what is loaded
 * afterwards comes from the return itself.
 */
const comeBack = async (time: string) => {
  act(() => appState.set('background'));
  jest.setSystemTime(new Date(time));
  act(() => appState.set('active'));
  await settle();
};

// The two paths age differently: takings with the day, tasks within a quarter of an hour.
test.each([
  ['on the next day', '2041-01-01T07:00:00', [takings, tasks]],
  ['after a quarter of an hour', '2040-12-31T20:15:00', [tasks]],
  ['after a minute', '2040-12-31T20:01:00', []],
])('who comes back %s finds loaded again what may be old, each once', async (_, time, expected) => {
  const ask = await openInTheEvening();
  await comeBack(time);
  const asked = ask();
  expect(asked.filter((path) => path === takings || path === tasks)).toEqual(expected);
  expect(new Set(asked).size).toBe(asked.length);
});

// 00:10 has a new date and loads once; 02:00 and 03:59 keep that; 07:00 is the morning and loads
// again, which holds until 20:00.
test('takings that were looked at after midnight are the evening’s, and hold until the morning', async () => {
  const ask = await openInTheEvening();
  const loads = [];
  for (const time of ['00:10', '02:00', '03:59', '07:00', '20:00']) {
    await comeBack(`2041-01-01T${time}:00`);
    loads.push(ask().filter((path) => path === takings).length);
  }
  expect(loads).toEqual([1, 0, 0, 1, 0]);
});

test('the tabs wait until the screen above them has gone, and for another tab on a day that has begun', async () => {
  const ask = await openInTheEvening();
  act(() => navigation.navigate('License'));
  await comeBack('2041-01-01T07:00:00');
  expect(ask()).toEqual([]);
  act(() => navigation.goBack());
  await settle();
  expect(ask()).toEqual(expect.arrayContaining([takings, tasks]));

  // The app stays open over midnight here, so only the press on the other tab can set off the
  // loading.
  jest.setSystemTime(new Date('2041-01-02T00:05:00'));
  await press('首页');
  const asked = ask();
  expect(asked).toEqual(expect.arrayContaining([takings, tasks]));
  expect(new Set(asked).size).toBe(asked.length);
  await press('任务');
  expect(ask()).not.toContain(takings);
});

test('a notification loads what a tab has shown before, once, and nothing for a screen that it opens anew', async () => {
  const ask = await openInTheEvening();
  const tap = (url: string) => {
    act(() => {
      openNotification({ actionIdentifier: 'opened', extras: { appJump: 'app', url } }, navigation);
    });
    return settle();
  };
  await tap('License');
  expect(ask()).toEqual([]);
  // `Home` stands twice, as a second tap on the same target has to load again too.
  for (const tab of ['Task', 'Home', 'Home']) {
    await tap(tab);
    const asked = ask();
    expect(asked).toContain(tasks);
    expect(asked).not.toContain(takings);
    expect(new Set(asked).size).toBe(asked.length);
  }
});

test('takings that could not be loaded come when another tab is opened, or the app again', async () => {
  let isDown = true;
  const ask = await openInTheEvening((path) =>
    isDown && path === takings
      ? new Response('<html>请登录</html>', { headers: { 'Content-Type': 'text/html' } })
      : { code: 200, data: path === takings ? { estimatedRevenue: 1234 } : undefined },
  );
  // After one minute nothing would be old yet, so takings are asked for only because they failed.
  await comeBack('2040-12-31T20:01:00');
  expect(ask().filter((path) => path === takings)).toHaveLength(1);
  isDown = false;
  await press('首页');
  expect(screen.getByText('1234')).toBeOnTheScreen();
  expect(ask().filter((path) => path === takings)).toHaveLength(1);
});

test('who comes back finds a task overdue whose time has run out meanwhile', async () => {
  // The service gives the same record both times, so the mark comes from comparing the deadline
  // with the clock.
  const task = { taskFlag: 'ROUTINE', taskUserId: 5, taskStatus: 1, taskDeadline: '2040-12-31T22:00:00' };
  await openInTheEvening((path) => ({
    code: 200,
    data: path === tasks ? { selfTaskCenterDetailDtoList: [task] } : undefined,
  }));
  expect(screen.queryByText('逾期')).toBeNull();
  await comeBack('2040-12-31T22:30:00');
  expect(screen.getByText('逾期')).toBeOnTheScreen();
});

test('companion pages know the login for a week from the last day on which the app was open', async () => {
  const set = jest.spyOn(cookies, 'set').mockResolvedValue();
  await openInTheEvening();
  // Drops the call made on opening; the one looked for belongs to the return.
  set.mockClear();
  await comeBack('2041-01-06T07:00:00');
  // Seven days after 07:00 on 6 January is 07:00 on the 13th, which is 23:00 GMT on the 12th where
  // clocks are eight hours ahead.
  expect(set).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ expires: 'Sat, 12 Jan 2041 23:00:00 GMT' }),
  );
});
