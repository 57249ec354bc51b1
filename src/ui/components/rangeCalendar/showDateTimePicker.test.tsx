/*
 * Opens the picker in a rendered overlay host, presses days and then a button or the mask, and
 * compares the answer. Confirming gives the range as pressed; cancelling or pressing the mask
 * gives back the one handed in.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { press, settle } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { showDateTimePicker } from './showDateTimePicker';

const day = (date: number) => dayjs('2026-03-01').date(date);
const range = { startDate: day(5), endDate: day(10) };

// In the second row the range is already whole, so 12 begins another and 20 ends it; in the third
// 12 stands alone and the end stays undefined.
test.each([
  ['确认', range, [], { confirm: true, cancel: false, ...range }],
  ['确认', range, ['12', '20'], { startDate: day(12).toDate(), endDate: day(20).endOf('day').toDate() }],
  [
    '确认',
    { minDate: day(1), maxDate: day(31) },
    ['12'],
    { startDate: day(12).toDate(), endDate: undefined },
  ],
  ['取消', range, ['12'], { confirm: false, cancel: true, ...range }],
  ['mask', {}, ['12'], { confirm: false, cancel: true, startDate: undefined, endDate: undefined }],
])('"%s" with %p after the days %p', async (name, options, days, expected) => {
  jest.setSystemTime(day(15).toDate());
  render(<OverlayHost />);
  const calls: unknown[] = [];
  let answer!: ReturnType<typeof showDateTimePicker>;
  act(() => {
    answer = showDateTimePicker({
      title: '请选择时间',
      ...options,
      success: (result) => calls.push(result),
      complete: (result) => calls.push(result),
    });
  });
  // Rows without a start show this month only because the clock was set to 15 March.
  expect(screen.getByText('2026年3月')).toBeOnTheScreen();
  for (const date of days) fireEvent.press(screen.getByText(date));
  await settle(300);
  await press(name === 'mask' ? screen.getByLabelText(name) : name, 0);
  const result = await answer;
  expect(result).toMatchObject({ errMsg: 'showDateTimePicker:ok', ...expected });
  // Both callbacks get the promise's result, `success` even when the user cancels.
  expect(calls).toEqual([result, result]);
  expect(screen.queryByText('请选择时间')).toBeNull();
});
