/*
 * Runs showDatePicker from opening to answer, with the platform wheels replaced by a plain view,
 * and checks that the promise, success and complete carry the same record.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { DatePickerViewProps } from '@/platform/datePicker/types';
import { press, settle } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { showDatePicker } from './showDatePicker';

jest.mock('@/platform/datePicker', () => {
  // A mock factory is hoisted above the imports, so it has to fetch View itself.
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  // Spreading the props lets the test read mode and call onPick through the 'pick' event.
  return { DatePickerView: (props: DatePickerViewProps) => <View testID="wheels" {...props} /> };
});

test.each([
  ['确认', [], { confirm: true, cancel: false }],
  ['确认', ['2026-01-02', '2026-01-03'], { confirm: true, cancel: false, date: '2026-01-03' }],
  ['取消', ['2026-01-02'], { confirm: false, cancel: true }],
  ['mask', [], { confirm: false, cancel: true }],
])('"%s" after turning to %p', async (name, dates, expected) => {
  render(<OverlayHost />);
  const calls: unknown[] = [];
  let answer!: ReturnType<typeof showDatePicker>;
  act(() => {
    answer = showDatePicker({
      success: (result) => calls.push(['success', result]),
      complete: (result) => calls.push(['complete', result]),
    });
  });
  await settle(300);
  expect(screen.getByText('修改时间')).toBeOnTheScreen();
  expect(screen.getByTestId('wheels').props.mode).toBe('date');
  for (const date of dates) fireEvent(screen.getByTestId('wheels'), 'pick', date);
  await press(name === 'mask' ? screen.getByLabelText(name) : name, 0);
  const record = { errMsg: 'showDatePicker:ok', ...expected };
  // After a confirm without a turn the date is undefined, which toEqual treats like a missing key;
  // a cancel drops the date even after a turn.
  expect(await answer).toEqual(record);
  expect(calls).toEqual([
    ['success', record],
    ['complete', record],
  ]);
  expect(screen.queryByText('修改时间')).toBeNull();
});
