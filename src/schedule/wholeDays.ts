import dayjs from 'dayjs';
import type { DateRange } from '@/ui/components/datePicker/RangeView';

/** The days of a picked range as a whole; nothing for a day that was not picked. */
export const wholeDays = (range?: DateRange | null): [Date | undefined, Date | undefined] => {
  const [first, last] = range ?? [];
  return [
    first ? dayjs(first).startOf('day').toDate() : undefined,
    last ? dayjs(last).endOf('day').toDate() : undefined,
  ];
};
