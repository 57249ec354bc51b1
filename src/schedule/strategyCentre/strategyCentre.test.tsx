/*
 * Checks the rule for taking back a self-check, the paged list of the task centre and the entries
 * for creating tasks. The screens are opened in a test navigator against played service answers.
 * Each test starts as a shop manager of shop 1001, and the last one changes the role itself.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { CreateTask } from './CreateTask';
import { canWithdraw } from './selfCheckTask';
import { TaskCenterScreen } from './TaskCenterScreen';

/**
 * Offsets are hours from now and may be negative or broken: -0.5 is half an hour ago.
 */
const at = (hours: number) => dayjs().add(hours, 'hour').toISOString();

beforeEach(() => {
  useAuth.setState({
    currentShopInfo: { shopId: '1001' },
    currentRole: { roleId: 1, roleName: '店长', roleCategory: '2' } as never,
  });
});
afterEach(async () => {
  // Runs out the timers that a test leaves behind, so that none fires during the next one.
  await jest.runAllTimersAsync();
});

test('a submitted self-check can be taken back until its time is over', () => {
  // Submitted an hour ago and due in an hour: 24 hours after submission is about 22 hours past the
  // deadline, within the limit of 24, and the deadline is still ahead.
  const task = { id: 1, status: 'COMPLETED', submitTime: at(-1), expiredTime: at(1) };
  expect(canWithdraw(task)).toBe(true);
  expect(canWithdraw({ ...task, status: 'RUNNING' })).toBe(false);
  // The difference is about 23.5 hours and still within the limit, so it is the passed deadline
  // alone that refuses here.
  expect(canWithdraw({ ...task, expiredTime: at(-0.5) })).toBe(false);
  expect(canWithdraw({ ...task, submitTime: undefined })).toBe(false);
});

test('self-checks come page by page, and open with the choice of their worksheets', async () => {
  // Only the first task has worksheets to choose, which is what sends it to another screen than
  // the second.
  const rows = Array.from({ length: 7 }, (_, index) => ({
    id: index + 1,
    taskName: `自检${index + 1}`,
    status: 'RUNNING',
    mustCount: index === 0 ? 2 : 0,
    worksheetList: null,
  }));
  const sent = playServices(({ path, body }) => {
    if (path.endsWith('getShopList')) return { code: 200, data: [] };
    // Pages are cut by five: page 1 holds tasks 1 to 5, page 2 the remaining two.
    const { pageNo } = body as { pageNo: number };
    return { code: 200, data: { data: rows.slice((pageNo - 1) * 5, pageNo * 5), total: 7 } };
  });
  openScreens({ TaskCenterScreen, SupervisorOptions: '选择检查表', PatrolTaskDetailStrategy: '任务详情' }, [
    { name: 'TaskCenterScreen' },
  ]);
  await settle(100);
  const pages = () =>
    sent.filter(({ path }) => path.endsWith('selfTaskCenter')).map(({ body }) => body as { pageNo: number });
  // Remembers how many requests opening the screen took, so that the check after scrolling sees
  // the later ones alone.
  const before = pages().length;
  const asked = ['shopId', 'startTime', 'endTime', 'pageNo', 'pageSize'];
  // With no filter set, the body must hold exactly these keys, so unset ones such as `taskStatus`
  // may not show up in it.
  expect(Object.keys(pages()[0] ?? {}).sort()).toEqual(asked.sort());
  fireEvent(screen.getByText('自检1'), 'endReached');
  await settle(100);
  expect(pages().slice(before)).toEqual([expect.objectContaining({ pageNo: 2, shopId: '1001' })]);
  expect(screen.getByText('没有更多数据了')).toBeOnTheScreen();

  const open = screen.getAllByText('未完成');
  // The second task needs no choice of worksheets and opens its detail at once; the first, with a
  // `mustCount` of 2, leads to the choice.
  if (open[1]) fireEvent.press(open[1]);
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'PatrolTaskDetailStrategy',
    params: { taskId: 2, from: 'SHOP', hasReviewReport: false },
  });
  act(() => navigation.goBack());
  await settle(100);
  if (open[0]) fireEvent.press(open[0]);
  expect(navigation.getCurrentRoute()?.name).toBe('SupervisorOptions');
});

test('brand staff is offered the kinds of tasks that it may create', async () => {
  const currentPrivilege = ['dataBoard:tasks:create:patrol:food:crop'];
  useAuth.setState({ currentPrivilege, currentRole: { roleCategory: '1' } as never });
  openScreens({ CreateTask, WebView: '网页' }, [{ name: 'CreateTask' }]);
  expect(screen.queryByText('常规任务')).toBeNull();
  fireEvent.press(screen.getByText('稽核任务'));
  expect(navigation.getCurrentRoute()?.params).toEqual({
    url: '/tasks/patrol/unplanned?subType=FOOD_SAFETY_NORMAL',
  });
  // The role changes while the screen is open: the entry has to vanish without the text for
  // missing permission taking its place.
  act(() => useAuth.setState({ currentRole: { roleCategory: '2' } as never }));
  expect(screen.queryByText('稽核任务')).toBeNull();
  expect(screen.queryByText('无权限访问')).toBeNull();
});
