import { useFocusEffect } from '@react-navigation/native';
import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';
import { http } from '@/shell/http/HTTPClient';

const pageSize = 5;

/**
 * A list of the task service, page by page for as long as pages are full, and loaded anew whenever its screen comes to
 * the front. `filters` is asked for each first page and holds for those that follow.
 */
export function useTaskPages<Row>(queryKey: QueryKey, url: string, filters: () => object) {
  const asked = useRef<object>(undefined);
  const query = useInfiniteQuery({
    queryKey,
    // The screen loads it when it comes to the front.
    refetchOnMount: false,
    queryFn: async ({ pageParam: pageNo }) => {
      if (pageNo === 1 || !asked.current) asked.current = filters();
      const page = await http.post<{ data?: Row[] | null }>(url, { ...asked.current, pageNo, pageSize });
      return page?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: (last, pages) => (last.length >= pageSize ? pages.length + 1 : undefined),
  });
  const { refetch } = query;
  useFocusEffect(
    useCallback(() => {
      refetch();
    }, [refetch]),
  );
  return query;
}
