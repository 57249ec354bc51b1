import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { queryClient } from '@/shell/queryClient';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { type ShopVisitParams, sealVisit } from '@/task/visit/shopVisit';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { photoReply, putPhone } from '../../../jest/signing';
import { press, settle } from '../../../jest/user';
import { SupervisorCheckout } from './SupervisorCheckout';
import { SupervisorOptions } from './SupervisorOptions';
import { SupervisorSignIn } from './SupervisorSignIn';

jest.mock('@/platform/camera');
jest.mock('@/platform/objectStorage');

const shop = { shopName: '徐家汇店', latitude: 31.2, longitude: 121.4 };

const shopId = 1001;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  queryClient.clear();
  putPhone(shop);
});

const play = (answer: (request: SentRequest) => unknown = () => undefined) =>
  playServices((request) => {
    const special = answer(request);
    if (special) return special;
    const { path } = request;
    if (path.endsWith('/config/all')) {
      return { code: 200, data: [{ key: 'CHECK_IN_DISTANCE', value: '500' }] };
    }
    if (path.endsWith('/shop/list')) return { code: 200, data: [{ ...shop, shopId: String(shopId) }] };
    return path.includes('/upload/') ? photoReply : { code: 200 };
  });

/** What was sent to the services that sign in and out and take reports. */
const signs = (sent: SentRequest[]) =>
  sent.filter(({ path }) => /sign-|submit/.test(path)).map(({ path, body }) => [path, body]);

const open = async (
  name: 'SupervisorSignIn' | 'SupervisorCheckout' | 'SupervisorOptions',
  visit: ShopVisitParams,
) => {
  const sealed = sealVisit({ shopId, ...visit });
  openScreens(
    {
      Main: '首页',
      PatrolTaskDetailStrategy: '任务详情',
      WebView: '网页',
      SupervisorSignIn,
      SupervisorCheckout,
      SupervisorOptions,
    },
    [{ name: 'Main' }, { name: 'PatrolTaskDetailStrategy' }, { name, params: sealed }],
  );
  await settle();
  return sealed;
};

const routes = () => navigation.getState()?.routes.map(({ name }) => name);
const onTop = () => navigation.getCurrentRoute();

const record = { image: 'photo', lat: 31.2, log: 121.4, distance: 0 };
const newRecord = { ...record, latitude: 31.2, longitude: 121.4 };
const detail = 'PatrolTaskDetailStrategy' as const;

test.each<[string, ShopVisitParams, string, object, string, object?]>([
  [
    'one task of the main service goes back',
    { taskId: 7, selectorNumber: 0 },
    '/qv-api/corp/patrol/task/sign-in',
    { taskId: 7, ...record },
    detail,
  ],
  [
    'several go on in a page, whatever else is named',
    {
      taskId: [7, 8],
      selectionCompleted: true,
      selectorNumber: 3,
      callBackUrl: '/check',
      callNativeBackUrl: detail,
    },
    '/qv-api/corp/patrol/task/sign-in/batch',
    { taskIds: [7, 8], ...record },
    'WebView',
    { url: '/check' },
  ],
  [
    'several of the task service go on in the first task',
    { taskId: [7, 8], isNew: true, callNativeBackUrl: detail, hasReview: true },
    '/jx-api/corp/task/patrol/sign-in/batch',
    { taskIds: [7, 8], ...newRecord },
    detail,
    { taskId: 7, hasReview: true },
  ],
])('a sign-in of %s', async (_, visit, path, body, next, params = {}) => {
  const sent = play();
  await open('SupervisorSignIn', visit);
  expect(screen.getByText(`${shopId} 徐家汇店`)).toBeOnTheScreen();
  await press('拍照签到');
  await press('确定');
  expect(signs(sent)).toEqual([[path, body]]);
  expect(onTop()).toMatchObject({ name: next, params });
});

test.each<[string, object, ShopVisitParams['taskId'], number]>([
  ['is not sent again where it begins the patrol', { signType: 'SIGN_IN' }, 7, 1],
  ['of several is not sent again', { signType: 'SIGN_IN_OUT' }, [7, 8], 1],
  ['is sent again where the patrol may have run before', { signType: 'SIGN_NEITHER' }, 7, 2],
])('a sign-in that was taken without a reply %s', async (_, task, taskId, times) => {
  let taskStatus = 'WAITING_START';
  const sent = play(({ path }) => {
    if (path.endsWith('/base-info')) return { code: 200, data: { ...task, taskStatus } };
    if (!path.includes('/sign-in') || taskStatus === 'RUNNING') return undefined;
    taskStatus = 'RUNNING';
    throw new TypeError('Failed to fetch');
  });
  await open('SupervisorSignIn', { taskId, isNew: true, callNativeBackUrl: detail });
  await press('拍照签到');
  await press('确定');
  if (times > 1) await press('确定');
  expect(signs(sent)).toHaveLength(times);
  expect(onTop()).toMatchObject({ name: detail, params: { taskId: 7 } });
});

test('a sign-in leads to the choice of worksheets with the same visit', async () => {
  play();
  const sealed = await open('SupervisorSignIn', { taskId: 7, isNew: true, selectorNumber: 2 });
  await press('拍照签到');
  await press('确定');
  expect(onTop()).toMatchObject({ name: 'SupervisorOptions', params: sealed });
  expect(routes()).toEqual(['Main', detail, 'SupervisorOptions']);
});

test('who has left during a slow sign-in stays where they are, and their list loads again', async () => {
  const reload = jest.fn();
  RevocationEmit.addListener('refresh', reload);
  const sent = play(({ path }) =>
    path.endsWith('/sign-in') ? delay(3000).then(() => ({ code: 200 })) : undefined,
  );
  await open('SupervisorSignIn', { taskId: 7, callNativeBackUrl: detail });
  await press('拍照签到');
  await press('确定', 0);
  act(() => navigation.goBack());
  expect(reload).not.toHaveBeenCalled();
  await settle(3000);
  expect(signs(sent)).toHaveLength(1);
  expect(routes()).toEqual(['Main', detail]);
  expect(reload).toHaveBeenCalled();
});

test('a refused report is sent again without a second sign-out, and the user returns below the task', async () => {
  const line = { code: 500 };
  const sent = play(({ path }) => (path.endsWith('/submit') ? { ...line } : undefined));
  await open('SupervisorCheckout', {
    taskId: 7,
    isNew: true,
    isSubmitSignOutReport: true,
    notFilledItemHandleType: 'SET_NOT_APPLY',
    anchorPageName: detail,
  });
  await press('拍照签离');
  await press('确定');
  expect(onTop()?.name).toBe('SupervisorCheckout');
  line.code = 200;
  await press('确定');
  const report = { id: 7, taskId: 7, notFilledItemHandleType: 'SET_NOT_APPLY', isNew: true };
  expect(signs(sent)).toEqual([
    ['/jx-api/corp/task/patrol/sign-out', { taskId: 7, ...newRecord }],
    ['/jx-api/corp/task/patrol/submit', report],
    ['/jx-api/corp/task/patrol/submit', report],
  ]);
  expect(routes()).toEqual(['Main']);
});

test('a sign-out that is confirmed again while the first one is under way submits the report once', async () => {
  let answer = (_: unknown) => {};
  const sent = play(({ path }) => path.endsWith('/sign-out') && new Promise((resolve) => (answer = resolve)));
  const visit = { taskId: 7, isNew: true, isSubmitSignOutReport: true, anchorPageName: detail };
  const sealed = await open('SupervisorCheckout', visit);
  await press('拍照签离');
  await press('确定');
  act(() => navigation.goBack());
  act(() => navigation.dispatch(StackActions.push('SupervisorCheckout', sealed)));
  await settle();
  await press('拍照签离');
  await press('确定');
  await act(async () => answer({ code: 200 }));
  expect(signs(sent).map(([path]) => path)).toEqual([
    '/jx-api/corp/task/patrol/sign-out',
    '/jx-api/corp/task/patrol/submit',
  ]);
  expect(routes()).toEqual(['Main']);
});

test('a sign-out and its report that were taken without a reply are not sent again', async () => {
  const task: Record<string, string> = { reportStatus: 'WAITING_SUBMIT' };
  const sent = play(({ path }) => {
    if (path.endsWith('/base-info')) return { code: 200, data: { taskId: 7, ...task } };
    if (!/sign-out|submit/.test(path)) return undefined;
    Object.assign(
      task,
      path.endsWith('/submit') ? { reportStatus: 'WAITING_CONFIRM' } : { leaveTime: '9:00' },
    );
    throw new TypeError('Failed to fetch');
  });
  await open('SupervisorCheckout', {
    taskId: 7,
    isNew: true,
    isSubmitSignOutReport: true,
    anchorPageName: detail,
  });
  await press('拍照签离');
  await press('确定');
  expect(signs(sent).map(([path]) => path)).toEqual([
    '/jx-api/corp/task/patrol/sign-out',
    '/jx-api/corp/task/patrol/submit',
  ]);
  expect(routes()).toEqual(['Main']);
});

test('without a radius nobody is near enough', async () => {
  putPhone({ ...shop, latitude: 31.201 });
  play(({ path }) =>
    path.endsWith('/config/all') ? { code: 200, data: [{ key: 'CHECK_IN_DISTANCE', value: '' }] } : undefined,
  );
  await open('SupervisorSignIn', { taskId: 7 });
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
});

test('a shop that could not be loaded does not look as if it were far away', async () => {
  const line = { code: 500 };
  play(({ path }) => (path.endsWith('/shop/list') && line.code === 500 ? { ...line } : undefined));
  await open('SupervisorSignIn', { taskId: 7 });
  expect(screen.queryByText('当前位置超出签到范围')).toBeNull();
  line.code = 200;
  await press('重新加载');
  expect(screen.getByText('已进入签到范围')).toBeOnTheScreen();
});

describe('the choice of worksheets', () => {
  const isChoice = ({ path }: SentRequest) => /choose|update/.test(path);
  const sheet = (workSheetId: string, must: boolean) => ({
    workSheetId,
    worksheetSheetName: `表${workSheetId}`,
    workSheetName: `旧表${workSheetId}`,
    must,
    selectorSwitch: must,
  });
  const sheets = [sheet('1', true), sheet('2', true), sheet('3', true), sheet('4', false)];
  const playSheets = () =>
    play(({ path }) => {
      if (path.endsWith('sign-task-item-select-list')) return { code: 200, data: { workSheetList: sheets } };
      return path.endsWith('selectorSheetList') ? { code: 200, data: sheets } : undefined;
    });

  test('as many as wanted are sent once, and the first task opens', async () => {
    const sent = playSheets();
    const visit = { isGrayUser: true, selectorNumber: '2', callNativeBackUrl: detail };
    await open('SupervisorOptions', { taskId: [shopId, 8], ...visit });
    for (const name of ['表1', '表2', '表3']) await press(name);
    await press('去巡店', 1500);
    expect(sent.filter(isChoice)).toEqual([]);
    await press('表1');
    await press('去巡店', 0);
    await press('去巡店', 1500);
    expect(sent.filter(isChoice).map(({ body }) => body)).toEqual([
      { taskId: shopId, selectWorkSheetIds: [2, 3] },
    ]);
    expect(onTop()).toMatchObject({ name: detail, params: { taskId: shopId } });
    expect(routes()).toHaveLength(3);
  });

  test.each([true, false])(
    'one that was taken without a reply is not sent again (%s)',
    async (isGrayUser) => {
      let isTaken = false;
      const sent = play((request) => {
        const left = sheets.map((each) => ({ ...each, must: !isTaken, selectorSwitch: !isTaken }));
        if (request.path.endsWith('sign-task-item-select-list')) {
          return { code: 200, data: { workSheetList: left } };
        }
        if (request.path.endsWith('selectorSheetList')) return { code: 200, data: left };
        if (!isChoice(request)) return undefined;
        isTaken = true;
        throw new TypeError('Failed to fetch');
      });
      await open('SupervisorOptions', {
        taskId: 7,
        isGrayUser,
        selectorNumber: 1,
        callNativeBackUrl: detail,
      });
      await press(isGrayUser ? '表1' : '旧表1');
      await press('去巡店', 1500);
      expect(sent.filter(isChoice)).toHaveLength(1);
      expect(onTop()).toMatchObject({ name: detail, params: { taskId: 7 } });
    },
  );

  test('one whose answer came while the user was elsewhere leads on at the next press', async () => {
    const sent = play((request) => {
      if (request.path.endsWith('selectorSheetList')) return { code: 200, data: sheets };
      if (!isChoice(request)) return undefined;
      return delay(3000).then(() => ({ code: 200 }));
    });
    await open('SupervisorOptions', { taskId: 9, selectorNumber: 1, callNativeBackUrl: detail });
    await press('旧表1');
    await press('去巡店', 1500);
    act(() => navigation.navigate('WebView'));
    await settle(3000);
    act(() => navigation.goBack());
    await press('去巡店', 1500);
    expect(sent.filter(isChoice)).toHaveLength(1);
    expect(onTop()?.name).toBe(detail);
  });

  test('without a task nothing is asked, nor offered to be loaded again', async () => {
    const sent = playSheets();
    await open('SupervisorOptions', {});
    expect(screen.getByText('检查表加载失败')).toBeOnTheScreen();
    expect(screen.queryByText('重新加载')).toBeNull();
    expect(sent).toEqual([]);
  });

  test('each service shows its own worksheets of the same task', async () => {
    playSheets();
    await open('SupervisorOptions', { taskId: 5, isGrayUser: true, selectorNumber: 1 });
    expect(screen.getByText('表1')).toBeOnTheScreen();
    await open('SupervisorOptions', { taskId: 5, selectorNumber: 1 });
    expect(screen.getByText('旧表1')).toBeOnTheScreen();
    expect(screen.getByText('以下为必须执行的表')).toBeOnTheScreen();
  });
});
