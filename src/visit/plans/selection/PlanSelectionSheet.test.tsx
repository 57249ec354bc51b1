/*
 * Opens the selection sheet above the list of plans and checks each kind of choice against played
 * services. People and worksheets are loaded whole and searched on the phone, while plans are
 * searched by the service, so the tests count requests differently. A choice is checked by its
 * three effects: the filter in `useInspectPlan`, the call of `showPanel` and the return to the
 * screen below.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../../jest/screens';
import { playServices, type SentRequest } from '../../../../jest/services';
import { press, settle } from '../../../../jest/user';
import type { PlanFilterType } from '../../routes';
import { useInspectPlan } from '../useInspectPlan';
import { PlanSelectionSheet } from './PlanSelectionSheet';

const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('请输入关键词'), text);

let user = 100;
beforeEach(() => {
  // A user of its own for every test, so that none finds what another has loaded.
  user += 1;
  useAuth.setState({ user: { shUserId: user }, currentRole: { roleId: 1, roleCategory: '1' } });
});

/**
 * The list of plans lies under the sheet, so going back once must end there. `sent` keeps growing
 * with later requests.
 */
const open = async (filter: PlanFilterType | undefined, answer: (request: SentRequest) => unknown) => {
  const sent = playServices(answer);
  const showPanel = jest.fn();
  openScreens({ Main: '首页', OnSiteTaskPlanList: '计划', PlanSelectionSheet }, [
    { name: 'Main' },
    { name: 'OnSiteTaskPlanList' },
    { name: 'PlanSelectionSheet', params: { type: filter, showPanel } },
  ]);
  await settle();
  return { sent, showPanel };
};

test('two quick taps pick one person, open the filters once and go back one screen', async () => {
  const people = [
    { nickname: '李强', userId: 3 },
    { nickname: '陈晨', userId: 4 },
  ];
  const { sent, showPanel } = await open('inspector', () => ({ code: 200, result: people }));
  type('陈');
  await settle();
  expect(screen.queryByText('李强')).toBeNull();
  type('');
  await settle(500);
  // The first load and the one after emptying the text; typing a name sent nothing.
  expect(sent).toHaveLength(2);
  // Both taps happen within one `act`, before the sheet can close. The first has to win, and the
  // second must neither overwrite it nor go back a further screen.
  act(() => {
    fireEvent.press(screen.getByText('陈晨'));
    fireEvent.press(screen.getByText('李强'));
  });
  await settle(1000);
  expect(useInspectPlan.getState()).toMatchObject({ inspector: 4, inspectName: '陈晨' });
  expect(showPanel).toHaveBeenCalledTimes(1);
  expect(navigation.getCurrentRoute()?.name).toBe('OnSiteTaskPlanList');
  // Another user signing in must find the filters reset to 0 and an empty name.
  act(() => useAuth.setState({ user: { shUserId: 1 } }));
  expect(useInspectPlan.getState()).toMatchObject({ inspector: 0, inspectName: '' });
});

test('plans are those of the latest text, whichever answer comes last', async () => {
  // The shorter text is answered two seconds late, the longer one at once, so the answers arrive
  // in reverse order.
  const waits: Record<string, number> = { 巡: 2000, 巡检: 0 };
  const { sent } = await open('task', async ({ query: { word = '' } }) => {
    await delay(waits[word] ?? 0);
    return { code: 200, data: [{ id: 1, name: `${word}计划` }] };
  });
  expect(screen.getByText('请搜索任务')).toBeOnTheScreen();
  // Without a text no plans are asked for; the sheet invites a search instead.
  expect(sent).toHaveLength(0);
  type('巡');
  type('巡检');
  await settle(600);
  expect(screen.getByText('巡检计划')).toBeOnTheScreen();
  // Lets the late answer in, which must not replace the plans of the newer text.
  await settle(2000);
  expect(screen.getByText('巡检计划')).toBeOnTheScreen();
  // Emptying the text keeps the plans last found and sends no third request.
  type('');
  await settle(500);
  expect(screen.getByText('巡检计划')).toBeOnTheScreen();
  expect(sent.map(({ query }) => query)).toEqual([{ word: '巡' }, { word: '巡检' }]);
});

test('worksheets are those of the user’s kind of work; a failure does not look like none', async () => {
  useAuth.setState({ currentRole: { roleId: 1, roleCategory: '3', roleName: '消杀公司' } });
  // An object, so that the test can turn the failing answer into a good one before it reloads.
  const line = { code: 500 };
  const { sent } = await open('worksheet', () => ({
    code: line.code,
    data: [{ id: 5, sheetName: '日常消杀' }],
  }));
  line.code = 200;
  await press('重新加载');
  expect(screen.getByText('日常消杀')).toBeOnTheScreen();
  // The role set above must be turned into this `planType`.
  expect(sent[0]?.body).toEqual({ labelIds: [], planType: 'DISINFECTION', sheetName: '' });
  // No sheet matches this text, and only now may the list say that it is empty.
  type('巡检');
  await settle(500);
  expect(screen.getByText('暂无数据')).toBeOnTheScreen();
});

test('who is led here without a kind to choose from sees nothing', async () => {
  // Without a type there is neither a list, not even an empty one, nor a search field.
  await open(undefined, () => ({ code: 200 }));
  expect(screen.queryByText('暂无数据')).toBeNull();
  expect(screen.queryByPlaceholderText(/请输入/)).toBeNull();
});
