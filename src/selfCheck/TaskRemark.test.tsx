/*
 * Runs the remark screen on top of two others and follows the text from the field to `onSubmit`.
 * The presses are timed against the 500 ms that the screen waits before it submits, so each
 * `settle` decides whether a submit has happened yet. The other cases cover a failed save, leaving
 * before or during the save, and a draft that outlives the login.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { resetLogin } from '@/shell/resetLogin';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../jest/screens';
import { playServices } from '../../jest/services';
import { settle } from '../../jest/user';
import { TaskRemark } from './TaskRemark';

const screensOpen = () => navigation.getRootState()?.routes.length;

const open = async (params: RootParams['TaskRemark']) => {
  openScreens({ Main: '首页', TaskDetail: '任务', TaskRemark }, [
    { name: 'Main' },
    { name: 'TaskDetail' },
    { name: 'TaskRemark', params },
  ]);
  await settle();
};
/**
 * Gives null instead of throwing, so the tests can also use it to see that the screen has closed.
 */
const field = () => screen.queryByPlaceholderText('请输入该检查项目备注');
const finish = () => fireEvent.press(screen.getByText('完成'));

beforeEach(() => {
  // Screens hand functions to one another; the navigation lives only as long as they do.
  jest.spyOn(console, 'warn').mockImplementation();
  useAuth.setState({ currentShopInfo: { shopId: '1001' } });
});
afterEach(async () => {
  // Timers that a test leaves behind run out here, so that they don't fire in the next one.
  await jest.runAllTimersAsync();
});

test('an earlier text is handed back once, however often the button is pressed', async () => {
  const sent = playServices(() => ({ code: 200, result: ['滤网已更换'] }));
  const onSubmit = jest.fn();
  await open({ value: '有油污', worksheetItemId: 'a', onSubmit });
  // The shop id comes from the store that was set before the test, not from the params.
  expect(sent[0]?.body).toEqual({ worksheetItemId: 'a', shopId: '1001' });
  expect(field()?.props.value).toBe('有油污');
  fireEvent.press(screen.getByText('滤网已更换'));
  finish();
  await settle(400);
  finish();
  await settle(400);
  finish();
  // Every press starts the 500 ms anew: presses at 0, 400 and 800 ms submit at 1300 ms, so at 1299
  // ms nothing has been handed over.
  await settle(499);
  expect(onSubmit).not.toHaveBeenCalled();
  await settle(1);
  expect(onSubmit.mock.calls).toEqual([['滤网已更换']]);
  expect(field()).toBeNull();
});

test('a text that was not saved stays, and can be sent again', async () => {
  const sent = playServices(() => ({ code: 200 }));
  // Only the first call fails; the second returns undefined, which counts as saved and closes the
  // screen.
  const onSubmit = jest.fn().mockRejectedValueOnce(new Error('无网络连接'));
  await open({ onSubmit, maxLength: 30 });
  // Without a `worksheetItemId` the query for earlier texts stays disabled, so nothing is
  // requested.
  expect(sent).toEqual([]);
  expect(screen.queryByText('快捷标签：')).toBeNull();
  fireEvent.changeText(screen.getByPlaceholderText('请输入该检查项目备注'), '有油污');
  finish();
  await settle(500);
  expect(field()?.props.value).toBe('有油污');
  finish();
  await settle(500);
  expect(onSubmit.mock.calls).toEqual([['有油污'], ['有油污']]);
  expect(field()).toBeNull();
});

test('a text that was finished is handed over also when the user leaves at once', async () => {
  playServices(() => ({ code: 200 }));
  const onSubmit = jest.fn();
  await open({ value: '有油污', onSubmit });
  finish();
  act(() => navigation.goBack());
  // Well past the 500 ms, so a second submit by the timer would show up in the calls.
  await settle(1000);
  expect(onSubmit.mock.calls).toEqual([['有油污']]);
  expect(screensOpen()).toBe(2);
});

test('who leaves during a slow save is not taken back one screen more', async () => {
  playServices(() => ({ code: 200 }));
  // Holds the resolver of each save, so that the test decides when the save ends.
  const saved: (() => void)[] = [];
  await open({ onSubmit: () => new Promise<void>((resolve) => saved.push(resolve)) });
  finish();
  await settle(500);
  act(() => navigation.goBack());
  expect(screensOpen()).toBe(2);
  // The save ends after the user has gone back from three screens to two; closing then must not
  // take `TaskDetail` away as well.
  await act(async () => saved[0]?.());
  expect(screensOpen()).toBe(2);
});

test.each<[string, RootParams['TaskRemark'], string]>([
  ['is found again', { taskWorksheetItemId: 7, value: '有油污' }, '有油污，已清'],
  ['stays with its item', { taskWorksheetItemId: 8, value: '有油污' }, '有油污'],
  ['gives way to what a colleague has answered since', { taskWorksheetItemId: 7, value: '已清洁' }, '已清洁'],
])('a text that is being written when the login ends %s', async (_, params, shown) => {
  playServices(() => ({ code: 200 }));
  useAuth.getState().signIn({ shUserId: 1 });
  // The draft is kept under item 7 together with the value it started from. Reopening finds it
  // only with the same item and the same value: item 8 has no draft, and "已清洁" differs from "有油污".
  await open({ taskWorksheetItemId: 7, worksheetItemId: 'a', value: '有油污' });
  fireEvent.changeText(screen.getByPlaceholderText('请输入该检查项目备注'), '有油污，已清');
  act(resetLogin);
  screen.unmount();
  act(() => useAuth.getState().signIn({ shUserId: 1 }));
  await open({ worksheetItemId: 'a', ...params });
  expect(field()?.props.value).toBe(shown);
});
