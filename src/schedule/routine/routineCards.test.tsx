/*
 * Drives TaskNormalCardItem and the sheets its buttons open through presses, with services that
 * answer, fail or delay as a test needs. A test renders the card with show, presses and types,
 * then looks at the texts on screen, the request bodies and the calls of handleUpdate. The card
 * reads its task from a small store, so a test can change the task as a reloaded list would.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { create } from 'zustand';
import { ApiProvider } from '@/shell/ApiProvider';
import { useAuth } from '@/shell/stores/useAuth';
import { earlierTaken } from '@/task/answering/submits';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { useShownScreen } from '@/ui/components/overlay/showOverlay';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import type { RoutineTaskItem } from './routineTask';
import { TaskNormalCardItem } from './TaskNormalCardItem';

const Stack = createNativeStackNavigator();

const task = { taskUserId: 5, taskFlag: 'ROUTINE', taskTitle: '换灯泡', taskStatus: 1 };
/** As its list tells it. */
const useListed = create<RoutineTaskItem>()(() => task);

/**
 * Subscribes to the store, so a handleUpdate that sets a new status redraws the card with other
 * buttons.
 */
const Card = ({ handleUpdate }: { handleUpdate: () => void }) => (
  <TaskNormalCardItem task={useListed()} handleUpdate={handleUpdate} />
);

const show = async (more: object) => {
  // The true replaces the whole state, so fields that an earlier test added do not stay on the
  // task.
  useListed.setState({ ...task, ...more }, true);
  const handleUpdate = jest.fn();
  render(
    <OverlayHost>
      <ApiProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="List">{() => <Card handleUpdate={handleUpdate} />}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </ApiProvider>
    </OverlayHost>,
  );
  await settle();
  return handleUpdate;
};

/** An open sheet would stand over the next test. */
const leaveSheet = () => press(screen.getByLabelText('关闭'));

/**
 * Gives the bodies in the order sent. Matching the end of the path keeps queries of the progress,
 * which end in the task's id, out of the count.
 */
const bodiesTo = (sent: SentRequest[], path: string) =>
  sent.filter((request) => request.path.endsWith(path)).map(({ body }) => body);

const late = <Reply,>(ms: number, reply: Reply) => delay(ms).then(() => reply);

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

test.each([
  [0, undefined, ['接受', '拒绝', '查看详情']],
  [1, undefined, ['查看详情', '更新进度', '完成任务']],
  [5, 'FLOW', ['查看详情']],
  [3, undefined, ['查看详情']],
])('a task in state %s of type %s offers %j', async (taskStatus, tripartiteTaskType, labels) => {
  await show({ taskStatus, tripartiteTaskType });
  const shown = ['接受', '拒绝', '查看详情', '更新进度', '完成任务'].filter((text) =>
    screen.queryByText(text),
  );
  expect(shown).toEqual(labels);
});

describe('a report of progress', () => {
  const slide = (value: number) => fireEvent(screen.getByLabelText('任务进度'), 'valueChange', value);

  test('goes on from the progress that the service knows', async () => {
    // The task carries no scheduleValue, so the sheet asks the service, on the path that ends in
    // the task's id, and gets 60. Submitting at once means max(0, 60) = 60, no increase, and is
    // refused; 70 goes out.
    const sent = playServices(({ path }) => ({ code: 200, data: path.endsWith('/5') ? 60 : true }));
    await show({});
    await press('更新进度');
    await press('提交');
    expect(screen.getByText('请增加任务进度值')).toBeTruthy();
    slide(70);
    await press('提交');
    expect(screen.getByText('更新进度成功')).toBeTruthy();
    expect(bodiesTo(sent, 'processTask')).toEqual([
      { taskUserId: 5, scheduleId: null, fileEntityList: [], scheduleValue: 70, remark: '' },
    ]);
  });

  test('starts at each opening from what the service knows by then', async () => {
    let known = 60;
    playServices(() => ({ code: 200, data: known }));
    await show({ taskUserId: 15 });
    // The loop assigns the variable that the service answers with, so the second opening meets 80
    // and must not show the 60 of the first.
    for (known of [60, 80]) {
      await press('更新进度');
      expect(screen.getByText(`${known}%`)).toBeTruthy();
      await leaveSheet();
    }
  });

  test('is not sent by a quick press before that progress is known', async () => {
    // The progress comes after 5 seconds, while 20 is already submitted. submit waits for it,
    // finds that max(20, 60) = 60 is no increase, and refuses without sending.
    const sent = playServices(({ path }) =>
      path.endsWith('/5') ? late(5000, { code: 200, data: 60 }) : { code: 200 },
    );
    await show({ taskUserId: 5 });
    await press('更新进度');
    slide(20);
    await press('提交');
    expect(bodiesTo(sent, 'processTask')).toEqual([]);
    await settle(5000);
    expect(screen.getByText('请增加任务进度值')).toBeTruthy();
    expect(screen.getByText('60%')).toBeTruthy();
    expect(bodiesTo(sent, 'processTask')).toEqual([]);
    await leaveSheet();
  });

  test('that the service took without a reply is not sent again', async () => {
    // The service stores 50 and then loses the reply. Asked for the progress it says 50, above the
    // 40 before, so the report counts as taken: one request, one reload and the success toast.
    let progress = 40;
    const sent = playServices(({ path }) => {
      if (path.endsWith('/5')) return { code: 200, data: progress };
      progress = 50;
      throw new TypeError('offline');
    });
    const handleUpdate = await show({ scheduleValue: 40 });
    await press('更新进度');
    slide(50);
    await press('提交');
    expect(screen.getByText('更新进度成功')).toBeTruthy();
    expect(bodiesTo(sent, 'processTask')).toHaveLength(1);
    expect(handleUpdate).toHaveBeenCalledTimes(1);
  });

  test('is sent also while an earlier one is under way', async () => {
    // Reports are held for 5 seconds. The sheet is left after 50, and 70 is submitted meanwhile;
    // both must arrive, in this order.
    const sent = playServices(({ path }) =>
      path.endsWith('/5') ? { code: 200, data: 40 } : late(5000, { code: 200 }),
    );
    await show({ scheduleValue: 40 });
    for (const value of [50, 70]) {
      await press('更新进度');
      slide(value);
      await press('提交');
      if (value === 50) await leaveSheet();
    }
    await settle(5000);
    expect(bodiesTo(sent, 'processTask')).toMatchObject([{ scheduleValue: 50 }, { scheduleValue: 70 }]);
    expect(screen.getByText('更新进度成功')).toBeTruthy();
  });

  test('refused after its sheet was left can be sent again', async () => {
    useAuth.setState({ user: { shUserId: 1 } });
    const refused = late(5000, { code: 500, msg: '繁忙' });
    const replies: unknown[] = [refused, { code: 200 }];
    const sent = playServices(({ path }) =>
      path.endsWith('/5') ? { code: 200, data: 40 } : replies.shift(),
    );
    await show({ scheduleValue: 40 });
    await press('更新进度');
    slide(50);
    fireEvent.changeText(screen.getByPlaceholderText(/请填写任务进度说明/), '左侧已换');
    // The loading note belongs to the screen shown at the press. Once another screen is shown, 提交中
    // must be gone, yet the retry prompt still appears after the refusal and sends the same
    // remark.
    act(() => useShownScreen.setState({ key: 'List' }));
    await press('提交');
    await leaveSheet();
    act(() => useShownScreen.setState({ key: 'another' }));
    expect(screen.queryByText('提交中')).toBeNull();
    await settle(5000);
    await press('重试');
    expect(bodiesTo(sent, 'processTask')).toMatchObject(Array(2).fill({ remark: '左侧已换' }));
    expect(screen.getByText('更新进度成功')).toBeTruthy();
  });

  test('that did not raise the progress is not taken for sent when it was lost', async () => {
    playServices(({ path }) => {
      if (path.endsWith('/5')) return { code: 200, data: 100 };
      throw new TypeError('offline');
    });
    // A scheduleValue of 0 makes the sheet ask, and 100 comes back. The report of 100 is let
    // through but raises nothing, so the service's 100 proves no arrival and the failure stands.
    const handleUpdate = await show({ scheduleValue: 0 });
    await press('更新进度');
    await press('提交');
    expect(screen.queryByText('更新进度成功')).toBeNull();
    expect(handleUpdate).not.toHaveBeenCalled();
    await leaveSheet();
  });

  test.each([
    ['as sent', '', '更新进度成功'],
    ['as the earlier one when it has changed', '附上照片', earlierTaken],
  ])('that arrived without a reply is known %s when the connection is back', async (_, remark, told) => {
    // The report raises 60 to 70 but its reply is lost, and the check that follows fails too, so
    // the sheet cannot tell yet. On the second press the service says 70: an unchanged report is
    // then told as sent, one with a new remark as the earlier one, and no second request goes out.
    let progress = 60;
    let isOffline = false;
    const sent = playServices(({ path }) => {
      if (!path.endsWith('/5')) {
        progress = 70;
        isOffline = true;
      }
      if (isOffline) throw new TypeError('offline');
      return { code: 200, data: progress };
    });
    await show({});
    await press('更新进度');
    slide(70);
    await press('提交');
    isOffline = false;
    // Plays a connection that comes back. Were the progress queried again here, the sheet would
    // know 70 and refuse the same report as no increase.
    act(() => onlineManager.setOnline(false));
    act(() => onlineManager.setOnline(true));
    await settle();
    fireEvent.changeText(screen.getByPlaceholderText(/请填写任务进度说明/), remark);
    await press('提交');
    expect(screen.getByText(told)).toBeTruthy();
    expect(bodiesTo(sent, 'processTask')).toHaveLength(1);
  });

  test('needs a file to finish when either report needs one', async () => {
    const sent = playServices(() => ({ code: 200 }));
    // The file is asked for because of the update rule, even though finishing itself needs none.
    await show({ updateAttachRequired: 1, finishAttachRequired: 0 });
    await press('完成任务');
    await press('提交');
    expect(screen.getByText('请上传附件')).toBeTruthy();
    expect(bodiesTo(sent, 'processTask')).toEqual([]);
    await leaveSheet();
  });
});

test.each([
  ['accepted', {}, ['接受']],
  ['declined as a promotion', { tripartiteTaskType: 'FLOW' }, ['拒绝', '确定']],
])('a task %s without a reply takes no press until its list has come', async (_, more, presses) => {
  playServices(() => {
    throw new TypeError('offline');
  });
  const handleUpdate = await show({ taskStatus: 0, ...more });
  // The list takes 2000 ms to load. The card is still busy 1500 ms after the 400 given to the
  // press, and free another 1000 later.
  handleUpdate.mockImplementation(() => late(2000, undefined));
  const isBusy = () => screen.queryByRole('button', { name: '接受', busy: true }) !== null;
  for (const text of presses) await press(text, 400);
  expect(isBusy()).toBe(true);
  await settle(1500);
  expect(isBusy()).toBe(true);
  await settle(1000);
  expect(isBusy()).toBe(false);
  expect(handleUpdate).toHaveBeenCalledTimes(1);
});

test('a task that somebody else has answered shows so after the refusal', async () => {
  playServices(() => ({ code: 500, message: '任务状态已变更' }));
  const handleUpdate = await show({ taskStatus: 0 });
  // Stands for a list that comes back with the task already accepted; the card then offers the
  // progress buttons in spite of the refusal.
  handleUpdate.mockImplementation(() => useListed.setState({ taskStatus: 1 }));
  await press('接受');
  expect(screen.getByText('更新进度')).toBeTruthy();
});

test('a rejection that counts without a reply is not asked for again', async () => {
  playServices(() => {
    throw new TypeError('offline');
  });
  const handleUpdate = await show({ taskStatus: 0 });
  // The reply is lost, but the list shows the task as rejected, which is enough for the sheet to
  // close.
  handleUpdate.mockImplementation(() => useListed.setState({ taskStatus: 2 }));
  await press('拒绝');
  fireEvent.changeText(screen.getByPlaceholderText('填写拒绝理由'), '当天停业');
  await press('确认拒绝');
  expect(screen.queryByDisplayValue('当天停业')).toBeNull();
  expect(screen.getByText('任务状态已更新')).toBeTruthy();
});

test('a refused rejection keeps the reason that was typed', async () => {
  playServices(() => ({ code: 500, message: '服务繁忙' }));
  const handleUpdate = await show({ taskStatus: 0 });
  await press('拒绝');
  await press('确认拒绝');
  expect(screen.getByText('请填写理由')).toBeTruthy();
  fireEvent.changeText(screen.getByPlaceholderText('填写拒绝理由'), '当天停业');
  await press('确认拒绝');
  expect(screen.getByDisplayValue('当天停业')).toBeTruthy();
  expect(handleUpdate).not.toHaveBeenCalled();

  // Replaces the refusing service midway, so these requests hold the final attempt alone.
  const sent = playServices(() => ({ code: 200 }));
  await press('确认拒绝');
  expect(screen.queryByDisplayValue('当天停业')).toBeNull();
  expect(bodiesTo(sent, 'receiveTask')).toEqual([{ taskUserId: 5, taskStatus: 2, remark: '当天停业' }]);
  expect(handleUpdate).toHaveBeenCalledTimes(1);
});

describe('a promotion', () => {
  // Declining a task of this type takes a 确定 in place of a typed reason.
  const promotion = { taskStatus: 0, tripartiteTaskType: 'FLOW', taskDeadline: '2026-10-20 18:00:00' };

  test('that is declined shows so also when the answer is slow', async () => {
    playServices(() => late(2000, { code: 200 }));
    const handleUpdate = await show(promotion);
    await press('拒绝');
    await press('确定', 500);
    // At 500 ms of the 2000 that the answer takes, the list has been asked for once; when the
    // answer is in, it is asked for again.
    expect(handleUpdate).toHaveBeenCalledTimes(1);
    await settle(1500);
    expect(handleUpdate).toHaveBeenCalledTimes(2);
  });

  test('without a plan cannot be accepted', async () => {
    playServices(() => ({ code: 200 }));
    await show(promotion);
    await press('接受');
    expect(screen.getByText('未查询到投流计划数据信息')).toBeTruthy();
    expect(screen.queryByText('参与投流确认')).toBeNull();
  });

  test('whose budget may have arrived without a reply loads the list again', async () => {
    // The plan loads, but the reply to the budget is lost. The budget may have been stored, so the
    // list is loaded while the sheet stays open.
    playServices(({ method }) => {
      if (method === 'GET') return { code: 200, data: { actualCost: 1000 } };
      throw new TypeError('offline');
    });
    const handleUpdate = await show(promotion);
    await press('接受');
    await press('确认');
    expect(handleUpdate).toHaveBeenCalledTimes(1);
    expect(screen.getByText('参与投流确认')).toBeTruthy();
    await leaveSheet();
  });

  test('takes whole yuan that reach the minimum of the month', async () => {
    const plan = { estimatedCost: 1200, actualCost: 1000.6, roi: 2.5, accountBalance: 950 };
    const sent = playServices(({ method }) => ({ code: 200, data: method === 'GET' ? plan : true }));
    const handleUpdate = await show(promotion);
    await press('接受');
    const field = screen.getByLabelText('实际推广费用');
    const type = (text: string) => fireEvent.changeText(field, text);
    // The fraction of 1000.6 is dropped, and 1000 at a roi of 2.5 gives the 2500.00 below.
    expect(field.props.value).toBe('1000');
    expect(screen.getByText('2500.00')).toBeTruthy();
    expect(screen.getByText(/请在截止时间之前完成充值/)).toBeTruthy();

    for (const [text, shown] of [
      ['９３０ ', '930'],
      ['1,000', '1,000'],
      ['950,', '950,'],
      ['950。5', '950。5'],
      ['950.5', '950.5'],
    ] as const) {
      type(text);
      expect(field.props.value).toBe(shown);
    }
    // The field shows 950.5, but the product is 950 × 2.5 = 2375.
    expect(screen.getByText('2375.00')).toBeTruthy();
    // Confirming 950.5 and then 929 sends nothing; 930, the minimum itself, is accepted.
    await press('确认');
    type('929');
    expect(screen.getByText('月推广费用不得低于930元')).toBeTruthy();
    await press('确认');
    expect(bodiesTo(sent, 'actual-cost')).toEqual([]);
    type('930');
    await press('确认');
    expect(bodiesTo(sent, 'actual-cost')).toEqual([{ id: 5, actualCost: 930 }]);
    expect(screen.queryByText('参与投流确认')).toBeNull();
    expect(handleUpdate).toHaveBeenCalledTimes(1);
  });
});
