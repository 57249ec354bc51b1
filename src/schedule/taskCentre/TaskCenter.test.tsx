/*
 * Mounts the task centre and its history in a stack of screens and answers their requests from a
 * function in place of the services. The helper open starts the screens and hands back a reader of
 * the request bodies sent to a path. Both lists take their rows from lists.rows at the time of
 * each request, so a test swaps the rows, the shop or the clock first and then acts. Expectations
 * look at what is on the screen and at the exact series of requests.
 */
import { StackActions } from '@react-navigation/native';
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { delay } from 'es-toolkit';
import { host as backButton } from '@/platform/hardwareBack/index.web';
import { openAbove } from '@/shell/navigation/openAbove';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { WebViewScreen } from '@/shell/webView/WebViewScreen';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { TaskFeedback } from '../rectification/feedback/TaskFeedback';
import { HistorySelfTask } from './HistorySelfTask';
import { TaskCenter } from './TaskCenter';

jest.mock('@/ui/components/rangeCalendar/showDateTimePicker');
/**
 * The prefix "mock" lets the hoisted factory below refer to this object. It is read only when a
 * page renders or gets a message, by which time it has been assigned.
 */
const mockPage = { goBack: jest.fn(), receive: jest.fn() };
jest.mock('@/platform/webView', () => {
  const { useImperativeHandle, useEffect } = jest.requireActual('react');
  const { Text } = jest.requireActual('react-native');
  return {
    WebView: ({
      ref,
      url,
      onCanGoBack,
    }: {
      ref: unknown;
      url: string;
      onCanGoBack: (can: boolean) => void;
    }) => {
      // A page is known by the part of its address after the "#", so a message is recorded with
      // the route of the page that got it.
      const postMessage = (text: string) => mockPage.receive(url.split('#')[1], JSON.parse(text));
      useImperativeHandle(ref, () => ({ ...mockPage, postMessage, reload() {} }), []);
      // Reports at once that the page has somewhere to go back to; without it the back button
      // would have no reason to call goBack.
      useEffect(() => onCanGoBack(true), [onCanGoBack]);
      return <Text>{url.split('#')[1]}</Text>;
    },
  };
});

const shops = [
  { shopId: '1001', shopName: '南京东路店' },
  { shopId: 'B02', shopName: '徐家汇店' },
];
/**
 * This path answers with a plain array, while the one for the history wraps its rows in a page.
 */
const listPath = '/qv-api/cycle/selfTask';
const historyPath = '/qv-api/common/self-task-list';

const selfCheck = { id: 7, taskFlag: 'DAY', taskName: '开店自检', statusDesc: '进行中' };
const routine = { taskFlag: 'ROUTINE', taskUserId: 5, taskTitle: '换灯泡', taskStatus: 0 };

/** The rows of either list; whoever has none is refused. */
const lists: { rows?: (body: { shopId: string; status?: string }) => object[] | undefined } = {};
/**
 * Requests other than for the shops and the two lists get 0, which suits the counts in the tab
 * labels, as in "整改(0)". Missing rows become a refusal with code 500, whereas an empty array is a
 * successful answer without tasks.
 */
const answer = ({ path, body }: SentRequest) => {
  if (path === '/zk-api/user/app/getShopList') return { code: 200, result: shops };
  if (path !== listPath && path !== historyPath) return { code: 200, data: 0 };
  // The page number is split off, so the rows depend on the filters alone; a request without one
  // counts as page 1.
  const { pageNo = 1, ...filters } = body as { pageNo?: number; shopId: string };
  const rows = lists.rows?.(filters);
  if (!rows) return { code: 500, message: '服务繁忙' };
  // Later pages of the history are empty, since paging goes on until an empty page arrives.
  return { code: 200, data: path === listPath ? rows : { data: pageNo === 1 ? rows : [] } };
};

/**
 * The names are the stack from bottom to top: the last one is the screen in front.
 */
const open = async (
  reply: (request: SentRequest) => unknown = answer,
  names: (keyof RootParams)[] = ['ShopTaskCenter'],
) => {
  const sent = playServices(reply);
  openScreens(
    {
      Main: '首页',
      ShopTaskCenter: TaskCenter,
      HistorySelfTask,
      TaskDetail: '任务详情',
      CreateDisinfection: '申请',
    },
    names.map((name) => ({ name })),
  );
  await settle();
  // The filter runs at each call, so a later call also returns what was sent in the meantime.
  return (path = listPath) => sent.filter((request) => request.path === path).map(({ body }) => body);
};
/**
 * A chip bears the option chosen last, so a second change has to name that option instead of the
 * original label.
 */
const choose = async (chip: string, ...options: string[]) => {
  await press(chip);
  for (const option of options) await press(option);
};

beforeEach(() => {
  jest.setSystemTime(new Date('2026-05-03T09:00:00'));
  jest.spyOn(console, 'log').mockImplementation();
  // A new user for each test keeps whatever is stored under a user's id from turning up in the
  // next one.
  useAuth.setState({ user: { shUserId: Math.random() }, currentShopInfo: shops[0] });
  lists.rows = ({ shopId }) => (shopId === '1001' ? [selfCheck, { taskFlag: 'STUDY' }, routine] : []);
});

test('the tasks follow a change of the shop, also when those of the new one cannot be loaded', async () => {
  await open();
  expect(screen.getByText('开店自检')).toBeOnTheScreen();
  // Refuses the request for the second shop. The tasks of the first must vanish all the same, or
  // they would pass for those of the new shop.
  lists.rows = undefined;
  act(() => useAuth.setState({ currentShopInfo: shops[1] }));
  await settle();
  expect(screen.queryByText('开店自检')).toBeNull();
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
});

test('the tasks are still there when another task centre, opened above them, was left', async () => {
  await open();
  // Push adds a second instance of the same screen, where navigate could settle for the one
  // already open. Leaving it must not empty the list of the first.
  act(() => navigation.dispatch(StackActions.push('ShopTaskCenter')));
  await settle();
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('开店自检')).toBeOnTheScreen();
});

test('a filter asks once with what was tapped, and is dropped when confirmed without a tap', async () => {
  const sent = await open(async (request) => {
    if (request.path === listPath) await delay(80);
    return answer(request);
  });
  await choose('类型', '周任务', '确认');
  await choose('状态', '逾期进行中', '确认');
  // The chip now reads "周任务". Confirming without a tap sends the type as an empty text again,
  // while the status stays EXPIRED.
  await choose('周任务', '确认');
  await press('南京东路店');
  // The search ignores case: "b0" finds B02 and leaves out 1001.
  fireEvent.changeText(screen.getByPlaceholderText('请输入门店名称'), 'b0');
  await settle(500);
  expect(screen.queryByText('1001')).toBeNull();
  await press('徐家汇店');
  // One request for the opening, one for each of the three confirmations and one for the new shop.
  // Neither tapping an option nor typing in the search adds any.
  expect(sent()).toEqual([
    { shopId: '1001', cyclicalPatterns: '', status: '' },
    { shopId: '1001', cyclicalPatterns: 'WEEK', status: '' },
    { shopId: '1001', cyclicalPatterns: 'WEEK', status: 'EXPIRED' },
    { shopId: '1001', cyclicalPatterns: '', status: 'EXPIRED' },
    { shopId: 'B02', cyclicalPatterns: '', status: 'EXPIRED' },
  ]);
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
});

test('tasks do not stand under filters that could not be asked with', async () => {
  await open();
  // Kept so that the reload can be answered with the same rows that the failed request was denied.
  const { rows } = lists;
  lists.rows = undefined;
  await choose('状态', '已关闭', '确认');
  expect(screen.queryByText('开店自检')).toBeNull();
  lists.rows = rows;
  await press('重新加载');
  expect(screen.getByText('开店自检')).toBeOnTheScreen();
});

test('a filter chosen during the first load is asked with', async () => {
  lists.rows = ({ status }) => (status ? [] : [selfCheck]);
  await open(async (request) => {
    const { status } = (request.body ?? {}) as { status?: string };
    // Only the unfiltered answer is slow, so it is still under way when the filter is confirmed.
    if (request.path === listPath && !status) await delay(5000);
    return answer(request);
  });
  await choose('状态', '已关闭', '确认');
  // Waits until the slow answer would have arrived; if it replaced the filtered result, the
  // self-check would show up here.
  await settle(5000);
  expect(screen.queryByText('开店自检')).toBeNull();
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
});

test('the tasks of another shop show after a filter has failed for the last one', async () => {
  await open();
  lists.rows = undefined;
  await choose('状态', '已关闭', '确认');
  // These rows ignore the filters, so the chosen status, which is still set, cannot hide the task
  // of the other shop.
  lists.rows = () => [selfCheck];
  act(() => useAuth.setState({ currentShopInfo: shops[1] }));
  await settle();
  expect(screen.getByText('开店自检')).toBeOnTheScreen();
});

test('without a shop nothing is asked, whatever is confirmed', async () => {
  useAuth.setState({ currentShopInfo: undefined });
  // A request sent by mistake would be refused, and it would appear in the list that has to be
  // empty.
  lists.rows = undefined;
  const sent = await open();
  await choose('状态', '已关闭', '确认');
  expect(sent()).toEqual([]);
  expect(screen.getByText('暂无任务')).toBeOnTheScreen();
});

test('filters that were changed in the history hold for the tasks beneath it', async () => {
  lists.rows = ({ status }) => (status ? [] : [selfCheck]);
  const sent = await open();
  await press(screen.getByLabelText('历史自检任务'));
  await choose('状态', '已提交', '确认');
  // Checked before going back: the list beneath is asked with the new status while the history is
  // still in front. "已提交" is sent as COMPLETED.
  expect(sent().at(-1)).toMatchObject({ status: 'COMPLETED' });
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('已提交')).toBeOnTheScreen();
  expect(screen.queryByText('开店自检')).toBeNull();
});

test('self-checks of later pages are shown, whatever assignment they name', async () => {
  // Two pages with one self-check each, both with taskUserId 0. The third page falls back to an
  // empty array and ends the paging.
  const pages = [7, 8].map((id) => [{ ...selfCheck, id, taskName: `自检${id}`, taskUserId: 0 }]);
  await open(
    (request) =>
      request.path === historyPath
        ? { code: 200, data: { data: pages[(request.body as { pageNo: number }).pageNo - 1] ?? [] } }
        : answer(request),
    ['HistorySelfTask'],
  );
  // The event climbs from the text to the list that handles it, which then asks for page 2.
  fireEvent(screen.getByText('自检7'), 'endReached');
  await settle();
  expect(screen.getByText('自检8')).toBeOnTheScreen();
});

test('a routine task that was accepted no longer offers it', async () => {
  const sent = await open();
  // Set after the first load, so that the row starts with status 0 and only a list loaded after
  // the acceptance has status 1.
  lists.rows = () => [{ ...routine, taskStatus: 1 }];
  await press('接受');
  // The first load and a single reload after the acceptance.
  expect(sent()).toHaveLength(2);
  expect(screen.queryByText('接受')).toBeNull();
  expect(screen.getByText('更新进度')).toBeOnTheScreen();
});

test('a routine task that was accepted in the history is not offered again in the task centre', async () => {
  await open();
  await press(screen.getByLabelText('历史自检任务'));
  // The history refreshes its own query and the list of the task centre together, so both take the
  // accepted row from here.
  lists.rows = () => [{ ...routine, taskStatus: 1 }];
  await press('接受');
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('更新进度')).toBeOnTheScreen();
  expect(screen.queryByText('接受')).toBeNull();
});

describe('a form about a routine task', () => {
  const remark = /请填写任务进度说明/;

  test('holds what was reported when a notification for a tab has taken it away', async () => {
    lists.rows = () => [{ ...routine, taskStatus: 1, scheduleValue: 20 }];
    await open(answer, ['Main', 'ShopTaskCenter']);
    await press('更新进度');
    // Moves the progress away from the 20 of the row, so that a kept 70 can be told from the value
    // of the task.
    fireEvent(screen.getByLabelText('任务进度'), 'valueChange', 70);
    fireEvent.changeText(screen.getByPlaceholderText(remark), '左侧已换');
    // Takes the task centre away together with its open form. The input must go from the screen
    // without a message that the task was updated, as nothing was submitted.
    act(() => navigation.dispatch(openAbove('Task')));
    await settle();
    expect(screen.queryByDisplayValue('左侧已换')).toBeNull();
    expect(screen.queryByText('任务状态已更新')).toBeNull();

    act(() => navigation.navigate('ShopTaskCenter'));
    await settle();
    // The entries outlive the form: opened again it shows the remark and 70%, not the 20 that the
    // row still carries.
    await press('更新进度');
    expect(screen.getByDisplayValue('左侧已换')).toBeOnTheScreen();
    expect(screen.getByText('70%')).toBeOnTheScreen();
  });

  test('stays in the history when a day has begun', async () => {
    lists.rows = () => [{ ...routine, taskStatus: 1 }];
    await open(answer, ['HistorySelfTask']);
    await press('更新进度');
    fireEvent.changeText(screen.getByPlaceholderText(remark), '左侧已换');
    jest.setSystemTime(new Date('2026-05-04T07:00:00'));
    lists.rows = () => [selfCheck];
    // Coming back online is the signal on which React Query loads again. By then a new day has
    // begun, and the answer no longer holds the routine task whose form is open.
    for (const isOnline of [false, true]) act(() => onlineManager.setOnline(isOnline));
    await settle();
    expect(screen.getByText('开店自检')).toBeOnTheScreen();
    expect(screen.getByDisplayValue('左侧已换')).toBeOnTheScreen();
  });

  // Each case gives the button, what the row needs to show the right form, and a function that
  // finds the field, since that exists only after the press.
  test.each([
    ['更新进度', { taskStatus: 1 }, () => screen.getByPlaceholderText(remark)],
    ['拒绝', {}, () => screen.getByPlaceholderText('填写拒绝理由')],
    ['接受', { tripartiteTaskType: 'FLOW' }, () => screen.getByLabelText('实际推广费用')],
  ])('behind "%s" stays when the tasks of another shop are listed', async (button, more, field) => {
    lists.rows = ({ shopId }) => (shopId === '1001' ? [{ ...routine, ...more }] : [selfCheck]);
    // The form behind "接受" for a FLOW task also needs the costs from this path; the other cases
    // never depend on them.
    await open((request) =>
      request.path.endsWith('/additional-info') ? { code: 200, data: { actualCost: 1000 } } : answer(request),
    );
    await press(button);
    fireEvent.changeText(field(), '1200');
    // The list of the other shop lacks the routine task, so the form has to survive without the
    // row from which it was opened.
    act(() => useAuth.setState({ currentShopInfo: shops[1] }));
    await settle();
    expect(screen.getByText('开店自检')).toBeOnTheScreen();
    expect(field().props.value).toBe('1200');
  });
});

test('a rectification that was answered from the task centre no longer counts there', async () => {
  // Hides the helper of the same name within this test. The number falls only when an answer is
  // submitted, so 13 in the label proves that the count was asked for again afterwards.
  let open = 14;
  playServices(({ path }) => {
    if (path.endsWith('/submit-rectification')) open -= 1;
    return { code: 200, data: path.endsWith('/rectification/count') ? open : 0 };
  });
  openScreens({ ShopTaskCenter: TaskCenter, TaskFeedback }, [{ name: 'ShopTaskCenter' }]);
  await settle();
  expect(screen.getByText('整改(14)')).toBeOnTheScreen();
  act(() => navigation.navigate('TaskFeedback', { type: 'feedback', id: 7 }));
  fireEvent.changeText(screen.getByPlaceholderText(/输入详细的情况说明/), '已清洁');
  await press('提交');
  expect(screen.getByText('整改(13)')).toBeOnTheScreen();
});

test('the rectifications beneath those that a notification has opened hear of an answer, too', async () => {
  playServices(() => ({ code: 200, data: 0 }));
  openScreens({ ShopTaskCenter: TaskCenter, WebView: WebViewScreen, TaskFeedback }, [
    { name: 'ShopTaskCenter' },
  ]);
  await settle();
  await press('整改(0)');
  const url = '/tasks/pollingAbarbeitung/paTaskList/shop';
  // Opens an unrelated page and then a second one with rectifications, above the one that the tab
  // has loaded with the shop's id.
  for (const params of [{ url: '/mission' }, { url, id: 7 }]) {
    act(() => navigation.dispatch(openAbove('WebView', params)));
  }
  act(() => navigation.navigate('TaskFeedback', { type: 'feedback', id: 7 }));
  fireEvent.changeText(screen.getByPlaceholderText(/输入详细的情况说明/), '已清洁');
  await press('提交');
  // Both rectification pages are told, the lower one first, and no call is expected for
  // "/mission". Other fields of the message are left open.
  const refresh = expect.objectContaining({ data: { type: 'refresh' } });
  expect(mockPage.receive.mock.calls).toEqual([
    [`${url}?shopId=1001`, refresh],
    [`${url}?id=7`, refresh],
  ]);
});

test('the history begins with today and the filters of the task centre; a span has 31 days at most', async () => {
  const sent = await open();
  await choose('类型', '月任务', '确认');
  await press(screen.getByLabelText('历史自检任务'));
  // Local midnight in UTC without milliseconds, worked out here so that the test holds in any time
  // zone.
  const day = (date: string) => dayjs(date).toISOString().replace('.000', '');
  const asked = (startTime: string, endTime: string) => ({
    shopId: '1001',
    cyclicalPatterns: 'MONTH',
    status: '',
    startTime: day(startTime),
    endTime: day(endTime),
    pageNo: 1,
    pageSize: 10,
  });
  expect(sent(historyPath)).toEqual([asked('2026-05-03', '2026-05-03')]);

  const pick = async (startDate: string, endDate: string) => {
    // The picker's end is the last moment of the day, yet the expected endTime is the midnight
    // with which that day begins.
    const range = { startDate: dayjs(startDate), endDate: dayjs(endDate).endOf('day') };
    jest.mocked(showDateTimePicker).mockResolvedValue({ errMsg: '', confirm: true, cancel: false, ...range });
    await press(screen.getByText(/\d\d\/\d\d - \d\d\/\d\d/), 100);
  };
  // 2 February is 32 days after 1 January and is refused; 1 February is 31 days after it and is
  // just accepted.
  await pick('2026-01-01', '2026-02-02');
  expect(screen.getByText('时间范围不能超过一个月')).toBeOnTheScreen();
  await pick('2026-01-01', '2026-02-01');
  // Skips the request of the opening. A single one is left, so the refused span was never asked
  // for.
  expect(sent(historyPath).slice(1)).toEqual([asked('2026-01-01', '2026-02-01')]);
  expect(screen.getByText('01/01 - 02/01')).toBeOnTheScreen();
});

test('an emergency disinfection that is requested after midnight is listed on the way back', async () => {
  // Within this test the name means the list of disinfections, not that of the self-checks.
  const listPath = '/qv-api/shop/disinfection/task/list-page-app';
  const sent = await open();
  await press('紧急消杀');
  expect(screen.getByText('04-26/05-03')).toBeOnTheScreen();
  await press('发起紧急消杀任务');
  // Midnight passes while the request form is in front, so the range of the list beneath, a week
  // up to today, has to move on by a day.
  jest.setSystemTime(new Date('2026-05-04T00:05:00'));
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('04-27/05-04')).toBeOnTheScreen();
  const [first, ...later] = sent(listPath);
  const endOf = (day: string) => dayjs(`${day}T23:59:59`).toISOString().replace('.000', '');
  expect(first).toMatchObject({ createTimeEnd: endOf('2026-05-03') });
  // An array must match in length, too, so the way back causes exactly one more request.
  expect(later).toMatchObject([{ createTimeEnd: endOf('2026-05-04') }]);
});

test('the history that a link opens shows the shop for which the user acts then', async () => {
  const sent = await open(answer, ['TaskDetail', 'HistorySelfTask']);
  expect(screen.getByText('南京东路店')).toBeOnTheScreen();
  act(() => navigation.goBack());
  // The shop changes while the history is closed. Opened anew, it must take the current shop
  // instead of the one it showed before.
  act(() => useAuth.setState({ currentShopInfo: shops[1] }));
  act(() => navigation.navigate('HistorySelfTask'));
  await settle();
  expect(screen.getByText('徐家汇店')).toBeOnTheScreen();
  expect(sent(historyPath)).toMatchObject([{ shopId: '1001' }, { shopId: 'B02' }]);
});

test('the back button is for the page in front, and for the screen while another tab is', async () => {
  await open();
  await press('整改(0)');
  expect(screen.getByText('/tasks/pollingAbarbeitung/paTaskList/shop?shopId=1001')).toBeOnTheScreen();
  // True means that the press was used up, here by the page, which goes back within itself.
  expect(backButton.press()).toBe(true);
  expect(mockPage.goBack).toHaveBeenCalledTimes(1);
  await press('自检(0)');
  // The page could still go back but is behind another tab now, so it must leave the press to the
  // screen.
  expect(backButton.press()).toBe(false);
  expect(navigation.getCurrentOptions()).toMatchObject({ title: '任务中心', headerLeft: undefined });
});

test('the back button closes an open filter, but not one behind another tab or the history', async () => {
  await open();
  await press('类型');
  // Closing the filter changes state during the press, hence the act around it.
  act(() => expect(backButton.press()).toBe(true));
  expect(screen.queryByText('周任务')).toBeNull();
  await press('类型');
  await press('紧急消杀');
  // The filter was opened again and left behind the other tab, where it must not swallow the
  // press.
  expect(backButton.press()).toBe(false);
  await press('自检(0)');
  await press(screen.getByLabelText('历史自检任务'));
  // The same holds when the history covers the task centre.
  expect(backButton.press()).toBe(false);
});
