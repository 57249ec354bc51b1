import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay, noop } from 'es-toolkit';
import { DeviceEventEmitter, Dimensions, VirtualizedList } from 'react-native';
import { host as appState } from '@/platform/appState/index.web';
import { camera } from '@/platform/camera';
import { host as files } from '@/platform/files/index.web';
import { host as back } from '@/platform/hardwareBack/index.web';
import { imageFiles } from '@/platform/imageFiles';
import { objectStorage } from '@/platform/objectStorage';
import { host as scanner } from '@/platform/scanner/index.web';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { CommonGallery } from '@/task/gallery/galleryScreens';
import { strategyTodoTasksKey, useQueryShopTodoTaskTactics } from '@/task/taskApi/shopTacticsApi';
import type { ServiceId } from '@/task/types';
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { leaveOverlaysWith, showOverlaysOf } from '@/ui/components/overlay/showOverlay';
import { navigation, openScreens } from '../../../jest/screens';
import { allowUploads, playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import type { StrategyDetailParams } from '../routes';
import { TaskSituationDescription } from '../situation/TaskSituationDescription';
import type {
  ExamSituation,
  StrategyCheckItem,
  StrategyTaskInfo,
  StrategyWorksheet,
  WorksheetItemSnap,
} from '../task/records';
import { findItem, useStrategyWorksheetsStore } from '../task/useStrategyWorksheetsStore';
import { TaskDetailStrategy } from './TaskDetailStrategy';
import { TaskMiddle } from './TaskMiddle';

jest.mock('@/platform/objectStorage');
jest.mock('@/ui/components/datePickerSheet/showDatePicker');

/** A judgement whose buttons name it. */
const item = (
  id: number,
  more?: Partial<StrategyCheckItem>,
  snap?: WorksheetItemSnap,
): StrategyCheckItem => ({
  id,
  baseTaskId: 7,
  worksheetId: 1,
  itemType: 'SELF',
  accentedTermTags: ['NECESSARY'],
  worksheetItemSnap: JSON.stringify({
    actionType: 'JUDGE',
    normalButtonName: `合格${id}`,
    unqualifiedButtonName: `不合格${id}`,
    ...snap,
  }),
  ...more,
});

const product = item(5, {
  itemType: 'VALIDITY',
  worksheetItemContent: '鸡翅',
  worksheetItemSnap: undefined,
});

const sheet = (
  id: number,
  items: StrategyCheckItem[],
  more?: Partial<StrategyWorksheet>,
): StrategyWorksheet => ({
  id,
  name: `检查表${id}`,
  type: 'SELF',
  selfStatus: 'UN_SUBMITTED',
  data: [{ id, name: `分类${id}`, data: items.map((each) => ({ ...each, worksheetId: id })) }],
  ...more,
});

const passed = { data: { itemJudge: true } };
const refuse = (message: string) => () => ({ code: 400, message });
const slowly = (result?: unknown) => () => delay(3000).then(() => ({ code: 200, result }));

/** A service with one task; `faults` are what happens to the next requests of a path. */
const keepTask = (worksheets: StrategyWorksheet[], info?: Partial<StrategyTaskInfo>) => {
  const faults: Record<string, (() => unknown)[]> = {};
  const sent = playServices(({ path, query }) => {
    const fault = Object.entries(faults)
      .find(([end]) => path.endsWith(end))?.[1]
      .shift();
    if (fault) return fault();
    if (path.endsWith('base-info')) {
      const known = { taskId: Number(query.id), taskStatus: 'RUNNING', reportStatus: 'WAITING_SUBMIT' };
      return { code: 200, result: { ...known, ...info } };
    }
    return { code: 200, result: path.endsWith('worksheet/items') ? { data: worksheets } : true };
  });
  return {
    faults,
    sent,
    posts: () =>
      sent
        .filter(({ method }) => method === 'POST')
        .map(({ path, body }) => [path.split('/').slice(-2).join('/'), body]),
  };
};

/** Answers whoever asks for a date. */
const chooseDate = () =>
  jest.mocked(showDatePicker).mockResolvedValue({
    errMsg: 'showDatePicker:ok',
    confirm: true,
    cancel: false,
    date: new Date(2e12).toISOString(),
  });

const open = async (params?: Partial<StrategyDetailParams>) => {
  openScreens(
    {
      Main: '列表',
      PatrolTaskDetailStrategy: TaskDetailStrategy,
      TaskMiddle,
      TaskSituationDescription,
      CommonGallery,
      SecondSupplierSignOut: '签离',
      TaskDetail: '另一个任务',
    },
    [{ name: 'Main' }, { name: 'PatrolTaskDetailStrategy', params: { taskId: 7, ...params } }],
  );
  await settle();
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState({ user: { shUserId: 1 } });
});
afterEach(async () => {
  await jest.runAllTimersAsync();
  act(resetLogin);
});

test('what is given while a save is slow is saved with it, and a submit waits for all of it', async () => {
  const text = { actionType: 'JUDGE', afterActionType: 'GAP_FILLING', afterActionMethod: 'ALL' } as const;
  const { faults, posts } = keepTask([sheet(1, [item(1, {}, text)])]);
  await open();
  faults['item/save'] = [slowly()];
  await press('合格1');
  fireEvent.changeText(screen.getByPlaceholderText('请填写'), '好');
  fireEvent(screen.getByPlaceholderText('请填写'), 'blur');
  await press('提交', 2000);
  expect(posts()).toHaveLength(1);
  await settle(2000);
  expect(posts().map(([path]) => path)).toEqual([
    'item/save',
    'item/save',
    'worksheet/submit',
    'self/submit',
  ]);
  expect(screen.getByText('提交成功')).toBeTruthy();
  expect(posts()[1]?.[1]).toMatchObject({ id: 1, itemJudge: true, itemRemark: '好' });
  expect(navigation.getCurrentRoute()?.name).toBe('Main');
});

test('after a refused task only the task is sent again, also when it was left meanwhile', async () => {
  const worksheet = sheet(1, [item(1, passed)]);
  const { faults, posts } = keepTask([worksheet]);
  faults['self/submit'] = [refuse('服务器繁忙')];
  await open();
  await press('提交');
  worksheet.selfStatus = 'SUBMITTED';
  act(() => navigation.goBack());
  act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId: 7 }));
  await settle(500);
  await press('提交');
  expect(posts().map(([path]) => path)).toEqual(['worksheet/submit', 'self/submit', 'self/submit']);
});

function OpenTasks() {
  useQueryShopTodoTaskTactics({ queryKey: [strategyTodoTasksKey], params: { shopId: '1001' } });
  return null;
}

const ready = sheet(1, [item(1, passed)]);
const openLacking = () => navigation.navigate('TaskMiddle', { taskId: 7, worksheetId: 1, taskType: 'SELF' });
test.each([
  ['the last submit', 'self/submit', '提交', [ready], noop],
  ['another submit', 'worksheet/submit', '提交，并执行下一份', [ready, sheet(2, [item(2)])], noop],
  ['a submit of what was missing', 'worksheet/submit', '确认', [ready], openLacking],
  [
    'a withdrawal',
    'worksheet/revocation',
    '撤回检查表',
    [{ ...ready, selfStatus: 'SUBMITTED' } as const],
    noop,
  ],
])('a list that was turned to during %s is loaded again once', async (_, path, button, worksheets, begin) => {
  const reload = jest.fn();
  const listener = RevocationEmit.addListener('refresh', reload);
  const { faults, sent } = keepTask(worksheets);
  openScreens({ Main: OpenTasks, PatrolTaskDetailStrategy: TaskDetailStrategy, TaskMiddle }, [
    { name: 'Main' },
    { name: 'PatrolTaskDetailStrategy', params: { taskId: 7 } },
  ]);
  await settle();
  act(begin);
  faults[path] = [slowly()];
  await press(button, 1000);
  act(() => navigation.dispatch(StackActions.popToTop()));
  const loads = () => sent.filter((request) => request.path.endsWith('uncompletedSelfTaskList'));
  expect(loads()).toHaveLength(1);
  await settle(3000);
  expect(loads()).toHaveLength(2);
  expect(reload).toHaveBeenCalledTimes(1);
  listener.remove();
});

test('whoever goes on after a submit of what was missing has the list loaded on the way back alone', async () => {
  const { sent } = keepTask([ready, sheet(2, [item(2)])]);
  openScreens({ Main: OpenTasks, PatrolTaskDetailStrategy: TaskDetailStrategy, TaskMiddle }, [
    { name: 'Main' },
    { name: 'PatrolTaskDetailStrategy', params: { taskId: 7 } },
  ]);
  await settle();
  act(openLacking);
  await press('确认', 1000);
  expect(navigation.getCurrentRoute()?.name).toBe('PatrolTaskDetailStrategy');
  expect(sent.filter(({ path }) => path.endsWith('worksheet/submit'))).toHaveLength(1);
  expect(sent.filter(({ path }) => path.endsWith('uncompletedSelfTaskList'))).toHaveLength(1);
});

test('a submit that is refused after another task was opened leaves that one as it is', async () => {
  const { faults, posts } = keepTask([sheet(1, [item(1, passed)])]);
  await open();
  faults['worksheet/submit'] = [slowly()];
  faults['self/submit'] = [refuse('服务器繁忙')];
  await press('提交', 1000);
  const other = sheet(1, [item(9, { ...passed, baseTaskId: 8 })]);
  faults['worksheet/items'] = [() => ({ code: 200, result: { data: [other] } })];
  act(() => navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId: 8 })));
  await settle(3000);
  expect(posts()).toHaveLength(2);
  expect(useStrategyWorksheetsStore.getState().worksheets[0]?.selfStatus).toBe('UN_SUBMITTED');
});

test('missing answers are asked for, and what is given there counts', async () => {
  const { posts } = keepTask([sheet(1, [item(1), item(2, passed)]), sheet(2, [item(3, passed)])]);
  await open();
  await press('提交，并执行下一份');
  expect(screen.getByText('还有未完成的必检项，请确认后再提交报告')).toBeTruthy();
  await press('去完成');
  expect(navigation.getCurrentRoute()?.name).toBe('TaskMiddle');
  await press('确认');
  expect(screen.getByText('请填写必填项')).toBeTruthy();
  await press(screen.getAllByText('合格1').at(-1));
  act(() => navigation.goBack());
  await press('提交，并执行下一份');
  expect(posts().map(([path]) => path)).toEqual(['item/save', 'worksheet/submit']);
});

test('an answer that a colleague has taken back is listed with what is missing', async () => {
  const worksheets = [sheet(1, [item(1), item(2, passed)])];
  keepTask(worksheets);
  await open();
  act(openLacking);
  await settle(500);
  expect(screen.queryByText('合格2')).toBeNull();
  worksheets[0] = sheet(1, [item(1, passed), item(2)]);
  await press('确认');
  expect(screen.getByText('请填写必填项')).toBeTruthy();
  for (const text of ['合格1', '合格2']) expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  ['answered', sheet(1, [item(1, passed)]), ['worksheet/submit']],
  ['submitted', sheet(1, [item(1, passed)], { selfStatus: 'SUBMITTED' }), []],
])('what a colleague has %s meanwhile is not asked for', async (_, worksheet, paths) => {
  const worksheets = [sheet(1, [item(1)]), sheet(2, [item(2)])];
  const { posts } = keepTask(worksheets);
  await open();
  worksheets[0] = worksheet;
  await press('提交，并执行下一份');
  expect(posts().map(([path]) => path)).toEqual(paths);
  expect(screen.queryByText('还有未完成的必检项，请确认后再提交报告')).toBeNull();
});

test.each([
  ['a refused worksheet', item(1, passed), 'worksheet/submit'],
  ['a refused task', item(1, passed), 'self/submit'],
  ['a look for what is missing', item(1), undefined],
])('a task that a colleague has finished is shown as finished after %s', async (_, given, refused) => {
  const worksheets = [sheet(1, [given])];
  const info: Partial<StrategyTaskInfo> = {};
  const { faults } = keepTask(worksheets, info);
  await open();
  worksheets[0] = sheet(1, [item(1, passed)], { selfStatus: 'SUBMITTED' });
  info.taskStatus = 'COMPLETED';
  if (refused) faults[refused] = [refuse('已提交')];
  await press('提交');
  for (const button of ['提交', '撤回检查表']) expect(screen.queryByText(button)).toBeNull();
  expect(screen.getByText('操作记录')).toBeTruthy();
});

test('who has given missing answers to a task that a colleague has finished is led back to it', async () => {
  const worksheets = [sheet(1, [item(1)])];
  const info: Partial<StrategyTaskInfo> = {};
  const { faults } = keepTask(worksheets, info);
  await open();
  await press('提交');
  await press('去完成');
  await press(screen.getAllByText('合格1').at(-1));
  worksheets[0] = sheet(1, [item(1, passed)], { selfStatus: 'SUBMITTED' });
  info.taskStatus = 'COMPLETED';
  faults['worksheet/submit'] = [refuse('检查表已提交')];
  await press('确认');
  expect(navigation.getCurrentRoute()?.name).toBe('PatrolTaskDetailStrategy');
  expect(screen.getByText('操作记录')).toBeTruthy();
});

test('a worksheet that a colleague has withdrawn meanwhile is shown when the task is refused for it', async () => {
  const worksheets = [sheet(1, [item(1, passed)]), sheet(2, [item(2, passed)], { selfStatus: 'SUBMITTED' })];
  const { faults } = keepTask(worksheets);
  await open();
  faults['worksheet/submit'] = [
    () => {
      worksheets[0] = sheet(1, [item(1, passed)], { selfStatus: 'SUBMITTED' });
      worksheets[1] = sheet(2, [item(2, passed)]);
      return { code: 200, result: true };
    },
  ];
  faults['self/submit'] = [refuse('还有检查表未提交')];
  await press('提交');
  expect(screen.queryByText('提交')).toBeNull();
  await press('检查表2');
  expect(screen.getByText('提交')).toBeTruthy();
});

test('products without a time are no longer missing once their worksheet is submitted', async () => {
  const stock = sheet(2, [{ ...product, data: { validityStatus: 'STOCKOUT' } }], {
    type: 'VALIDITY',
    selfStatus: 'SUBMITTED',
  });
  const { posts } = keepTask([sheet(1, [item(1, passed)]), stock]);
  await open();
  await press('提交');
  expect(posts().map(([path]) => path)).toEqual(['worksheet/submit', 'self/submit']);
});

/** As a notification does that closes the task. */
const closeTask = () =>
  act(() => {
    leaveOverlaysWith('task');
    navigation.goBack();
    showOverlaysOf('list', () => false);
  });

test.each([
  ['turns down', () => press('取消'), 1],
  ['leaves with the task', closeTask, 0],
])('who %s the question why an item fails has it judged so often', async (_, end, saves) => {
  const { posts } = keepTask([sheet(1, [item(1, {}, { unqualifiedReasons: ['过期'] })])]);
  await open();
  await press('不合格1');
  expect(screen.getByText('过期')).toBeTruthy();
  await end();
  await settle(1000);
  expect(posts()).toHaveLength(saves);
});

test('a scan is recorded under the products of the worksheet, and what was judged before survives its reload', async () => {
  const { faults, posts } = keepTask([sheet(1, [item(1)]), sheet(2, [product], { type: 'VALIDITY' })]);
  await open();
  await press('合格1');
  await press('检查表2');
  faults['worksheet/items'] = [refuse('服务器繁忙')];
  act(() =>
    scanner.send(['boomName:鸡翅,expirationTime:2000000000', { boomName: '可乐', expirationTime: 2e9 }]),
  );
  await settle(500);
  expect(posts().at(-1)).toEqual([
    'item-validity/save-batch',
    {
      baseTaskId: 7,
      data: [{ id: 5, baseTaskId: 7, boomName: '鸡翅', expirationTime: '2033-05-18T03:33:20Z' }],
    },
  ]);
  expect(screen.getByText('效期正常')).toBeTruthy();
  expect(findItem(1)?.data?.itemJudge).toBe(true);
});

const waysToRecord: [string, () => unknown][] = [
  ['by a scan', () => act(() => scanner.send([{ boomName: '鸡翅', expirationTime: 2e9 }]))],
  ['by hand', () => press('手动补录')],
];

test.each(waysToRecord)(
  'an expiry time recorded %s has the status that the service gives it',
  async (_, record) => {
    chooseDate();
    const { faults } = keepTask([sheet(1, [product], { type: 'VALIDITY' })]);
    await open();
    const recorded = { expirationTime: '2033-05-18T03:33:20Z', status: 'TODAY_PAST_DUE' as const };
    const worksheets = [sheet(1, [{ ...product, validityDetails: [recorded] }], { type: 'VALIDITY' })];
    faults['worksheet/items'] = [() => ({ code: 200, result: { data: worksheets } })];
    await record();
    await settle(500);
    expect(screen.getByText('今日过期')).toBeTruthy();
    expect(screen.queryByText('效期正常')).toBeNull();
  },
);

test.each(waysToRecord)(
  'an expiry time recorded %s after a colleague has finished the task is refused without a question',
  async (_, record) => {
    chooseDate();
    const worksheets = [sheet(1, [product], { type: 'VALIDITY' })];
    const info: Partial<StrategyTaskInfo> = {};
    const { faults, posts } = keepTask(worksheets, info);
    await open();
    worksheets[0] = sheet(1, [product], { type: 'VALIDITY', selfStatus: 'SUBMITTED' });
    info.taskStatus = 'COMPLETED';
    for (const path of ['item-validity/save', 'save-batch'])
      faults[path] = [refuse('检查表已提交，不能修改')];
    await record();
    await settle(300);
    expect(screen.getByText('检查表已提交，不能修改')).toBeTruthy();
    for (const text of [/重试/, '手动补录', '撤回检查表']) expect(screen.queryByText(text)).toBeNull();
    expect(posts()).toHaveLength(1);
  },
);

test.each([
  [
    'a screen of its own',
    () => navigation.navigate('SecondSupplierSignOut', { taskId: 7, shopId: '1001' }),
    1,
  ],
  ['another task', () => navigation.navigate('TaskDetail', { id: 8 }), 0],
])('below %s a task records so many scans', async (_, cover, records) => {
  const { posts } = keepTask([sheet(1, [product], { type: 'VALIDITY' })]);
  await open();
  act(cover);
  act(() => scanner.send([{ boomName: '鸡翅', expirationTime: 2e9 }]));
  await settle(500);
  expect(posts()).toHaveLength(records);
});

test('who answers after a colleague has submitted the worksheet hears of it once, and goes on with the next', async () => {
  const worksheets = [sheet(1, [item(1)]), sheet(2, [item(2)])];
  const { faults, posts } = keepTask(worksheets);
  await open();
  await press('提交，并执行下一份');
  await press('去完成');
  worksheets[0] = sheet(1, [item(1, passed)], { selfStatus: 'SUBMITTED' });
  faults['item/save'] = [refuse('检查表已提交，不能修改'), refuse('检查表已提交，不能修改')];
  await press(screen.getAllByText('合格1').at(-1));
  await press('确认', 1000);
  expect(screen.getByText('检查表已被他人提交')).toBeTruthy();
  expect(screen.queryByText(/检查表已关闭/)).toBeNull();
  await press('确定');
  expect(navigation.getCurrentRoute()?.name).toBe('PatrolTaskDetailStrategy');
  expect(screen.getByText('合格2')).toBeTruthy();
  expect(posts().map(([path]) => path)).toEqual(['item/save', 'item/save']);
});

test('a screen for missing answers is left when another task has taken the place of its own', async () => {
  const { faults } = keepTask([sheet(1, [item(1)])]);
  await open();
  await press('提交');
  await press('去完成');
  act(() => navigation.navigate('SecondSupplierSignOut', { taskId: 7, shopId: '1001' }));
  faults['worksheet/items'] = [() => ({ code: 200, result: { data: [sheet(3, [item(9)])] } })];
  act(() => navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId: 8 })));
  await settle(500);
  act(() => navigation.goBack());
  await settle(500);
  act(() => navigation.goBack());
  await settle(500);
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'PatrolTaskDetailStrategy',
    params: { taskId: 7 },
  });
});

test('one of two like packages whose picture is refused neither holds up the other nor is taken for it', async () => {
  const worksheet = sheet(1, [product], { type: 'VALIDITY' });
  const { faults, posts } = keepTask([worksheet]);
  await open();
  const like = { boomName: '鸡翅', expirationTime: 2e9 };
  act(() =>
    scanner.send([like, { ...like, url: files.add(new Blob(['a']), 'a.jpg').slice('file://'.length) }]),
  );
  await settle(500);
  expect(screen.getAllByText('效期正常')).toHaveLength(1);
  const recorded = { expirationTime: '2033-05-18T03:33:20Z', status: 'VALID' as const };
  for (const kept of worksheet.data?.[0]?.data ?? []) kept.validityDetails = [recorded];

  allowUploads();
  faults['save-batch'] = [
    () => {
      throw new Error('no network');
    },
  ];
  await press('重试');
  expect(screen.getByText('效期没有保存，是否重试？')).toBeTruthy();
  await press('重试');
  expect(posts().filter(([path]) => path === 'item-validity/save-batch')).toHaveLength(3);
});

test('a photo on its way leaves the other items free, and is asked about when it is not stored', async () => {
  const shot = { uri: '/a.jpg', fileName: 'a.jpg', type: 'image/jpeg', width: 40, height: 30, fileSize: 1 };
  jest.spyOn(camera, 'launchCamera').mockResolvedValue({ assets: [shot] });
  jest.spyOn(imageFiles, 'copy').mockImplementation(async (uri) => uri);
  const upload = jest.mocked(objectStorage).asyncUploadFile;
  upload.mockImplementationOnce(() => new Promise((_, fail) => setTimeout(fail, 3000, new Error('403'))));
  const { faults, posts } = keepTask([sheet(1, [item(1, {}, { actionType: 'PHOTOGRAPH' })])]);
  await open();
  allowUploads();
  faults['common/sts'] = [refuse('服务器繁忙')];
  await press(screen.getByLabelText('添加'));
  await press('相机拍摄', 1000);
  expect(screen.getByText('上传中...')).toBeTruthy();
  expect(screen.queryByText('上传中')).toBeNull();
  await settle(3000);
  faults['gallery/picture'] = [
    () => ({ code: 200, data: { id: 'a', url: '/a', contentType: 'image/jpeg' } }),
  ];
  await press('重试');
  expect(upload.mock.lastCall?.slice(2)).toEqual(['/a.jpg', 'image/jpeg']);
  expect(posts().at(-1)).toMatchObject(['item/save', { itemImages: ['a'] }]);
});

test('a photo that was chosen from the gallery before it arrived is there once', async () => {
  // The gallery's parameters hold a callback.
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const shot = { uri: '/a.jpg', fileName: 'a.jpg', type: 'image/jpeg', width: 40, height: 30, fileSize: 1 };
  jest.spyOn(camera, 'launchCamera').mockResolvedValue({ assets: [shot] });
  jest.spyOn(imageFiles, 'copy').mockImplementation(async (uri) => uri);
  const photo = { id: 'a', name: 'a.jpg', url: 'https://a.test/a', contentType: 'image/jpeg' };
  const { faults, posts } = keepTask([sheet(1, [item(1, {}, { actionType: 'PHOTOGRAPH' })])]);
  faults['gallery/picture'] = [() => delay(9000).then(() => ({ code: 200, data: photo }))];
  faults.gallery = [() => ({ code: 200, data: [photo] })];
  await open();
  allowUploads();
  await press(screen.getByLabelText('添加'));
  await press('相机拍摄', 1000);
  await press(screen.getByLabelText('添加'));
  await press('任务图库');
  await press(screen.getAllByRole('checkbox').at(-1));
  await press('确定');
  expect(findItem(1)?.data?.itemImages).toHaveLength(1);
  await settle(9000);
  expect(screen.queryByText('上传中...')).toBeNull();
  expect(findItem(1)?.data?.itemImages).toHaveLength(1);
  expect(posts().filter(([path]) => path === 'item/save')).toHaveLength(1);
});

test('the back button closes an open search, but not from a screen above it', async () => {
  keepTask([sheet(1, [item(1)])]);
  await open();
  await press('搜索');
  act(() => navigation.navigate('SecondSupplierSignOut', { taskId: 7, shopId: '1001' }));
  await settle(500);
  expect(back.press()).toBe(false);
  act(() => navigation.goBack());
  await settle(500);
  act(() => expect(back.press()).toBe(true));
  expect(screen.queryByPlaceholderText('请输入检查项内容')).toBeNull();
  expect(back.press()).toBe(false);
});

test('a filter and the end of a search lead back to all of the first open worksheet', async () => {
  const [first, second] = [sheet(1, [item(1)]), sheet(2, [item(2)])];
  keepTask([{ ...first, data: [...(first.data ?? []), ...(second.data ?? [])] }, sheet(3, [item(3)])]);
  await open();
  const isChosen = (name: string) => !!screen.queryByRole('tab', { name, selected: true });
  for (const elsewhere of ['分类2(0/1)', '检查表3'])
    for (const back of [['未填项'], ['搜索', '取消']]) {
      await press(elsewhere);
      expect(isChosen(elsewhere)).toBe(true);
      for (const text of back) await press(text);
      expect([isChosen('检查表1'), isChosen('全部(0/2)')]).toEqual([true, true]);
    }
});

test('the tabs of a worksheet list one category, and all of them again', async () => {
  const [first, second] = [sheet(1, [item(1)]), sheet(2, [item(2)])];
  keepTask([{ ...first, data: [...(first.data ?? []), ...(second.data ?? [])] }]);
  await open();
  const listed = () => screen.queryAllByText(/^合格/).map(({ props }) => props.children);
  for (const [tab, items] of [
    ['分类2(0/1)', ['合格2']],
    ['全部(0/2)', ['合格1', '合格2']],
  ] as const) {
    await press(tab);
    expect(listed()).toEqual(items);
  }
});

test('of unfilled items a judged one stays until the user scrolls on, and longer while it is not saved', async () => {
  const { faults } = keepTask([sheet(1, [item(1), item(2), item(3, passed)])]);
  await open();
  await press('未填项');
  expect(screen.queryByText('合格3')).toBeNull();
  faults['item/save'] = [refuse('服务器繁忙')];
  await press('合格1');
  const size = { width: 240, height: 800 };
  const nativeEvent = { contentOffset: { x: 0, y: 20 }, contentSize: size, layoutMeasurement: size };
  const scroll = () => fireEvent.scroll(screen.getByText('分类1'), { nativeEvent });
  scroll();
  expect(screen.getByText('1/3')).toBeTruthy();
  await press('重试');
  expect(screen.getByText('2/3')).toBeTruthy();
  expect(screen.getByText('合格1')).toBeTruthy();
  scroll();
  expect(screen.queryByText('合格1')).toBeNull();
  expect(screen.getByText('合格2')).toBeTruthy();
});

test.each([
  ['leave the room above the keyboard to what is typed, with large letters', 1.3, 0],
  ['stay while something is typed, with letters of the usual size', 1, 1],
])('the facts of a task and the button for its photos %s', async (_, fontScale, count) => {
  const phone = jest.spyOn(Dimensions, 'get').mockReturnValue({ ...Dimensions.get('window'), fontScale });
  keepTask([sheet(1, [item(1)])]);
  await open();
  const facts = () => screen.queryAllByText('任务单号：7');
  const button = () => screen.queryAllByLabelText('任务照片');
  act(() => {
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300, screenY: 500 } });
  });
  for (const found of [facts(), button()]) expect(found).toHaveLength(count);
  act(() => {
    DeviceEventEmitter.emit('keyboardDidHide');
  });
  phone.mockRestore();
  for (const found of [facts(), button()]) expect(found).toHaveLength(1);
});

test('a text that is being typed when its row goes is saved', async () => {
  const { posts } = keepTask([sheet(1, [item(1, {}, { actionType: 'GAP_FILLING' })]), sheet(2, [item(2)])]);
  await open();
  fireEvent.changeText(screen.getByPlaceholderText('请填写'), '175');
  await press('检查表2');
  expect(posts()).toMatchObject([['item/save', { id: 1, itemRemark: '175' }]]);
  await press('检查表1');
  expect(screen.getByDisplayValue('175')).toBeTruthy();
});

test.each([
  ['is saved once its user is back in the task', undefined, '冰箱4度'],
  ['gives way to what a colleague has answered since', '冰箱8度', '冰箱8度'],
])('a text that is being typed when the login ends %s', async (_, answered, shown) => {
  useAuth.setState({ token: 'first' });
  const text = item(1, {}, { actionType: 'GAP_FILLING' });
  const worksheets = [sheet(1, [text])];
  const { posts } = keepTask(worksheets);
  await open();
  fireEvent.changeText(screen.getByPlaceholderText('请填写'), '冰箱4度');
  act(resetLogin);
  screen.unmount();
  await settle(1000);
  expect(posts()).toEqual([]);
  act(() => useAuth.getState().signIn({ shUserId: 1 }));
  if (answered) worksheets[0] = sheet(1, [{ ...text, data: { itemRemark: answered } }]);
  await open();
  await settle(1000);
  expect(posts()).toMatchObject(answered ? [] : [['item/save', { id: 1, itemRemark: '冰箱4度' }]]);
  expect(screen.getByDisplayValue(shown)).toBeTruthy();
});

test.each(['TaskMiddle', 'PatrolTaskDetailStrategy'])(
  'a text that is being typed when %s is left is saved',
  async (name) => {
    const { posts } = keepTask([sheet(1, [item(1, {}, { actionType: 'GAP_FILLING' })])]);
    await open();
    if (name === 'TaskMiddle') {
      await press('提交');
      await press('去完成');
    }
    expect(navigation.getCurrentRoute()?.name).toBe(name);
    fireEvent.changeText(screen.getByPlaceholderText('请填写'), '冰箱4度');
    act(() => navigation.goBack());
    await settle(1000);
    expect(posts()).toMatchObject([['item/save', { id: 1, itemRemark: '冰箱4度' }]]);
  },
);

test('a text that is being typed when the user turns to another app is saved', async () => {
  const { posts } = keepTask([sheet(1, [item(1, {}, { actionType: 'GAP_FILLING' })])]);
  await open();
  fireEvent.changeText(screen.getByPlaceholderText('请填写'), '冰箱4度');
  act(() => appState.set('background'));
  await settle(1000);
  expect(posts()).toMatchObject([['item/save', { id: 1, itemRemark: '冰箱4度' }]]);
  act(() => appState.set('active'));
});

test('a text that is being typed when another task covers it is saved when both are left', async () => {
  const { faults, posts } = keepTask([sheet(1, [item(1, {}, { actionType: 'GAP_FILLING' })])]);
  await open();
  fireEvent.changeText(screen.getByPlaceholderText('请填写'), '冰箱4度');
  faults['worksheet/items'] = [() => ({ code: 200, result: { data: [sheet(3, [item(9)])] } })];
  act(() => navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId: 8 })));
  await settle(500);
  expect(findItem(9)).toBeTruthy();
  act(() => navigation.dispatch(StackActions.popToTop()));
  await settle(1000);
  expect(posts()).toMatchObject([['item/save', { id: 1, itemRemark: '冰箱4度' }]]);
});

test('a product without a date is submitted once its reason is given, and what is typed meanwhile stays', async () => {
  const text = { actionType: 'GAP_FILLING' } as const;
  const { faults, posts } = keepTask([
    sheet(1, [item(1, { accentedTermTags: [] }, text)]),
    sheet(2, [{ ...product, data: { validityStatus: 'NOT_FILLED' } }], { type: 'VALIDITY' }),
  ]);
  await open();
  const field = screen.getByPlaceholderText('请填写');
  fireEvent.changeText(field, 'ab');
  faults['item/save'] = [slowly()];
  fireEvent(field, 'blur');
  await settle(500);
  fireEvent.changeText(field, 'abc');
  await settle(4000);
  expect(screen.getByDisplayValue('abc')).toBeTruthy();
  fireEvent(field, 'blur');
  await press('检查表2');
  await press('提交，并执行下一份');
  await press('确认');
  expect(screen.getByText('请选择缺货和未售')).toBeTruthy();
  expect(posts().map(([path]) => path)).toEqual(['item/save', 'item/save']);
  await press('缺货');
  await press('确认');
  expect(posts().slice(2)).toEqual([
    ['item-validity/update-status', { id: 5, baseTaskId: 7, status: 'STOCKOUT' }],
    ['worksheet/submit', { baseTaskId: 7, worksheetId: 2 }],
  ]);
});

test('a product on a worksheet of items is submitted once its date is entered', async () => {
  chooseDate();
  const { faults, posts } = keepTask([sheet(1, [product])]);
  await open();
  await press('提交');
  await press('去完成');
  await press('确认');
  expect(screen.getByText('请填写必填项')).toBeTruthy();
  const dated = { ...product, validityDetails: [{ expirationTime: '2033-05-18T03:33:20Z' }] };
  faults['worksheet/items'] = [() => ({ code: 200, result: { data: [sheet(1, [dated])] } })];
  await press(screen.getAllByText('手动补录').at(-1));
  await press('确认');
  expect(posts().map(([path]) => path)).toEqual(['item-validity/save', 'worksheet/submit', 'self/submit']);
});

test('an item on a worksheet of products keeps the reason of the product while its judgement is saved', async () => {
  const { faults, posts } = keepTask([sheet(1, [item(1)], { type: 'VALIDITY' })]);
  await open();
  await press('提交');
  faults['item/save'] = [slowly()];
  const judge = async (name: string) => {
    await press(screen.getAllByText(name).at(-1));
  };
  await judge('合格1');
  await press('未售');
  await judge('不合格1');
  await press('确认', 4000);
  expect(posts().at(-3)).toEqual([
    'item/save',
    { id: 1, baseTaskId: 7, itemJudge: false, validityStatus: 'UNSOLD' },
  ]);
  expect(posts().at(-1)?.[0]).toBe('self/submit');
});

const push = async (taskId: ServiceId) => {
  act(() => navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId })));
  await settle(500);
};
/** Opens another task above the one on screen. */
const coverTask = (faults: ReturnType<typeof keepTask>['faults']) => {
  faults['worksheet/items'] = [() => ({ code: 200, result: { data: [sheet(2, [item(2)])] } })];
  return push(8);
};

test('who returns to a task finds at once what a colleague has answered since, when that was loaded above', async () => {
  const worksheets = [sheet(1, [item(1)])];
  const { faults } = keepTask(worksheets);
  await open();
  await press('合格1');
  await coverTask(faults);
  worksheets[0] = sheet(1, [item(1, { data: { itemJudge: false } })]);
  await push('7');
  faults['worksheet/items'] = [slowly(), slowly()];
  for (const _ of [7, 8]) act(() => navigation.goBack());
  await settle(500);
  expect(findItem(1)?.data?.itemJudge).toBe(false);
});

test('who returns to a task keeps what they have answered above it since they withdrew its worksheet', async () => {
  const worksheets = [sheet(1, [item(1)])];
  const { faults } = keepTask(worksheets);
  await open();
  await coverTask(faults);
  worksheets[0] = sheet(1, [item(1)], { selfStatus: 'SUBMITTED' });
  await push(7);
  faults['worksheet/items'] = [refuse('服务器繁忙'), refuse('服务器繁忙')];
  await press('撤回检查表');
  worksheets[0] = sheet(1, [item(1)]);
  faults['item/save'] = [slowly()];
  await press('合格1');
  for (const _ of [7, 8]) act(() => navigation.goBack());
  await settle(500);
  expect(screen.queryByText(/没有保存/)).toBeNull();
  expect(findItem(1)?.data?.itemJudge).toBe(true);
});

test('a task opened once more above itself is being loaded, also when that has just failed below', async () => {
  const { faults } = keepTask([sheet(1, [item(1)])]);
  await open();
  await coverTask(faults);
  faults['worksheet/items'] = [refuse('服务器繁忙')];
  act(() => navigation.goBack());
  await settle();
  faults['worksheet/items'] = [slowly(), slowly()];
  await push('7');
  expect(screen.queryByText('重新加载')).toBeNull();
  expect(screen.queryByText('合格1')).toBeNull();
});

test('a task opened above another one shows nothing of that one, and starts no review of it', async () => {
  const { faults, sent } = keepTask([sheet(1, [item(1)], { reviewTaskId: 11 })]);
  await open();
  faults['worksheet/items'] = [slowly({ data: [sheet(3, [item(9)], { reviewTaskId: 33 })] })];
  const params = { taskId: 8, hasReview: true };
  act(() => navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', params)));
  await settle(2000);
  expect(screen.queryAllByText('分类1')).toHaveLength(0);
  await settle(2000);
  const started = sent.filter(({ path }) => path.endsWith('review/task/start'));
  expect(started.map(({ query }) => query.taskId)).toEqual(['33']);
  act(() => navigation.goBack());
  await settle();
  expect(findItem(1)).toBeTruthy();
});

test.each([
  ['that was sent', { reviewStatus: 'REVIEWED' }, {}],
  ['whose time is over', {}, { reviewExpiredTime: '2020-01-01 00:00:00' }],
] as const)('a review %s is read, not changed', async (_, info, late) => {
  const judgement = item(1, { reviewItemSnap: { type: 'MANUAL_JUDGMENT', normalButtonName: '属实' } });
  keepTask([sheet(1, [judgement], late)], info);
  await open({ hasReview: true });
  expect(screen.getByRole('checkbox', { name: '属实' })).toBeDisabled();
  expect(screen.getByLabelText('点评总结')).toBeDisabled();
});

describe('a review', () => {
  const judgement = item(1, { reviewItemSnap: { type: 'MANUAL_JUDGMENT', normalButtonName: '属实' } });

  test('that was sent on another phone gives up what comes too late', async () => {
    const info: Partial<StrategyTaskInfo> = {};
    const { faults } = keepTask([sheet(1, [judgement])], info);
    await open({ hasReview: true });
    fireEvent.changeText(screen.getByLabelText('点评总结'), '属实');
    info.reviewStatus = 'REVIEWED';
    faults['item/review'] = [refuse('报告已点评'), refuse('报告已点评')];
    await press(screen.getByRole('checkbox', { name: '属实' }));
    await press('预览报告');
    expect(screen.getByText('点评已被他人提交')).toBeTruthy();
    await press('确定');
    expect(screen.getByRole('button', { name: '已点评' })).toBeTruthy();
    expect(screen.queryByText('未保存')).toBeNull();
    expect(screen.getByLabelText('点评总结').props.value).toBe('');
  });

  test('that was sent shows no summary that was only begun here', async () => {
    const info: Partial<StrategyTaskInfo> = {};
    keepTask([sheet(1, [judgement])], info);
    await open({ hasReview: true });
    fireEvent.changeText(screen.getByLabelText('点评总结'), '属实');
    act(() => navigation.goBack());
    info.reviewStatus = 'REVIEWED';
    act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId: 7, hasReview: true }));
    await settle(500);
    expect(screen.getByRole('button', { name: '已点评' })).toBeTruthy();
    expect(screen.getByLabelText('点评总结').props.value).toBe('');
  });

  test('that was just sent keeps showing what was judged, also when it cannot be loaded again', async () => {
    const info: Partial<StrategyTaskInfo> = {};
    const { faults } = keepTask([sheet(1, [judgement])], info);
    await open({ hasReview: true });
    await press(screen.getByRole('checkbox', { name: '属实' }));
    await press('预览报告');
    info.reviewStatus = 'REVIEWED';
    faults['worksheet/items'] = [refuse('服务器繁忙')];
    faults['base-info'] = Array(2).fill(slowly({ taskId: 7, ...info }));
    await press('提交点评', 4000);
    expect(screen.getByRole('button', { name: '已点评' })).toBeTruthy();
    expect(screen.getByRole('checkbox', { name: '属实' })).toBeChecked();
  });

  test('of a patrol that was taken back since leaves its summary to be corrected', async () => {
    const patrol = sheet(1, [item(1, passed)], { type: 'PATROL' });
    const { posts } = keepTask([patrol], { reviewStatus: 'REVIEWED', summary: '良好' });
    await open();
    fireEvent.changeText(screen.getByLabelText('巡检总结'), '一般');
    await press('预览报告');
    expect(posts()).toEqual([['report/summary', { taskId: 7, summary: '一般' }]]);
  });

  const preview = { isPreview: true, hasReview: true, reviewSumUp: '属实' };

  test('that was sent on another phone leaves no preview', async () => {
    const info: Partial<StrategyTaskInfo> = {};
    const { faults } = keepTask([sheet(1, [judgement])], info);
    await open(preview);
    info.reviewStatus = 'REVIEWED';
    faults['corp-summary'] = [refuse('报告已点评')];
    await press('提交点评');
    expect(screen.getByText('点评已被他人提交')).toBeTruthy();
    await press('确定');
    expect(navigation.getCurrentRoute()?.name).toBe('Main');
  });

  test('whose reply was lost is not sent again, nor its summary, which would be refused', async () => {
    const info: Partial<StrategyTaskInfo> = {};
    const { faults, posts } = keepTask([sheet(1, [judgement])], info);
    const lose = () => {
      info.reviewStatus = 'REVIEWED';
      throw new Error('no network');
    };
    await open(preview);
    faults['review-submit'] = [lose];
    faults['base-info'] = [lose];
    await press('提交点评');
    expect(navigation.getCurrentRoute()?.name).toBe('PatrolTaskDetailStrategy');
    await press('提交点评');
    expect(posts().map(([path]) => path)).toEqual(['task/corp-summary', 'task/review-submit']);
    expect(screen.getByText('提交成功')).toBeTruthy();
    expect(navigation.getCurrentRoute()?.name).toBe('Main');
  });
});

describe('what was answered on a dead line', () => {
  const judgement = { reviewItemSnap: { type: 'MANUAL_JUDGMENT', normalButtonName: '属实' } } as const;
  const patrolled = item(1, { itemType: 'PATROL' }, { actionType: undefined, type: 'JUDGE' });

  describe.each([
    ['before', 'worksheet/items'],
    ['after', 'base-info'],
  ])('is given up when the record of its task comes %s the worksheets, and says that it', (_, slow) => {
    test.each<[string, Partial<StrategyTaskInfo>, StrategyWorksheet, string, string]>([
      ['has expired', { taskStatus: 'EXPIRED' }, sheet(1, [item(1)]), 'item/save', '合格1'],
      [
        'awaits its confirmation',
        { taskStatus: 'AUDITING', reportStatus: 'WAITING_CONFIRM' },
        sheet(1, [patrolled], { type: 'PATROL', selfStatus: undefined }),
        'item/save',
        '合格1',
      ],
      [
        'was reviewed',
        { reviewStatus: 'REVIEWED' },
        sheet(1, [item(1, judgement)], { reviewTaskId: 11 }),
        'item/review',
        '属实',
      ],
    ])('%s', async (_case, end, worksheet, path, button) => {
      const params = { taskId: 7, hasReview: path === 'item/review' };
      const info: Partial<StrategyTaskInfo> = {};
      const { faults } = keepTask([worksheet], info);
      await open(params);
      faults[path] = [refuse('服务器繁忙')];
      await press(button);
      expect(screen.getByText('未保存')).toBeTruthy();
      act(() => navigation.goBack());
      await settle(500);
      Object.assign(info, end);
      faults[slow] = [slowly(slow === 'base-info' ? { taskId: 7, ...info } : { data: [worksheet] })];
      act(() => navigation.navigate('PatrolTaskDetailStrategy', params));
      await settle(3500);
      expect(screen.getByText('检查表已关闭，1个检查项没有保存')).toBeTruthy();
      expect(screen.queryByText('未保存')).toBeNull();
      expect(findItem(1)).toMatchObject({ filled: false, reviewed: false });
    });
  });

  test('waits, marked, while its task is being handed over, which may be refused', async () => {
    const info: Partial<StrategyTaskInfo> = {};
    const { faults, posts } = keepTask([sheet(1, [item(1)])], info);
    await open();
    faults['item/save'] = [refuse('服务器繁忙')];
    await press('合格1');
    for (const taskStatus of ['TRANSFER_AUDIT', 'RUNNING'] as const) {
      act(() => navigation.goBack());
      info.taskStatus = taskStatus;
      act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId: 7 }));
      await settle(500);
    }
    await press('重试');
    expect(posts()).toMatchObject(Array(2).fill(['item/save', { id: 1, itemJudge: true }]));
    expect(screen.queryByText('未保存')).toBeNull();
  });
});

test('a review whose time runs out is finished by who is at work on it', async () => {
  const judgement = item(1, { reviewItemSnap: { type: 'MANUAL_JUDGMENT', normalButtonName: '属实' } });
  const reviewExpiredTime = new Date(Date.now() + 1000).toISOString();
  const { posts } = keepTask([sheet(1, [judgement], { reviewExpiredTime })]);
  await open({ hasReview: true });
  await settle(2000);
  await press('属实');
  expect(posts()).toHaveLength(1);
  expect(screen.getByRole('checkbox', { name: '属实' })).toBeEnabled();
  expect(screen.getByText('预览报告')).toBeEnabled();
});

test('a review is sent though the time for one of its worksheets is over', async () => {
  const judgement = item(1, { reviewItemSnap: { type: 'MANUAL_JUDGMENT', normalButtonName: '属实' } });
  const times = ['2020-01-01 00:00:00', new Date(Date.now() + 3.6e6).toISOString()];
  const [first, second] = times.map((reviewExpiredTime) => ({ reviewExpiredTime }));
  const { posts } = keepTask([sheet(1, [judgement], first), sheet(2, [item(2)], second)]);
  await open({ hasReview: true });
  expect(screen.getByText('未按时完成，点评已关闭')).toBeDisabled();
  await press('检查表2');
  await press('预览报告');
  expect(screen.getByText('还有1项必填项未点评，请确认后再提交点评')).toBeTruthy();
  await press('检查表1');
  await press('属实');
  await press('检查表2');
  await press('预览报告', 1000);
  await press('提交点评');
  expect(posts().at(-1)?.[0]).toBe('task/review-submit');
});

describe('the report of a patrol', () => {
  const judged = (id: number, more?: Partial<StrategyCheckItem>) =>
    item(id, { itemType: 'PATROL', accentedTermTags: [], ...more }, { actionType: undefined, type: 'JUDGE' });
  const patrol = (...items: StrategyCheckItem[]) => [
    sheet(1, items, { type: 'PATROL', selfStatus: undefined }),
  ];

  test('is previewed with what is to become of open items, and submitted once for two taps', async () => {
    const { sent, posts } = keepTask(patrol(judged(1), judged(2, passed)), { summary: '良好' });
    await open();
    await press('预览报告');
    await press('设为"合格"(得满分)', 1000);
    expect(useStrategyWorksheetsStore.getState().isPreview).toBe(true);
    act(() => navigation.goBack());
    // It is found as it was left, and can be answered.
    expect(findItem(1)?.filled).toBe(false);
    await press('预览报告');
    await press('设为"合格"(得满分)', 1000);
    const loads = sent.filter(({ path }) => path.endsWith('worksheet/items'));
    expect(loads.at(-1)?.query.notFilledItemHandleType).toBe('SET_FULL_SCORE');
    fireEvent.press(screen.getByText('提交报告'));
    await press('提交报告');
    expect(posts().slice(1)).toEqual([
      ['report/summary', { taskId: 7, summary: '良好' }],
      ['patrol/submit', { taskId: 7, notFilledItemHandleType: 'SET_FULL_SCORE' }],
    ]);
    expect(screen.getByText('提交成功')).toBeTruthy();
    expect(navigation.getCurrentRoute()?.name).toBe('Main');
  });

  test.each([
    ['an answer', 'item/save', () => press('合格1')],
    ['a summary', 'report/summary', async () => undefined],
  ])('that was submitted on another phone gives up %s that comes too late', async (_, path, answer) => {
    const worksheets = patrol(judged(1));
    const info: Partial<StrategyTaskInfo> = { summary: '良好' };
    const { faults } = keepTask(worksheets, info);
    await open();
    fireEvent.changeText(screen.getByLabelText('巡检总结'), '一般');
    worksheets.splice(0, 1, ...patrol(judged(1, { data: { itemJudge: false, itemRemark: '未洗手' } })));
    info.reportStatus = 'WAITING_CONFIRM';
    faults[path] = [refuse('检查表已提交，不能修改'), refuse('检查表已提交，不能修改')];
    await answer();
    await press('预览报告');
    expect(screen.getByText('检查表已被他人提交')).toBeTruthy();
    await press('确定');
    for (const text of ['预览报告', '未保存', '一般']) expect(screen.queryByText(text)).toBeNull();
    for (const text of ['未洗手', '良好']) expect(screen.getByText(text)).toBeTruthy();
  });

  test('of a coaching waits for the exam, whose refused tick is empty again', async () => {
    const coaching = { summary: '良好', taskSubType: 'FOOD_SAFETY_ARRIVE_SHOP' } as const;
    const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
    await open();
    const tick = () => screen.getByRole('checkbox', { name: '已确认' });
    faults['exam-situation/confirm'] = [refuse('服务器繁忙')];
    fireEvent.press(tick());
    expect(tick()).toBeChecked();
    await settle(500);
    expect(tick()).not.toBeChecked();
    await press('预览报告');
    expect(screen.getByText('请先进行食安到店辅导任务考试情况确认')).toBeTruthy();
    fireEvent.press(tick());
    await press('预览报告');
    expect(posts().at(-2)).toEqual(['exam-situation/confirm', { taskId: 7, confirm: true, remark: '' }]);
    expect(useStrategyWorksheetsStore.getState().isPreview).toBe(true);
    act(() => navigation.goBack());
    fireEvent.changeText(screen.getByLabelText('备注说明'), '两人补考');
    act(() => navigation.goBack());
    await settle(500);
    expect(posts().at(-1)?.[1]).toEqual({ taskId: 7, confirm: true, remark: '两人补考' });
  });

  test.each([
    ['finds again what was being written of the exam when the login ended', 'RUNNING', '两人补考'],
    ['leaves that away once it is finished', 'COMPLETED', ''],
  ] as const)('of a coaching %s', async (_, taskStatus, remark) => {
    const info: Partial<StrategyTaskInfo> = { taskSubType: 'FOOD_SAFETY_ARRIVE_SHOP' };
    const { posts } = keepTask(patrol(judged(1, passed)), info);
    const { user } = useAuth.getState();
    await open();
    fireEvent.changeText(screen.getByLabelText('备注说明'), '两人补考');
    act(() => useAuth.setState({ user: undefined }));
    screen.unmount();
    act(() => useAuth.setState({ user }));
    info.taskStatus = taskStatus;
    await open();
    expect(screen.getByLabelText('备注说明').props.value).toBe(remark);
    act(() => navigation.goBack());
    await settle(500);
    expect(posts().at(-1)?.[1]).toEqual(remark ? { taskId: 7, confirm: false, remark } : undefined);
  });

  describe('of a coaching', () => {
    const coaching = { summary: '良好', taskSubType: 'FOOD_SAFETY_ARRIVE_SHOP' } as const;
    const tick = () => screen.getByRole('checkbox', { name: '已确认' });
    const confirmations = (posts: unknown[][]) =>
      posts.filter(([path]) => path === 'exam-situation/confirm').map(([, body]) => body);

    test('writes nothing over an exam situation that is not loaded yet', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      const stored = { confirm: true, remark: '两人补考' };
      faults['exam-situation/detail'] = [refuse('考试情况加载失败'), slowly(stored)];
      await open();
      expect(screen.queryByRole('checkbox', { name: '已确认' })).toBeNull();
      expect(screen.getAllByText('考试情况加载失败')).not.toHaveLength(0);
      await press('重新加载');
      expect(tick()).toBeDisabled();
      expect(screen.getByLabelText('备注说明')).toBeDisabled();
      await settle(3000);
      expect(tick()).toBeChecked();
      fireEvent.changeText(screen.getByLabelText('备注说明'), '三人补考');
      act(() => navigation.goBack());
      await settle(500);
      expect(confirmations(posts())).toEqual([{ taskId: 7, confirm: true, remark: '三人补考' }]);
    });

    const openAgain = async () => {
      act(() => navigation.goBack());
      await settle(500);
      act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId: 7 }));
      await settle(500);
    };
    const die = () => {
      throw new Error('no network');
    };

    test('finds again a remark that was left on a dead line, and saves it once that is back', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      faults['exam-situation/confirm'] = [die];
      fireEvent.changeText(screen.getByLabelText('备注说明'), '两人补考');
      await openAgain();
      expect(screen.getByLabelText('备注说明').props.value).toBe('两人补考');
      await openAgain();
      await openAgain();
      expect(confirmations(posts())).toEqual(
        Array(2).fill({ taskId: 7, confirm: false, remark: '两人补考' }),
      );
    });

    test('shows the remark of another phone in place of an older one that was left on a dead line', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      faults['exam-situation/confirm'] = [die];
      fireEvent.changeText(screen.getByLabelText('备注说明'), '两人补考');
      faults['exam-situation/detail'] = Array(3).fill(slowly({ confirm: false, remark: '三人补考' }));
      // The first time it is left again before it is loaded.
      for (let visit = 0; visit < 3; visit++) {
        await openAgain();
        if (visit) await settle(3000);
        if (visit) expect(screen.getByLabelText('备注说明').props.value).toBe('三人补考');
      }
      act(() => navigation.goBack());
      await settle(500);
      expect(confirmations(posts())).toEqual([{ taskId: 7, confirm: false, remark: '两人补考' }]);
    });

    const write = (remark: string) => fireEvent.changeText(screen.getByLabelText('备注说明'), remark);
    const openTask = async (taskId: number) => {
      act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId }));
      await settle();
    };

    test('keeps what is newest when it is opened again on a slow line', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      faults['exam-situation/confirm'] = [slowly(), slowly(), slowly()];
      await press(tick());
      write('两人补考');
      fireEvent(screen.getByLabelText('备注说明'), 'blur');
      write('三人补考');
      await openAgain();
      // The older remark arrives, which is nobody else's.
      await settle(5000);
      expect(screen.getByLabelText('备注说明').props.value).toBe('三人补考');
      write('都已通过');
      act(() => navigation.goBack());
      await settle(8000);
      expect(confirmations(posts())).toEqual(
        ['', '两人补考', '三人补考', '都已通过'].map((remark) => ({ taskId: 7, confirm: true, remark })),
      );
    });

    test('adds to what a colleague has changed while an older save was on its way', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      faults['exam-situation/confirm'] = [() => delay(5000).then(refuse('服务器繁忙'))];
      await press(tick());
      faults['exam-situation/detail'] = [slowly({ confirm: false, remark: '三人补考' })];
      await openAgain();
      await press(tick(), 5000);
      expect(confirmations(posts()).at(-1)).toEqual({ taskId: 7, confirm: true, remark: '三人补考' });
    });

    test('waits for a save without a reply until that is given up, and for none of another task or login', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      const saved = () => confirmations(posts()).map((body) => (body as { taskId: number }).taskId);
      faults['exam-situation/confirm'] = [() => new Promise(noop)];
      await press(tick());
      act(() => navigation.goBack());
      await openTask(8);
      await press(tick());
      expect(saved()).toEqual([7, 8]);
      act(() => navigation.goBack());
      await openTask(7);
      faults['exam-situation/confirm'] = [() => new Promise(noop)];
      await press(tick());
      expect(saved()).toEqual([7, 8]);
      await settle(30_000);
      expect(saved()).toEqual([7, 8, 7]);
      write('两人补考');
      fireEvent(screen.getByLabelText('备注说明'), 'blur');
      act(() => useAuth.setState({ user: undefined }));
      screen.unmount();
      act(() => useAuth.setState({ user: { shUserId: 2 } }));
      await open();
      expect(saved()).toEqual([7, 8, 7]);
      await press(tick());
      expect(confirmations(posts()).slice(3)).toEqual([{ taskId: 7, confirm: true, remark: '' }]);
    });

    const remark = () => screen.getByLabelText('备注说明').props.value;
    const told = (exam: ExamSituation) => () => ({ code: 200, result: exam });
    const loseReply = () => delay(20_000).then(die);

    test('gives way to a colleague who has taken a remark away again', async () => {
      const { faults } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      await press(tick());
      faults['exam-situation/detail'] = [told({ remark: '三人补考' }), told({ remark: '' })];
      await openAgain();
      faults['exam-situation/confirm'] = [die];
      write('四人补考');
      await openAgain();
      expect(remark()).toBe('');
    });

    test('keeps a remark when the service has an older one whose reply is lost', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      faults['exam-situation/confirm'] = [loseReply, die];
      write('两人补考');
      fireEvent(screen.getByLabelText('备注说明'), 'blur');
      write('三人补考');
      faults['exam-situation/detail'] = Array(2).fill(told({ remark: '两人补考' }));
      for (const _ of [1, 2]) {
        await openAgain();
        expect(remark()).toBe('三人补考');
      }
      await settle(20_000);
      expect(confirmations(posts()).at(-1)).toMatchObject({ remark: '三人补考' });
    });

    test('takes a remark back whose reply was lost', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      faults['exam-situation/confirm'] = [loseReply];
      write('两人补考');
      fireEvent(screen.getByLabelText('备注说明'), 'blur');
      await settle(20_000);
      write('');
      act(() => navigation.goBack());
      await settle(500);
      expect(confirmations(posts()).at(-1)).toMatchObject({ remark: '' });
    });

    test('is previewed by what the service has of a tick whose reply was lost', async () => {
      const { faults } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      await press(tick());
      faults['exam-situation/confirm'] = [die];
      await press(tick());
      expect(tick()).toBeChecked();
      faults['exam-situation/detail'] = [told({ confirm: false })];
      await press('预览报告');
      expect(screen.getByText('请先进行食安到店辅导任务考试情况确认')).toBeTruthy();
      expect(tick()).not.toBeChecked();
    });

    test('keeps what was written while a preview was on its way, also when that was left', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      write('两人补考');
      faults['report/summary'] = [slowly()];
      await press('预览报告', 1000);
      await openAgain();
      write('三人补考');
      fireEvent(screen.getByLabelText('备注说明'), 'blur');
      await settle(3000);
      expect(confirmations(posts()).at(-1)).toMatchObject({ remark: '三人补考' });
    });

    test('stays without a tick that was taken back while it was being saved', async () => {
      const { faults } = keepTask(patrol(judged(1, passed)), coaching);
      faults['exam-situation/confirm'] = [slowly(true), slowly(true)];
      await open();
      await press(tick());
      await press(tick());
      for (const _ of [1, 2, 3]) {
        expect(tick()).not.toBeChecked();
        await settle(2500);
      }
    });

    test('keeps a tick that an older reply does not know, and saves a remark once', async () => {
      const { faults, posts } = keepTask(patrol(judged(1, passed)), coaching);
      await open();
      act(() => navigation.goBack());
      faults['exam-situation/detail'] = [slowly({ confirm: false })];
      act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId: 7 }));
      await settle();
      await press(tick(), 4000);
      expect(tick()).toBeChecked();
      faults['exam-situation/confirm'] = [slowly()];
      fireEvent.changeText(screen.getByLabelText('备注说明'), '两人补考');
      fireEvent(screen.getByLabelText('备注说明'), 'blur');
      await press('预览报告', 4000);
      expect(useStrategyWorksheetsStore.getState().isPreview).toBe(true);
      expect(confirmations(posts())).toEqual([
        { taskId: 7, confirm: true, remark: '' },
        { taskId: 7, confirm: true, remark: '两人补考' },
      ]);
    });
  });

  test('is previewed with the summary that was just written, which gives way to a newer one', async () => {
    const info: Partial<StrategyTaskInfo> = { summary: '良好' };
    const { faults } = keepTask(patrol(judged(1, passed)), info);
    await open();
    await press('预览报告');
    expect(screen.getByText('良好')).toBeTruthy();
    act(() => navigation.goBack());
    fireEvent.changeText(screen.getByLabelText('巡检总结'), '一般');
    info.summary = '一般';
    faults['base-info'] = [slowly({ ...info, taskId: 7, taskStatus: 'RUNNING' })];
    await press('预览报告');
    expect(screen.queryByText('良好')).toBeNull();
    await settle(3000);
    expect(screen.getByText('一般')).toBeTruthy();
    act(() => navigation.goBack());
    expect(screen.getByLabelText('巡检总结').props.value).toBe('一般');
    info.summary = '经理已补充';
    act(() => navigation.goBack());
    act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId: 7 }));
    await settle(100);
    expect(screen.getByLabelText('巡检总结').props.value).toBe('经理已补充');
  });

  test('takes no summary while its preview is on the way, which would be missing in the report', async () => {
    const { faults } = keepTask(patrol(judged(1, passed)), { summary: '良好' });
    await open();
    faults['report/summary'] = [slowly()];
    await press('预览报告');
    expect(screen.getByLabelText('巡检总结')).toBeDisabled();
    await settle(3000);
    await act(async () => navigation.goBack());
    expect(screen.getByLabelText('巡检总结')).toBeEnabled();
  });

  test('shows its reviews and its figures once it is finished, also figures that came as texts', async () => {
    const review = {
      taskType: 'REVIEW',
      taskId: 11,
      hasApply: true,
      itemJudge: true,
      itemRemark: '记录属实',
    };
    const reviewItemSnap = { type: 'MANUAL_JUDGMENT', normalButtonName: '属实' } as const;
    const worksheets = patrol(judged(1, { ...passed, result: [review], reviewItemSnap }));
    const { faults } = keepTask([{ ...worksheets[0], reviewTaskId: 11 } as StrategyWorksheet], {
      taskStatus: 'COMPLETED',
    });
    const category = { id: 1, name: '后厨', itemCount: 1, qualifiedItemCount: 1 };
    const categoryStatistics = [{ ...category, score: '10.00', totalScore: '10' }];
    const figures = { ...category, percentScore: '85.50', score: '8.55', totalScore: 10, categoryStatistics };
    faults['detail-statistics'] = [() => ({ code: 200, result: figures })];
    useSystemConfigStore.setState({ config: { REPORT_SHOW_PASS_RATE: 'category' } });
    await open({ hasReviewReport: true });
    for (const text of ['点评1', '记录属实', '属实', '.50', '实际分数8.55/10', '合格分类1/1'])
      expect(screen.getByText(text)).toBeTruthy();
  });

  test('stands though fields of its items have no value', async () => {
    const snaps = [
      { type: 'JUDGE', normalButtonName: '合格', unqualifiedButtonName: null },
      { type: 'SCORE', normalButtonName: '满分', scoreMax: null },
    ];
    keepTask(patrol(...snaps.map((snap, id) => judged(id, { worksheetItemSnap: JSON.stringify(snap) }))));
    await open();
    expect(screen.getByText('合格')).toBeTruthy();
    expect(screen.getByText('满分')).toBeTruthy();
    expect(screen.queryByText(/null|undefined/)).toBeNull();
  });

  test('holds each photo of the task once, under the id that the service gave it', async () => {
    // The form's and the gallery's parameters hold a callback.
    jest.spyOn(console, 'warn').mockImplementation(() => undefined);
    const photo = (id: number) => ({ id, name: 'a.jpg', url: 'https://a.test/a', contentType: 'image/jpeg' });
    const failed = { itemJudge: false, itemImages: [photo(77)] };
    const { faults, posts } = keepTask(patrol(judged(1, { data: failed })));
    faults.gallery = [() => ({ code: 200, data: [77, 78].map(photo) })];
    await open();
    await press('请输入情况说明');
    await press(screen.getByLabelText('添加'));
    await press('任务图库');
    const [held, other] = screen.getAllByRole('checkbox').slice(-2);
    expect(held).toBeChecked();
    fireEvent.press(other as never);
    await press('确定');
    await press('确定');
    expect(posts().at(-1)).toMatchObject(['item/save', { itemImages: [77, 78] }]);
  });

  test('takes an explanation that was begun before another task was opened above it', async () => {
    // The form's parameters hold a callback.
    jest.spyOn(console, 'warn').mockImplementationOnce(() => undefined);
    const { posts } = keepTask(patrol(judged(1)));
    await open();
    await press('不合格1');
    expect(navigation.getCurrentRoute()?.name).toBe('TaskSituationDescription');
    act(() => navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId: 8 })));
    await settle(500);
    act(() => navigation.goBack());
    await settle(500);
    await press('确定');
    expect(posts().at(-1)).toMatchObject(['item/save', { id: 1, itemJudge: false }]);
    expect(findItem(1)?.data?.itemJudge).toBe(false);
  });

  test('asks for its summary, and scrolls back to the field', async () => {
    const scroll = jest.spyOn(VirtualizedList.prototype, 'scrollToOffset').mockReturnValue(undefined);
    const { posts } = keepTask(patrol(judged(1, passed)));
    await open();
    await press('预览报告');
    expect(screen.getByText('请先输入巡检总结')).toBeTruthy();
    expect(scroll).toHaveBeenCalledWith({ offset: 0, animated: true });
    expect(posts()).toEqual([]);
  });

  test('cannot leave a worksheet without a judgement', async () => {
    keepTask(patrol(judged(1), judged(2)), { summary: '良好' });
    await open();
    await press('预览报告');
    await press('设为"不适用"(不计分)');
    expect(screen.getByText('不能所有项都是“不适用”，请返回修改')).toBeTruthy();
  });

  test('asks for the sign-out first, and a finished one has no button', async () => {
    const { posts } = keepTask(patrol(judged(1, passed)), { signType: 'SIGN_IN_OUT' });
    useAuth.setState({ currentRole: { roleCategory: '3' } as never });
    await open({ isPreview: true });
    await press('提交报告');
    await press('确定');
    expect(navigation.getCurrentRoute()?.name).toBe('SecondSupplierSignOut');
    expect(posts()).toEqual([]);
    keepTask(patrol(judged(1, passed)), { taskStatus: 'COMPLETED' });
    act(() =>
      navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId: 9, isPreview: true })),
    );
    await settle(100);
    expect(useStrategyWorksheetsStore.getState().worksheets).toHaveLength(1);
    expect(screen.queryByText('提交报告')).toBeNull();
  });
});
