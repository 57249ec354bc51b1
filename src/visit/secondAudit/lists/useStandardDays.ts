import { useIsFetching } from '@tanstack/react-query';
import { useMemo } from 'react';
import { type DaySpan, toDateRange } from '@/task/daySpan';

/** The days that a list shows until the user has chosen some, for its filter: counted anew with each load, as there. */
export const useStandardDays = (listKey: string, countDays: () => DaySpan) => {
  useIsFetching({ queryKey: [listKey] });
  const { startDate, endDate } = countDays();
  return useMemo(() => toDateRange({ startDate, endDate }), [startDate, endDate]);
};
