import { useFocusEffect } from '@react-navigation/native';
import { type QueryKey, useInfiniteQuery, useIsFetching } from '@tanstack/react-query';
import { useCallback, useMemo } from 'react';
import { type DaySpan, toDateRange } from '@/task/daySpan';

interface Page<Row> {
  data?: Row[] | null;
}

/** A list of the auditor, page by page until an empty one, loaded anew whenever its screen comes to the front. */
export const useAuditPages = <Row>(
  queryKey: QueryKey,
  load: (page: { pageNo: number; pageSize: number }) => Promise<Page<Row> | undefined>,
) => {
  const query = useInfiniteQuery({
    queryKey,
    // The screen loads it when it comes to the front.
    refetchOnMount: false,
    queryFn: async ({ pageParam }) => (await load({ pageNo: pageParam, pageSize: 10 }))?.data ?? [],
    initialPageParam: 1,
    getNextPageParam: (last, pages) => (last.length ? pages.length + 1 : undefined),
  });
  const { refetch } = query;
  useFocusEffect(
    useCallback(() => {
      refetch();
    }, [refetch]),
  );
  return query;
};

/** The days that a list shows until the user has chosen some, for its filter: counted anew with each load, as there. */
export const useStandardDays = (listKey: string, countDays: () => DaySpan) => {
  useIsFetching({ queryKey: [listKey] });
  const { startDate, endDate } = countDays();
  return useMemo(() => toDateRange({ startDate, endDate }), [startDate, endDate]);
};
