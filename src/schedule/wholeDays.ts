import dayjs from 'dayjs';
import type { DateRange } from '@/ui/components/datePicker/RangeView';

/** The days of a range as a whole; nothing for a day that was not picked. */
export const wholeDays = (range?: DateRange | null): DateRange => {
  const [first, last] = range ?? [];
  return [
    first ? dayjs(first).startOf('day').toDate() : null,
    last ? dayjs(last).endOf('day').toDate() : null,
  ];
};
