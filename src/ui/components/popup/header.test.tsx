/*
 * Draws the popup header and the plain bar, and finds their buttons by accessible label.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../text/Text';
import { NavBar } from './NavBar';
import { PopupHeader } from './PopupHeader';

test('a popup header closes by its button and never shows the bar’s back arrow', () => {
  const onClose = jest.fn();
  // The header's type leaves out `showBackArrow`, so the spread is what gets it in; the header has
  // to override it.
  const { rerender } = render(
    <PopupHeader
      title="选择原因"
      rightExtra={<Text>筛选</Text>}
      onClose={onClose}
      {...{ showBackArrow: true }}
    />,
  );
  expect(screen.queryByLabelText('返回')).toBeNull();
  expect(screen.getByText('选择原因')).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(onClose).toHaveBeenCalledTimes(1);
  // Without the close button no `onClose` is needed, and a title given as an element is drawn too.
  rerender(<PopupHeader title={<Text>自定</Text>} showClose={false} />);
  expect(screen.queryByLabelText('关闭')).toBeNull();
  expect(screen.getByText('自定')).toBeOnTheScreen();
});

test('a bar tells a press on its back arrow', () => {
  const onPressBackArrow = jest.fn();
  // Relies on the arrow being shown by default.
  render(<NavBar onPressBackArrow={onPressBackArrow} />);
  fireEvent.press(screen.getByLabelText('返回'));
  expect(onPressBackArrow).toHaveBeenCalledTimes(1);
});
