/*
 * Holds both reason sheets to the same promises, although one opens through a ref and the other
 * through a visible flag. Two draw functions hide that difference: each renders its sheet and
 * returns a function that opens it. The last table covers the one point where they differ, namely
 * what a cancel does to the text.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Button } from 'react-native';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Portal } from '@/ui/components/portal/Portal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { press, settle } from '../../../jest/user';
import { TaskTransferReason } from './TaskTransferReason';
import { TransferReasonPopup } from './TransferReasonPopup';

// Replaces showToast with a mock, so the test can check its arguments.
jest.mock('@/ui/components/toastOverlay/toastOverlay');

/**
 * Hidden elements are included so that the query also finds the field when the sheet around it
 * counts as hidden.
 */
const field = () => screen.getByPlaceholderText('理由', { includeHiddenElements: true });
const confirm = () => fireEvent.press(screen.getByText('确认提交', { includeHiddenElements: true }));

type OnConfirm = (reason: string, initValue?: unknown) => unknown;

function drawOlder(onConfirm: OnConfirm) {
  const sheet = createRef<PopupHandle>();
  render(<TaskTransferReason popupRef={sheet} placeholder="理由" onConfirm={onConfirm} />);
  // The object comes back as the second argument of onConfirm, which the shared test compares.
  return () => act(() => sheet.current?.onOpen({ taskId: 7 }));
}

/**
 * Holds the visible flag as a real parent would. It adds the task id itself, since this sheet
 * passes on the reason alone.
 */
function Newer({ onConfirm }: { onConfirm: OnConfirm }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button title="打开" onPress={() => setVisible(true)} />
      <TransferReasonPopup
        visible={visible}
        placeholder="理由"
        onConfirm={(reason) => onConfirm(reason, { taskId: 7 })}
        onClose={() => setVisible(false)}
      />
      <Portal.Host />
    </>
  );
}

function drawStrategy(onConfirm: OnConfirm) {
  render(<Newer onConfirm={onConfirm} />);
  return () => fireEvent.press(screen.getByText('打开'));
}

describe.each([
  ['older', drawOlder],
  ['newer', drawStrategy],
])('the %s sheet', (_generation, draw) => {
  test('sends a reason once for each opening, and none of it with the next', async () => {
    // The promise below puts its reject function here, which lets the test fail the request at a
    // moment of its choosing.
    let refuse = (_error: Error) => {};
    const onConfirm = jest.fn(() => new Promise<void>((_, reject) => (refuse = reject)));
    const open = draw(onConfirm);
    open();
    await settle(500);
    fireEvent.changeText(field(), '设备故障');
    // Two presses in a row: the second meets the sent mark of useReason and returns, so one call
    // is expected.
    confirm();
    confirm();
    await settle(500);
    expect(onConfirm.mock.calls).toEqual([['设备故障', { taskId: 7 }]]);

    open();
    await settle(500);
    // The hook cleared the text 150 ms after the confirm although the request is still pending.
    expect(field().props.value).toBe('');
    fireEvent.changeText(field(), '当天请假');
    // The first request fails while the second reason is being typed, and that must not touch the
    // new text.
    refuse(new Error('服务繁忙'));
    await settle(500);
    expect(field().props.value).toBe('当天请假');
  });

  test('asks for more than blanks', async () => {
    const onConfirm = jest.fn();
    draw(onConfirm)();
    await settle(500);
    // Two blanks trim to nothing, so confirm shows the toast and returns before sending.
    fireEvent.changeText(field(), '  ');
    confirm();
    expect(showToast).toHaveBeenCalledWith({ title: '请填写理由', icon: 'none' });
    expect(onConfirm).not.toHaveBeenCalled();
  });
});

test.each([
  ['older', drawOlder, '没空'],
  ['newer', drawStrategy, ''],
])('after 取消 the %s sheet opens with "%s"', async (_generation, draw, text) => {
  const open = draw(() => {});
  open();
  await settle(500);
  fireEvent.changeText(field(), '没空');
  await press('取消');
  open();
  await settle(500);
  expect(field().props.value).toBe(text);
});
