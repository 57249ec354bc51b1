import { StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { noop } from 'es-toolkit';
import { View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { useQueryTaskList } from '@/task/taskApi/taskLists';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { useSelfStore } from '../useSelfStore';
import { productRecords } from './productTimes';
import { TaskExternalProduct } from './TaskExternalProduct';
import { useRecognizeResult } from './useRecognizeResult';

const Inner = createNativeStackNavigator();

const TaskList = () => {
  useQueryTaskList();
  return null;
};
const Tabs = () => (
  <Inner.Navigator screenOptions={{ headerShown: false }}>
    <Inner.Screen name="Home" component={View} />
    <Inner.Screen name="Task" component={TaskList} />
  </Inner.Navigator>
);

const open = async (sheetCount: number) => {
  openScreens({ Main: Tabs, TaskDetail: '任务', TaskExternal: TaskExternalProduct }, [
    { name: 'Main' },
    { name: 'TaskDetail' },
    { name: 'TaskExternal', params: { id: 1, sheetCount, worksheetIndex: 0 } },
  ]);
  await settle(100);
};

const route = () => navigation.getCurrentRoute()?.name;
const choose = (label: string, product: number) =>
  fireEvent.press(screen.getAllByRole('radio', { name: label })[product] ?? screen.root);
const chosen = () => screen.queryAllByRole('radio', { checked: true }).length;

/** The end of each path, with the bodies of those that were asked for. */
const posts = (sent: SentRequest[], part: string) =>
  sent.filter(({ path }) => path.endsWith(part)).map(({ body }) => body);
const statuses = [
  { itemId: 1, status: 'STOCKOUT' },
  { itemId: 2, status: 'UNSOLD' },
];

const recognized = () => useRecognizeResult.getState();

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  const validityDtos = ['鸡翅', '生菜'].map((content, index) => ({ taskItemId: index + 1, content }));
  useSelfStore.setState({
    selfTaskDetail: { id: 1, worksheets: [{ worksheetId: 1, categories: [{ validityDtos }] }] },
  });
  recognized().clear();
  recognized().setIsReorganize(false);
});

test('a task of one worksheet is submitted once and leaves the list of tasks', async () => {
  const replies: (() => void)[] = [];
  const sent = playServices(({ path }) =>
    path.endsWith('/update-status')
      ? new Promise((resolve) => replies.push(() => resolve({ code: 200 })))
      : { code: 200, data: {} },
  );
  await open(1);
  choose('缺货', 0);
  await press('提交');
  expect(screen.getByText('请填写选择项')).toBeOnTheScreen();
  expect(sent).toEqual([]);
  choose('未售', 1);
  await press('提交', 100);
  await press('提交');
  expect(posts(sent, '/update-status')).toEqual(statuses);
  for (const reply of replies) reply();
  await settle(100);
  expect(screen.getByText('提交成功')).toBeOnTheScreen();
  expect(posts(sent, '/self-task/submit')).toEqual([{ data: 1 }]);
  expect(route()).toBe('Task');
  expect(sent.at(-1)?.path).toMatch(/selfTaskCenter$/);
});

test('of several worksheets one is settled and shown so, and the task goes on', async () => {
  const sent = playServices(() => ({ code: 200 }));
  await open(2);
  choose('缺货', 0);
  choose('未售', 1);
  await press('确定');
  expect(posts(sent, '/update-status')).toEqual(statuses);
  expect(posts(sent, '/self-task/submit')).toEqual([]);
  expect(recognized().isReorganize).toBe(true);
  const [worksheet] = useSelfStore.getState().selfTaskDetail.worksheets ?? [];
  expect(worksheet?.categories?.[0]?.validityDtos).toMatchObject([
    { status: 'STOCKOUT' },
    { status: 'UNSOLD' },
  ]);
  expect(route()).toBe('TaskDetail');
});

test('what is chosen for a name goes out for every product of that name', async () => {
  const categories = [1, 2].map((taskItemId) => ({ validityDtos: [{ taskItemId, content: '鸡翅' }] }));
  useSelfStore.setState({ selfTaskDetail: { id: 1, worksheets: [{ worksheetId: 1, categories }] } });
  const sent = playServices(() => ({ code: 200 }));
  await open(2);
  choose('缺货', 0);
  await press('确定');
  expect(posts(sent, '/update-status')).toEqual([1, 2].map((itemId) => ({ itemId, status: 'STOCKOUT' })));
  expect(route()).toBe('TaskDetail');
});

test('a refused status stops all that would follow, and can be sent again', async () => {
  let isRefused = true;
  const sent = playServices(({ path }) =>
    path.endsWith('/update-status') && isRefused ? { code: 500, msg: '任务已关闭' } : { code: 200 },
  );
  await open(1);
  choose('缺货', 0);
  choose('未售', 1);
  await press('提交');
  expect(screen.getByText('任务已关闭')).toBeOnTheScreen();
  expect(posts(sent, '/self-task/submit')).toEqual([]);
  expect([route(), chosen()]).toEqual(['TaskExternal', 2]);
  isRefused = false;
  await press('提交');
  expect(posts(sent, '/self-task/submit')).toEqual([{ data: 1 }]);
});

test('a scan that is still on its way is waited for, and what it brings is asked about', async () => {
  const sent = playServices(() => ({ code: 200 }));
  await open(1);
  choose('缺货', 0);
  choose('未售', 1);
  let finish = noop;
  const scan = new Promise<void>((resolve) => {
    finish = resolve;
  });
  productRecords.attach({ id: 1 }, scan, (product) => product);
  await press('提交');
  act(() => recognized().setExternalProductMap({ 可乐: [{ taskItemId: 3 }] }));
  finish();
  await settle(100);
  expect(sent).toEqual([]);
  expect(screen.getByText('请填写选择项')).toBeOnTheScreen();
});

test('a task that is refused after its products were settled is told of on the list of tasks', async () => {
  const sent = playServices(({ path }) =>
    path.endsWith('/self-task/submit') ? { code: 500, msg: '任务已关闭' } : { code: 200 },
  );
  await open(1);
  choose('缺货', 0);
  choose('未售', 1);
  await press('提交');
  expect(posts(sent, '/update-status')).toEqual(statuses);
  expect(screen.getByText('任务已关闭')).toBeOnTheScreen();
  expect(screen.queryByText('提交成功')).toBeNull();
  expect(route()).toBe('Task');
});

test('a task whose submit was taken without a reply is told of as submitted', async () => {
  let isTaken = false;
  const sent = playServices(({ path }) => {
    if (path.endsWith('/detail')) return { code: 200, data: { id: 1, taskStatus: isTaken && 'COMPLETED' } };
    if (!path.endsWith('/self-task/submit')) return { code: 200 };
    isTaken = true;
    throw new Error('no reply');
  });
  await open(1);
  choose('缺货', 0);
  choose('未售', 1);
  await press('提交');
  expect(screen.getByText('提交成功')).toBeOnTheScreen();
  expect(posts(sent, '/self-task/submit')).toHaveLength(1);
  expect(sent.at(-1)?.path).toMatch(/selfTaskCenter$/);
});

test('who turns back while the statuses are sent has not submitted the task', async () => {
  const replies: (() => void)[] = [];
  const sent = playServices(() => new Promise((resolve) => replies.push(() => resolve({ code: 200 }))));
  await open(1);
  choose('缺货', 0);
  choose('未售', 1);
  await press('提交');
  act(() => navigation.goBack());
  for (const reply of replies) reply();
  await settle(100);
  expect(posts(sent, '/self-task/submit')).toEqual([]);
  expect(route()).toBe('TaskDetail');
});

const expiry = dayjs('2024-05-01 21:30');
/** Has products on the worksheet that expire this evening. */
const showExpiring = (...names: string[]) => {
  jest.setSystemTime(dayjs('2024-05-01 20:00').toDate());
  const expirationTimes = [{ instant: expiry.toISOString(), status: 'TODAY_PAST_DUE' as const }];
  const validityDtos = names.map((content, index) => ({ taskItemId: index + 3, content, expirationTimes }));
  useSelfStore.setState({
    selfTaskDetail: { id: 1, worksheets: [{ worksheetId: 1, categories: [{ validityDtos }] }] },
  });
};

test('products that expire today are named before the user goes on, also when the task was loaded since the scan', async () => {
  showExpiring('可乐', '薯条');
  const scanned = { expireDate: expiry.valueOf(), itemStatus: 'TODAYOUTDATE', success: true } as const;
  recognized().setProductMap({ 薯条: [{ ...scanned, boomName: '薯条', taskItemId: 4 }] });
  const sent = playServices(() => ({ code: 200 }));
  await open(2);
  await press('确定');
  // They were recorded when they were scanned.
  expect(posts(sent, '/validity/upload')).toEqual([]);
  const named = '可乐-2024-05-01 21:30:00薯条-2024-05-01 21:30:00';
  expect(screen.getByText(`以下物料今日内快过期请尽快使用: ${named}`)).toBeOnTheScreen();
  expect(route()).toBe('TaskExternal');
});

describe('a task with a product that expires today', () => {
  const warning = '以下物料今日内快过期请尽快使用: 可乐-2024-05-01 21:30:00';
  const submit = async (answer: object) => {
    showExpiring('可乐');
    playServices(({ path }) => (path.endsWith('/self-task/submit') ? answer : { code: 200 }));
    await open(1);
    await press('提交');
  };

  test.each([
    ['提交成功', { code: 200 }],
    ['任务已关闭', { code: 500, msg: '任务已关闭' }],
  ])('names it once "%s" has been read', async (word, answer) => {
    await submit(answer);
    expect(screen.getByText(word)).toBeOnTheScreen();
    expect(screen.queryByText(warning)).toBeNull();
    await settle(1500);
    expect(screen.queryByText(word)).toBeNull();
    expect(screen.getByText(warning)).toBeOnTheScreen();
  });

  test('does not name it to the next user', async () => {
    useAuth.setState({ user: { shUserId: 1 } });
    await submit({ code: 200 });
    act(() => useAuth.setState({ user: { shUserId: 2 } }));
    await settle(3000);
    expect(screen.queryByText(warning)).toBeNull();
  });
});

test('a scan brings new rows, which have no choices yet; the same rows keep theirs', async () => {
  playServices(() => ({ code: 200 }));
  recognized().setExternalProductMap({ 生菜: [{ taskItemId: 2 }] });
  await open(2);
  choose('缺货', 0);
  act(() => recognized().setExternalProductMap({}));
  expect(chosen()).toBe(1);
  act(() => recognized().setExternalProductMap({ 可乐: [{ taskItemId: 3 }], 生菜: [{ taskItemId: 9 }] }));
  const names = screen.getAllByText(/^(可乐|生菜|鸡翅)$/).map(({ props }) => props.children);
  expect(names).toEqual(['可乐', '生菜', '鸡翅']);
  expect(chosen()).toBe(0);
});

test('once a colleague has submitted the worksheet the user is back at the task, and the next one left alone', async () => {
  const sent = playServices(() => ({ code: 200 }));
  await open(1);
  act(() =>
    useSelfStore.setState({ selfTaskDetail: { id: 1, worksheets: [{ worksheetId: 2, categories: [] }] } }),
  );
  await settle(100);
  expect(route()).toBe('TaskDetail');
  expect(sent).toEqual([]);
});

test('after another task was opened above, the user is back at the task, which is loaded there', async () => {
  playServices(() => ({ code: 200 }));
  await open(2);
  act(() => navigation.dispatch(StackActions.push('TaskDetail', { id: 2 })));
  act(() => useSelfStore.getState().resetSelfTaskDetail());
  act(() => navigation.goBack());
  await settle(100);
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['Main', 'TaskDetail']);
});
