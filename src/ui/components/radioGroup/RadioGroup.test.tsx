/*
 * Checks which presses a radio group passes on, and that its own handler runs before that of the
 * pressed entry.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { RadioGroup } from './RadioGroup';

const own = jest.fn();
const radioButtons = [
  { id: 'STOCKOUT', label: '缺货', onPress: own },
  { id: 'UNSOLD', label: '未售' },
];

test('only a button that is not selected reports its press, to the group first', () => {
  const order: string[] = [];
  own.mockImplementation((id) => order.push(`entry ${id}`));
  // The group keeps no choice itself, so a press alone checks nothing; the test has to render it
  // again with another `selectedId`.
  const group = (selectedId?: string) => (
    <RadioGroup
      radioButtons={radioButtons}
      selectedId={selectedId}
      onPress={(id) => order.push(`group ${id}`)}
    />
  );
  render(group());
  fireEvent.press(screen.getByText('缺货'));
  expect(order).toEqual(['group STOCKOUT', 'entry STOCKOUT']);
  expect(screen.getByRole('radio', { name: '缺货' })).not.toBeChecked();

  screen.rerender(group('STOCKOUT'));
  expect(screen.getByRole('radio', { name: '缺货' })).toBeChecked();
  // The button is selected by now, so the two reports of the first press remain the only ones.
  fireEvent.press(screen.getByText('缺货'));
  expect(order).toHaveLength(2);
});

test('a disabled group takes no presses', () => {
  const onPress = jest.fn();
  render(<RadioGroup disabled radioButtons={radioButtons} onPress={onPress} />);
  fireEvent.press(screen.getByText('未售'));
  expect(onPress).not.toHaveBeenCalled();
});
