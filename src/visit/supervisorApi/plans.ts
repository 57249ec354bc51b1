/*
 * Loads the patrol plans and disinfection reports as endless lists, and the worksheets, people and
 * plan names as single requests. Both endless lists run through `usePages`, which adds the page
 * number to the caller's parameters and goes on until a page comes back empty. The worksheet and
 * people requests ask for the raw reply, so their callers unwrap the envelope themselves.
 */
import { type QueryKey, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import type { AxiosResponse } from 'axios';
import { untilEmpty } from '@/components/listEnds';
import type { Envelope } from '@/http/envelope';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions } from '@/task/taskApi/options';
import { taskApiPaths } from '@/task/taskApi/taskApiPaths';
import type { Page, ServiceId } from '@/task/types';
import { supervisorPaths } from './supervisorPaths';

export type PlanStatus = 'WAIT_START' | 'PROCESS' | 'FINISHED' | 'CANCELED';

export interface PatrolPlan {
  id: ServiceId;
  name?: string;
  status?: PlanStatus;
  /** 1 for patrols by video. */
  planType?: number;
  /** The user who made it. */
  createUser?: ServiceId;
  /** "BATCH" for plans that were made in bulk. */
  createType?: string;
  startDate?: string;
  endDate?: string;
}

/**
 * `pageSize` is only sent along; a page shorter than it does not end the list.
 */
interface PlanListParams {
  pageSize: number;
  status: PlanStatus;
  planTypeList: string[];
  createUserId?: ServiceId;
  planId?: ServiceId;
  worksheetId?: ServiceId;
}

/**
 * The parameters are not added to `queryKey`. A caller has to put into the key whatever changes
 * them, or two filters share the same cached pages.
 */
const usePages = <Row>(path: string, queryKey: QueryKey, params: object, enabled = true) =>
  useInfiniteQuery({
    enabled,
    queryKey,
    // `pageNo` is spread last, so it wins over one in `params`. A missing reply or `data` counts
    // as an empty page and ends the list.
    queryFn: async ({ pageParam }) =>
      (await http.post<Page<Row>>(path, { ...params, pageNo: pageParam }))?.data ?? [],
    initialPageParam: 1,
    getNextPageParam: untilEmpty,
  });

/**
 * An undefined `enabled` falls back to true in `usePages`, so the list loads unless it is given
 * false.
 */
export const useSupervisorPlanList = (queryKey: QueryKey, params: PlanListParams, enabled?: boolean) =>
  usePages<PatrolPlan>(supervisorPaths.planList, queryKey, params, enabled);

export const useDisinfectionReportList = <Report>(queryKey: QueryKey, params: object) =>
  usePages<Report>(supervisorPaths.disinfectionReport, queryKey, params);

export interface WorksheetName {
  id: ServiceId;
  sheetName: string;
}

/** The worksheets in use; they are the envelope's `data`. */
export const useQuerySupervisorWorksheetList = ({
  params,
  ...options
}: KeyedOptions<
  AxiosResponse<Envelope<WorksheetName[]>>,
  { labelIds: ServiceId[]; planType: string; sheetName: string }
>) =>
  useQuery({
    ...options,
    // With `rawRes` the query holds the whole axios reply, so the worksheets are at `data.data` of
    // the result.
    queryFn: () =>
      http.post<WorksheetName[]>(taskApiPaths.supervisorQueryWorkSheet, params, { rawRes: true }),
  });

/** The people under the user; they are the envelope's `result`. */
export const querySupervisorUserList = () =>
  http.post<{ nickname: string; userId: ServiceId }[]>(
    taskApiPaths.supervisorQueryPerson,
    {},
    { rawRes: true },
  );

/** The plans whose names match a word. */
export const querySupervisorTask = (params: { word: string }) =>
  http.get<{ id: ServiceId; name: string }[]>(taskApiPaths.supervisorQueryTaskList, { params });
