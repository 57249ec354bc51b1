/*
 * Fetches the day's tasks, the tasks still to be done and their counts, each with a plain request
 * function and a query hook built on it. The hooks replace a missing reply with an empty list or
 * null, since React Query takes undefined for a failure. The day's list is cached in groups, which
 * paging counts, and flattened into tasks only in `select`.
 */
import { type QueryKey, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { untilFewerThan } from '@/components/listEnds';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions } from '@/task/taskApi/options';
import { type SchedulePage, type ScheduleTask, type TaskGroup, ungroup } from './scheduleTasks';

/** What the task service tells brand staff of their tasks. */

/** The kinds of the day's tasks; lists may ask for others. */
export const TodayTaskQueryTypeEnum = {
  自检任务: 'ONLY_SELF_TASK',
  巡检任务: 'ONLY_PATROL_TASK',
  常规任务: 'ONLY_ROUTINES_TASK',
  食安稽核任务: 'ONLY_FOOD_SAFETY_TASK',
  消杀任务: 'ONLY_DISINFECTION_TASK',
  其他: 'OTHER',
} as const;

/** The kinds of what is still to be done. */
export const TodoTaskQueryTypeEnum = {
  自检任务: 'SELF_TASK',
  巡检任务: 'PATROL_TASK',
  食安稽核任务: 'FOOD_SAFETY_TASK',
  消杀任务: 'DISINFECTION_TASK',
  常规任务: 'ROUTINES_TASK',
  诊断任务: 'DIAGNOSTIC_TASK',
} as const;

interface TodayQuery {
  /** Absent for every kind. */
  queryType?: string;
  /**
   * Sent as given with the first page only; the hook sends false with the later ones.
   */
  firstQuery?: boolean;
}

interface TodayBody extends TodayQuery {
  pageNo: number;
  pageSize: number;
}

/**
 * The reply may also hold `keyByUserId`; the hook below keeps only `list` and sends no key with
 * later pages.
 */
export const getSupervisorTodayTaskTactics = <Task = ScheduleTask>(body: TodayBody) =>
  http.post<SchedulePage<Task>>('/jx-api/corp/app/task/list', body);

export const getSupervisorTodoTaskTactics = <Task = ScheduleTask>(body: { queryType?: string }) =>
  http.post<TaskGroup<Task>[]>('/jx-api/corp/app/task/list/uncomplate', { ...body });

type StrategyTaskCounts = Partial<
  Record<
    | 'dayWaitReviewReportCount'
    | 'dayPatrolTaskCount'
    | 'unfinishedPatrolTaskCount'
    | 'unfinishedReviewTaskCount',
    number
  >
>;

export const getSupervisorTaskCountTactics = () =>
  http.post<StrategyTaskCounts>('/jx-api/corp/app/task/count/sum');

interface TodayOptions {
  queryKey: QueryKey;
  /**
   * `pageSize` is 10 when absent. It is both sent and used to find the last page.
   */
  params: TodayQuery & { pageSize?: number };
  enabled?: boolean;
  gcTime?: number;
  staleTime?: number;
  refetchOnMount?: boolean;
}

/** The tasks of the day. */
export const useInfiniteQuerySupervisorTodayTaskTactics = <Task = ScheduleTask>({
  params: { pageSize = 10, ...params },
  ...options
}: TodayOptions) =>
  useInfiniteQuery({
    ...options,
    queryFn: async ({ pageParam }) => {
      // With `firstQuery` true, page 1 sends true and page 2 false. Left out, it stays undefined
      // for page 1 and is still false from page 2 on.
      const firstQuery = pageParam === 1 ? params.firstQuery : false;
      const body = { ...params, firstQuery, pageNo: pageParam, pageSize };
      // The groups must stay whole here, because `untilFewerThan` counts them: with a page size of
      // 10, a page of 9 groups is the last, however many tasks they hold.
      return (await getSupervisorTodayTaskTactics<Task>(body))?.list ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(pageSize),
    select: ungroup<Task, number>,
  });

export const useQuerySupervisorTaskCountTactics = (
  options: Omit<KeyedOptions<StrategyTaskCounts | null, never>, 'params'>,
) => useQuery({ ...options, queryFn: () => orNull(getSupervisorTaskCountTactics()) });

/**
 * Unlike the day's list, this one gives the groups as they come, so the caller has to flatten
 * them.
 */
export const useQuerySupervisorTodoTaskTactics = <Task = ScheduleTask>({
  params,
  ...options
}: KeyedOptions<TaskGroup<Task>[], { queryType?: string }>) =>
  useQuery({ ...options, queryFn: async () => (await getSupervisorTodoTaskTactics<Task>(params)) ?? [] });
