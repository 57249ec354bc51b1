import dayjs from 'dayjs';
import { showToast } from '../toastOverlay/toastOverlay';
import type { CalendarOptions, CalendarRange } from './DateTimePickerComponents';
import { showDateTimePicker } from './showDateTimePicker';

interface SpanLimit {
  /** How many days the end may lie after the start. */
  mostDays: number;
  /** What the user is told of a longer span. */
  refusal: string;
}

const threeMonths: SpanLimit = { mostDays: 90, refusal: '时间范围不能超过三个月' };

/** Whether a span is refused, of which the user is told. One without an end reaches up to now. */
export const isTooLong = ({ startDate, endDate }: CalendarRange, { mostDays, refusal } = threeMonths) => {
  const startOf = (day: CalendarRange['endDate']) => dayjs(day ?? undefined).startOf('day');
  const isRefused = startOf(endDate).diff(startOf(startDate), 'day') > mostDays;
  if (isRefused) showToast({ title: refusal, icon: 'none' });
  return isRefused;
};

interface SpanOptions extends CalendarOptions, Partial<SpanLimit> {
  /** Whether a first day alone is the last one too; otherwise it has no end. */
  isDayWhole?: boolean;
}

/** Lets the user choose the days by which a list is filtered; gives nothing when they are to stay as they were. */
export const pickSpan = async ({
  mostDays = threeMonths.mostDays,
  refusal = threeMonths.refusal,
  isDayWhole = false,
  ...calendar
}: SpanOptions): Promise<CalendarRange | undefined> => {
  const { confirm, startDate, ...chosen } = await showDateTimePicker({
    title: '请选择时间',
    displayFullDays: false,
    ...calendar,
  });
  const span = { startDate, endDate: chosen.endDate ?? (isDayWhole ? startDate : undefined) };
  return confirm && !isTooLong(span, { mostDays, refusal }) ? span : undefined;
};
