import { delay } from 'es-toolkit';
import { useCallback } from 'react';
import { ServerError } from '@/http/errors';
import { useClient } from '@/ui/hooks/useClient';
import { taskCountSumKey } from '@/visit/supervisorApi/counts';
import { scheduleTaskListKey } from '@/visit/supervisorApi/scheduleTasks';
import { disinfectionKeys } from './disinfectionApi';

/** Loads anew what shows a task that has moved on, once the service has settled it. */
export const useDisinfectionRefresh = () => {
  const { invalidateQueries } = useClient();
  return useCallback(async () => {
    await delay(300);
    invalidateQueries([disinfectionKeys.taskDetail]);
    // The list of all kinds shows the task too.
    invalidateQueries([scheduleTaskListKey]);
    invalidateQueries([taskCountSumKey]);
    // The user may have gone back to these lists during a slow answer.
    invalidateQueries([disinfectionKeys.openTasks]);
    invalidateQueries([disinfectionKeys.allTasks]);
    invalidateQueries([disinfectionKeys.requests]);
  }, [invalidateQueries]);
};

/** Passes the failure of a step on. A refused one has met a task that is no longer what the screens show. */
export const useTaskRefusal = () => {
  const refresh = useDisinfectionRefresh();
  return (error: unknown): never => {
    if (error instanceof ServerError) void refresh();
    throw error;
  };
};
