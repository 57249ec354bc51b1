/*
 * Checks the alert texts and the update deadline; the texts are read at a fixed time, so they
 * don't depend on the day of the run.
 */
import dayjs from 'dayjs';
import { type AlarmType, alertText, updateDeadline } from './alerts';

/**
 * At 09:00 the day 2026-05-10 has not passed: isOver compares with the start of today, so only
 * 2026-05-09 reads as expired.
 */
const now = dayjs('2026-05-10 09:00');

test.each<[AlarmType, string | undefined, string]>([
  ['BUSINESS_LICENSE', '2026-05-09', '营业执照过期'],
  ['BUSINESS_LICENSE', '2026-05-10', '营业执照即将到期'],
  ['CONTRACT', undefined, '合同即将到期'],
  ['INCONSISTENCY', '2026-05-09', '三证不一致'],
  ['SOMETHING_NEW' as AlarmType, '2026-05-09', ''],
])('%s until %s reads "%s"', (alarmType, localDate, text) => {
  expect(alertText({ alarmType, localDate }, now)).toBe(text);
});

test('the deadline is the end of the earliest day that an alert names', () => {
  const alert = (limitDate?: string) => ({ alarmType: 'CONTRACT' as const, limitDate });
  expect(updateDeadline([alert('2026-06-01'), alert(), alert('2026-05-20')])).toBe('2026-05-20 23:59:59');
  expect(updateDeadline([alert()])).toBeUndefined();
  expect(updateDeadline()).toBeUndefined();
});
