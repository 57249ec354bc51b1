/*
 * Checks which typed text reaches the owner of each field, and what is drawn as a result.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Input } from './Input';
import { VerificationCode } from './VerificationCode';

test('the clear button stands while text has been typed', () => {
  const onChangeText = jest.fn();
  // The prefilled `value` has not been typed, so it brings up no clear button.
  const { rerender } = render(<Input allowClear value="预填" onChangeText={onChangeText} errorText="" />);
  expect(screen.queryByLabelText('清除')).toBeNull();
  fireEvent.changeText(screen.getByPlaceholderText('请输入中台账号'), '张');
  fireEvent.press(screen.getByLabelText('清除'));
  // Clearing must reach the owner as exactly one change to the empty text.
  expect(onChangeText.mock.calls).toEqual([['张'], ['']]);
  expect(screen.queryByLabelText('清除')).toBeNull();
  rerender(<Input errorText="账号不能为空" placeholder="搜索" />);
  expect(screen.getByText('账号不能为空')).toBeTruthy();
  expect(screen.getByPlaceholderText('搜索')).toBeTruthy();
});

test('the code boxes take digits only', () => {
  const onChangeText = jest.fn();
  render(<VerificationCode codeLength={5} onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByLabelText('验证码'), '12');
  // A text with any non-digit is refused whole, not stripped: '12a' causes no call, and the boxes
  // keep 1 and 2.
  fireEvent.changeText(screen.getByLabelText('验证码'), '12a');
  expect(onChangeText.mock.calls).toEqual([['12']]);
  expect(screen.getByText('2')).toBeTruthy();
});
