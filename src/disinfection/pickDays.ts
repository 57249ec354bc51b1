import dayjs, { type ConfigType } from 'dayjs';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

interface DaysToPick {
  start?: ConfigType;
  end?: ConfigType;
  /** The last day that can be chosen. */
  maxDate?: ConfigType;
  /** How many days the end may lie after the start. */
  mostDays?: number;
}

/** Lets the user choose days by which a list is filtered; gives nothing when they are to stay as they were. */
export const pickDays = async ({ start, end, maxDate, mostDays = 90 }: DaysToPick) => {
  const { confirm, startDate, endDate } = await showDateTimePicker({
    title: '请选择时间',
    displayFullDays: false,
    startDate: start,
    endDate: end,
    maxDate,
  });
  if (!confirm || !startDate) return undefined;
  // A single day is measured up to now.
  if (dayjs(endDate ?? undefined).diff(startDate, 'day') > mostDays) {
    showToast({ title: '时间范围不能超过三个月', icon: 'none' });
    return undefined;
  }
  return { start: dayjs(startDate), end: dayjs(endDate ?? startDate) };
};
