import dayjs from 'dayjs';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { pickDays } from './pickDays';

jest.mock('@/ui/components/rangeCalendar/showDateTimePicker');
jest.mock('@/ui/components/toastOverlay/toastOverlay');

beforeEach(() => jest.setSystemTime(new Date('2026-08-01T09:00:00')));

test.each([
  ['2026-03-01', '2026-05-30', '2026-03-01 2026-05-30'],
  ['2026-03-01', '2026-05-31', undefined],
  ['2026-03-01', undefined, '2026-03-01 2026-03-01'],
])('%s to %s gives %s', async (startDate, endDate, range) => {
  const answer = { errMsg: '', confirm: true, cancel: false };
  jest.mocked(showDateTimePicker).mockResolvedValue({
    ...answer,
    startDate: dayjs(startDate),
    endDate: endDate && dayjs(endDate),
  } as Awaited<ReturnType<typeof showDateTimePicker>>);
  const days = await pickDays({});
  expect(days && `${days.start.format('YYYY-MM-DD')} ${days.end.format('YYYY-MM-DD')}`).toBe(range);
});
