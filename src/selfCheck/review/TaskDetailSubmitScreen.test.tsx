/*
 * Drives the submit screen on top of a task screen, against a service played by keepTask, and
 * checks which changes were sent and which screen the user ends on. The usual path sends the
 * answers, then the worksheet, and after the last worksheet the task. Replies put into faults make
 * a request slow, refused, lost or different from the usual one. Most cases guard against sending
 * something twice or submitting the wrong worksheet when the task changes during a submit.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { host as network } from '@/platform/network/index.web';
import type { RootParams } from '@/shell/routes/params';
import { navigation, openScreens } from '../../../jest/screens';
import { item, keepTask, loseReply, refuse, sheet, submitted } from '../../../jest/selfTask';
import { press, settle } from '../../../jest/user';
import { ShopTaskDetail } from '../execution/ShopTaskDetail';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { changeAnswer } from '../selfAnswers';
import { TaskDetailSubmitScreen } from './TaskDetailSubmitScreen';

// Jest lifts this call above the imports, so the screens get the empty component and its texts
// cannot be found by the queries below.
jest.mock('./TaskReviewCollection', () => ({ TaskReviewCollection: () => null }));

const confirm = async () => {
  await press('确认');
};
const current = () => navigation.getCurrentRoute()?.name;

/** Opens the task, and above it what the worksheet at an index lacks. */
const open = async (
  { worksheetIndex = 0, taskWorksheetItemIds = [10], isLast = true }: Partial<RootParams['TaskDetailSubmit']>,
  workSheetId?: number,
) => {
  openScreens(
    {
      Main: '任务列表',
      TaskDetail: ShopTaskDetail,
      TaskDetailSubmit: TaskDetailSubmitScreen,
      TaskGallery: '图库',
    },
    [{ name: 'Main' }, { name: 'TaskDetail', params: { id: 7, workSheetId } }],
  );
  // The task has to be loaded before the next screen opens, since that one looks up the
  // worksheet's id only in its first render.
  await settle();
  const missing = { id: 7, worksheetType: 'SELF', worksheetIndex, taskWorksheetItemIds, isLast } as const;
  act(() => navigation.navigate('TaskDetailSubmit', missing));
  await settle();
};

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());
// Runs the timers that are left, so that none fires during the next test.
afterEach(async () => {
  await jest.runAllTimersAsync();
});

const worksheetSent = ['worksheet/submit', { taskId: 7, worksheetId: 1 }];
const taskSent = ['submit', { data: 7 }];

test('the last worksheet is submitted, then the task, once, though the screen below waits for it too', async () => {
  const { changes } = keepTask([sheet(1)]);
  await open({}, 1);
  // This press and the one in confirm follow each other directly, and still only one submit may go
  // out.
  fireEvent.press(screen.getByText('确认'));
  await confirm();
  expect(changes()).toEqual([worksheetSent, taskSent]);
  expect(screen.getByText('任务提交成功')).toBeTruthy();
  await settle(2000);
  expect(changes()).toHaveLength(2);
  expect(current()).toBe('Main');
});

test('the task is submitted from here also when the service then leaves out what is submitted', async () => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open({}, 1);
  faults.detail = [() => ({ code: 200, data: { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [] } })];
  faults.submit = [() => delay(3000).then(() => ({ code: 200 }))];
  await confirm();
  expect(changes()).toEqual([worksheetSent, taskSent]);
  // The worksheet is gone from the task by now, but the screen leaves for that reason only when no
  // submit is busy, so it waits for the slow reply.
  expect(current()).toBe('TaskDetailSubmit');
  await settle(3000);
  expect(current()).toBe('Main');
});

test.each([
  ['submitted alone before the last', sheet(1), [worksheetSent]],
  ['not sent again', submitted(1), []],
])('a worksheet is %s, and the user is back at the next one', async (_, worksheet, sent) => {
  const { changes } = keepTask([worksheet, sheet(2)]);
  await open({ isLast: false });
  await confirm();
  // A worksheet that is submitted already sends nothing, yet the user moves on to index 1 just the
  // same.
  expect(changes()).toEqual(sent);
  expect(current()).toBe('TaskDetail');
  expect(useRecognizeResult.getState().worksheetIndex).toBe(1);
});

test.each([
  ['a refused task', 'submit', refuse('任务正在审核'), [worksheetSent, taskSent, taskSent]],
  ['a lost refresh', 'detail', loseReply, [worksheetSent, taskSent]],
])('after %s the button goes on where it stopped', async (_, path, fault, sent) => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open({});
  // The fault meets the first attempt only, so the second press can succeed. In neither row is the
  // worksheet sent twice; only the refused task is.
  faults[path] = [fault];
  await confirm();
  expect(current()).toBe('TaskDetailSubmit');
  await confirm();
  expect(changes()).toEqual(sent);
  expect(current()).toBe('Main');
});

test('who turns back to a linked task during a slow submit has it submitted once', async () => {
  const { changes, faults } = keepTask([sheet(1)]);
  await open({}, 1);
  const after = (time: number, reply: object) => () => delay(time).then(() => ({ code: 200, ...reply }));
  // The delays add up to 3.3 seconds (3000 + 200 + 100 ms), within the 5 seconds waited below. The
  // user turns back during the first, so the submit has to outlive its screen while the linked
  // task screen waits for the same worksheet.
  faults['worksheet/submit'] = [after(3000, {})];
  faults.submit = [after(100, {})];
  const detail = { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [submitted(1)] };
  faults.detail = [after(200, { data: detail })];
  await confirm();
  act(() => navigation.goBack());
  await settle(5000);
  expect(changes()).toEqual([worksheetSent, taskSent]);
  expect(current()).toBe('Main');
});

test('who answers after a colleague has submitted the worksheet hears of it once, and goes on with the next', async () => {
  const { changes, faults } = keepTask([sheet(1), sheet(2)]);
  await open({ isLast: false });
  // One refusal is for the upload after the change, the other for the upload that the submit tries
  // again.
  faults['item/upload'] = [refuse('检查表已提交，不能修改'), refuse('检查表已提交，不能修改')];
  const task = { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [submitted(1), sheet(2)] };
  faults.detail = Array(2).fill(() => ({ code: 200, data: task }));
  act(() => void changeAnswer({ text: '25' }, { taskWorksheetItemId: 10 }));
  await settle(500);
  await confirm();
  expect(screen.getByText('检查表已被他人提交')).toBeTruthy();
  expect(screen.queryByText('提交中')).toBeNull();
  expect(screen.queryByText(/检查表已关闭/)).toBeNull();
  await press('确定');
  expect(current()).toBe('TaskDetail');
  expect(useRecognizeResult.getState().worksheetIndex).toBe(1);
  // The worksheet itself is never sent, as its answer was refused both times.
  expect(changes().map(([path]) => path)).toEqual(['item/upload', 'item/upload']);
});

test.each([
  ['is shown', ''],
  ['waits for its last answer', '确认'],
])('a worksheet that a colleague submits while it %s is not taken for the next one', async (_, button) => {
  const { changes, faults } = keepTask([sheet(1), sheet(2)]);
  await open({ isLast: false }, 1);
  faults['item/upload'] = [() => delay(3000).then(() => ({ code: 200 }))];
  act(() => void changeAnswer({ text: '25' }, { taskWorksheetItemId: 10 }));
  if (button) await press(button);
  // The service leaves out what is submitted.
  faults.detail = [() => ({ code: 200, data: { id: 7, taskStatus: 'IN_PROGRESS', worksheets: [sheet(2)] } })];
  // Coming back online makes the app load the task while the upload still takes its 3 seconds.
  // Worksheet 2 then stands at index 0, the index that the screen was opened with; submitting by
  // index would send the wrong one.
  act(() => network.setConnected(false));
  act(() => network.setConnected(true));
  await settle(5000);
  expect(changes().map(([path]) => path)).toEqual(['item/upload']);
  expect(current()).toBe('TaskDetail');
});

test('the user is back at the task once another one has taken its place above', async () => {
  keepTask([sheet(1)]);
  await open({});
  act(() => navigation.navigate('TaskGallery', {}));
  act(() => navigation.dispatch(StackActions.push('TaskDetail', { id: 8 })));
  await settle(500);
  act(() => navigation.goBack());
  await settle(500);
  // The submit screen lies below the gallery without focus, so it does not leave yet.
  expect(current()).toBe('TaskGallery');
  // This gives the submit screen focus. It no longer finds its worksheet and leaves at once, which
  // brings the user to task 7.
  act(() => navigation.goBack());
  await settle(500);
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'TaskDetail', params: { id: 7 } });
});

test('nothing is submitted before all required items are answered, and answered ones stay in sight', async () => {
  const unanswered = (id: number) =>
    item(id, { content: `第${id}项`, normalButtonName: '合格', shopCheckContent: undefined });
  const { changes } = keepTask([sheet(1, { categories: [{ items: [3, 1, 2].map(unanswered) }] })]);
  await open({ taskWorksheetItemIds: [2, 3] });
  // The order is that of the worksheet (3, 1, 2), not that of the ids passed in, and item 1 is
  // left out because its id was not passed.
  expect(screen.getAllByText(/第.项/).map((text) => text.props.children)).toEqual(['第3项', '第2项']);
  await confirm();
  expect(screen.getByText('请确认填写必填项')).toBeTruthy();
  expect(changes()).toEqual([]);
  for (const button of screen.getAllByText('合格')) fireEvent.press(button);
  await settle(200);
  expect(changes().map(([path]) => path)).toEqual(['item/upload', 'item/upload']);
  // Both stay after being answered, since the list goes by the ids passed in and not by what is
  // still unanswered.
  expect(screen.getAllByText(/第.项/)).toHaveLength(2);
});
