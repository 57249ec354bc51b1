/*
 * Drives the picker, the bare wheel, the date sheet and the range view through rendered output,
 * then checks the promise or callback that reports the outcome. Before each test the clock is set
 * to 20 November 2026 and a portal host is mounted, so an unset date is predictable and sheets
 * opened by a plain function call have somewhere to draw. A sheet test opens it, turns or scrolls
 * columns, presses a button, and only then awaits the answer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { press, settle } from '../../../../jest/user';
import { Picker } from '../picker/Picker';
import { PickerView } from '../pickerView/PickerView';
import { Portal } from '../portal/Portal';
import { DatePicker } from './DatePicker';
import { type DateRange, RangeView } from './RangeView';

/**
 * Month 10 is November, so day(20) is midnight on 2026-11-20.
 */
const day = (date: number) => new Date(2026, 10, date);

const open = <Result,>(call: () => Promise<Result>) => {
  let answer!: Promise<Result>;
  // The braces keep the promise from being returned to act, which would otherwise wait for an
  // answer that comes only after a later press.
  act(() => {
    answer = call();
  });
  return answer;
};
const turn = (column: number, actionName: 'increment' | 'decrement') =>
  fireEvent(screen.getAllByRole('adjustable')[column] ?? screen.root, 'accessibilityAction', {
    nativeEvent: { actionName },
  });
/** Turns the column that shows this row, which is still turning afterwards. */
const spin = (row: string, to: number) => {
  fireEvent(screen.getByText(row), 'scrollBeginDrag');
  // Stops 5 short of row `to` in steps of 44: to = 2 gives 83, still nearest to row 2 at 88, and
  // no end event follows.
  fireEvent.scroll(screen.getByText(row), { nativeEvent: { contentOffset: { x: 0, y: to * 44 - 5 } } });
};
beforeEach(() => {
  jest.setSystemTime(day(20));
  render(<Portal.Host />);
});

test('a confirm without turning gives the first option of each column', async () => {
  const score = (value: number) => ({ label: value, value });
  const answer = open(() =>
    Picker({ title: '请打分', columns: [[{ label: '得', value: '得' }], [score(1), score(2)]] }),
  );
  await press('确认', 1000);
  expect(await answer).toMatchObject({ action: 'confirm', values: ['得', 1] });
});

test('a refused close keeps the picker open, with the turned selection', async () => {
  // Only the first close is refused; later calls return undefined, which lets the sheet close.
  const beforeClose = jest.fn().mockReturnValueOnce(false);
  const columns = ['低', '中', '高'].map((value) => ({ label: value, value }));
  const answer = open(() => Picker({ columns, defaultValue: ['中'], beforeClose }));
  await press('确认', 0);
  turn(0, 'increment');
  await press('取消', 1000);
  expect(await answer).toMatchObject({ action: 'cancel', values: ['高'] });
  expect(beforeClose.mock.calls.map(([action, values]) => [action, ...values])).toEqual([
    ['confirm', '中'],
    ['cancel', '高'],
  ]);
});

test('a confirm takes the rows in sight of wheels that still turn', async () => {
  const numbers = [1, 2, 3, 4].map((value) => ({ label: `第${value}`, value }));
  const letters = ['a', 'b', 'c'].map((value) => ({ label: value, value }));
  const answer = open(() => Picker({ columns: [numbers, letters] }));
  // Rows count from 0: offset 83 stands for 3 and offset 39 for 'b', though neither wheel has come
  // to rest.
  spin('第1', 2);
  spin('a', 1);
  await press('确认', 1000);
  expect(await answer).toMatchObject({ values: [3, 'b'] });
});

test('a picker without options gives nothing', async () => {
  const answer = open(() => Picker({ columns: [] }));
  await press('确认', 1000);
  expect(await answer).toEqual({ action: 'confirm', values: [], columns: [] });
});

test('a wheel tells of its selection only while nobody else holds it', () => {
  const onChange = jest.fn();
  const columns = [1, 2].map((value) => ({ label: value, value }));
  const view = render(<PickerView columns={columns} value={[1]} onChange={onChange} />);
  expect(onChange).not.toHaveBeenCalled();
  view.unmount();
  // Starts without options, so a first selection can arise only when the columns come; the empty
  // drawing must report nothing.
  const free = render(<PickerView columns={[]} onChange={onChange} />);
  free.rerender(<PickerView columns={columns} onChange={onChange} />);
  expect(onChange.mock.calls).toEqual([[[1], [columns[0]]]]);
});

test('a wheel does not report the way to a value that its owner gives', async () => {
  const onChange = jest.fn();
  const columns = [1, 2, 3, 4, 5].map((value) => ({ label: value, value }));
  const draw = (value: number) => <PickerView columns={columns} value={[value]} onChange={onChange} />;
  const view = render(draw(1));
  view.rerender(draw(5));
  // No drag begins here, so offset 88, the row of 3, is just a point passed between 1 and 5.
  fireEvent.scroll(screen.getByText('1'), { nativeEvent: { contentOffset: { x: 0, y: 88 } } });
  await settle(500);
  expect(onChange).not.toHaveBeenCalled();
});

test('a date sheet starts within its bounds, and the back button closes it', async () => {
  // The clock's 20th lies before min, so the unset date moves up to the 25th.
  const answer = open(() => DatePicker({ mode: 'Y-D', min: day(25) }));
  act(() => {
    button.press();
  });
  await settle(1000);
  expect(await answer).toEqual({ action: 'overlay', value: day(25) });
});

test('the range sheet fills the start, and the end from it', async () => {
  const answer = open(() => DatePicker.range({ clearable: true }));
  expect(screen.getByText('2026-11-20')).toBeTruthy();
  await press('结束时间', 0);
  // Column 2 is the day; the end begins at the start's 20th and goes to the 21st.
  turn(2, 'increment');
  await press('确定', 1000);
  expect((await answer).values).toEqual([day(20), day(21)]);
});

test('a wheel that still turns counts for the side it was turned on', async () => {
  const answer = open(() => DatePicker.range({ defaultValue: [day(10), day(20)] }));
  // Row 4 is the 5th, since days begin at 1; changing sides mid-turn must still write it to the
  // start.
  spin('10日', 4);
  await press('结束时间', 0);
  await press('确定', 1000);
  expect((await answer).values).toEqual([day(5), day(20)]);
});

test('clearing and resetting select the start again, within the end that stands', async () => {
  let held: DateRange = [day(1), day(5)];
  // Reads held when called, so a changed value reaches the view only with a new drawing.
  const draw = () => (
    <RangeView
      value={held}
      clearable
      onChange={(next) => {
        held = next;
      }}
      onClear={() => {
        held = [null, null];
      }}
    />
  );
  const view = render(draw());
  await press('结束时间', 0);
  fireEvent.press(screen.getByText('清空'));
  view.rerender(draw());
  await settle(1);
  expect(held).toEqual([day(20), null]);
  view.rerender(draw());
  await press('结束时间', 0);
  expect(held[0]).not.toBeNull();

  // Today, the 20th, is past this end, so the filled start is pulled back to the 5th.
  held = [null, day(5)];
  render(draw());
  expect(held).toEqual([day(5), day(5)]);
});
