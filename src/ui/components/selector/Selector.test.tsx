/*
 * Tests the selector through what a user presses and what a caller hears. Most tests open the
 * popup by the function call, with a portal host rendered to receive it, and compare a log of
 * callbacks and promise results. The others draw the component or the text field directly, to
 * check ticks across redraws and repeated taps. The waits in milliseconds let the popup's movement
 * finish.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { press, settle } from '../../../../jest/user';
import { Portal } from '../portal/Portal';
import { Selector } from './Selector';
import type { SelectorOptions } from './SelectorInstance';

const options = [
  { label: '张三', value: 1 },
  { label: '李四', value: 2, children: [{ label: '王五', value: 3 }] },
];

/** Opens the popup and notes, in order, what the caller hears. */
function setUp(further: Partial<SelectorOptions> = {}) {
  // Holds the first argument of each callback only, so the nodes given to `onChange` do not appear
  // here.
  const heard: [name: string, value: unknown][] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      heard.push([name, args[0]]);
  // The host has to be on screen because the popup is drawn into the portal layer and not returned
  // as an element.
  render(<Portal.Host />);
  act(() => {
    Selector({
      title: '抄送人名称',
      options,
      onChange: note('onChange'),
      onClose: note('onClose'),
      onClosed: note('onClosed'),
      ...further,
    }).then(note('resolved'), (error: Error) => heard.push(['rejected', error.message]));
  });
  return heard;
}

const row = (name: string) => screen.getByLabelText(name);

test('a pressed row is the choice, whatever is pressed while the popup goes', async () => {
  const heard = setUp({ value: 1 });
  await press(row('张三'), 0);
  // The choice is made but still unreported: `onChange` waits until the popup has gone.
  expect(heard).toEqual([]);
  fireEvent.press(row('李四'));
  await press(row('张三'), 1000);
  // Only 2 is reported. The later press on 张三 comes when the popup is already over and is ignored.
  expect(heard).toEqual([
    ['onChange', 2],
    ['onClose', undefined],
    ['resolved', 2],
    ['onClosed', undefined],
  ]);
  expect(screen.queryByText('张三')).toBeNull();
});

test('ticks count when they are confirmed, in the order of their ticking', async () => {
  // The filter strikes out 1 after each press, so 张三 can never stay ticked.
  const heard = setUp({ multiple: true, onChangeImmediate: (list) => list.filter((value) => value !== 1) });
  await press(row('李四'), 0);
  await press(row('张三'), 0);
  expect(row('张三')).not.toBeChecked();
  expect(heard).toEqual([]);
  await press('确定', 1000);
  // Pressing 李四 ticks its child too, giving 3 and 2; the press on 张三 adds 1, which the filter
  // removes.
  expect(heard).toContainEqual(['resolved', [3, 2]]);
});

test.each([
  ['关闭', () => fireEvent.press(screen.getByLabelText('关闭'))],
  ['overlay', () => fireEvent.press(screen.getByLabelText('overlay'))],
  ['the back button', () => expect(button.press()).toBe(true)],
])('turning away by %s rejects without a message', async (_name, turnAway) => {
  const heard = setUp();
  await settle(1000);
  await act(async () => {
    turnAway();
  });
  await settle(1000);
  expect(heard).toContainEqual(['rejected', '']);
  // `onClose` comes twice, once for turning away and once as the popup begins to hide. The names
  // are sorted, so their order is not tested here.
  expect(heard.map(([name]) => name).sort()).toEqual(['onClose', 'onClose', 'onClosed', 'rejected']);
});

test('a refused choice leaves the old one marked and the popup open', async () => {
  // The check answers later, through a promise, and refuses only the value 2.
  const heard = setUp({ value: 1, beforeChange: async (value) => value !== 2 });
  await press(row('李四'), 1000);
  expect(row('张三')).toBeChecked();
  expect(heard).toEqual([]);
});

test('a value that is no list any more unticks all; the same list keeps the ticks', async () => {
  // Each call makes a new array, so the second `[1]` equals the first in content but not in
  // identity.
  const draw = (value: number[] | null) => (
    <Selector.SelectorComponent visible multiple options={options} value={value} />
  );
  render(draw([1]));
  await press(row('李四'), 0);
  screen.rerender(draw([1]));
  expect(row('李四')).toBeChecked();
  screen.rerender(draw(null));
  expect(row('李四')).not.toBeChecked();
  expect(row('张三')).not.toBeChecked();
});

test('two quick taps on the field open one popup', async () => {
  render(
    <>
      <Selector.Text title="抄送人名称" options={options} value={1} />
      <Portal.Host />
    </>,
  );
  const field = screen.getByText('张三');
  // Both presses fall into one `act`, before the first popup has had time to appear.
  await act(async () => {
    fireEvent.press(field);
    fireEvent.press(field);
  });
  await settle(1000);
  expect(screen.getAllByText('抄送人名称')).toHaveLength(1);
  await press(screen.getByLabelText('关闭'), 1000);
  // Closing must release the field again, even though it ends the popup's promise with a
  // rejection.
  await press(field, 1000);
  expect(screen.getByText('抄送人名称')).toBeOnTheScreen();
});
