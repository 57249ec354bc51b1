import dayjs from 'dayjs';
import { formatDateToUTC } from '@/shell/formatDateToUTC';
import type { DateRange } from '@/ui/components/datePicker/RangeView';

/** The days that a list covers, until the user has chosen some: up to today, also when the app stays open overnight. */
export const spanUpToToday = (since: dayjs.Dayjs): [Date, Date] => [
  since.startOf('day').toDate(),
  dayjs().endOf('day').toDate(),
];

/** A span as the services take it; a day that was not chosen is today. */
export const spanBody = ([start, end]: DateRange) => ({
  startDate: formatDateToUTC(dayjs(start ?? undefined).startOf('day')),
  endDate: formatDateToUTC(dayjs(end ?? undefined).endOf('day')),
});
