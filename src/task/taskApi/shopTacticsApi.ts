import { useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import type { ServiceId } from '@/task/types';
import type { KeyedOptions } from './options';

/** What the task service tells a shop of its open tasks. */

/** They begin the keys of the two lists; the shop and the tab that shows the list follow. */
export const strategyTodoTasksKey = 'ShopTodoTaskTactics';
export const strategyTodoIssuesKey = 'ShopTodoRectifyTaskTactics';

interface ShopBody {
  shopId: string;
}

/** A self-check of the task service that a shop still has to do. */
export interface TacticsTodoTask {
  id?: ServiceId;
  taskCycleType?: string;
  /** "ROUTINE" marks a routine task, which has the members of one. */
  taskFlag?: string;
  taskName?: string;
  status?: string;
  /** How many worksheets the user has to choose before. */
  mustCount?: number;
  hasNeedReview?: boolean;
  worksheetCount?: number;
  finishWorksheetCount?: number;
  worksheetList?: { id: ServiceId; worksheetName?: string; isSubmit?: boolean }[];
}

export const getShopTodoTaskTactics = <Task = TacticsTodoTask>(body: ShopBody) =>
  http.post<Task[]>('/jx-api/shop/uncompletedSelfTaskList', { ...body });

export const getShopTodoRectifyTaskTactics = <Issue>(body: ShopBody) =>
  http.post<Issue[]>('/jx-api/shop/uncompletedIssueTaskList', { ...body });

export const useQueryShopTodoTaskTactics = <Task = TacticsTodoTask>({
  params,
  ...options
}: KeyedOptions<Task[], ShopBody>) =>
  useQuery({ ...options, queryFn: async () => (await getShopTodoTaskTactics<Task>(params)) ?? [] });

export const useQueryShopTodoRectifyTaskTactics = <Issue>({
  params,
  ...options
}: KeyedOptions<Issue[], ShopBody>) =>
  useQuery({ ...options, queryFn: async () => (await getShopTodoRectifyTaskTactics<Issue>(params)) ?? [] });
