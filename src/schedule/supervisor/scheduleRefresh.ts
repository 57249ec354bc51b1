import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { scheduleTaskListKey } from '@/visit/supervisorApi/scheduleTasks';

const eventName = 'scheduleTaskRefresh';

interface ScheduleRefresh {
  refresh: true;
  /** The list is one of the task service. */
  isGrayUser?: boolean;
}

/** On it a list tells the schedule that it was loaded again. */
export const scheduleEventEmitter = DeviceEventEmitter;

export const emitScheduleRefresh = (isGrayUser: boolean) =>
  scheduleEventEmitter.emit(eventName, { refresh: true, isGrayUser });

export const useOnScheduleRefresh = (listener: (news: ScheduleRefresh) => void) => {
  const hear = usePersistFn(listener);
  useEffect(() => {
    const subscription = scheduleEventEmitter.addListener(eventName, hear);
    return () => subscription.remove();
  }, [hear]);
};

/** They begin the keys of the schedule's lists; the kind of tasks follows. */
export const scheduleKeys = {
  day: scheduleTaskListKey,
  waiting: 'WaitTaskList',
  reviews: 'WaitPatrolTaskList',
  comments: 'CommentTaskList',
  strategyDay: 'SupervisorTodayTaskTactics',
  strategyWaiting: 'SupervisorTodoTaskTactics',
} as const;

/** Loads the shown list of the schedule again, and the others when they are next shown. */
export const useReloadLists = () => {
  const client = useQueryClient();
  return useCallback(() => {
    const keys: unknown[] = Object.values(scheduleKeys);
    return client.invalidateQueries({ predicate: ({ queryKey }) => keys.includes(queryKey[0]) });
  }, [client]);
};
