/*
 * Runs the plan screen in real navigation against played services, and checks both what is shown
 * and which lists were asked for. `open` starts the services and screens and returns a function
 * that gives the first-page list requests sent so far. The tests take that count or list before
 * and after a step, and use `filtersOf` to compare only the filters. Delayed answers create the
 * overlaps in which a late reply or a second press could do harm.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { report } from '@/shell/report';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { SupervisorPlanScreen } from './SupervisorPlanScreen';
import { useInspectPlan } from './useInspectPlan';

jest.mock('@/shell/report');
/** The gesture layer's row, with the button that a swipe uncovers. */
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => {
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  return ({ children, renderRightActions }: { children: unknown; renderRightActions: () => unknown }) => (
    <View>
      {children as never}
      {renderRightActions() as never}
    </View>
  );
});

/**
 * By default a running plan made by user 3, who is never the signed-in user, as those start at
 * 501. `others` comes last and so overrides any field.
 */
const plan = (id: number, others: object) => ({
  id,
  name: `计划${id}`,
  status: 'PROCESS',
  createUser: '3',
  startDate: '2026-05-01',
  endDate: '2026-05-07',
  ...others,
});

/**
 * Leaves the paging out, so that `toEqual` fails on any filter too many or too few.
 */
const filtersOf = ({ body }: SentRequest) => {
  const { pageNo: _, pageSize: __, ...filters } = body as Record<string, unknown>;
  return filters;
};

let user = 500;
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  // A user of its own for every test, so that none finds what another has loaded.
  user += 1;
  // Signs the last user out first, so that whatever follows the store sees the user leave before
  // the next one comes.
  useAuth.setState({ user: undefined });
  useAuth.setState({ user: { shUserId: user }, currentPrivilege: [] });
});

const open = async (answer: (request: SentRequest) => unknown) => {
  const sent = playServices(answer);
  openScreens({ Main: '首页', OnSiteTaskPlanList: SupervisorPlanScreen, WebView: '网页' }, [
    { name: 'Main' },
    { name: 'OnSiteTaskPlanList' },
  ]);
  await settle();
  // Later pages belong to a load already counted. The filter runs anew at each call, so the result
  // grows as the test goes on.
  return () =>
    sent.filter(({ path, body }) => path.endsWith('/list') && (body as { pageNo: number }).pageNo === 1);
};

const everyType = ['NORMAL', 'FOOD_SAFETY_NORMAL'];

test('a type chosen during the first load is asked for, and its plans are shown', async () => {
  const lists = await open(async ({ body }) => {
    const { planTypeList, pageNo } = body as { planTypeList: string[]; pageNo: number };
    // Two types in the request mean all of them. That answer takes three seconds and holds plan 1,
    // while the one for a single type comes at once with plan 2. Empty later pages end the paging.
    const isAll = planTypeList.length > 1;
    if (isAll) await delay(3000);
    return { code: 200, data: { data: pageNo > 1 ? [] : [plan(isAll ? 1 : 2, {})] } };
  });
  await press('计划类型');
  await press('食安线下稽核');
  expect(screen.getByText('计划2')).toBeOnTheScreen();
  // Lets the slow first answer arrive; plan 1 must not push its way into the newer list.
  await settle(3000);
  expect(screen.queryByText('计划1')).toBeNull();
  expect(lists().map(filtersOf)).toEqual([
    { status: 'PROCESS', planTypeList: everyType },
    { status: 'PROCESS', planTypeList: ['FOOD_SAFETY_NORMAL'] },
  ]);
});

test('the first visit to a tab keeps the filters, every later press clears them', async () => {
  const lists = await open(() => ({ code: 200, data: { data: [] } }));
  expect(screen.getByText('暂无计划')).toBeOnTheScreen();
  act(() => useInspectPlan.setState({ taskId: 9, taskName: '月度' }));
  // The first press only opens the tab, so plan 9 is still in its request; the second press below
  // drops it.
  await press(screen.getByRole('tab', { name: '待开始' }));
  expect(filtersOf(lists().at(-1) as SentRequest)).toMatchObject({ status: 'WAIT_START', planId: 9 });
  await press(screen.getByRole('tab', { name: '待开始' }));
  expect(filtersOf(lists().at(-1) as SentRequest)).toEqual({ status: 'WAIT_START', planTypeList: everyType });
  // Of the two presses only the second, which clears the filters, is reported.
  expect(report).toHaveBeenCalledTimes(1);
  // The user was given no privileges, so the button for creating a plan is missing.
  expect(screen.queryByText('创建计划')).toBeNull();
});

test('cleared filters and another tab load their new list alone, and once', async () => {
  const lists = await open(async () => {
    // Keeps each load under way for a while, so that a doubled one would show up as a second
    // request.
    await delay(100);
    return { code: 200, data: { data: [] } };
  });
  await settle(100);
  const filter = () => act(() => useInspectPlan.setState({ taskId: 9 }));
  const pressTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
  // Gives the filters of just those lists that were asked for by the step and in the 500 ms after
  // it.
  const loadedBy = async (step: () => void) => {
    const before = lists().length;
    step();
    await settle(500);
    return lists().slice(before).map(filtersOf);
  };
  const running = { status: 'PROCESS', planTypeList: everyType };
  await loadedBy(filter);
  await loadedBy(() => fireEvent.press(screen.getByText('筛选')));
  expect(await loadedBy(() => fireEvent.press(screen.getByText('重置')))).toEqual([running]);
  await loadedBy(() => pressTab('待开始'));
  await loadedBy(filter);
  // Leaving a filtered tab clears the filters for all tabs, yet only the list that comes to the
  // front may load. The tab left behind must not ask for its own unfiltered list.
  expect(await loadedBy(() => pressTab('进行中'))).toEqual([running]);
  expect(await loadedBy(() => pressTab('进行中'))).toEqual([running]);
});

test('only an own open plan that was made alone can be changed; each is cancelled once', async () => {
  // The creator is text here and the signed-in id a number; the two still have to count as the
  // same user.
  const mine = { createUser: String(user) };
  const plans = [plan(1, mine), plan(2, { ...mine, createType: 'BATCH' }), plan(3, {})];
  const sent = await open(({ path, body }) => {
    // A second's delay makes the repeated press fall into the running cancellation.
    if (path.endsWith('/cancel')) return delay(1000).then(() => ({ code: 200 }));
    return { code: 200, data: { data: (body as { pageNo: number }).pageNo > 1 ? [] : plans } };
  });
  // Plan 1 alone can be edited: plan 2 was made in a batch and plan 3 by somebody else. All three
  // are running, so each can be opened.
  expect(screen.getAllByText('编辑')).toHaveLength(1);
  expect(screen.getAllByText('去巡检')).toHaveLength(3);
  const before = sent().length;
  const [own, batch] = screen.getAllByText('取消计划');
  // The batch plan's button must do nothing, and the second press on the own plan must be ignored.
  // One cancellation means one reload, hence `before + 1`.
  for (const button of [batch, own, own]) if (button) fireEvent.press(button);
  await settle(1000);
  expect(screen.getByText('取消计划成功')).toBeOnTheScreen();
  expect(sent().length).toBe(before + 1);

  await press('只查看我创建的计划');
  expect(screen.queryByText('计划3')).toBeNull();
  // Showing only own plans hides plan 3 without another request.
  expect(sent().length).toBe(before + 1);
  await press('编辑');
  const edit = { url: '/tasks/patrol/create', form: 'RN', planId: 1 };
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'WebView', params: edit });
});
