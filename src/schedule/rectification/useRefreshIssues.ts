import { rectificationCountsKey } from '@/task/taskApi/rectificationApi';
import { useClient } from '@/ui/hooks/useClient';

/** Whatever lists or counts what shops have to put right, in the main and the task service. */
const issueKeys = [
  'selfTasks',
  'ShopTodoRectifyTaskTactics',
  'newTaskRectification',
  rectificationCountsKey,
  'rectTodayList',
  'queryTodoReactCount',
  'queryTaskList$$RectTaskCount',
];

/** Loads again what shows issues, after one has changed. Resolves once `awaited` have come, one after the other. */
export function useRefreshIssues() {
  const { invalidateQueries } = useClient();
  return async (awaited: readonly string[] = []) => {
    for (const key of issueKeys) if (!awaited.includes(key)) void invalidateQueries([key]);
    for (const key of awaited) await invalidateQueries([key]);
  };
}
