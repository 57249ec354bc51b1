import dayjs, { type Dayjs } from 'dayjs';

/** What the calendar says after a press; an end that is not chosen yet is absent. */
export interface CalendarRange {
  startDate?: dayjs.ConfigType;
  endDate?: dayjs.ConfigType;
}

/** The weeks that show a month, from Monday on, with the neighbouring months' days. */
export function weeksOf(month: Dayjs): Dayjs[][] {
  const first = month.startOf('month');
  const before = (first.day() + 6) % 7;
  const weeks = Math.ceil((before + month.daysInMonth()) / 7);
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (__, day) => first.add(week * 7 + day - before, 'day')),
  );
}

/** The range after a press on a day: it begins a new one, or ends the one begun, in either direction. */
export function pressDay({ startDate, endDate }: CalendarRange, day: Dayjs): CalendarRange {
  const pressed = day.startOf('day');
  if (!startDate || endDate) return { startDate: pressed.toDate(), endDate: undefined };
  const begun = dayjs(startDate).startOf('day');
  const [first, last] = pressed.isBefore(begun) ? [pressed, begun] : [begun, pressed];
  return { startDate: first.toDate(), endDate: last.endOf('day').toDate() };
}

/** Where a day stands in a range. One that has only begun is as long as its first day. */
export function placeIn({ startDate, endDate }: CalendarRange, day: Dayjs) {
  if (!startDate) return undefined;
  const last = endDate ?? startDate;
  const isFirst = day.isSame(startDate, 'day');
  const isLast = day.isSame(last, 'day');
  if (isFirst || isLast) return { isEnd: true, isFirst, isLast };
  const isWithin = day.isAfter(startDate, 'day') && day.isBefore(last, 'day');
  return isWithin ? { isEnd: false, isFirst, isLast } : undefined;
}
