// biome-ignore lint/style/noRestrictedImports: each way to the tab brings parameters of its own.
import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { type HomeTaskTypeRow, homeTaskTypes } from '@/home/supervisor/homeTaskTypes';
import { mergeMessage } from '@/shell/routes/useScreenParams';
import { useAuth } from '@/shell/stores/useAuth';

/** The rows with the permissions of now. */
const judged = (rows: readonly HomeTaskTypeRow[]): HomeTaskTypeRow[] => rows.map((row) => ({ ...row }));

/** The kinds of tasks that the schedule lists. */
export const useTabs = () => {
  const privileges = useAuth((state) => state.currentPrivilege);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows read the privileges themselves.
  return useMemo(
    () => ({
      dayTaskTypes: judged(homeTaskTypes.dayTaskTypes),
      waitTodoTaskTypes: judged(homeTaskTypes.waitTodoTaskTypes),
    }),
    [privileges],
  );
};

const permitted = (rows: readonly HomeTaskTypeRow[]) => rows.filter(({ permission }) => permission);

/** What each tab of the schedule offers. */
export const useScheduleRows = () => {
  const { dayTaskTypes, waitTodoTaskTypes } = useTabs();
  return {
    strategyDay: homeTaskTypes.tacticsTodayTaskList,
    strategyWaiting: homeTaskTypes.tacticsTodoTaskList,
    day: permitted(dayTaskTypes),
    waiting: permitted(waitTodoTaskTypes),
  };
};
export type ScheduleTab = keyof ReturnType<typeof useScheduleRows>;

/** The kind of tasks for which the user was led to the schedule; each way there brings parameters of its own. */
export const useWantedKind = () => {
  const { params } = useRoute();
  return { params, wanted: mergeMessage<{ queryType: string }>(params).queryType };
};
