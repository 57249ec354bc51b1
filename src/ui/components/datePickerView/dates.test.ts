/*
 * Checks the date arithmetic behind the wheel with tables of modes, dates and expected units,
 * texts, ranges and bounds, all in local time.
 */
import { applySelection, defaultBounds, formatDate, getDateBoundary, getMonthDays, unitsOf } from './dates';

/**
 * A bare date would be parsed as UTC, so midnight is added to make it local.
 */
const at = (text: string) => new Date(`${text.length > 10 ? text : `${text}T00:00`}`);

// A reversed mode such as s-h slices from 5 to 4 and yields no units.
test.each([
  ['Y-m', ['Y', 'M', 'D', 'h', 'm']],
  ['D', ['D']],
  ['h-s', ['h', 'm', 's']],
  ['s-h', []],
])('mode %s shows %j', (mode, units) => expect(unitsOf(mode)).toEqual(units));

test.each([
  ['Y-D', '2026-03-05'],
  ['Y-m', '2026-03-05 08:07'],
  ['M-D', '03-05'],
  ['h-s', '08:07:09'],
  ['D-h', '05 08'],
])('a date in mode %s reads %s', (mode, text) =>
  expect(formatDate(mode, at('2026-03-05T08:07:09'))).toBe(text),
);

test.each([
  [2024, 2, 29],
  [2025, 2, 28],
  [1900, 2, 28],
  [2026, 12, 31],
])('%i-%i has %i days', (year, month, days) => expect(getMonthDays(year, month)).toBe(days));

// Units apply in order from the year. For 2024-02-29 turned to [2025, 2], the year step overflows
// to 1 March 2025, and the month step then keeps day 1, giving 2025-02-01.
test.each([
  ['Y-D', '2025-01-31', [2025, 2, 31], '2025-02-28'],
  ['Y-D', '2024-01-31', [2024, 2, 31], '2024-02-29'],
  ['Y-D', '2024-02-29', [2025, 2, 29], '2025-02-28'],
  ['Y-M', '2024-02-29', [2025, 2], '2025-02-01'],
  ['Y', '2024-02-29', [2025], '2025-03-01'],
])('%s: %s turned to %j is %s', (mode, from, selection, to) =>
  expect(applySelection(at(from), unitsOf(mode), selection)).toEqual(at(to)),
);

const wide = { defaultMin: at('2016-01-01'), defaultMax: at('2036-12-31') };
const narrow = { ...wide, min: at('2026-03-10T10:30'), max: at('2026-03-12T18:00') };

// Months count from 0 in the ranges. On 10 March at 12:00 the day sits on the lower bound, so
// hours begin at 10, but 12 is past 10 and minutes are free. November to February crosses over (10
// to 1), so the whole year of months is offered.
test.each([
  ['Y-m', '2026-03-10T12:00', narrow, { Y: [2026, 2026], M: [2, 2], D: [10, 12], h: [10, 23], m: [0, 59] }],
  ['Y-m', '2026-03-10T10:45', narrow, { m: [30, 59] }],
  ['Y-m', '2026-03-12T18:00', narrow, { h: [0, 18], m: [0, 0] }],
  ['M-D', '2026-12-05', { ...wide, min: at('2026-11-01'), max: at('2027-02-28') }, { M: [0, 11] }],
  [
    'M-D',
    '2026-05-05',
    { ...wide, min: at('2026-05-03'), max: at('2026-05-20') },
    { M: [0, 11], D: [3, 20] },
  ],
  ['m-s', '2026-05-05', wide, { m: [0, 59], s: [0, 59] }],
])('%s at %s offers its ranges', (mode, value, bounds, ranges) =>
  expect(getDateBoundary(at(value), unitsOf(mode), bounds)).toMatchObject(ranges),
);

test('the default bounds take hidden units whole', () => {
  jest.setSystemTime(at('2026-04-15T09:30:20'));
  expect(defaultBounds('Y-D')).toEqual([at('2016-04-15'), at('2036-04-15T23:59:59')]);
  expect(defaultBounds('Y')).toEqual([at('2016-01-01'), at('2036-12-30T23:59:59')]);
});
