/*
 * Checks the calendar's date arithmetic on fixed days of 2026: the weeks laid out for a month, the
 * range after a press, and the place of a day in a range.
 */
import dayjs from 'dayjs';
import { type CalendarRange, placeIn, pressDay, weeksOf } from './calendarDays';

const day = (text: string) => dayjs(`2026-${text}`);

// 1 March 2026 is a Sunday, so six days of February precede it, and 6 + 31 days need six weeks.
// June begins on a Monday and needs none before it.
test.each([
  ['06-10', '06-01', 5, '07-05'],
  ['03-31', '02-23', 6, '04-05'],
  ['02-01', '01-26', 5, '03-01'],
])('the weeks of the month of %s begin on %s', (month, first, count, last) => {
  const weeks = weeksOf(day(month));
  expect(weeks).toHaveLength(count);
  expect(weeks[0]?.[0]?.format('MM-DD')).toBe(first);
  expect(weeks.at(-1)?.at(-1)?.format('MM-DD')).toBe(last);
});

test.each<[string, CalendarRange, string, string, string | undefined]>([
  ['begins one', {}, '03-12', '03-12', undefined],
  [
    'begins another after a whole one',
    { startDate: day('03-05'), endDate: day('03-10') },
    '03-07',
    '03-07',
    undefined,
  ],
  ['ends one', { startDate: day('03-05') }, '04-01', '03-05', '04-01'],
  ['ends one backwards', { startDate: day('03-05').hour(9) }, '03-01', '03-01', '03-05'],
  ['ends one on the same day', { startDate: day('03-05') }, '03-05', '03-05', '03-05'],
])('a press %s', (_name, before, pressed, start, end) => {
  // The press comes at 15:00 and one range begins at 9:00, yet whole days are expected: times of
  // day must not survive.
  expect(pressDay(before, day(pressed).hour(15))).toEqual({
    startDate: day(start).toDate(),
    endDate: end && day(end).endOf('day').toDate(),
  });
});

test('a range marks its ends and the days between them', () => {
  const range = { startDate: day('03-05').hour(9), endDate: day('03-07').hour(8) };
  // `isEnd` is false between the ends and undefined outside. The differing hours of the ends must
  // not matter.
  const marks = ['03-04', '03-05', '03-06', '03-07', '03-08'].map((date) => placeIn(range, day(date))?.isEnd);
  expect(marks).toEqual([undefined, true, false, true, undefined]);
  for (const endDate of [undefined, null]) {
    const place = placeIn({ startDate: day('03-05'), endDate }, day('03-05'));
    expect(place).toEqual({ isEnd: true, isFirst: true, isLast: true });
  }
  expect(placeIn({}, day('03-05'))).toBeUndefined();
});
