/*
 * Runs the bar's option titles together with their panels. Cases draw a title inside a `Dropdown`
 * and check the text it shows, the rows of the panel it opens or the values that `onChange` gets.
 * `draw` also mounts the portal host, in which the panels appear, and `measure` is mocked to give
 * the bar a place.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { press, settle } from '../../../../../jest/user';
import { Portal } from '../../portal/Portal';
import { Dropdown } from '../Dropdown';
import type { DropdownOption } from './dropdownOption';

/**
 * Covers a parent with children, a badge and a disabled option; the panel lets even the disabled
 * one be chosen.
 */
const shops: DropdownOption<string>[] = [
  {
    label: '华东',
    value: 'A',
    children: [
      { label: '一店', value: 'B' },
      { label: '二店', value: 'C' },
    ],
  },
  { label: '华北', value: 'D', badge: 3 },
  { label: '华南', value: 'E', disabled: true },
];

const draw = (title: ReactNode) =>
  render(
    <>
      <Dropdown>{title}</Dropdown>
      <Portal.Host />
    </>,
  );

/**
 * Presses rows by their label with no `settle` between them, so a second press can meet a panel
 * that is already closing.
 */
const pick = async (...labels: string[]) => {
  for (const label of labels) await press(screen.getByLabelText(label), 0);
};

// The callback runs at once with a bar 40 px high whose top edge is 100 px down the window.
beforeEach(() =>
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100)),
);

/**
 * Value 3 occurs three times: its first holder hides the child below it, and the later sibling
 * wins over both.
 */
const twice: DropdownOption<number>[] = [
  { label: '上级', value: 1, children: [{ label: '下级', value: 2 }] },
  { label: '前一个', value: 3, children: [{ label: '被盖住', value: 3 }] },
  { label: '后一个', value: 3 },
];

test.each([
  ['a child', <Dropdown.Item key="" options={twice} value={2} />, '下级'],
  ['the later of two', <Dropdown.Item key="" options={twice} value={3} />, '后一个'],
  ['none', <Dropdown.Item key="" options={twice} value={9} placeholder="告警类型" />, '告警类型'],
  ['several', <Dropdown.Multiple key="" options={shops} value={['B', 'A']} />, '华东、一店'],
  ['none of several', <Dropdown.Multiple key="" options={shops} value={null} placeholder="门店" />, '门店'],
  ['loading', <Dropdown.Item key="" options={twice} value={2} loading />, '加载中...'],
])('the title of %s', (_case, title, text) => {
  draw(title);
  expect(screen.getByText(text)).toBeTruthy();
});

test('one tap chooses; a tap on the chosen row lets it go', async () => {
  const onChange = jest.fn();
  draw(<Dropdown.Item options={shops} defaultValue="E" cancellable placeholder="区域" onChange={onChange} />);
  await press('华南');
  // The panel that slides away takes no second choice.
  await pick('华北', '华东');
  await settle(400);
  expect(screen.queryByText('华东')).toBeNull();
  await press('华北');
  await pick('华北');
  await settle(400);
  // The quick second press on 华东 left no trace, and letting 华北 go gave null without a node.
  expect(onChange.mock.calls).toEqual([
    ['D', shops[1]],
    [null, undefined],
  ]);
  expect(screen.getByText('区域')).toBeTruthy();
});

// Only `search` together with `cancellable` moves the chosen option up. The order is settled when
// the panel opens, so letting the choice go does not reshuffle the rows.
test('a choice that was searched for stands first, and stays there when it is let go', async () => {
  draw(<Dropdown.Item options={shops} defaultValue="E" search cancellable placeholder="区域" />);
  const rows = () => screen.getAllByRole('radio').map((row) => row.props.accessibilityLabel);
  await press('华南');
  expect(rows()).toEqual(['华南', '华东', '华北']);
  await pick('华南');
  expect(rows()).toEqual(['华南', '华东', '华北']);
});

test('a dismissed panel changes nothing', async () => {
  const onChange = jest.fn();
  draw(<Dropdown.Multiple options={shops} placeholder="门店" onChange={onChange} />);
  // The ways out are the shade, the popup's own overlay, the cancel button and the hardware back
  // button.
  const dismissals = [
    () => fireEvent.press(screen.getByTestId('dropdown-shade')),
    () => fireEvent.press(screen.getByLabelText('overlay')),
    () => fireEvent.press(screen.getByText('取消')),
    () => expect(button.press()).toBe(true),
  ];
  for (const dismiss of dismissals) {
    await press('门店');
    // Finding 全选 in each round shows that the ticks of the dismissed panel are gone; had they been
    // kept, the button would read 全不选.
    await press('全选');
    expect(screen.getByRole('button', { name: '门店', expanded: true })).toBeTruthy();
    await act(async () => dismiss());
    expect(screen.getByRole('button', { name: '门店', expanded: false })).toBeTruthy();
    await settle(400);
  }
  expect(onChange).not.toHaveBeenCalled();
});

test('ticks count once confirmed, with their nodes', async () => {
  const onChange = jest.fn();
  // No option has the value 'gone': it keeps its place through the confirm, with undefined as its
  // node.
  draw(<Dropdown.Multiple options={shops} defaultValue={['gone']} placeholder="门店" onChange={onChange} />);
  await press('门店');
  await pick('华北');
  await press('确认');
  expect(onChange.mock.calls).toEqual([
    [
      ['gone', 'D'],
      [undefined, shops[1]],
    ],
  ]);
  // The title reads 华北 alone, as the unknown value has no label. Selecting all then replaces the
  // whole list, which drops 'gone'.
  await press('华北');
  await press('全选');
  expect(screen.getByText('全不选')).toBeTruthy();
  await press('确认');
  expect(onChange.mock.calls.at(-1)?.[0]).toEqual(['A', 'B', 'C', 'D', 'E']);
});

test('a late answer about a tick keeps what was ticked meanwhile', async () => {
  let answer = (_values: string[]) => {};
  // The tick on D hangs until `answer` is called, while other ticks are answered at once with
  // their own value.
  const beforeChecked = jest.fn(({ option }) =>
    option.value === 'D'
      ? new Promise<string[]>((resolve) => {
          answer = resolve;
        })
      : [option.value],
  );
  const onChange = jest.fn();
  draw(
    <Dropdown.Multiple
      options={shops}
      placeholder="门店"
      beforeChecked={beforeChecked}
      onChange={onChange}
    />,
  );
  await press('门店');
  await pick('华北', '华南');
  // E is ticked by now, so the late answer adds only B, and behind it.
  await act(async () => answer(['B', 'E']));
  await press('确认');
  expect(beforeChecked.mock.calls[0]).toEqual([expect.objectContaining({ value: [], checked: true })]);
  expect(onChange.mock.calls[0]?.[0]).toEqual(['E', 'B']);
});
