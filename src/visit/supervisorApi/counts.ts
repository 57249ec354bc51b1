import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { soundNumber } from '@/http/sound';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions } from '@/task/taskApi/options';
import { supervisorPaths } from './supervisorPaths';

type CountOptions<Count = number> = Omit<KeyedOptions<Count, never>, 'params'>;

/** The keys of the counts, which others make stale. */
export const taskCountSumKey = 'supervisorTaskCountSum';
export const rectificationCountKey = 'queryTodoReactCount';

/** Brand staff's tasks by kind; a kind without a task may be absent. */
type TaskCountSum = Partial<
  Record<
    | 'daySelfTaskCount'
    | 'daySelfTaskShopCount'
    | 'patrolTodayFirstReviewCount'
    | 'patrolTodaySecondReviewCount'
    | 'dayRoutinesTaskCount'
    | 'dayPatrolTaskCount'
    | 'dayFoodSafetyTaskCount'
    | 'dayDisinfectionTaskCount'
    | 'unfinishedTaskCount'
    | 'patrolFirstReviewCount'
    | 'patrolSecondReviewCount'
    | 'unfinishedPatrolTaskCount'
    | 'unfinishedFoodSafetyTaskCount',
    number
  >
>;

/** A reply's payload is absent when it counts none. */
const useCount = (load: () => Promise<number | undefined>, options: CountOptions) =>
  useQuery({ ...options, queryFn: async () => soundNumber(await load()) });

export const useQueryTaskCountSum = (options: CountOptions<TaskCountSum | null>) =>
  useQuery({
    ...options,
    queryFn: () => orNull(http.post<TaskCountSum>(supervisorPaths.supervisorHomeTaskCountSum)),
  });

/** The rectifications that wait for the user's review; null for none. */
export const useQueryRectificationTaskCount = (options: CountOptions<number | null>) =>
  useQuery({
    ...options,
    queryFn: () => orNull(http.post<number>(supervisorPaths.rectificationTaskCount)),
  });

export const useQueryPatrolPlanCount = ({
  params,
  ...options
}: KeyedOptions<number, { planTypeList: string[] }>) =>
  useCount(() => http.post(supervisorPaths.patrolPlanCount, params), options);

export const useQueryArriveTaskCount = (options: CountOptions) =>
  useCount(() => http.get(supervisorPaths.arriveTaskCount), options);

export const useQueryRecruitDemandCount = (options: CountOptions) =>
  useCount(() => http.get(supervisorPaths.recruitDemandCount), options);

/** The appeals that the user has to decide. */
export const useQueryWaitAuditCount = (options: CountOptions) =>
  useCount(async () => (await http.get<{ data?: number }>(supervisorPaths.appealListCount))?.data, options);
