import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { press } from '../../../../jest/user';
import { Portal } from '../portal/Portal';
import { AlertDialog } from './AlertDialog';

const open = (options: Parameters<typeof AlertDialog.Dialog>[0]) => {
  const answered = jest.fn();
  act(() => {
    AlertDialog.Dialog(options).then(answered);
  });
  return answered;
};

test('each dialog answers once for itself, with the button that was pressed', async () => {
  render(<Portal.Host />);
  const first = open({ title: '撤回任务' });
  const second = open({ title: '提示', confirmBtnTitle: '我知道了' });
  const confirm = screen.getByText('我知道了');
  await act(async () => {
    fireEvent.press(confirm);
    fireEvent.press(confirm);
  });
  expect(second.mock.calls).toEqual([['confirm']]);
  expect(first).not.toHaveBeenCalled();
  await press('取消', 0);
  expect(first.mock.calls).toEqual([['cancel']]);
  expect(screen.toJSON()).toMatchObject({ children: null });
});

test('without a cancel button there is one way on', () => {
  render(<Portal.Host />);
  open({ description: '该物料已经过期', showCancel: false });
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test('the back button leaves the dialog and the screen beneath it', () => {
  render(<Portal.Host />);
  open({ title: '撤回任务' });
  act(() => expect(button.press()).toBe(true));
  expect(screen.getByText('撤回任务')).toBeOnTheScreen();
});
