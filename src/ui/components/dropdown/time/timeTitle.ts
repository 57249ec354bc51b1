import dayjs from 'dayjs';
import type { DateRange } from '../../datePicker/RangeView';
import { formatDate } from '../../datePickerView/dates';

/** What a time title holds: the two ends of a span, or one date. */
export type TimeValue = DateRange | Date;

const textOf = (date: Date, mode?: string, format?: string) => {
  if (format) return dayjs(date).format(format);
  if (!mode) return dayjs(date).format();
  return mode === 'M-D' ? dayjs(date).format(mode) : formatDate(mode, date);
};

/** The title of a time filter; a month and a day stand without leading zeros. */
export function timeTitle(value: TimeValue | null | undefined, mode?: string, format?: string) {
  if (value instanceof Date) return `${textOf(value, mode, format)} `;
  if (!value?.some(Boolean)) return '日期';
  return value.map((date) => (date ? textOf(date, mode, format) : '请选择')).join('-');
}
