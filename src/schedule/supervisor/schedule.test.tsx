import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { decrypt } from '@/shell/crypt';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import type { ShopPatrol, ShopPatrols } from './cards/shopPatrols';
import { SupervisorScheduleScreen } from './SupervisorScheduleScreen';

const patrol = (id: number, more?: Partial<ShopPatrol>): ShopPatrol => ({
  id,
  taskName: `巡检${id}`,
  taskType: 'NORMAL',
  displayStatus: 'NOT_READY',
  mustCheck: false,
  signType: 'SIGN_IN',
  hasSigned: false,
  selectionCompleted: true,
  selectorNumber: 0,
  ...more,
});

/** What the services answer with. */
const service: {
  items: ShopPatrol[];
  shop: ShopPatrols;
  counts: object;
  rights: object;
  apply: () => unknown;
  /** The user's own applications. */
  own: object[];
  config: () => unknown;
} = {
  items: [],
  shop: {},
  counts: {},
  rights: {},
  apply: () => ({ code: 200 }),
  own: [],
  config: () => null,
};

const answer = ({ path }: SentRequest) => {
  const groups = [
    { taskResponse: [{ appStatisticTaskType: 'PATROL_TASK', ...service.shop, items: service.items }] },
  ];
  if (path.endsWith('/transfer-application/create')) return service.apply();
  if (path.endsWith('/config/all')) return service.config();
  if (path.endsWith('/list/me')) return { code: 200, data: service.own };
  if (path.endsWith('has-apply-select-transfer')) return { code: 200, data: service.rights };
  if (path.endsWith('inspector-by-user')) return { code: 200, data: [{ userId: 4, nickName: '陈晨' }] };
  if (path.endsWith('/task/count/sum')) return { code: 200, data: service.counts };
  if (path.endsWith('/task/list')) return { code: 200, data: { list: groups } };
  if (path.endsWith('/task/list/uncomplate')) return { code: 200, data: groups };
  return { code: 200 };
};

const screens = {
  Task: SupervisorScheduleScreen,
  SupervisorSignIn: '签到页',
  TransferPersonnelSelect: '选人页',
  WebView: '网页',
};

const open = async (params?: object, loadRights?: () => unknown) => {
  const sent = playServices((request) =>
    loadRights && request.path.endsWith('has-apply-select-transfer') ? loadRights() : answer(request),
  );
  openScreens(screens, [{ name: 'Task', params }]);
  await settle();
  return (end: string) => sent.filter(({ path }) => path.endsWith(end));
};
const onTop = () => navigation.getCurrentRoute();

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  Object.assign(service, {
    items: [patrol(1)],
    shop: { shopId: '1001', shopName: '南京东路店' },
    counts: { dayPatrolTaskCount: 120, patrolFirstReviewCount: 4, unfinishedTaskCount: 150 },
    rights: { hasTransfer: true },
    apply: () => ({ code: 200 }),
    own: [],
    config: () => ({ code: 200 }),
  });
  useGray.setState({ isGrayUser: false });
  useSystemConfigStore.setState({ config: { MUST_CHECK_IN: '0' } });
  // A user of its own for every test, so that none finds what another has loaded.
  useAuth.setState({
    user: { shUserId: Math.random() },
    currentRole: { roleId: 1, roleCategory: '1' },
    currentPrivilege: ['$app$patroltask', 'app$report$PatrolFirstAwaitComment'],
  });
});

test('the way that leads to the schedule chooses the kind of tasks, each time anew', async () => {
  const sent = await open({ queryType: 'ONLY_PATROL_TASK' });
  expect(screen.getByText('今日任务 (99+)')).toBeOnTheScreen();
  expect(screen.getByText('待办任务 (150)')).toBeOnTheScreen();
  expect(screen.queryByText('常规任务 (0)')).toBeNull();
  await press('巡检第一待点评 (0)');
  act(() => navigation.navigate('Task', { queryType: 'ONLY_PATROL_TASK' }));
  await settle();
  const kinds = sent('/task/list').map(({ body }) => (body as { queryType: string }).queryType);
  expect(kinds).toEqual(['ONLY_PATROL_TASK', 'ONLY_PATROL_REPORT_FIRST_REVIEW', 'ONLY_PATROL_TASK']);
});

test('users of the newer lists find the older tasks for which they were led here', async () => {
  useGray.setState({ isGrayUser: true });
  const sent = await open();
  expect(screen.getByRole('tab', { name: '今日任务 (新)' })).toBeSelected();
  act(() => navigation.navigate('Task', { queryType: 'ONLY_PATROL_REPORT_FIRST_REVIEW' }));
  await settle();
  expect(screen.getByRole('tab', { name: '今日任务 (99+)' })).toBeSelected();
  expect(sent('/task/list').at(-1)).toMatchObject({
    path: '/qv-api/corp/app/task/list',
    body: { queryType: 'ONLY_PATROL_REPORT_FIRST_REVIEW' },
  });
  await press('今日任务 (新)');
  expect(screen.getByRole('tab', { name: '今日任务 (新)' })).toBeSelected();
  // Both services have this kind, and the home counts those of the main one.
  act(() => navigation.navigate('Task', { queryType: 'ONLY_PATROL_TASK' }));
  await settle();
  expect(screen.getByRole('tab', { name: '今日任务 (99+)' })).toBeSelected();
});

test('all patrols of a shop are signed in together, but not one in transfer, and not too early', async () => {
  service.items = [patrol(1, { displayStatus: 'CREATED', selectorNumber: 3 }), patrol(2), patrol(3)];
  service.shop.startTime = '2099-01-01T00:00:00';
  await open({ queryType: 'ONLY_PATROL_TASK' });
  for (const link of screen.getAllByText('巡店')) fireEvent.press(link);
  await press('签到');
  expect(screen.getByText('任务执行时间未到, 请耐心等待')).toBeOnTheScreen();
  expect(onTop()?.name).toBe('Task');

  service.shop.startTime = undefined;
  await press('待办任务 (150)');
  await press('巡检任务 (0)');
  await press('签到');
  expect(onTop()?.name).toBe('SupervisorSignIn');
  expect(decrypt(String(onTop()?.params))).toEqual({
    shopId: '1001',
    taskId: [2, 3],
    path: 'SupervisorSignIn',
    callBackUrl: '/patrol/shopcheck?taskId=2',
    selectorNumber: 0,
    selectionCompleted: true,
  });
});

test.each<[string, Partial<ShopPatrol>, string, boolean]>([
  ['needs none for itself', { signType: 'SIGN_NEITHER' }, '2', false],
  ['follows a system without sign-in', { signType: 'SYSTEM' }, '0', false],
  ['follows a system with sign-in', { signType: 'SYSTEM' }, '1', true],
  ['is signed in', { signType: 'SYSTEM', hasSigned: true }, '2', false],
  ['is in transfer', { displayStatus: 'CREATED' }, '2', false],
])('whether a patrol has to be signed in that %s', async (_, item, systemSign, isPending) => {
  service.items = [patrol(1, item)];
  useSystemConfigStore.setState({ config: { MUST_CHECK_IN: systemSign } });
  await open({ queryType: 'ONLY_PATROL_TASK' });
  expect(screen.queryAllByText('签到')).toHaveLength(isPending ? 1 : 0);
});

test('a press that came before the system’s rule waits for it, and begins no patrol without the sign-in', async () => {
  service.items = [patrol(1, { signType: 'SYSTEM' })];
  useSystemConfigStore.setState({ config: undefined });
  const replies: (() => object)[] = [
    () => ({ code: 500, message: '服务繁忙' }),
    () => ({ code: 200, data: [{ key: 'MUST_CHECK_IN', value: '1' }] }),
  ];
  service.config = () => delay(9000).then(() => replies.shift()?.());
  await open({ queryType: 'ONLY_PATROL_TASK' });
  for (const _ of [1, 2]) {
    await press('巡店');
    expect(screen.getByText('加载中')).toBeOnTheScreen();
    await settle(10_000);
    expect(onTop()?.name).toBe('Task');
  }
  expect(screen.getByText('签到')).toBeOnTheScreen();
});

const reasonField = () => screen.getByPlaceholderText('请填写申请任务转办的理由，最多150个字');

test('a refused transfer comes back with its reason; an accepted one shows in the list and the counts', async () => {
  service.rights = { hasTransfer: true, hasApplySelectTransfer: true };
  service.apply = () => ({ code: 500, message: '服务繁忙' });
  const sent = await open({ queryType: 'ONLY_PATROL_TASK' });
  await press('转办');
  await press('陈晨');
  await press('确定');
  fireEvent.changeText(reasonField(), '当天请假');
  await press('确认提交', 1500);
  expect(reasonField().props.value).toBe('当天请假');

  service.apply = () => {
    service.items = [patrol(1, { displayStatus: 'CREATED' })];
    service.counts = { dayPatrolTaskCount: 7 };
    return { code: 200 };
  };
  await press('确认提交');
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
  expect(screen.getByText('转办审核中')).toBeOnTheScreen();
  expect(screen.queryByText('转办')).toBeNull();
  expect(screen.getByText('巡检任务 (7)')).toBeOnTheScreen();
  const application = { taskId: 1, newInspector: 4, reason: '当天请假' };
  expect(sent('/create').map(({ body }) => body)).toEqual([application, application]);
});

test('a transfer whose reply was lost is not asked for again', async () => {
  service.apply = () => {
    service.own = [{ id: 8, taskId: 1 }];
    throw new Error('network');
  };
  const sent = await open({ queryType: 'ONLY_PATROL_TASK' });
  await press('转办');
  fireEvent.changeText(reasonField(), '当天请假');
  await press('确认提交');
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
  await settle(1000);
  expect(screen.queryByPlaceholderText(/申请任务转办的理由/)).toBeNull();
  expect(sent('/create')).toHaveLength(1);
});

test('a transfer from the newer lists is counted there, too', async () => {
  useGray.setState({ isGrayUser: true });
  Object.assign(service.shop, { appStatisticTaskType: 'FOOD_SAFETY_TASK' });
  const sent = await open();
  const counted = () => sent('/task/count/sum').filter(({ path }) => path.startsWith('/jx-api/')).length;
  const before = counted();
  await press('转办');
  fireEvent.changeText(reasonField(), '当天请假');
  await press('确认提交');
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
  expect(counted()).toBe(before + 1);
});

test('who gets a diagnosis is chosen among those who are free then', async () => {
  service.rights = {};
  service.items = [
    patrol(1, { taskType: 'DIAGNOSTIC', alarmLevel: 'ORANGE', start: 'a', end: 'b' }),
    patrol(2),
  ];
  await open({ queryType: 'ONLY_PATROL_TASK' });
  // The other patrol takes a right.
  await press('转办');
  expect(onTop()).toMatchObject({
    name: 'TransferPersonnelSelect',
    params: { start: 'a', end: 'b', taskId: 1, filterUserId: useAuth.getState().user?.shUserId },
  });
});

test('whether the user may choose who gets a diagnosis is awaited, also after it could not be loaded', async () => {
  service.items = [patrol(1, { taskType: 'DIAGNOSTIC', alarmLevel: 'RED' })];
  let reply: (answer: unknown) => void = () => {};
  const loading = () => new Promise((resolve) => (reply = resolve));
  const sent = await open({ queryType: 'ONLY_PATROL_TASK' }, loading);
  await press('转办', 0);
  await press('转办');
  expect(onTop()?.name).toBe('Task');
  reply({ code: 500, message: '服务繁忙' });
  await settle(5000);
  expect(screen.queryByPlaceholderText(/申请任务转办的理由/)).toBeNull();
  await press('转办');
  reply({ code: 200, data: { hasApplySelectTransfer: true } });
  await settle();
  expect(onTop()).toMatchObject({ name: 'TransferPersonnelSelect', params: { taskId: 1 } });
  expect(sent('has-apply-select-transfer')).toHaveLength(2);
});

test('a report of progress stays open when a notification leads to another kind of tasks', async () => {
  const routine = { appStatisticTaskType: 'ROUTINES_TASK', taskUserId: 5, taskStatus: 1, scheduleValue: 20 };
  Object.assign(service.shop, routine);
  await open({ queryType: 'ONLY_PATROL_TASK' });
  await press('更新进度');
  const remark = () => screen.getByPlaceholderText(/请填写任务进度说明/);
  fireEvent.changeText(remark(), '左侧已换');
  act(() => navigation.navigate('Task', { queryType: 'ONLY_PATROL_REPORT_FIRST_REVIEW' }));
  await settle();
  expect(screen.getByRole('tab', { name: '巡检第一待点评 (0)' })).toBeSelected();
  expect(remark().props.value).toBe('左侧已换');
});

test('patrols that come into sight later do not ask for the rights again', async () => {
  const sent = await open({ queryType: 'ONLY_PATROL_TASK' });
  await press('巡检第一待点评 (0)');
  expect(screen.getByText('转办')).toBeOnTheScreen();
  expect(sent('has-apply-select-transfer')).toHaveLength(1);
});

test('reports of later pages are shown, whatever assignment they name', async () => {
  playServices((request) => {
    if (!request.path.endsWith('/task/list')) return answer(request);
    const { pageNo: taskId } = request.body as { pageNo: number };
    const report = { appStatisticTaskType: 'SELF_TASK', taskUserId: 0, taskId, shopName: `第${taskId}家店` };
    return { code: 200, data: { list: [{ taskResponse: [report] }] } };
  });
  openScreens(screens, [{ name: 'Task' }]);
  await settle();
  fireEvent(screen.getByText(/第1家店/), 'endReached');
  await settle();
  expect(screen.getByText(/第2家店/)).toBeOnTheScreen();
});
