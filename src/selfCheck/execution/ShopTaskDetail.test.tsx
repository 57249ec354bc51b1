/*
 * Runs the task screen inside a navigator against a played service, and checks which changes are
 * sent, what is shown and where the user ends up. `keepTask` gets the worksheets, `open` puts the
 * task above a list, and replies queued in `faults` make single requests slow, refused or lost.
 * `changes` gives what was sent to alter the task, in order; loads are not in it. The stores
 * outlive a screen, which is why tests look into them after going back, and why each test ends
 * with its timers run out and the login reset.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { Text } from 'react-native';
import { host as scanner } from '@/platform/scanner/index.web';
import { resetLogin } from '@/shell/resetLogin';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { useQueryDutyTaskList } from '@/task/taskApi/taskLists';
import { useTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import { navigation, openScreens } from '../../../jest/screens';
import { item, keepTask, loseReply, refuse, sheet, submitted } from '../../../jest/selfTask';
import { press, settle } from '../../../jest/user';
import { TaskExternalProduct } from '../expiry/TaskExternalProduct';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useReorganize } from '../expiry/useReorganize';
import { addPhotos, changeAnswer } from '../selfAnswers';
import { findCheckItem, findProduct, useSelfStore } from '../useSelfStore';
import { ShopTaskDetail } from './ShopTaskDetail';

jest.mock('../review/ReviewItem', () => ({ ReviewItem: () => null }));

/**
 * Succeeds after 3 seconds, which leaves a test time to act while the request is out.
 */
const slowly = () => delay(3000).then(() => ({ code: 200 }));
const current = () => navigation.getCurrentRoute();
const selected = () => useRecognizeResult.getState().worksheetIndex;

/**
 * Lies beneath the task. It queries the task list, and its text starts a refresh from outside the
 * task's screen; the tests have to look for it among hidden elements.
 */
const TaskList = () => {
  const { updateQueryTaskDetail } = useTaskRefresh();
  useQueryDutyTaskList({ params: {} });
  return <Text onPress={updateQueryTaskDetail}>刷新</Text>;
};

/**
 * Opens task 7 unless the parameters name another. `Main` lies below it, so there is a screen to
 * return to when the task is left or submitted.
 */
const open = async (params: Partial<RootParams['TaskDetail']> = {}) => {
  openScreens(
    {
      Main: TaskList,
      TaskDetail: ShopTaskDetail,
      TaskDetailSubmit: '补填',
      TaskExternal: TaskExternalProduct,
      TaskGallery: '图库',
      SelfTaskDetailStrategy: '另一个任务',
    },
    [{ name: 'Main' }, { name: 'TaskDetail', params: { id: 7, ...params } }],
  );
  await settle();
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState({ user: { shUserId: 1 }, currentShopInfo: { shopId: '1001' } });
});
afterEach(async () => {
  // What is still waiting runs out before the login is reset, so it cannot reach the next test.
  await jest.runAllTimersAsync();
  act(resetLogin);
});

test('after the last worksheet the task is submitted, once, and its screen left', async () => {
  const { changes } = keepTask([submitted(1), sheet(2)]);
  await open();
  expect(screen.getByText('项未完成', { exact: false })).toHaveTextContent('1项未完成');
  await press('检查表2', 0);
  // The second press comes 400 ms after the first and starts the wait of 500 ms again: 499 ms
  // later nothing has been sent, and 1 ms more sends it.
  await press('提交', 400);
  await press('提交', 499);
  expect(changes()).toEqual([]);
  await settle(1);
  // One request for the worksheet that was still open, then one for the task; the two presses
  // count as one.
  expect(changes()).toEqual([
    ['worksheet/submit', { taskId: 7, worksheetId: 2 }],
    ['submit', { data: 7 }],
  ]);
  expect(screen.getByText('任务提交成功')).toBeTruthy();
  expect(screen.queryByText('提交中')).toBeNull();
  expect(current()?.name).toBe('Main');
});

test('a submit goes no further than its login', async () => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open();
  // The next load of the task is slow, so the login ends while it is out. The submit of the task
  // that would follow must not be sent.
  faults.detail = [slowly];
  await press('提交');
  act(resetLogin);
  await settle(3000);
  expect(changes().map(([path]) => path)).toEqual(['worksheet/submit']);
});

test('a refused task can be submitted again also when the service leaves out what is submitted', async () => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open({ workSheetId: 1 });
  // A reply without any worksheet, as from a service that lists only the open ones.
  faults.detail = [() => ({ code: 200, data: { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [] } })];
  faults.submit = [refuse('任务正在审核')];
  await press('提交');
  expect(changes().map(([path]) => path)).toEqual(['worksheet/submit', 'submit']);
  await press('提交');
  // Two requests from the first press and one from the second, which repeats the task's submit but
  // not the worksheet's.
  expect(changes()).toHaveLength(3);
  expect(current()?.name).toBe('Main');
});

test.each(['COMPLETED', 'OVERDUE'] as const)(
  'a task that is %s opens by link and sends nothing',
  async (taskStatus) => {
    const { changes } = keepTask([submitted(1), submitted(2)], { taskStatus });
    // A link carries its ids as text, so `'2'` has to match the worksheet with the number 2, which
    // is at index 1.
    await open({ id: '7', workSheetId: '2' });
    // All worksheets are submitted, yet nothing follows, because the task itself is no longer
    // open.
    expect(changes()).toEqual([]);
    expect(current()?.name).toBe('TaskDetail');
    expect(selected()).toBe(1);
    expect(screen.queryByText('检查表1')).toBeNull();
  },
);

// The last column is the index expected to be selected. In the second case worksheet 2 is at index
// 1 but already submitted, so the selection moves on to index 2.
test.each([
  ['the worksheet it names', '2', [submitted(1), sheet(2), sheet(3)], 1],
  ['the next one once that is submitted', '2', [submitted(1), submitted(2), sheet(3)], 2],
  ['the first one when it names none of the task', '9', [sheet(1), sheet(2)], 0],
])('a link shows %s', async (_, workSheetId, worksheets, index) => {
  const { changes } = keepTask(worksheets);
  await open({ workSheetId });
  expect(selected()).toBe(index);
  expect(changes()).toEqual([]);
});

test.each([
  ['all of the task', {}, 3],
  ['another of its worksheets', { workSheetId: '1' }, 2],
])(
  'a link opened above %s shows the worksheet it names, and leaves that as it was',
  async (_, params, count) => {
    const { faults } = keepTask([sheet(1), sheet(2), submitted(3)]);
    await open(params);
    // The later loads leave out the submitted worksheet 3, so a list taken over from the screen
    // above would be shorter.
    const open2 = { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [sheet(1), sheet(2)] };
    faults.detail = Array(2).fill(() => ({ code: 200, data: open2 }));
    act(() => navigation.dispatch(StackActions.push('TaskDetail', { id: 7, workSheetId: '2' })));
    await settle();
    expect(selected()).toBe(1);
    // The reload on return fails, so what is found then comes from what was kept for the lower
    // screen.
    faults.detail = [refuse('服务器繁忙')];
    act(() => navigation.goBack());
    await settle();
    expect(selected()).toBe(0);
    // The lower screen has its own list again: three worksheets when it was opened for the whole
    // task, two when it was opened for worksheet 1.
    expect(useSelfStore.getState().selfTaskDetail.worksheets).toHaveLength(count);
  },
);

test('a link to an open task with nothing left submits it; refused, it is the user who sends it again', async () => {
  const { changes, faults } = keepTask([submitted(1)]);
  faults.submit = [refuse('任务正在审核')];
  await open({ workSheetId: 1 });
  expect(screen.getByText('任务正在审核')).toBeTruthy();
  // Time alone must not repeat the refused submit; only the press below does.
  await settle(5000);
  expect(changes()).toHaveLength(1);
  expect(screen.getByText('撤回检查表')).toBeTruthy();
  await press('提交');
  expect(changes()).toHaveLength(2);
  expect(current()?.name).toBe('Main');
});

test('a task whose only worksheet was submitted above its screen is submitted once the user is back', async () => {
  const { changes } = keepTask([sheet(1)]);
  await open({ workSheetId: 1 });
  act(() => navigation.navigate('TaskGallery', {}));
  const { selfTaskDetail, setSelfTaskDetail } = useSelfStore.getState();
  // Puts the finished worksheet into the store while the gallery covers the task, as if it had
  // been submitted from a screen above.
  act(() => setSelfTaskDetail({ ...selfTaskDetail, worksheets: [submitted(1)] }));
  await settle(1000);
  // Nothing is sent as long as the task is covered; going back is what sets off the submit.
  expect(changes()).toEqual([]);
  act(() => navigation.goBack());
  await settle();
  expect(changes()).toEqual([['submit', { data: 7 }]]);
  expect(current()?.name).toBe('Main');
});

test('a task opened above another one never shows that one, which is loaded again when the user is back', async () => {
  const { faults } = keepTask([sheet(1), sheet(2)]);
  await open();
  // An entry of task 7 that must be gone once task 8 has been loaded.
  useReorganize.getState().setItems([{ productName: '鸡翅', taskItemId: 31, used: false }]);
  act(() => navigation.navigate('TaskGallery', {}));
  // The first load of task 8 fails, which is when the worksheets of task 7 could still be in the
  // store.
  faults.detail = [refuse('任务不存在')];
  act(() => navigation.dispatch(StackActions.push('TaskDetail', { id: 8 })));
  await settle();
  expect(screen.queryByText('检查表2')).toBeNull();
  await press('重新加载');
  expect(useSelfStore.getState().selfTaskDetail.id).toBe(8);
  expect(useReorganize.getState().items).toEqual([]);
  await press('检查表2');
  expect(selected()).toBe(1);
  // Takes away task 8 and the gallery in one step, so that task 7 is on top again.
  act(() => navigation.dispatch(StackActions.pop(2)));
  await settle();
  expect(useSelfStore.getState().selfTaskDetail.id).toBe(7);
  expect(selected()).toBe(0);
  // The closing time belongs to the loaded task and has to be set again with it.
  expect(useRecognizeResult.getState().closeTimes).toBe('22:00');
});

test('a task is found as it was left when the one above it closes, also when it cannot be loaded again', async () => {
  const { faults } = keepTask([sheet(1), sheet(2)]);
  await open();
  // Three things are changed here that must survive the other task: the selected worksheet, the
  // filter and the folded list.
  await press('检查表2');
  await press('只查看未填项');
  fireEvent.press(screen.getByLabelText('收起检查表'));
  faults.detail = [() => ({ code: 200, data: { id: 8, worksheets: [sheet(3)] } })];
  act(() => navigation.dispatch(StackActions.push('TaskDetail', { id: 8 })));
  await settle();
  // The other task starts at its first worksheet and does not inherit the index 1.
  expect(selected()).toBe(0);
  faults.detail = [refuse('服务器繁忙')];
  act(() => navigation.goBack());
  await settle();
  expect(useSelfStore.getState().selfTaskDetail.id).toBe(7);
  expect(selected()).toBe(1);
  expect(screen.getByRole('checkbox')).toBeChecked();
  expect(screen.getByLabelText('展开检查表')).toBeTruthy();
});

test('who returns to a task finds what a colleague has answered since, when only the screen above could load it', async () => {
  const { faults } = keepTask([sheet(1)]);
  await open();
  // The id is text here and a number below, and both have to be taken for the same task.
  const openAbove = () => act(() => navigation.dispatch(StackActions.push('TaskDetail', { id: '7' })));
  const failed = sheet(1, {
    categories: [{ items: [item(10, { shopCheckContent: { normalFlag: false } })] }],
  });
  const load = () => ({ code: 200, data: { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [failed] } });
  faults.detail = [load, load];
  openAbove();
  await settle();
  // The lower screen cannot load the task itself, so the answer found next can only have come from
  // the load made above.
  faults.detail = [refuse('服务器繁忙')];
  act(() => navigation.goBack());
  await settle();
  expect(findCheckItem(10)?.entry.shopCheckContent?.normalFlag).toBe(false);
  faults.detail = [slowly, slowly];
  openAbove();
  await settle(500);
  // After 500 ms the loads are still out, and waiting must not be shown as a failure.
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('a link does not take the finished worksheets of the task below for those of its own', async () => {
  // Task 7 has nothing left to do. If its worksheets were taken for those of task 8, that one
  // would look finished and be submitted.
  const { changes, faults } = keepTask([submitted(1)]);
  await open();
  faults.detail = [refuse('任务不存在')];
  act(() => navigation.dispatch(StackActions.push('TaskDetail', { id: 8, workSheetId: 2 })));
  await settle();
  expect(changes()).toEqual([]);
});

test('missing answers are asked for before anything is sent, and soon on a dead line too', async () => {
  // Items 11 and 13 have no answer, and 12 has one. This gives the count of 2 and the ids `[11,
  // 13]` further down.
  const open2 = [
    item(11, { shopCheckContent: undefined }),
    item(12),
    item(13, { shopCheckContent: undefined }),
  ];
  const { changes, faults } = keepTask([sheet(1, { categories: [{ items: open2 }] })]);
  await open();
  // The load after the press hangs for a minute, but the question has to be there within 6
  // seconds.
  faults.detail = [() => delay(60_000)];
  await press('提交', 6000);
  expect(screen.getByText('有2个检查项还未填写,请确认后再提交报告')).toBeTruthy();
  await press('去填写');
  expect(changes()).toEqual([]);
  expect(current()).toMatchObject({
    name: 'TaskDetailSubmit',
    params: { id: 7, worksheetType: 'SELF', worksheetIndex: 0, taskWorksheetItemIds: [11, 13], isLast: true },
  });
});

// The last column lists the requests in order: a refused answer stops the submit before the
// worksheet is sent.
test.each([
  ['taken', () => ({ code: 200 }), ['item/upload', 'worksheet/submit', 'submit']],
  ['refused', refuse('服务器繁忙'), ['item/upload']],
])('the submit waits for an answer that is then %s', async (_, reply, paths) => {
  const { changes, faults } = keepTask([
    sheet(1, { categories: [{ items: [item(10, { content: '炸油' })] }] }),
  ]);
  await open();
  faults['item/upload'] = [() => delay(3000).then(() => reply())];
  const answer = { normalFlag: false };
  act(() => void changeAnswer(answer, { taskWorksheetItemId: 10 }));
  await press('提交', 2900);
  // After 2900 ms the answer is still out, so it is the only request so far.
  expect(changes()).toHaveLength(1);
  await settle(1000);
  expect(changes().map(([path]) => path)).toEqual(paths);
  // It says what is still missing.
  expect(screen.queryAllByText('炸油')).toHaveLength(paths.length === 1 ? 1 : 0);
});

test('a worksheet that a colleague submits while its last answer is on its way is not taken for the next one', async () => {
  const { changes, faults } = keepTask([sheet(1), sheet(2)]);
  await open({ workSheetId: 1 });
  faults['item/upload'] = [slowly];
  act(() => void changeAnswer({ text: '25' }, { taskWorksheetItemId: 10 }));
  await press('提交并处理下一份', 1000);
  // The service leaves out what is submitted.
  faults.detail = [() => ({ code: 200, data: { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [sheet(2)] } })];
  await press(screen.getByText('刷新', { includeHiddenElements: true }));
  await settle(5000);
  expect(changes().map(([path]) => path)).not.toContain('worksheet/submit');
});

test.each([
  ['answered', sheet(1), ['worksheet/submit']],
  ['submitted', submitted(1), []],
])('what a colleague has %s meanwhile is not asked for', async (_, worksheet, sent) => {
  // The item is unanswered on this device. The load after the press brings the colleague's version
  // of the worksheet.
  const { changes, faults } = keepTask([
    sheet(1, { categories: [{ items: [item(10, { shopCheckContent: undefined })] }] }),
    sheet(2),
  ]);
  await open();
  const task = { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [worksheet, sheet(2)] };
  faults.detail = [() => ({ code: 200, data: task })];
  await press('提交并处理下一份', 600);
  // An answered worksheet is submitted without a question, and a submitted one is not sent at all;
  // both ways lead on to the next one.
  expect(changes().map(([path]) => path)).toEqual(sent);
  expect(selected()).toBe(1);
});

test('what was not saved is sent again by the submit', async () => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open();
  faults['item/upload'] = [refuse('服务器繁忙')];
  act(() => void changeAnswer({ text: '25' }, { taskWorksheetItemId: 10 }));
  await settle(1000);
  await press('提交', 1000);
  // The first upload is the refused one; the second is made by the submit, before the worksheet
  // goes out.
  expect(changes().map(([path]) => path)).toEqual([
    'item/upload',
    'item/upload',
    'worksheet/submit',
    'submit',
  ]);
});

test('an answer that came after a colleague had submitted the worksheet is given up, and the user told', async () => {
  const { faults } = keepTask([sheet(1), sheet(2)]);
  await open();
  faults['item/upload'] = [refuse('检查表已提交，不能修改')];
  act(() => void changeAnswer({ text: '25' }, { taskWorksheetItemId: 10 }));
  await settle(1000);
  // The load shows worksheet 1 as submitted, so the answer that was refused can no longer be
  // saved.
  const loaded = { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [submitted(1), sheet(2)] };
  faults.detail = [() => ({ code: 200, data: loaded })];
  await press(screen.getByText('刷新', { includeHiddenElements: true }));
  expect(screen.getByText('检查表已关闭，1个检查项没有保存')).toBeTruthy();
  // The unsaved text is taken out again, so the item shows what the service holds.
  expect(findCheckItem(10)?.entry.shopCheckContent?.text).toBeUndefined();
});

test('an answer given while the task is loaded again is not overwritten by it', async () => {
  const { faults } = keepTask([sheet(1)]);
  await open();
  const loaded = { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [sheet(1, { name: '后厨' }), sheet(2)] };
  faults.detail = [() => delay(3000).then(() => ({ code: 200, data: loaded }))];
  // The load has to start before the answer is given: its reply comes 3 seconds later and knows
  // nothing of the text.
  fireEvent.press(screen.getByText('刷新', { includeHiddenElements: true }));
  act(() => void changeAnswer({ text: '25' }, { taskWorksheetItemId: 10 }));
  await settle(4000);
  // The new name proves that the reply was used, while the text below proves that it did not
  // replace the answer.
  expect(screen.getByText('后厨')).toBeTruthy();
  expect(findCheckItem(10)?.entry.shopCheckContent?.text).toBe('25');
});

test('the user gets on after a submit whose reply is lost, and nothing is sent twice', async () => {
  const { changes, faults } = keepTask([sheet(1), sheet(2)]);
  await open();
  faults.detail = [loseReply];
  await press('提交并处理下一份', 600);
  expect(selected()).toBe(1);

  faults['worksheet/submit'] = [loseReply];
  faults.submit = [loseReply];
  await press('提交', 600);
  // One submit for each of the two worksheets and one for the task, although replies to each kind
  // were lost.
  expect(changes().map(([path]) => path)).toEqual(['worksheet/submit', 'worksheet/submit', 'submit']);
  expect(screen.getByText('任务提交成功')).toBeTruthy();
  expect(current()?.name).toBe('Main');
});

test('while nobody knows whether a worksheet was taken it is locked, and the next press finds out', async () => {
  const { changes, faults } = keepTask([sheet(1), sheet(2)]);
  await open();
  faults['worksheet/submit'] = [loseReply];
  // With the loads lost too, there is no way to learn whether the worksheet was taken.
  faults.detail = [loseReply, loseReply];
  await press('提交并处理下一份', 600);
  expect(screen.getByText('没有收到提交的结果，请再按一次提交')).toBeTruthy();
  await press('提交并处理下一份', 600);
  expect(selected()).toBe(1);
  // The second press only looks up the state of the worksheet; the submit is not repeated.
  expect(changes()).toHaveLength(1);
});

test('a submitted worksheet is withdrawn once and can be submitted again', async () => {
  const { changes } = keepTask([submitted(1), sheet(2)]);
  await open();
  // A second press follows at once, and still only one request may go out.
  fireEvent.press(screen.getByText('撤回检查表'));
  await press('撤回检查表');
  expect(changes()).toEqual([['worksheet/revocation-submit', { taskId: 7, worksheetId: 1 }]]);
  expect(screen.getByText('检查表撤回成功')).toBeTruthy();
  expect(screen.getByText('提交并处理下一份')).toBeTruthy();
});

test('the task centre below follows each change of a worksheet', async () => {
  const { faults } = keepTask([submitted(1), sheet(2), sheet(3)]);
  await open();
  let loads = 0;
  // Counts the loads of the task list. One reply more is queued than the two changes need, so a
  // superfluous load would be counted as well.
  faults['/qv-api/cycle/selfTask'] = Array(3).fill(() => {
    loads += 1;
    return { code: 200, data: [] };
  });
  await press('撤回检查表');
  expect(loads).toBe(1);
  await press('提交并处理下一份');
  expect(loads).toBe(2);
});

test('a task that cannot be loaded says why, and is loaded again', async () => {
  const { faults } = keepTask([sheet(1)], { taskName: '开店自检' });
  faults.detail = [refuse('任务不存在')];
  await open();
  // The reason is expected in two places at once.
  expect(screen.getAllByText('任务不存在')).toHaveLength(2);
  await press('重新加载');
  expect(screen.getByText('任务名称：开店自检')).toBeTruthy();
});

test.each([
  ['submitted', [sheet(1)], '提交', ['worksheet/submit', 'submit']],
  ['kept while a worksheet is open', [sheet(1), sheet(2)], '提交并处理下一份', ['worksheet/submit']],
])('a task that is left while a worksheet is sent is %s', async (_, worksheets, button, sent) => {
  const { changes, faults } = keepTask(worksheets);
  await open();
  faults['worksheet/submit'] = [slowly];
  await press(button);
  expect(screen.getByText('提交中')).toBeTruthy();
  act(() => navigation.goBack());
  await settle();
  expect(screen.queryByText('提交中')).toBeNull();
  await settle(3000);
  expect(changes().map(([path]) => path)).toEqual(sent);
  // The message appears once when the task was submitted too, and not at all when only the
  // worksheet was: 2 − 1 = 1 and 1 − 1 = 0.
  expect(screen.queryAllByText('任务提交成功')).toHaveLength(sent.length - 1);
  expect(current()?.name).toBe('Main');
  // The task was left, so the late reply must not put it back into the store.
  expect(useSelfStore.getState().selfTaskDetail).toEqual({});
});

test('a task that is submitted beneath another screen is not met again', async () => {
  const { faults } = keepTask([sheet(1)]);
  await open();
  faults['worksheet/submit'] = [slowly];
  await press('提交');
  act(() => navigation.navigate('TaskGallery', {}));
  await settle(3000);
  expect(screen.getByText('任务提交成功')).toBeTruthy();
  // The submitted task is taken out from under the gallery, so going back leads to the list.
  expect(navigation.getState()?.routes.map(({ name }) => name)).toEqual(['Main', 'TaskGallery']);
});

test('a task that is left and opened again while its worksheet is sent is submitted once', async () => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open();
  faults['worksheet/submit'] = [slowly];
  await press('提交');
  act(() => navigation.goBack());
  // Opens the same task on a new screen while the submit of the old one is still out.
  act(() => navigation.navigate('TaskDetail', { id: 7, workSheetId: 1 }));
  await settle();
  // It is locked there too.
  expect(screen.getByText('提交中')).toBeTruthy();
  faults.detail = [slowly];
  await settle(9000);
  // Both screens learn that the worksheet is finished, but only one of them may submit the task.
  expect(changes().map(([path]) => path)).toEqual(['worksheet/submit', 'submit']);
  expect(current()?.name).toBe('Main');
});

test.each([
  ['leaves the task', () => navigation.goBack()],
  ['opens another screen', () => navigation.navigate('TaskGallery', {})],
])('who %s before the last answer is taken hears that nothing was submitted', async (_, turnAway) => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open();
  faults['item/upload'] = [slowly];
  act(() => void changeAnswer({ normalFlag: false }, { taskWorksheetItemId: 10 }));
  // The submit is still waiting for the upload, so the user turns away before the worksheet has
  // been sent.
  await press('提交');
  act(turnAway);
  await settle(3000);
  expect(changes().map(([path]) => path)).toEqual(['item/upload']);
  expect(screen.getByText('检查表没有提交')).toBeTruthy();
});

test.each([
  ['leaves the task', () => navigation.goBack()],
  ['opens another screen', () => navigation.navigate('TaskGallery', {})],
])('who %s right after the press hears that nothing was submitted', async (_, turnAway) => {
  const { changes } = keepTask([sheet(1)]);
  await open();
  // There is no wait between press and turning away, so the 500 ms before a submit have not
  // passed.
  fireEvent.press(screen.getByText('提交'));
  act(turnAway);
  await settle(1000);
  expect(changes()).toEqual([]);
  expect(screen.getByText('检查表没有提交')).toBeTruthy();
});

test.each([
  ['the same user', 1],
  ['nobody else', 2],
])('%s hears after the next login that a photo was lost on its way', async (_, shUserId) => {
  keepTask([sheet(1)]);
  await open();
  // A photo whose upload never ends, so it is still on its way when the login is reset.
  addPhotos(10, new Promise(() => {}));
  act(resetLogin);
  await act(async () => useAuth.getState().signIn({ shUserId }));
  // The notice is meant for user 1 alone: it appears once for them and not at all for user 2.
  expect(screen.queryAllByText(/照片或文件没有保存/)).toHaveLength(shUserId === 1 ? 1 : 0);
});

describe('an expiry worksheet', () => {
  // Without a status the product still needs a date; `STOCKOUT` settles it without one.
  const product = (status?: 'STOCKOUT') => ({ taskItemId: 5, content: '鸡翅', status });
  const expirySheet = (status?: 'STOCKOUT') =>
    sheet(1, { worksheetType: 'VALIDITY', categories: [{ validityDtos: [product(status)] }] });
  // Puts the screen in the state in which products are being identified, so the button reads 继续识别.
  beforeEach(() => useRecognizeResult.setState({ isReorganize: true }));

  // The last two columns are the screen reached and the number of changes sent: none while a
  // product is open, otherwise worksheet and task.
  test.each([
    ['asks about products without a date', undefined, 'TaskExternal', 0],
    ['is submitted with its task when all are settled', 'STOCKOUT', 'Main', 2],
  ] as const)('%s', async (_, status, route, sent) => {
    const { changes } = keepTask([expirySheet(status)]);
    await open();
    expect(screen.getByText('继续识别')).toBeTruthy();
    await press('提交');
    expect(current()?.name).toBe(route);
    expect(changes()).toHaveLength(sent);
  });

  // Each way ends in one request about product 5, which the test below lets the service refuse.
  const waysToSettle: Record<string, () => Promise<void>> = {
    'enters a time': async () => {
      await press('手动补录');
      await press('确认');
    },
    'scans a product': async () => {
      // The name links the scan to product 5, so the entry has to be there before the scanner
      // sends anything.
      useReorganize.getState().setItems([{ productName: '鸡翅', used: false, taskItemId: 5 }]);
      act(() => scanner.send([{ boomName: '鸡翅', expirationTime: 2e9, success: true }]));
    },
    'says why there is no time': async () => {
      await press('提交');
      await press('缺货');
      await press('提交');
    },
  };
  test.each(Object.entries(waysToSettle))(
    'that a colleague has submitted is closed for who %s, without a question to try again',
    async (_, settleProduct) => {
      const worksheet = expirySheet();
      const { changes, faults } = keepTask([worksheet]);
      await open();
      const refuseClosed = () => {
        // Marks the worksheet as submitted at the moment of the refusal, so that a load made
        // afterwards finds it closed.
        worksheet.submitted = true;
        return refuse('检查表已提交')();
      };
      // Both paths refuse, because a time and a reason for having none are sent to different ones.
      faults['validity/upload'] = [refuseClosed];
      faults['validity/update-status'] = [refuseClosed];
      await settleProduct();
      await settle(400);
      expect(screen.getByText('检查表已提交')).toBeTruthy();
      // Trying again could not succeed on a closed worksheet, so neither that nor the entry by
      // hand may be offered.
      expect(screen.queryByText(/重试|手动补录/)).toBeNull();
      expect(current()?.name).toBe('TaskDetail');
      expect(changes()).toHaveLength(1);
    },
  );

  test('is not held up by a product whose scan is still being recorded', async () => {
    const worksheet = expirySheet();
    const { faults } = keepTask([worksheet]);
    await open();
    useReorganize.getState().setItems([{ productName: '鸡翅', used: false, taskItemId: 5 }]);
    // The product counts as settled only when the slow reply comes, which is after 3 seconds.
    const record = () => {
      Object.assign(worksheet, expirySheet('STOCKOUT'));
      return { code: 200 };
    };
    faults['validity/upload'] = [() => delay(3000).then(() => record())];
    act(() => scanner.send([{ boomName: '鸡翅', expirationTime: 2e9, success: true }]));
    // After 2 seconds the record is still out and the submit waits for it; 2 seconds later it has
    // gone through.
    await press('提交', 2000);
    expect(current()?.name).toBe('TaskDetail');
    await settle(2000);
    expect(current()?.name).toBe('Main');
  });

  test('shows a scanned time as the service sees it, also when its record was slow', async () => {
    const { faults } = keepTask([expirySheet()]);
    await open();
    useReorganize.getState().setItems([{ productName: '鸡翅', used: false, taskItemId: 5 }]);
    faults['validity/upload'] = [slowly];
    act(() => scanner.send([{ boomName: '鸡翅', expirationTime: 2e9, success: true }]));
    await settle(2000);
    // The instant is the scanned 2e9 seconds written as a date. The status is the service's own,
    // which the product must show in the end.
    const expirationTimes = [{ instant: '2033-05-18T03:33:20Z', status: 'TODAY_PAST_DUE' as const }];
    const recorded = sheet(1, { categories: [{ validityDtos: [{ ...product(), expirationTimes }] }] });
    // Queued after 2 seconds, before the record is taken at 3, so that the load following it finds
    // the new time.
    faults.detail = [() => ({ code: 200, data: { id: 7, worksheets: [recorded] } })];
    await settle(2000);
    expect(findProduct(5)?.entry.expirationTimes).toEqual(expirationTimes);
  });

  // The last number is how many records are sent: the task's own gallery lets scans through, while
  // another task on top stops them.
  test.each([
    ['its own gallery', () => navigation.navigate('TaskGallery', {}), 1],
    ['another task', () => navigation.navigate('SelfTaskDetailStrategy', { taskId: 8 }), 0],
  ])('records so many scans below %s', async (_, cover, records) => {
    const { changes } = keepTask([expirySheet()]);
    await open();
    useReorganize.getState().setItems([{ productName: '鸡翅', used: false, taskItemId: 5 }]);
    act(cover);
    act(() => scanner.send([{ boomName: '鸡翅', expirationTime: 2e9, success: true }]));
    await settle(1000);
    expect(changes()).toHaveLength(records);
  });

  test('takes scans, and measures them by the closing time also after an answer', async () => {
    jest.setSystemTime(new Date('2024-05-01T20:00:00+08:00'));
    const { changes } = keepTask([expirySheet()]);
    await open();
    useReorganize.getState().setItems([{ productName: '鸡翅', used: false, taskItemId: 5 }]);
    const { selfTaskDetail, setSelfTaskDetail } = useSelfStore.getState();
    // A leftover entry; that it is gone below proves the map was built anew from the task.
    useRecognizeResult.getState().setProductMap({ 可乐: [] });
    act(() => setSelfTaskDetail({ ...selfTaskDetail, worksheets: [expirySheet()] }));
    expect(useRecognizeResult.getState()).toMatchObject({ productMap: {}, closeTimes: '22:00' });
    // In seconds, as the scanner gives it. 23:00 lies after the closing time of 22:00, so the
    // product counts as `VALID` although it expires the same day.
    const at23 = new Date('2024-05-01T23:00:00+08:00').getTime() / 1000;
    // This scan comes as plain text instead of an object, and has to be understood as well.
    act(() => scanner.send([`boomName:鸡翅,expirationTime:${at23},success:true`]));
    await settle();
    await settle(100);
    expect(findProduct(5)?.entry.expirationTimes).toMatchObject([{ status: 'VALID' }]);
    // The time is sent in UTC: 23:00 at +08:00 is 15:00.
    expect(changes()).toEqual([['validity/upload', { instant: '2024-05-01T15:00:00Z', itemId: 5 }]]);
  });
});
