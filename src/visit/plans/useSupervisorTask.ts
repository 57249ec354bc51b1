import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';
import { stepError } from '@/http/stepError';
import { useInspectPlan } from './useInspectPlan';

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

/** For the screen above the lists: takes the filters away, and loads what is then shown again. */
export const useClearFilters = () => {
  const client = useQueryClient();
  const [presses, setPresses] = useState(0);
  // Only once the lists are drawn without the filters: before, the former one would be loaded. They have asked for one
  // that is new to them by then.
  useEffect(() => {
    if (presses) client.invalidateQueries({ queryKey: [planListKey] }, { cancelRefetch: false });
  }, [client, presses]);
  return () => {
    useInspectPlan.getState().clearInspect();
    setPresses((count) => count + 1);
  };
};
