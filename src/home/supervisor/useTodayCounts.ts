import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useGray } from '@/shell/stores/useGray';
import {
  countedTime,
  strategyRectificationCountsKey,
  useNewQueryReactTaskCount,
} from '@/task/taskApi/rectifications';
import {
  rectificationCountKey,
  taskCountSumKey,
  useQueryArriveTaskCount,
  useQueryRecruitDemandCount,
  useQueryRectificationTaskCount,
  useQueryTaskCountSum,
  useQueryWaitAuditCount,
} from '@/visit/supervisorApi/counts';
import { homeTaskTypes } from './homeTaskTypes';

/** Counted anew by every screen that shows it. */
const fresh = { gcTime: 0, staleTime: 0 };

/** The rectifications that wait for the user's review, with the newer features those of the task service too. */
const useRectificationCount = () => {
  const isGrayUser = useGray((state) => state.isGrayUser);
  const older = useQueryRectificationTaskCount({ ...fresh, queryKey: [rectificationCountKey] });
  const strategy = useNewQueryReactTaskCount({
    ...fresh,
    queryKey: [strategyRectificationCountsKey, isGrayUser],
    enabled: isGrayUser,
    params: countedTime,
  });
  useRefetchOnFocus(older);
  useRefetchOnFocus(strategy, isGrayUser);
  return (older.data ?? 0) + (isGrayUser ? (strategy.data?.data.data?.totalCount ?? 0) : 0);
};

/** What waits for brand staff today. Each count comes on its own. */
export const useTodayCounts = () => {
  const tasks = useQueryTaskCountSum({ ...fresh, queryKey: [taskCountSumKey] });
  const coaching = useQueryArriveTaskCount({ ...fresh, queryKey: ['queryTodoArriveCount'] });
  const recruiting = useQueryRecruitDemandCount({ ...fresh, queryKey: ['recruitDemandCount'] });
  const appeals = useQueryWaitAuditCount({ ...fresh, queryKey: ['waitAuditCount'] });
  useRefetchOnFocus(tasks);
  useRefetchOnFocus(coaching);
  useRefetchOnFocus(recruiting);
  useRefetchOnFocus(appeals);
  return {
    tasks: tasks.data ?? homeTaskTypes.taskCountSumInitData,
    rectifications: useRectificationCount(),
    coaching: coaching.data ?? 0,
    recruiting: recruiting.data ?? 0,
    appeals: appeals.data ?? 0,
  };
};
