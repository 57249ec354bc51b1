/*
 * Renders a group of two items per row of the table and checks which are shown as chosen and which
 * presses are reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../text/Text';
import { RadioGroup, RadioGroupItem, type RadioGroupProps } from './RadioGroupItem';

const onValueChange = jest.fn();
beforeEach(() => onValueChange.mockClear());

// Each row gives the props, the items' role, the values shown as chosen and the expected calls.
test.each<[RadioGroupProps, 'radio' | 'checkbox', string[], string[][]]>([
  [{ value: 'a' }, 'radio', ['a'], [['b']]],
  [{ mode: 'checkbox', value: ['a', 'b'] }, 'checkbox', ['a', 'b'], [['a'], ['b']]],
  [{ value: 'a', disabled: true }, 'radio', ['a'], []],
])('a group with %p', (props, role, chosen, reports) => {
  render(
    <RadioGroup {...props} onValueChange={onValueChange}>
      {['a', 'b'].map((value) => (
        <RadioGroupItem key={value} value={value} icon={<Text>{value}</Text>} />
      ))}
    </RadioGroup>,
  );
  // An item renders its icon only while chosen, so the texts found name the chosen values.
  expect(screen.queryAllByText(/./).map((icon) => icon.props.children)).toEqual(chosen);
  for (const item of screen.getAllByRole(role)) fireEvent.press(item);
  expect(onValueChange.mock.calls).toEqual(reports);
});
