/*
 * Opens dialogs through `showModal` into a mounted `OverlayHost` and answers them by button, mask
 * and back press. Each outcome is followed along two ways at once, the callbacks and the returned
 * promise, which `open` writes into one list so that their order can be compared.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { hardwareBack } from '@/platform/hardwareBack';
import { host as button } from '@/platform/hardwareBack/index.web';
import { settle } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { type ShowModalOptions, showModal } from './showModal';

/**
 * The options are spread last, so a test that passes its own `success` replaces the recording one.
 */
const open = (options?: ShowModalOptions) => {
  const calls: string[] = [];
  let answer!: ReturnType<typeof showModal>;
  act(() => {
    answer = showModal({
      success: () => calls.push('success'),
      complete: () => calls.push('complete'),
      ...options,
    });
  });
  // The second handler also keeps a rejected dialog from surfacing as an unhandled rejection.
  answer.then(
    () => calls.push('resolved'),
    () => calls.push('rejected'),
  );
  return { answer, calls };
};

beforeEach(() => {
  render(<OverlayHost />);
});

test('a second press of an answered dialog does nothing more', async () => {
  const { answer, calls } = open({ content: ['第一行', '第一行'] });
  // Two equal lines must both be drawn, which rules out using the text as a key.
  expect(screen.getAllByText('第一行')).toHaveLength(2);
  const confirm = screen.getByText('确定');
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  // The button is held from before the first press, so the second press hits a dialog already
  // answered.
  expect(await answer).toEqual({ errMsg: 'showModal:ok', confirm: true, cancel: false });
  expect(calls).toEqual(['success', 'complete', 'resolved']);
  expect(screen.queryByText('确定')).toBeNull();
});

test('a tap beside the dialog cancels it, and only the upper of two', async () => {
  const lower = open({ title: '下', showCancel: false });
  const upper = open({ title: '上', cancelText: '驳回' });
  await settle(300);
  // Both dialogs have a mask under the same label; the last in the tree belongs to the upper one.
  for (const mask of screen.getAllByLabelText('mask').slice(-1)) fireEvent.press(mask);
  expect((await upper.answer).cancel).toBe(true);
  expect(lower.calls).toEqual([]);
  expect(screen.getByText('下')).toBeTruthy();
});

test('nothing around a long text takes the touch that scrolls it, or it would stand still on an iPhone', () => {
  open({ content: '评分标准' });
  const takers: unknown[] = [];
  // Walks from the text up to the root and asks each ancestor whether it would take a starting
  // touch. The mask's pressable passes because it is a sibling of the content, not an ancestor.
  for (let view = screen.getByText('评分标准').parent; view; view = view.parent) {
    if (view.props.onStartShouldSetResponder?.({ nativeEvent: {} })) takers.push(view.type);
  }
  expect(takers).toEqual([]);
});

test('a callback that throws does not keep the caller waiting', async () => {
  const { answer } = open({
    confirmText: '提交',
    success: () => {
      throw new Error('提交失败');
    },
  });
  expect(() => fireEvent.press(screen.getByText('提交'))).toThrow('提交失败');
  // The error reaches whoever fired the press, yet the promise still resolves with the answer.
  expect((await answer).confirm).toBe(true);
});

test.each([
  [true, ['success', 'complete', 'resolved']],
  [false, []],
])('the back button never reaches the screen (isHighest %p)', async (isHighest, expected) => {
  const beneath = jest.fn(() => true);
  // Added before the dialog opens, as a screen's own handler would be.
  const remove = hardwareBack.add(beneath);
  const { calls } = open({ isHighest });
  // The async form lets the promise handlers run, so that 'resolved' is in the list before it is
  // compared.
  await act(async () => {
    button.press();
  });
  expect(calls).toEqual(expected);
  expect(beneath).not.toHaveBeenCalled();
  remove();
});

test('a content that cannot be drawn fails', async () => {
  // React reports a render that throws on the console, which would clutter the output of a failure
  // that is intended.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const fail = jest.fn();
  const { answer, calls } = open({ content: 5 as unknown as string, fail });
  await expect(answer).rejects.toEqual({ errMsg: expect.stringMatching(/^showModal fail:/) });
  expect(fail).toHaveBeenCalledTimes(1);
  // A failure runs neither `success` nor `complete`.
  expect(calls).toEqual(['rejected']);
});
