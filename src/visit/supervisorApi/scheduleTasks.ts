import { type InfiniteData, type QueryKey, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import type { AxiosResponse } from 'axios';
import { untilEmpty, untilFewerThan } from '@/components/listEnds';
import type { Envelope } from '@/http/envelope';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions } from '@/task/taskApi/options';
import { supervisorPaths } from './supervisorPaths';

/** A task or report of brand staff; its other members belong to the card that shows it. */
export interface ScheduleTask {
  /** Chooses the card in the lists of a day. */
  appStatisticTaskType?: string;
}

/** The lists come in groups; a list shows the tasks of all of them in order. */
export interface TaskGroup<Task = ScheduleTask> {
  taskResponse?: Task[];
}

export interface SchedulePage<Task = ScheduleTask> {
  list?: TaskGroup<Task>[];
  /** Comes with the first page; the later ones are asked for with it, so that they belong to the same list. */
  keyByUserId?: string;
}

/** The tasks of all groups in their order. */
export const tasksOf = <Task>(groups?: TaskGroup<Task>[]) =>
  groups?.flatMap(({ taskResponse }) => taskResponse ?? []) ?? [];

/** Gives the tasks of each page; by the number of its groups a list knows whether it goes on. */
export const ungroup = <Task, Param>({ pages, pageParams }: InfiniteData<TaskGroup<Task>[], Param>) => ({
  pages: pages.map(tasksOf),
  pageParams,
});

interface LoadOptions {
  enabled?: boolean;
  gcTime?: number;
  staleTime?: number;
  refetchOnMount?: boolean;
}

export interface ScheduleParams {
  queryType?: string;
  firstQuery?: boolean;
  keyByUserId?: string;
  /** Options of the query, which are not sent. */
  queryConfig?: LoadOptions;
}

const pageSize = 5;

/** Their lists have one page. */
const singlePaged = ['ONLY_PATROL_TASK', 'ONLY_FOOD_SAFETY_TASK'];

const fiveMinutes = 300_000;

interface PageParam {
  pageNo: number;
  keyByUserId?: string;
}

/** What a page of a day's list is asked for with. The key's second element names the list; "ALL" is no filter. */
const pageBody = (
  listName: unknown,
  { queryType, keyByUserId, ...params }: Omit<ScheduleParams, 'queryConfig'>,
  page: PageParam,
) => ({
  ...params,
  ...(listName === 'ALL' ? {} : { queryType }),
  ...(params.firstQuery ? {} : { keyByUserId }),
  ...(page.pageNo > 1 && { firstQuery: false, keyByUserId: page.keyByUserId }),
  pageNo: page.pageNo,
  pageSize,
});

const ungroupDay = <Task>({ pages, pageParams }: InfiniteData<SchedulePage<Task>, PageParam>) =>
  ungroup({ pages: pages.map(({ list }) => list ?? []), pageParams });

/** Begins the keys of the day's lists; the kind of tasks follows. */
export const scheduleTaskListKey = 'ScheduleTaskList';

/** What brand staff has to do on the day. */
export const useQueryScheduleTaskList = <Task = ScheduleTask>(
  queryKey: QueryKey,
  { queryConfig, ...params }: ScheduleParams,
) =>
  useInfiniteQuery({
    staleTime: fiveMinutes,
    ...queryConfig,
    queryKey,
    queryFn: async ({ pageParam }) => {
      const body = pageBody(queryKey[1], params, pageParam);
      return (await http.post<SchedulePage<Task>>(supervisorPaths.scheduleTaskList, body)) ?? {};
    },
    initialPageParam: { pageNo: 1 } as PageParam,
    getNextPageParam: ({ list }, pages) => {
      if (params.queryType && singlePaged.includes(params.queryType)) return undefined;
      const numberAfter = params.firstQuery === undefined ? untilFewerThan(pageSize) : untilEmpty;
      const pageNo = numberAfter(list ?? [], pages);
      return pageNo ? { pageNo, keyByUserId: pages[0]?.keyByUserId } : undefined;
    },
    select: ungroupDay<Task>,
  });

type ListOptions = LoadOptions & { queryKey: QueryKey };

const useGroupPages = <Task>(path: string, body: object, options: ListOptions) =>
  useInfiniteQuery({
    ...options,
    queryFn: async ({ pageParam }) =>
      (await http.post<TaskGroup<Task>[]>(path, { ...body, pageNo: pageParam, pageSize })) ?? [],
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(pageSize),
    select: ungroup<Task, number>,
  });

/** The reports of the task service that wait for the user's review. */
export const useInfiniteQueryCommentTaskList = <Task = ScheduleTask>(options: ListOptions) =>
  useGroupPages<Task>('jx-api/corp/app/wait-start/review/task/list', {}, options);

/** The patrol reports of the main service that wait for the user's review. */
export const useInfiniteQueryPatrolTaskList = <Task = ScheduleTask>({
  params: { queryType },
  ...options
}: ListOptions & { params: { queryType: string } }) =>
  useGroupPages<Task>('qv-api/corp/app/task/list/uncomplate/patrolReview', { queryType }, options);

/** What is still to be done, whatever its day; the groups are the envelope's `data`. */
export const useQueryWaitTaskList = <Task = ScheduleTask>({
  params,
  ...options
}: KeyedOptions<AxiosResponse<Envelope<TaskGroup<Task>[]>>, { queryType: string }>) =>
  useQuery({
    ...options,
    queryFn: () => http.post<TaskGroup<Task>[]>(supervisorPaths.waitTodoTaskList, params, { rawRes: true }),
  });
