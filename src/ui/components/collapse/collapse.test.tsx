/*
 * Covers a panel that holds its own open state and one whose owner holds it, judging both by what
 * is drawn and what `onCollapse` reports.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Collapse } from './Collapse';

test('a press opens a closed panel, which builds its body then', () => {
  const onCollapse = jest.fn();
  render(
    <Collapse title="营业执照信息" onCollapse={onCollapse}>
      <Text>内容</Text>
    </Collapse>,
  );
  expect(screen.queryByText('内容')).toBeNull();
  fireEvent.press(screen.getByText('营业执照信息'));
  expect(onCollapse.mock.calls).toEqual([[true]]);
  expect(screen.getByText('内容')).toBeTruthy();
});

test('an owner that ignores the press keeps the panel closed', () => {
  const onCollapse = jest.fn();
  render(<Collapse collapse={false} onCollapse={onCollapse} renderTitle={(open) => (open ? '开' : '关')} />);
  fireEvent.press(screen.getByText('关'));
  fireEvent.press(screen.getByText('关'));
  // The second press reports true again, since each press asks for the opposite of the state held,
  // which is still false.
  expect(onCollapse.mock.calls).toEqual([[true], [true]]);
});
