import { NavigationContainer, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import { ApiProvider } from '@/shell/ApiProvider';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { playServices } from '../../../jest/services';
import { Task } from './Task';

const Stack = createNativeStackNavigator<RootParams>();
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

const TaskDetail = () => {
  const navigation = useNavigation();
  return <Text onPress={navigation.goBack}>{JSON.stringify(useRoute().params)}</Text>;
};

const open = async () => {
  render(
    <ApiProvider>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Main" component={Task} />
          <Stack.Screen name="TaskDetail" component={TaskDetail} />
        </Stack.Navigator>
      </NavigationContainer>
    </ApiProvider>,
  );
  await settle();
};

const worksheet = (name: string, isSubmit = false) => ({
  id: `row ${name}`,
  taskId: 7,
  workSheetId: `sheet ${name}`,
  name,
  isSubmit,
});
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
const weekly = { id: 8, taskFlag: 'WEEK', taskName: '每周清洁', statusDesc: '逾期进行中', worksheetCount: 1 };

/** Answers with these tasks, or fails while there are none to answer with. */
const playTasks = (reply: { tasks?: object[] }) =>
  playServices(({ path }) => {
    if (!reply.tasks) return { code: 500, message: '服务繁忙' };
    return path.endsWith('count')
      ? { code: 200, data: reply.tasks.length }
      : { code: 200, data: { selfTaskCenterDetailDtoList: reply.tasks } };
  });
const listPath = '/qv-api/selfTaskCenter';

let shop = 1000;
beforeEach(() => {
  jest.useFakeTimers();
  // A shop of its own for every test, so that none finds what another has loaded.
  shop += 1;
  useAuth.setState({
    currentShopInfo: { shopId: String(shop), shopName: '南京东路店' },
    currentPrivilege: ['$app$selftask'],
  });
});
afterEach(() => jest.useRealTimers());

test('each cycle has its list of what is open, all out of one answer', async () => {
  const sent = playTasks({ tasks: [daily, weekly, { taskFlag: 'ROUTINE', taskTitle: '换灯泡' }] });
  await open();
  expect(screen.getByText(`${shop} 南京东路店`)).toBeOnTheScreen();
  expect(screen.getByText('待办任务(3)')).toBeOnTheScreen();
  for (const text of ['开店自检', '每周清洁', '后厨', '前厅', '2']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText('效期')).toBeNull();
  expect(screen.getAllByText('逾期')).toHaveLength(1);

  fireEvent.press(screen.getByRole('tab', { name: '月任务' }));
  await settle();
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
  expect(sent.filter(({ path }) => path === listPath).map(({ body }) => body)).toEqual([
    { shopId: String(shop) },
  ]);
});

test.each([
  ['开店自检', { id: 7, noFinishWorksheetCount: 2, workSheetId: null }],
  ['前厅', { id: 7, noFinishWorksheetCount: 2, workSheetId: 'sheet 前厅' }],
])(
  'a press on %s opens the task there; on return everything is loaded again, unseen',
  async (name, params) => {
    const reply = { tasks: [daily, weekly] };
    const sent = playTasks(reply);
    await open();
    fireEvent.press(screen.getByText(name));
    await settle();
    const detail = screen.getByText(/noFinish/);
    expect(JSON.parse(detail.props.children)).toEqual(params);

    reply.tasks = [weekly];
    const before = sent.length;
    fireEvent.press(detail);
    expect(screen.getByText('开店自检')).toBeOnTheScreen();
    await settle();
    expect(screen.queryByText('开店自检')).toBeNull();
    expect(screen.getByText('待办任务(1)')).toBeOnTheScreen();
    expect(sent.slice(before)).toHaveLength(2);
  },
);

test('a list that could not be loaded does not look empty, and can be loaded again', async () => {
  const reply: { tasks?: object[] } = {};
  playTasks(reply);
  await open();
  expect(screen.queryByText('暂无任务')).toBeNull();
  reply.tasks = [daily];
  fireEvent.press(screen.getByText('重新加载'));
  await settle();
  expect(screen.getByText('开店自检')).toBeOnTheScreen();
  expect(screen.getByText('待办任务(1)')).toBeOnTheScreen();
});

test('a pull turns until a second after the answer; a failed one keeps the tasks', async () => {
  const reply: { tasks?: object[] } = { tasks: [daily] };
  playTasks(reply);
  await open();
  const control = () => screen.UNSAFE_getByType(RefreshControl).props;
  reply.tasks = undefined;
  await act(async () => control().onRefresh());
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
  reply.tasks = [daily, { ...daily, id: 9, taskName: '晚市自检' }];
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await settle(1000);
  expect(screen.getByText('晚市自检')).toBeOnTheScreen();
  expect(screen.getByText('待办任务(2)')).toBeOnTheScreen();
});

test('without a shop nothing is asked for', async () => {
  useAuth.setState({ currentShopInfo: undefined });
  const sent = playTasks({ tasks: [daily] });
  await open();
  expect(screen.getByText('待办任务(0)')).toBeOnTheScreen();
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
  expect(sent).toEqual([]);
});

test('the page takes a right of its own', async () => {
  useAuth.setState({ currentPrivilege: [] });
  await open();
  expect(screen.getByText('无权限访问')).toBeOnTheScreen();
});
