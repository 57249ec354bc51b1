import { useMemo } from 'react';
import { type HomeTaskTypeRow, homeTaskTypes } from '@/home/supervisor/homeTaskTypes';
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
