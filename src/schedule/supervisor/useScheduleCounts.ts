/*
 * Fetches three counts while the screen is focused and turns two of them into capped figures and
 * sums for the tabs. Refresh events run through the same recount that callers receive, which asks
 * again either for the strategy count or for the other two.
 */
import { useIsFocused } from '@react-navigation/native';
import { homeTaskTypes } from '@/home/supervisor/homeTaskTypes';
import { taskCountSumKey, useQueryPatrolPlanCount, useQueryTaskCountSum } from '@/visit/supervisorApi/counts';
import { useQuerySupervisorTaskCountTactics } from '@/visit/supervisorApi/supervisorTacticsApi';
import { useOnScheduleRefresh } from './scheduleRefresh';
import { computedTaskCountSum } from './taskCounts';
import { type ScheduleTab, useTabs } from './useTabs';

/** How much waits for the user; counted anew whenever the screen comes to the front or a list has changed. */
export function useScheduleCounts() {
  const enabled = useIsFocused();
  const { dayTaskTypes } = useTabs();
  const older = useQueryTaskCountSum({ queryKey: [taskCountSumKey], enabled });
  const strategy = useQuerySupervisorTaskCountTactics({
    queryKey: ['querySupervisorTaskCountTactics'],
    enabled,
  });
  const plans = useQueryPatrolPlanCount({
    queryKey: ['queryPatrolPlanCount'],
    params: { planTypeList: ['NORMAL', 'FOOD_SAFETY_NORMAL'] },
    enabled,
  });

  // An event without isGrayUser passes undefined, which the default turns into false.
  const recount = (isStrategy = false) => {
    // A refetch also runs while enabled is false, so news heard behind another screen still
    // counts.
    if (isStrategy) strategy.refetch();
    else {
      older.refetch();
      plans.refetch();
    }
  };
  useOnScheduleRefresh(({ isGrayUser }) => recount(isGrayUser));

  // Both older tabs share this result, whose sum covers the rows of dayTaskTypes alone.
  const olderCounts = computedTaskCountSum(older.data ?? homeTaskTypes.taskCountSumInitData, dayTaskTypes);
  const strategyCounts = computedTaskCountSum(strategy.data, homeTaskTypes.tacticsTodayTaskList);
  return {
    counts: {
      day: olderCounts,
      waiting: olderCounts,
      strategyDay: strategyCounts,
      strategyWaiting: strategyCounts,
    } satisfies Record<ScheduleTab, unknown>,
    plans: plans.data ?? 0,
    recount,
  };
}
