import dayjs, { type ConfigType } from 'dayjs';
import { pickSpan } from '@/ui/components/rangeCalendar/pickSpan';

interface DaysToPick {
  start?: ConfigType;
  end?: ConfigType;
  /** The last day that can be chosen. */
  maxDate?: ConfigType;
  /** How many days the end may lie after the start. */
  mostDays?: number;
}

/** Lets the user choose days by which a list is filtered; gives nothing when they are to stay as they were. */
export const pickDays = async ({ start, end, ...limits }: DaysToPick) => {
  const { startDate, endDate } =
    (await pickSpan({ startDate: start, endDate: end, isDayWhole: true, ...limits })) ?? {};
  return startDate ? { start: dayjs(startDate), end: dayjs(endDate) } : undefined;
};
