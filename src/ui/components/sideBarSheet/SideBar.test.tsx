/*
 * Tests how a sheet opened with `SideBar` ends: which callbacks run, what the promise resolves to
 * and whether the sheet is gone. An `OverlayHost` is mounted before each test, because the sheet
 * comes from a plain function call and needs a place to be drawn. `open` starts the sheet and
 * returns its promise with a log of the callbacks, which is compared as a whole so that a repeated
 * call shows up.
 */
import { onlineManager, useMutation } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { press, settle } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { SideBar, type SideBarOptions } from './SideBar';
import type { SheetContentProps } from './SideBarSheet';

/**
 * The sheet clones this element to add `onConfirm` and `onCancel`, so the tests write `<Reason />`
 * without properties.
 */
const Reason = ({ onConfirm, onCancel }: SheetContentProps<string>) => (
  <>
    <Pressable onPress={() => onConfirm?.('设备故障')}>
      <Text>提交原因</Text>
    </Pressable>
    <Pressable onPress={onCancel}>
      <Text>算了</Text>
    </Pressable>
  </>
);

/**
 * The label changes only once the mutation has failed; one that was merely paused would keep the
 * first text.
 */
const Refusal = () => {
  const { mutate, isError } = useMutation({ mutationFn: () => Promise.reject(new Error('offline')) });
  return <Text onPress={() => mutate()}>{isError ? '提交失败' : '提交'}</Text>;
};

/**
 * The second item has no value, so its name is what the promise is expected to give.
 */
const menuItems = [{ name: '过期', value: 'OUT' }, { name: '其他' }];

async function open(options: SideBarOptions<string>) {
  const calls: string[] = [];
  // Assigned inside a callback with braces, which returns nothing. If it returned the promise,
  // `act` would wait for it, and a menu's promise stays pending until the sheet ends.
  let answer!: ReturnType<typeof SideBar>;
  act(() => {
    answer = SideBar<string>({
      title: '请选择',
      onModalConfirm: (value) => calls.push(`confirm ${value}`),
      omModalCancel: () => calls.push('cancel'),
      ...options,
    });
  });
  await settle(300);
  // The promise travels inside an object. Returned bare from an async function it would be
  // awaited, and `open` would hang on a menu.
  return { answer, calls };
}

/**
 * Both presses hit the same element within one `act`, before a render can take it away, so the
 * second one puts the `isOver` guard in `SideBar` to the test.
 */
const doubleTap = (name: string) =>
  act(async () => {
    const target = screen.getByText(name);
    fireEvent.press(target);
    fireEvent.press(target);
  });

beforeEach(() => {
  render(<OverlayHost />);
});

test.each([
  ['提交原因', ['confirm 设备故障']],
  ['算了', ['cancel']],
])(
  'content resolves at once with the handle, and "%s" reaches the callbacks once',
  async (name, expected) => {
    // An empty menu counts as no menu, so the content is drawn and the promise resolves with the
    // handle.
    const { answer, calls } = await open({ children: <Reason />, menuItems: [] });
    expect(await answer).toEqual({ instance: expect.objectContaining({ destroy: expect.any(Function) }) });
    await doubleTap(name);
    expect(calls).toEqual(expected);
    expect(screen.queryByText('请选择')).toBeNull();
  },
);

test('the handle takes the sheet away without a word', async () => {
  const { answer, calls } = await open({ children: <Reason /> });
  const { instance } = await answer;
  act(() => instance?.destroy());
  expect(screen.queryByText('请选择')).toBeNull();
  expect(calls).toEqual([]);
});

test('a menu that must be answered is left by its rows alone', async () => {
  const { answer, calls } = await open({ menuItems, showCancel: false, modalClose: false });
  fireEvent.press(screen.getByLabelText('mask'));
  act(() => {
    button.press();
  });
  // Had the mask or the back button ended the sheet, the answer would lack a value and `calls`
  // would hold `cancel`. A chosen row runs neither callback.
  expect(screen.queryByLabelText('关闭')).toBeNull();
  await doubleTap('其他');
  expect(await answer).toEqual({ value: '其他' });
  expect(calls).toEqual([]);
});

// The header's confirming text still cancels, and the foot's button confirms without a value,
// hence `confirm undefined`.
test.each<[string, SideBarOptions<string>, string[]]>([
  ['确定', { buttonStyle: 'text', showCancel: false, showConfirm: true }, ['cancel']],
  ['提交', { operationMode: 'all', showConfirm: true }, ['confirm undefined']],
  ['重置', { operationMode: 'foot', cancelText: '重置' }, ['cancel']],
])('"%s" ends the menu without a value', async (name, options, expected) => {
  const { answer, calls } = await open({ menuItems, ...options });
  await doubleTap(name);
  expect(await answer).toEqual({ value: undefined });
  expect(calls).toEqual(expected);
});

test('what the content sends without a network fails at once instead of leaving later', async () => {
  // By default TanStack Query pauses a mutation started offline and sends it on reconnecting. The
  // client that the sheet provides must let it fail instead.
  onlineManager.setOnline(false);
  await open({ children: <Refusal /> });
  await press('提交', 0);
  expect(screen.getByText('提交失败')).toBeTruthy();
  onlineManager.setOnline(true);
});
