import dayjs from 'dayjs';
import { formatDateToUTC } from '@/shell/formatDateToUTC';
import type { DateRange } from '@/ui/components/datePicker/RangeView';

/** Whole days as the service takes them. */
export type DaySpan = {
  startDate: string;
  endDate: string;
};

/** A day that was not picked is today. */
export const toDaySpan = ([start, end]: DateRange): DaySpan => ({
  startDate: formatDateToUTC(dayjs(start ?? undefined).startOf('day')),
  endDate: formatDateToUTC(dayjs(end ?? undefined).endOf('day')),
});

export const monthUntilNow = (): [Date, Date] => [dayjs().subtract(1, 'month').toDate(), new Date()];

/** The same in whole days. */
export const lastMonth = () => toDaySpan(monthUntilNow());

/** The same days for the filter bar. */
export const toDateRange = ({ startDate, endDate }: DaySpan): DateRange => [
  dayjs(startDate).toDate(),
  dayjs(endDate).toDate(),
];
