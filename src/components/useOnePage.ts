import { useMemo } from 'react';

interface WholeList {
  isFetching: boolean;
  isError: boolean;
  refetch: () => Promise<unknown>;
}

const noPage = {
  isFetchingNextPage: false,
  hasNextPage: false,
  isFetchNextPageError: false,
  fetchNextPage: () => Promise.resolve(),
};

/** A list that comes whole, as `PagedList` takes it. Its rows are undefined until it has come. */
export const useOnePage = <Row>({ isFetching, isError, refetch }: WholeList, rows?: readonly Row[]) => ({
  ...noPage,
  data: useMemo(() => rows && { pages: [rows] }, [rows]),
  isFetching,
  isError,
  refetch,
});
