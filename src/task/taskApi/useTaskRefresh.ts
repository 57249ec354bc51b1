import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { stepError } from '@/http/stepError';
import { routineTabCountKey } from './routineTasks';
import { taskDetailKey } from './selfTasks';
import { selfTabCountKey } from './taskCenterApi';
import { dutyTaskListKey, selfTaskCountKey, userTaskListKey } from './taskLists';

/** Loads again what the screens show of tasks; each call ends when the new data is there. */
export const createTaskRefresh = (client: QueryClient) => {
  const refresh = (key: string) => client.invalidateQueries({ queryKey: [key] }, { throwOnError: true });
  return {
    updateQueryTaskDetail: () =>
      refresh(taskDetailKey).catch((error) => {
        throw stepError('刷新任务详情失败：', error);
      }),
    /** With their counts, also those of the task centre. */
    updateQueryTaskList: () => {
      for (const key of [[selfTaskCountKey], selfTabCountKey, routineTabCountKey])
        client.invalidateQueries({ queryKey: [key] });
      return refresh(userTaskListKey);
    },
    updateQueryDutyTaskList: () => refresh(dutyTaskListKey),
  };
};

export const useTaskRefresh = () => {
  const client = useQueryClient();
  return useMemo(() => createTaskRefresh(client), [client]);
};
