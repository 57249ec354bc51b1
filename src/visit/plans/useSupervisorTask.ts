import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { stepError } from '@/http/stepError';

/** Begins the key of every list of plans. */
export const planListKey = 'supervisorPlanList';

/** Loads the list of plans on screen again, and the others when they are shown. */
export const useSupervisorTask = () => {
  const client = useQueryClient();
  const updateQuerySupervisorPlanList = useCallback(
    () =>
      client.invalidateQueries({ queryKey: [planListKey] }).catch((cause) => {
        throw stepError('刷新督导计划列表失败：', cause);
      }),
    [client],
  );
  return { updateQuerySupervisorPlanList };
};
