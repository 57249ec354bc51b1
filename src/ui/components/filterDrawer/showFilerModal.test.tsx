/*
 * Opens the filter drawer through its function and checks what the caller hears, and what a custom
 * footer leaves on the screen. An `OverlayHost` is drawn before each test, as the drawer appears
 * in it and not in a tree of the test's own.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { press, settle } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { Text } from '../text/Text';
import { type ShowFilerModalOptions, showFilerModal } from './showFilerModal';

const open = (options?: ShowFilerModalOptions) =>
  act(() => {
    showFilerModal(options);
  });

beforeEach(() => {
  render(<OverlayHost />);
});

test('two taps in a row confirm once, and the drawer is answered when it has left', async () => {
  const calls: string[] = [];
  open({
    onOk: () => calls.push('ok'),
    onReset: () => calls.push('reset'),
    complete: (result) => calls.push(JSON.stringify(result)),
  });
  const confirm = screen.getByText('确定');
  const reset = screen.getByText('重置');
  await press(confirm, 100);
  fireEvent.press(confirm);
  // Together the waits make 499 ms, just short of the 500 that the drawer takes to leave, so
  // `complete` has not been told yet.
  await press(reset, 399);
  expect(calls).toEqual(['ok']);
  await settle(600);
  // The result reads the same after 确定 as after any other closing; only the earlier `ok` tells
  // them apart.
  expect(calls).toEqual([
    'ok',
    JSON.stringify({ errMsg: 'showFilerModal:ok', confirm: false, cancel: true }),
  ]);
});

test.each([
  [<Text key="own">只看我的</Text>, true],
  ['', false],
  [null, false],
])('a footer of %p stands in place of the buttons', async (customizeFooter, isDrawn) => {
  open({ customizeFooter });
  expect(screen.queryByText('确定')).toBeNull();
  expect(screen.queryByText('只看我的') !== null).toBe(isDrawn);
  await press(screen.getByLabelText('mask'));
  expect(screen.queryByText('筛选')).toBeNull();
});
