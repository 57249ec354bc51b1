import { useIsFocused } from '@react-navigation/native';
import { homeTaskTypes } from '@/home/supervisor/homeTaskTypes';
import { taskCountSumKey, useQueryPatrolPlanCount, useQueryTaskCountSum } from '@/visit/supervisorApi/counts';
import { useQuerySupervisorTaskCountTactics } from '@/visit/supervisorApi/supervisorTacticsApi';
import { useOnScheduleRefresh } from './scheduleRefresh';
import { computedTaskCountSum } from './taskCounts';
import { useTabs } from './useTabs';

/** How much waits for the user; counted anew whenever the screen comes to the front or a list has changed. */
export function useScheduleCounts() {
  const enabled = useIsFocused();
  const { dayTaskTypes } = useTabs();
  const older = useQueryTaskCountSum({ queryKey: [taskCountSumKey], enabled });
  const newer = useQuerySupervisorTaskCountTactics({
    queryKey: ['querySupervisorTaskCountTactics'],
    enabled,
  });
  const plans = useQueryPatrolPlanCount({
    queryKey: ['queryPatrolPlanCount'],
    params: { planTypeList: ['NORMAL', 'FOOD_SAFETY_NORMAL'] },
    enabled,
  });

  const recount = (isNewer = false) => {
    if (isNewer) newer.refetch();
    else {
      older.refetch();
      plans.refetch();
    }
  };
  useOnScheduleRefresh(({ isGrayUser }) => recount(isGrayUser));

  return {
    older: computedTaskCountSum(older.data ?? homeTaskTypes.taskCountSumInitData, dayTaskTypes),
    newer: computedTaskCountSum(newer.data, homeTaskTypes.tacticsTodayTaskList),
    plans: plans.data ?? 0,
    recount,
  };
}
