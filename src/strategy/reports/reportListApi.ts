import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import { timeout } from '@/task/taskApi/options';
import type { ReportListItem } from './ReportCard';

/** By what reports are listed; a missing field means all. */
export interface ReportListQuery {
  /** In UTC. */
  startDate: string;
  endDate: string;
  /** The span is that of the submission. */
  isSubmitTime?: boolean;
  groupId?: string;
  shopIds?: string[];
  [field: string]: unknown;
}

export const reportLists = {
  shopSelf: '/jx-api/shop/app/selfReport/list',
  supervisorSelf: '/jx-api/corp/app/selfReport/list',
  patrol: '/jx-api/common/patrol/report/list',
} as const;

const pageSize = 10;

/** Reports page by page; a full page may be followed by another. */
export const useReportPages = (
  list: keyof typeof reportLists,
  queryKey: QueryKey,
  query: () => ReportListQuery,
) =>
  useInfiniteQuery({
    queryKey,
    queryFn: async ({ pageParam }) => {
      const body = { ...query(), pageNo: pageParam, pageSize };
      const page = await http.post<{ data?: ReportListItem[] | null }>(reportLists[list], body, { timeout });
      return page?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: (last, pages) => (last.length >= pageSize ? pages.length + 1 : undefined),
  });
