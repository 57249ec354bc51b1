/*
 * Checks the shift from an offset to UTC and the dropping of milliseconds.
 */
import { formatDateToUTC } from './formatDateToUTC';

test.each([
  ['2024-05-02T00:00:00+08:00', '2024-05-01T16:00:00Z'],
  [new Date(Date.UTC(2024, 0, 31, 23, 59, 59, 999)), '2024-01-31T23:59:59Z'],
])('%s is sent as %s', (date, text) => {
  expect(formatDateToUTC(date)).toBe(text);
});
