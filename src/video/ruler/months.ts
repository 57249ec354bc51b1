import type { Dayjs } from 'dayjs';

/** The cells of a month in weeks that begin on Monday: empty ones before its first day, then its days. */
export const monthCells = (month: Dayjs): (Dayjs | undefined)[] => {
  const first = month.startOf('month');
  const indent = (first.day() + 6) % 7;
  return [
    ...Array.from({ length: indent }, () => undefined),
    ...Array.from({ length: first.daysInMonth() }, (_, day) => first.add(day, 'day')),
  ];
};
