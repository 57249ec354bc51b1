import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { strategyKeys } from '../task/strategyKeys';

/** Loads again what screens show of reports, their items excepted, and the list to which the user may have left. */
const refreshReports = (client: QueryClient) => {
  RevocationEmit.emit('refresh');
  return Promise.all(
    [strategyKeys.info, strategyKeys.reviewSummary, strategyKeys.statistics].map((key) =>
      client.invalidateQueries({ queryKey: [key] }),
    ),
  );
};

export const useReportRefresh = () => {
  const client = useQueryClient();
  return useMemo(
    () => ({
      refresh: () => refreshReports(client),
      refreshList: (key: string) => client.invalidateQueries({ queryKey: [key] }),
    }),
    [client],
  );
};
