import type { InfiniteData, QueryClient } from '@tanstack/react-query';

interface Row {
  id: string | number;
  status?: number;
}

type Page = { records?: Row[] } | null;

/** Loads a list again that still shows a record as it stood before the platform or an engineer moved it on. */
export const reloadOutdated = (client: QueryClient, list: string, { id, status }: Row) => {
  const queryKey = [list];
  const isOutdated = client
    .getQueriesData<InfiniteData<Page>>({ queryKey })
    .flatMap(([, data]) => data?.pages ?? [])
    .some((page) => page?.records?.some((row) => String(row.id) === String(id) && row.status !== status));
  if (isOutdated) void client.invalidateQueries({ queryKey }, { cancelRefetch: false });
};
