/*
 * Tests the `Sidebar` with three options, one of them disabled and one with a badge: what a press
 * changes, what stands in for the rows, and when the list scrolls by itself.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Sidebar } from './Sidebar';

const options = [
  { value: 'kitchen', label: '后厨' },
  { value: 'front', label: '前厅', disabled: true },
  { value: 'store', label: '仓库', badge: { count: 3 } },
];

test('a press makes a row active, unless it is disabled', () => {
  const onChange = jest.fn();
  render(<Sidebar options={options} defaultActiveValue="kitchen" onChange={onChange} />);
  fireEvent.press(screen.getByText('前厅'));
  fireEvent.press(screen.getByText('仓库'));
  expect(onChange.mock.calls).toEqual([['store']]);
  // The 3 is the badge's count, which is part of the row's text.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('仓库3');
});

test('options show when loading has ended, and what stands in for none can be nothing', () => {
  const { rerender } = render(<Sidebar loading options={options} />);
  expect(screen.getByText('加载中...')).toBeOnTheScreen();
  expect(screen.queryByText('后厨')).toBeNull();
  rerender(<Sidebar options={options} />);
  expect(screen.getByText('后厨')).toBeOnTheScreen();
  rerender(<Sidebar options={[]} />);
  expect(screen.getByText('暂无数据')).toBeOnTheScreen();
  // The key is present although its value is undefined, so the default message stays away.
  rerender(<Sidebar options={[]} empty={undefined} />);
  expect(screen.queryByText('暂无数据')).toBeNull();
});

test('an option that is active from the start, or becomes so without a press, comes into view', () => {
  const scrollTo = jest.mocked(ScrollView.prototype.scrollTo).mockClear();
  const { rerender } = render(<Sidebar options={options} activeValue="store" />);
  // Nothing is laid out in a test, so the rows are told their tops by hand: 0, 60 and 120.
  for (const [position, row] of screen.getAllByRole('tab').entries())
    fireEvent(row, 'layout', { nativeEvent: { layout: { y: position * 60 } } });
  rerender(<Sidebar options={options} activeValue="kitchen" />);
  fireEvent.press(screen.getByText('仓库'));
  rerender(<Sidebar options={options} activeValue="store" />);
  // The first option to be active lies at 120, and 120 - 48 = 72. The next lies at 0, where -48 is
  // raised to 0. The pressed one adds no call.
  expect(scrollTo.mock.calls).toEqual([[{ y: 72 }], [{ y: 0 }]]);
});
