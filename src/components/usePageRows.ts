import { useMemo } from 'react';

interface Page<Row> {
  data?: Row[] | null;
}

/** The pages of a query as a `PagedList` takes them, where the service gives the rows of each as its `data`. */
export const usePageRows = <Row>(data?: { pages: Page<Row>[] }) =>
  useMemo(() => data && { pages: data.pages.map((page) => page.data ?? []) }, [data]);
