/*
 * Checks the title and panel of a time filter, from the text that `timeTitle` builds to the calls
 * that the owner receives. The first tests call the function directly. The others draw a
 * `Dropdown.Time` beside a `Portal.Host`, press through the panel by its labels, and then compare
 * the calls and the title. They all share a clock set to 20 November 2026 and a faked measurement
 * of the bar, so a date confirmed without turning the picker is the 20th.
 */
import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { press, settle } from '../../../../../jest/user';
import type { DateRange } from '../../datePicker/RangeView';
import { Portal } from '../../portal/Portal';
import { Dropdown } from '../Dropdown';
import type { DropdownTimeProps } from './DropdownTime';
import { type TimeValue, timeTitle } from './timeTitle';

/**
 * Months count from zero, so 10 is November.
 */
const day = (date: number) => new Date(2026, 10, date);
/**
 * Leaves the offset open, since local midnight is written differently in each time zone.
 */
const iso = (date: number) =>
  expect.stringMatching(new RegExp(`^2026-11-${String(date).padStart(2, '0')}T00:00:00[+-]\\d\\d:\\d\\d$`));

const draw = (props: DropdownTimeProps) =>
  render(
    <>
      <Dropdown>
        <Dropdown.Time {...props} />
      </Dropdown>
      <Portal.Host />
    </>,
  );

/** Presses one after another. The editor turns to the start again a moment after a clear. */
const pressEach = async (...labels: string[]) => {
  // Each press must finish before the next, because a label such as 清空 can be found only once the
  // panel is open.
  for (const label of labels) await press(label, 1);
};

beforeEach(() => {
  jest.setSystemTime(day(20));
  // The callback takes x, y, width, height, pageX and pageY: here a bar 390 wide and 40 high that
  // starts 100 below the top.
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
});

// A single date ends in a space, and a span has its ends joined by a hyphen. An open end reads 请选择
// only while the other end is set; with both null the title falls back to 日期.
test.each<[TimeValue | null, string | undefined, string]>([
  [[day(1), day(5)], 'M-D', '11-1-11-5'],
  [[day(1), null], 'M-D', '11-1-请选择'],
  [[null, null], 'M-D', '日期'],
  [null, 'M-D', '日期'],
  [day(5), 'M-D', '11-5 '],
  [day(5), 'Y-m', '2026-11-05 00:00 '],
])('the title of %p with the mode %s', (value, mode, title) => {
  expect(timeTitle(value, mode)).toBe(title);
});

test('a title without a mode names the moment in full', () => {
  expect(timeTitle(day(5))?.trim()).toEqual(iso(5));
});

test('the title follows every clear and confirm of an open panel', async () => {
  const told: [string, ...unknown[]][] = [];
  draw({
    method: 'Range',
    mode: 'M-D',
    initialValue: [day(1), day(5)],
    clearable: true,
    // Both handlers write to one list, so the order between them is checked as well.
    onConfirm: (value) => told.push(['onConfirm', value]),
    onChange: (value) => told.push(['onChange', value]),
  });
  await pressEach('11-1-11-5', '清空');
  expect(screen.getByRole('button', { name: '日期', expanded: false })).toBeTruthy();
  // The panel that slides away takes no clear.
  await pressEach('结束时间', '确定', '清空');
  await settle(3000);
  const empty: DateRange = [null, null];
  const chosen: DateRange = [day(20), day(20)];
  // One pair for the clear and one for the confirm. The second 清空 has added nothing, and both ends
  // are the 20th, not the 1st and 5th from before the clear.
  expect(told).toEqual([
    ['onConfirm', empty],
    ['onChange', empty],
    ['onConfirm', chosen],
    ['onChange', chosen],
  ]);
  expect(screen.getByText('11-20-11-20')).toBeTruthy();
});

test('a span without an end or one that the owner refuses stays open', async () => {
  const diasbledDate = jest.fn(() => true);
  const [onConfirm, onCancel] = [jest.fn(), jest.fn()];
  draw({ method: 'Range', mode: 'M-D', diasbledDate, onConfirm, onCancel });
  await pressEach('日期', '确定');
  expect(screen.getByText('请选择结束时间')).toBeTruthy();
  // Without an end there is no span to judge yet, so the owner is not asked.
  expect(diasbledDate).not.toHaveBeenCalled();
  await pressEach('结束时间', '确定');
  // The owner is asked once, with both ends in a single argument.
  expect(diasbledDate.mock.calls).toEqual([[[day(20), day(20)]]]);
  await settle(3000);
  await press(screen.getByTestId('dropdown-shade'), 3000);
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(onConfirm).not.toHaveBeenCalled();
  expect(screen.getByRole('button', { name: '日期', expanded: false })).toBeTruthy();
});

test('a single date goes back to today', async () => {
  const onChange = jest.fn();
  draw({ method: 'Single', mode: 'M-D', value: day(5), onChange });
  await pressEach('11-5 ', '重置', '确定');
  await settle(3000);
  // 重置 and 确定 each report the 20th.
  expect(onChange.mock.calls.map(([date]) => date.getDate())).toEqual([20, 20]);
  // The `value` given by the owner is still the 5th, so the title does not move.
  expect(screen.getByText('11-5 ')).toBeTruthy();
});
