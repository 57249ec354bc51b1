import { useFocusEffect } from '@react-navigation/native';
import { type InfiniteData, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { untilFewerThan } from '@/components/listEnds';
import { useReloadOnRevocation } from '@/shell/useRevocationAction';
import type { Page } from './types';

interface LoadedPage<Row> {
  rows: Row[];
  /** What the page was asked with, for those that follow it. */
  asked: object;
}

const rowsOf = <Row>({ pages, pageParams }: InfiniteData<LoadedPage<Row>>) => ({
  pages: pages.map(({ rows }) => rows),
  pageParams,
});

interface TaskPagesOptions<Row> {
  queryKey: QueryKey;
  load: (body: { pageNo: number; pageSize: number }) => Promise<Page<Row> | undefined>;
  /** Asked for each first page; what it gives holds for those that follow. */
  filters: () => object;
  pageSize?: number;
  /** By which rule the list ends. */
  numberAfter?: ReturnType<typeof untilFewerThan>;
}

/** A list of the task service, loaded anew whenever its screen comes to the front, or a task has changed. */
export function useTaskPages<Row>({
  queryKey,
  load,
  filters,
  pageSize = 5,
  numberAfter = untilFewerThan(pageSize),
}: TaskPagesOptions<Row>) {
  const query = useInfiniteQuery({
    queryKey,
    // The screen loads it when it comes to the front.
    refetchOnMount: false,
    queryFn: async ({ pageParam: { pageNo, asked = filters() } }): Promise<LoadedPage<Row>> => {
      const page = await load({ ...asked, pageNo, pageSize });
      return { rows: page?.data ?? [], asked };
    },
    initialPageParam: { pageNo: 1 } as { pageNo: number; asked?: object },
    getNextPageParam: ({ rows, asked }, pages) => {
      const pageNo = numberAfter(rows, pages);
      return pageNo ? { pageNo, asked } : undefined;
    },
    select: rowsOf<Row>,
  });
  const { refetch } = query;
  useFocusEffect(
    useCallback(() => {
      refetch();
    }, [refetch]),
  );
  useReloadOnRevocation(refetch);
  return query;
}
