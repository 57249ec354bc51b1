import dayjs from 'dayjs';
import { showToast } from '../toastOverlay/toastOverlay';
import type { CalendarOptions, DateRange } from './DateTimePickerComponents';
import { showDateTimePicker } from './showDateTimePicker';

interface SpanOptions extends CalendarOptions {
  /** How many days the end may lie after the start. */
  mostDays: number;
  /** What the user is told of a longer span. */
  refusal: string;
}

/**
 * Lets the user choose the days by which a list is filtered; gives nothing when they are to stay as they were. A
 * single day has no end, and is measured up to now.
 */
export const pickSpan = async ({
  mostDays,
  refusal,
  ...calendar
}: SpanOptions): Promise<DateRange | undefined> => {
  const { confirm, startDate, endDate } = await showDateTimePicker({
    title: '请选择时间',
    displayFullDays: false,
    ...calendar,
  });
  if (!confirm) return undefined;
  if (dayjs(endDate ?? undefined).diff(startDate ?? undefined, 'day') > mostDays) {
    showToast({ title: refusal, icon: 'none' });
    return undefined;
  }
  return { startDate, endDate };
};
