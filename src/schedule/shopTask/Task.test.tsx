/*
 * Renders the task screen in a real navigation stack with simple neighbours, and drives it by
 * presses, pulls and navigation while played services answer by path. Many replies are objects
 * that a test changes after opening, so that the next load meets another state. The tests then
 * read the texts, the current route or the list of requests sent. The stores are shared by all
 * tests: each gets a new shop id, and those that set `isGrayShop` have it turned back.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  useNavigation,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import { ApiProvider } from '@/shell/ApiProvider';
import { decrypt } from '@/shell/crypt';
import type { RootParams } from '@/shell/routes/params';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { Portal } from '@/ui/components/portal/Portal';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { Task } from './Task';

const Stack = createNativeStackNavigator<RootParams>();

/**
 * Shows its params as JSON in a text that goes back when pressed, so one element tells what was
 * passed and leads home again.
 */
const TaskDetail = () => {
  const navigation = useNavigation();
  return <Text onPress={navigation.goBack}>{JSON.stringify(useScreenParams<'TaskDetail'>())}</Text>;
};

const Nothing = () => null;
/**
 * Lets a test navigate and read the route from outside the rendered tree.
 */
const navigation = createNavigationContainerRef<RootParams>();

/**
 * Mounting starts the first requests, so replies that matter to them have to be played before this
 * is called.
 */
const open = async () => {
  render(
    <ApiProvider>
      <Portal.Host />
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Main" component={Task} />
          <Stack.Screen name="TaskDetail" component={TaskDetail} />
          <Stack.Screen name="SelfTaskDetailStrategy" component={Nothing} />
          <Stack.Screen name="SupervisorOptions" component={Nothing} />
          <Stack.Screen name="WebView" component={Nothing} />
        </Stack.Navigator>
      </NavigationContainer>
    </ApiProvider>,
  );
  await settle();
};

/**
 * The row's id and its `workSheetId` differ on purpose of the checks: a press on 前厅 has to pass
 * 'sheet 前厅', and 'row 前厅' would fail.
 */
const worksheet = (name: string, isSubmit = false) => ({
  id: `row ${name}`,
  taskId: 7,
  workSheetId: `sheet ${name}`,
  name,
  isSubmit,
});
/**
 * The counts agree with the rows: of three worksheets one is submitted, which leaves two open.
 */
const daily = {
  id: 7,
  taskFlag: 'DAY',
  taskName: '开店自检',
  statusDesc: '逾期进行中',
  deadlinedFlag: true,
  worksheetCount: 3,
  finishWorksheetCount: 1,
  noFinishWorksheetCount: 2,
  workSheetId: null,
  taskWorksheetItemDtoList: [worksheet('后厨'), worksheet('前厅'), worksheet('效期', true)],
};
/**
 * Has the same `statusDesc` as the daily task but no `deadlinedFlag`; the first test expects a
 * single 逾期 for the two.
 */
const weekly = { id: 8, taskFlag: 'WEEK', taskName: '每周清洁', statusDesc: '逾期进行中', worksheetCount: 1 };

/** Answers with these tasks, or fails while there are none to answer with. */
const playTasks = (reply: { tasks?: object[] }) =>
  playServices(({ path }) => {
    // `reply` is read at each request, so a test can change the answer between two loads or make
    // the service fail by clearing `tasks`.
    if (!reply.tasks) return { code: 500, message: '服务繁忙' };
    if (path.endsWith('user-study-detail')) return { code: 200, data: [] };
    // This also answers the count of rectifications, whose path ends the same way. One task
    // therefore gives both 待办任务(1) and 待办整改(1).
    return path.endsWith('count')
      ? { code: 200, data: reply.tasks.length }
      : { code: 200, data: { selfTaskCenterDetailDtoList: reply.tasks } };
  });
const listPath = '/qv-api/selfTaskCenter';
const rectCountPath = '/qv-api/shop-owner/task/today/rectification/count';

let shop = 1000;
beforeEach(() => {
  // A shop of its own for every test, so that none finds what another has loaded.
  shop += 1;
  // The last test shows that the page stays closed without this privilege.
  useAuth.setState({
    currentShopInfo: { shopId: String(shop), shopName: '南京东路店' },
    currentPrivilege: ['$app$selftask'],
  });
});

test('each cycle has its list of what is open, all out of one answer', async () => {
  // The routine task has no cycle of its own but still counts, which makes three.
  const sent = playTasks({ tasks: [daily, weekly, { taskFlag: 'ROUTINE', taskTitle: '换灯泡' }] });
  await open();
  expect(screen.getByText(`${shop} 南京东路店`)).toBeOnTheScreen();
  expect(screen.getByText('待办任务(3)')).toBeOnTheScreen();
  for (const text of ['开店自检', '每周清洁', '后厨', '前厅', '2']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  // This worksheet is already submitted, so it is not among what is open.
  expect(screen.queryByText('效期')).toBeNull();
  expect(screen.getAllByText('逾期')).toHaveLength(1);

  await press(screen.getByRole('tab', { name: '月任务' }));
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
  // Changing to the month tab has sent no second request: the tabs share one loaded list.
  expect(sent.filter(({ path }) => path === listPath).map(({ body }) => body)).toEqual([
    { shopId: String(shop) },
  ]);
});

// The task's own row must pass no `workSheetId` at all. The data holds null there, which would
// survive the JSON and fail the comparison.
test.each([
  ['开店自检', { id: 7, noFinishWorksheetCount: 2 }],
  ['前厅', { id: 7, noFinishWorksheetCount: 2, workSheetId: 'sheet 前厅' }],
])(
  'a press on %s opens the task there; on return everything is loaded again, unseen',
  async (name, params) => {
    const reply = { tasks: [daily, weekly] };
    const sent = playTasks(reply);
    await open();
    await press(name);
    const detail = screen.getByText(/noFinish/);
    expect(JSON.parse(detail.props.children)).toEqual(params);

    // Changed while the detail covers the list, so only a load made on return can bring it in.
    reply.tasks = [weekly];
    const before = sent.length;
    fireEvent.press(detail);
    // Checked before anything settles: the old list stays visible while the new one is on its way.
    expect(screen.getByText('开店自检')).toBeOnTheScreen();
    await settle();
    expect(screen.queryByText('开店自检')).toBeNull();
    expect(screen.getByText('待办任务(1)')).toBeOnTheScreen();
    // The tasks, their count and that of the rectifications.
    expect(sent.slice(before)).toHaveLength(3);
  },
);

test('a list that could not be loaded does not look empty, and can be loaded again', async () => {
  // With no `tasks`, every request is answered with code 500.
  const reply: { tasks?: object[] } = {};
  playTasks(reply);
  await open();
  expect(screen.queryByText('暂无任务')).toBeNull();
  reply.tasks = [daily];
  await press('重新加载');
  expect(screen.getByText('开店自检')).toBeOnTheScreen();
  expect(screen.getByText('待办任务(1)')).toBeOnTheScreen();
});

test('a pull turns until a second after the answer; a failed one keeps the tasks', async () => {
  const reply: { tasks?: object[] } = { tasks: [daily] };
  playTasks(reply);
  await open();
  // Looks the control up afresh each time, since props kept from an earlier render would still
  // hold the old `refreshing`.
  const control = () => screen.UNSAFE_getByType(RefreshControl).props;
  reply.tasks = undefined;
  await act(async () => control().onRefresh());
  // 999 and then 1 make up the full second, so the spinner is caught just before its end and at
  // it.
  await settle(999);
  expect(control().refreshing).toBe(true);
  await settle(1);
  expect(control().refreshing).toBe(false);
  expect(screen.getByText('开店自检')).toBeOnTheScreen();
});

test('a pull counts the tasks anew', async () => {
  const reply = { tasks: [daily] };
  playTasks(reply);
  await open();
  // List and count are both taken from this array, so the second task has to show in the one and
  // raise the other to 2.
  reply.tasks = [daily, { ...daily, id: 9, taskName: '晚市自检' }];
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await settle(1000);
  expect(screen.getByText('晚市自检')).toBeOnTheScreen();
  expect(screen.getByText('待办任务(2)')).toBeOnTheScreen();
});

test('without a shop no tasks are asked for', async () => {
  useAuth.setState({ currentShopInfo: undefined });
  const sent = playTasks({ tasks: [daily] });
  await open();
  expect(screen.getByText('待办任务(0)')).toBeOnTheScreen();
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
  // The count of rectifications is left out of the comparison, so this test says nothing about
  // whether it is requested.
  expect(sent.filter(({ path }) => path !== rectCountPath)).toEqual([]);
});

describe('the tabs', () => {
  // The cycles, such as 月任务, are tabs too; the filter for 待 keeps only those of the screen itself.
  const labels = () =>
    screen
      .getAllByRole('tab')
      .map((tab) => within(tab).getByText(/./).props.children)
      .filter((label) => /待/.test(label));
  // More than one tab may be selected, as the cycles have their own; the first in tree order is
  // taken.
  const selected = () => {
    const [active] = screen.getAllByRole('tab', { selected: true });
    return within(active as NonNullable<typeof active>).getByText(/./).props.children;
  };
  afterEach(() => act(() => useGray.setState({ isGrayShop: false })));

  test('of the task service come with a shop that takes part, and the first of them opens', async () => {
    playTasks({ tasks: [daily] });
    await open();
    expect(labels()).toEqual(['待办任务(1)', '待办整改(1)', '待学习(0)']);
    // The flag changes while the screen is open, so the new tabs have to appear, and the first of
    // them be selected, without mounting again.
    act(() => useGray.setState({ isGrayShop: true }));
    await settle();
    expect(labels()).toEqual([
      '待办任务 (新)',
      '待办整改 (新)',
      '待办任务(1)',
      '待办整改(1)',
      '待学习(0)',
      '待学习(新)',
    ]);
    expect(selected()).toBe('待办任务 (新)');
  });

  test('follow each navigation to the screen, also to the tab that was asked for before', async () => {
    playTasks({ tasks: [] });
    await open();
    const ask = async (params: object) => {
      // Dispatched without a target, so it acts on the focused route, as a navigation to the open
      // screen with other params would.
      act(() => navigation.dispatch(CommonActions.setParams(params)));
      await settle();
    };
    await ask({ taskType: 'todoRectTask' });
    expect(selected()).toBe('待办整改(0)');
    await press('待学习(0)');
    expect(selected()).toBe('待学习(0)');
    // The same `taskType` as before, after the user has moved to another tab. Reacting only to a
    // changed value would leave 待学习(0) selected.
    await ask({ taskType: 'todoRectTask' });
    expect(selected()).toBe('待办整改(0)');
    // This shop has no such tab.
    await ask({ taskType: 'todoStudyNew' });
    // An unknown tab leads to the first one rather than leaving the selection where it was.
    expect(selected()).toBe('待办任务(0)');
  });
});

test('a self-check of the task service asks for the choice of its worksheets first', async () => {
  useGray.setState({ isGrayShop: true });
  // The two tasks differ in `mustCount`: with 0 the press leads to the strategy screen, with 2 to
  // the choice of worksheets, which gets the 2 as `selectorNumber`.
  const task = { taskCycleType: 'MONTHLY', status: 'EXPIRED_RUNNING', worksheetList: null };
  const sent = playServices(({ path }) => ({
    code: 200,
    data: path.endsWith('uncompletedSelfTaskList')
      ? [
          { ...task, id: 1, taskName: '设备保养', mustCount: 2 },
          { ...task, id: 2, taskName: '大扫除', mustCount: 0 },
        ]
      : 0,
  }));
  await open();
  expect(screen.getAllByText('逾期')).toHaveLength(2);
  await press('大扫除');
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'SelfTaskDetailStrategy',
    params: { taskId: 2 },
  });
  act(() => navigation.goBack());
  await settle();
  await press('设备保养');
  expect(navigation.getCurrentRoute()?.name).toBe('SupervisorOptions');
  // This route gets its params as one encrypted string, so they are decrypted before the
  // comparison.
  expect(decrypt(String(navigation.getCurrentRoute()?.params))).toMatchObject({
    taskId: 1,
    selectorNumber: 2,
  });
  // For such a shop the list of the older service is not requested at all.
  expect(sent.filter(({ path }) => path === listPath)).toEqual([]);
  // The `afterEach` that resets this flag belongs to the group of tab tests and does not run here.
  await act(async () => useGray.setState({ isGrayShop: false }));
});

test('a routine task is accepted once, and shows so at once', async () => {
  const task = { taskFlag: 'ROUTINE', taskUserId: 5, taskTitle: '换灯泡', taskStatus: 0 };
  const reply = { tasks: [task] };
  const sent = playTasks(reply);
  await open();
  const accept = screen.getByText('接受');
  // Set before the press, because the reload that follows the answer has to find the task in its
  // new state.
  reply.tasks = [{ ...task, taskStatus: 1 }];
  // Two presses on the same element with no wait between them; the buttons take one at a time, so
  // a single `receiveTask` request may go out.
  fireEvent.press(accept);
  await press(accept, 0);
  expect(screen.getByText('更新进度')).toBeOnTheScreen();
  expect(screen.queryByText('接受')).toBeNull();
  expect(sent.filter(({ path }) => path.endsWith('receiveTask')).map(({ body }) => body)).toEqual([
    { taskUserId: 5, taskStatus: 1, remark: '' },
  ]);
});

test('a rectification that a colleague has answered leaves the list with the count', async () => {
  const issues = [
    { id: 21, workSheetItemName: '地面无积水' },
    { id: 22, workSheetItemName: '垃圾桶加盖' },
  ];
  playServices(({ path }) => {
    // A copy is sent, because `issues.pop()` below would otherwise also shorten the answer that
    // was already given.
    if (path.endsWith('rectification/list')) return { code: 200, data: [...issues] };
    return { code: 200, data: path === rectCountPath ? issues.length : 0 };
  });
  await open();
  await press('待办整改(2)');
  act(() => navigation.navigate('TaskDetail', { id: 7 }));
  await settle();
  issues.pop();
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('待办整改(1)')).toBeOnTheScreen();
  expect(screen.getByText('地面无积水')).toBeOnTheScreen();
  expect(screen.queryByText('垃圾桶加盖')).toBeNull();
});

test('who has to learn can be asked again while the first answer is awaited', async () => {
  const issue = { id: 1, issueId: 2, studyStatus: 'WAITING_COMPLETE' };
  playServices(({ path }) => {
    if (path.endsWith('rectification/list')) return { code: 200, data: [issue] };
    // This promise never settles, so the first request is still pending when the sheet is opened
    // for the second time.
    return path.endsWith('user-study-list') ? new Promise(() => {}) : { code: 200 };
  });
  await open();
  // Reads 0 although the list has a row: the count is answered without data here.
  await press('待办整改(0)');
  for (let time = 0; time < 2; time += 1) {
    await press('未学习', 1000);
    await press(screen.getByLabelText('关闭'), 1000);
    expect(screen.queryByText('门店员工学习情况')).toBeNull();
  }
});

test('who has to learn is not told above another screen', async () => {
  const issue = { id: 31, issueId: 32, studyStatus: 'WAITING_COMPLETE' };
  playServices(({ path }) => ({
    code: 200,
    data: path.endsWith('rectification/list') ? [issue] : undefined,
  }));
  await open();
  await press('待办整改(0)');
  await press('未学习', 1000);
  expect(screen.getByText('门店员工学习情况')).toBeOnTheScreen();
  // Leaves by navigation with the sheet still open, so the sheet has to go by itself.
  act(() => navigation.navigate('TaskDetail', { id: 7 }));
  await settle(1000);
  expect(screen.queryByText('门店员工学习情况')).toBeNull();
});

test('a study whose page comes late opens it only over its own list', async () => {
  let answer = (_: object) => {};
  playServices(({ path }) => {
    // Matches the request for the page alone; 'user-study-detail' has another ending and is
    // answered at once. `answer` is replaced when the request arrives and is called by the test
    // later.
    if (path.endsWith('user-study')) return new Promise<object>((resolve) => (answer = resolve));
    return { code: 200, data: path.endsWith('user-study-detail') ? [{ id: 41 }] : 0 };
  });
  await open();
  const routes = () => navigation.getRootState()?.routes.map(({ name }) => name);
  const study = async (isAwaited: boolean) => {
    await press('待学习(1)');
    await press('去学习');
    // Leaves the study list before its page has come.
    if (!isAwaited) fireEvent.press(screen.getByText('待办任务(0)'));
    answer({ code: 200, data: 'https://study' });
    await settle();
  };
  // This case goes first, since the other ends with the web page on top of the list.
  await study(false);
  expect(routes()).toEqual(['Main']);
  await study(true);
  expect(routes()).toEqual(['Main', 'WebView']);
});

test('the study that was pressed last is the one that opens', async () => {
  const answers: Record<string, (reply: object) => void> = {};
  playServices(({ path, body }) => {
    const { userStudyDetailId: id } = (body ?? {}) as { userStudyDetailId?: string };
    // Each pending answer is kept under its study's id, so the test decides when each one arrives.
    // Object keys are strings, so a numeric id finds its entry too.
    if (id) return new Promise<object>((resolve) => (answers[id] = resolve));
    return { code: 200, data: path.endsWith('user-study-detail') ? [{ id: 41 }, { id: 42 }] : 0 };
  });
  await open();
  await press('待学习(2)');
  for (const button of screen.getAllByText('去学习')) await press(button);
  // Both buttons were pressed in this order, so 41 is already overtaken when its answer comes and
  // 42 is the one that counts.
  for (const id of [41, 42]) {
    answers[id]?.({ code: 200, data: `https://study/${id}` });
    await settle();
  }
  expect(navigation.getCurrentRoute()).toMatchObject({ params: { customUrl: 'https://study/42' } });
});

test('who has to learn can be loaded again after a failure', async () => {
  const issue = { id: 11, issueId: 12, studyStatus: 'WAITING_COMPLETE' };
  // Without `rows` the request for the staff fails; setting them later lets the retry succeed.
  const staff: { rows?: object[] } = {};
  playServices(({ path }) => {
    if (path.endsWith('rectification/list')) return { code: 200, data: [issue] };
    if (!path.endsWith('user-study-list')) return { code: 200 };
    return staff.rows ? { code: 200, data: staff.rows } : { code: 500, message: '服务繁忙' };
  });
  await open();
  await press('待办整改(0)');
  await press('未学习', 1000);
  // A failed load must not pass for an empty list of staff.
  expect(screen.queryByText('暂无数据')).toBeNull();
  staff.rows = [{ nickname: '小王' }];
  await press('重新加载', 1000);
  expect(screen.getByText('小王')).toBeTruthy();
});

test('the page takes a right of its own', async () => {
  // Takes away the privilege that `beforeEach` grants and leaves the shop, so the refusal can only
  // come from the missing right.
  useAuth.setState({ currentPrivilege: [] });
  await open();
  expect(screen.getByText('无权限访问')).toBeOnTheScreen();
});
