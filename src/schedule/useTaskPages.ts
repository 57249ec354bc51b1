import { useFocusEffect } from '@react-navigation/native';
import { type InfiniteData, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { http } from '@/shell/http/HTTPClient';

const pageSize = 5;

interface TaskPage<Row> {
  rows: Row[];
  /** What the page was asked with, for those that follow it. */
  asked: object;
}

const rowsOf = <Row>({ pages, pageParams }: InfiniteData<TaskPage<Row>>) => ({
  pages: pages.map(({ rows }) => rows),
  pageParams,
});

/**
 * A list of the task service, page by page for as long as pages are full, and loaded anew whenever its screen comes to
 * the front. `filters` is asked for each first page and holds for those that follow.
 */
export function useTaskPages<Row>(queryKey: QueryKey, url: string, filters: () => object) {
  const query = useInfiniteQuery({
    queryKey,
    // The screen loads it when it comes to the front.
    refetchOnMount: false,
    queryFn: async ({ pageParam: { pageNo, asked = filters() } }): Promise<TaskPage<Row>> => {
      const page = await http.post<{ data?: Row[] | null }>(url, { ...asked, pageNo, pageSize });
      return { rows: page?.data ?? [], asked };
    },
    initialPageParam: { pageNo: 1 } as { pageNo: number; asked?: object },
    getNextPageParam: ({ rows, asked }, pages) =>
      rows.length >= pageSize ? { pageNo: pages.length + 1, asked } : undefined,
    select: rowsOf<Row>,
  });
  const { refetch } = query;
  useFocusEffect(
    useCallback(() => {
      refetch();
    }, [refetch]),
  );
  return query;
}
