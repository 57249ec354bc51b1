import { type QueryKey, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { untilFewerThan } from '@/components/listEnds';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions } from '@/task/taskApi/options';
import type { UserBase } from '@/task/taskApi/taskCenterApi';
import type { Page, ServiceId } from '@/task/types';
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

/** Begins the key of the list in which a shop finds the reports that it confirms. */
export const shopPatrolReportsKey = 'shopPatrolReportList';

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
      const page = await http.post<Page<ReportListItem>>(reportLists[list], body);
      return page?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(pageSize),
  });

interface Named {
  id: ServiceId;
  name?: string;
}

/** The worksheets by which reports may be narrowed down. */
export const useQueryWorksheetList = ({ params, ...options }: KeyedOptions<Named[], object>) =>
  useQuery({
    queryFn: async () =>
      (await http.post<Named[]>('/jx-api/common/worksheet/effective/list/simple', { ...params })) ?? [],
    ...options,
  });

/** The tasks by which reports may be narrowed down. */
export const useQueryQueryTaskSimpleList = ({ params, ...options }: KeyedOptions<Named[], object>) =>
  useQuery({
    ...options,
    queryFn: async () =>
      (await http.get<Named[]>('/jx-api/common/task/simple-base-task', { params: { ...params } })) ?? [],
  });

interface Inspectors {
  bizType?: number;
  roleCategory?: number;
}

/** The people whose reports are listed. */
export const useQueryInspectionPersonList = ({
  params: { bizType = 14, roleCategory = 1 } = {},
  ...options
}: Omit<KeyedOptions<UserBase[], Inspectors>, 'params'> & { params?: Inspectors }) =>
  useQuery({
    ...options,
    queryFn: async () =>
      (await http.post<UserBase[]>('/zk-api/pvx/user/getInspectionPersonneldetails', {
        bizType,
        roleCategory,
      })) ?? [],
  });
