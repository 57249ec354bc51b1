import dayjs from 'dayjs';
import { showToast } from '../toastOverlay/toastOverlay';
import type { CalendarOptions, DateRange } from './DateTimePickerComponents';
import { showDateTimePicker } from './showDateTimePicker';

interface SpanOptions extends CalendarOptions {
  /** How many days the end may lie after the start. */
  mostDays: number;
  /** What the user is told of a longer span. */
  refusal: string;
  /** Whether a first day alone is the last one too; otherwise it has no end, and is measured up to now. */
  isDayWhole?: boolean;
}

/** Lets the user choose the days by which a list is filtered; gives nothing when they are to stay as they were. */
export const pickSpan = async ({
  mostDays,
  refusal,
  isDayWhole = false,
  ...calendar
}: SpanOptions): Promise<DateRange | undefined> => {
  const { confirm, startDate, ...chosen } = await showDateTimePicker({
    title: '请选择时间',
    displayFullDays: false,
    ...calendar,
  });
  if (!confirm) return undefined;
  const endDate = chosen.endDate ?? (isDayWhole ? startDate : undefined);
  if (dayjs(endDate ?? undefined).diff(startDate ?? undefined, 'day') > mostDays) {
    showToast({ title: refusal, icon: 'none' });
    return undefined;
  }
  return { startDate, endDate };
};
