/*
 * Checks how chosen filters become the body of a list request, with the clock set to a fixed
 * afternoon.
 */
import { toListQuery } from './reportFilters';

test('a list asks for whole days, today at the latest, and leaves out what is not chosen', () => {
  jest.setSystemTime(new Date('2025-05-10T14:20:00'));
  // Text without an offset is read as local time, so the expected UTC strings hold in whatever
  // zone the test runs.
  const day = (text: string) => new Date(text).toISOString().replace('.000', '');
  const endOfToday = day('2025-05-10T23:59:59');
  const untilNow = [new Date('2025-05-08T14:20:00'), new Date()];
  const filter = { reportStatus: 'CONFIRMED', taskSubType: undefined };
  expect(JSON.parse(JSON.stringify(toListQuery({ time: untilNow, shopIds: 1001, filter })))).toEqual({
    startDate: day('2025-05-08T00:00:00'),
    endDate: endOfToday,
    isSubmitTime: true,
    shopIds: ['1001'],
    reportStatus: 'CONFIRMED',
  });
  // Without a choice the span starts six days before 10 May, on 4 May.
  expect(toListQuery({})).toMatchObject({ startDate: day('2025-05-04T00:00:00'), endDate: endOfToday });
});
