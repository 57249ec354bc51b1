/*
 * Presses single boxes and groups and compares the complete list of `onChange` calls, so a surplus
 * report fails as surely as a missing one. Both tables share one mock and render with their own
 * props spread last, which lets a case override the defaults.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../text/Text';
import { Checkbox } from './Checkbox';
import type { CheckboxGroupProps } from './CheckboxGroup';
import type { CheckboxProps } from './SingleCheckbox';

const onChange = jest.fn();
// Calls would otherwise pile up from case to case and break the comparison of whole call lists.
beforeEach(() => onChange.mockClear());

// Each case holds its name, the props, whether the box is checked before the press, and the calls
// after it. `value: undefined` next to `defaultValue: true` starts unchecked, because the mere
// presence of `value` makes the owner hold it.
test.each<[string, CheckboxProps, boolean, unknown[][]]>([
  ['keeps its own value', {}, false, [[true]]],
  ['speaks its own two values', { value: 1, activeValue: 1, inactiveValue: 0 }, true, [[0]]],
  ['tells a text from a number', { value: '1', activeValue: 1 }, false, [[1]]],
  [
    'takes a value that is present but absent as its owner’s',
    { value: undefined, defaultValue: true },
    false,
    [[true]],
  ],
  ['takes no presses while disabled', { disabled: true, defaultValue: true }, true, []],
])('a box %s', (_case, props, checked, changes) => {
  render(<Checkbox label="长期" onChange={onChange} {...props} />);
  expect(screen.getByRole('checkbox', { checked })).toBeOnTheScreen();
  fireEvent.press(screen.getByText('长期'));
  expect(onChange.mock.calls).toEqual(changes);
});

test('only a label toggles, not the children in its place', () => {
  render(
    <Checkbox onChange={onChange}>
      <Text>长期</Text>
    </Checkbox>,
  );
  fireEvent.press(screen.getByText('长期'));
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onChange).toHaveBeenCalledWith(true);
});

const a = { label: '甲', value: 'A' };
const b = { label: '乙', value: 'B' };

// Each case holds its name, the props, the labels pressed in order, and the calls. With X and A
// chosen, a press on 甲 removes A; the X that remains matches no option and is reported as an empty
// object.
test.each<[string, Partial<CheckboxGroupProps>, string[], unknown[][]]>([
  ['a list that is not there yet', { multiple: true, value: undefined }, ['甲'], [[['A'], [a]]]],
  [
    'several, the newest first',
    { multiple: true },
    ['甲', '乙'],
    [
      [['A'], [a]],
      [
        ['B', 'A'],
        [b, a],
      ],
    ],
  ],
  [
    'several, one of them of no option',
    { multiple: true, defaultValue: ['X', 'A'] },
    ['甲'],
    [[['X'], [{}]]],
  ],
  [
    'one after another',
    {},
    ['甲', '乙'],
    [
      ['A', [a]],
      ['B', [b]],
    ],
  ],
  [
    'one and none',
    {},
    ['甲', '甲'],
    [
      ['A', [a]],
      [undefined, undefined],
    ],
  ],
  ['one for good', { deselect: false }, ['甲', '甲'], [['A', [a]]]],
  ['nothing while it is not editable', { editable: false }, ['甲'], []],
])('a group reports %s', (_case, props, presses, changes) => {
  render(<Checkbox.Group options={[a, b]} onChange={onChange} {...props} />);
  for (const label of presses) fireEvent.press(screen.getByText(label));
  expect(onChange.mock.calls).toEqual(changes);
});
