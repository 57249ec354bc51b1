import { disinfectionKeys } from '@/disinfection/disinfectionApi';
import { ServerError } from '@/http/errors';
import { rectificationCountsKey } from '@/task/taskApi/rectificationSteps';
import {
  rectTabCountKey,
  rectTaskCountKey,
  rectTodayListKey,
  strategyRectificationCountsKey,
} from '@/task/taskApi/rectifications';
import { strategyTodoIssuesKey } from '@/task/taskApi/shopTacticsApi';
import { centreListKey } from '@/task/taskApi/taskCenterApi';
import { useClient } from '@/ui/hooks/useClient';
import { rectificationCountKey } from '@/visit/supervisorApi/counts';

/** Whatever lists or counts what shops have to put right, in the main and the task service. */
const issueKeys = [
  centreListKey,
  strategyTodoIssuesKey,
  strategyRectificationCountsKey,
  rectificationCountsKey,
  rectTodayListKey,
  rectificationCountKey,
  rectTaskCountKey,
  rectTabCountKey,
  disinfectionKeys.issuesOfReport,
];

/** Loads again what shows issues, after one has changed. Resolves once `awaited` have come, one after the other. */
export function useRefreshIssues() {
  const { invalidateQueries } = useClient();
  return async (awaited: readonly string[] = []) => {
    for (const key of issueKeys) if (!awaited.includes(key)) void invalidateQueries([key]);
    for (const key of awaited) await invalidateQueries([key]);
  };
}

/** Passes the failure of a submit on. A refused one has met an issue that is no longer what the lists show. */
export function useFollowRefusal() {
  const refreshIssues = useRefreshIssues();
  return (error: unknown): never => {
    if (error instanceof ServerError) void refreshIssues();
    throw error;
  };
}
