import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { useClient } from '@/ui/hooks/useClient';
import { disinfectionKeys } from './disinfectionApi';
import { loadDisinfectionTask, useDisinfection } from './stores/useDisinfection';

/**
 * Has the store take a screen's task while the screen is in front. One that comes to the front again after another
 * task was open has its own loaded anew.
 */
export const useTaskInFront = (id?: ServiceId) => {
  const { invalidateQueries } = useClient();
  const wasOpen = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (id === undefined) return;
      useDisinfection.setState({ openId: id });
      const isHeld = isSameId(useDisinfection.getState().disinfectionData?.id, id);
      if (wasOpen.current && !isHeld) invalidateQueries([disinfectionKeys.taskDetail]);
      wasOpen.current = true;
    }, [id, invalidateQueries]),
  );
};

/** Loads a task into the store whenever a part of its screen turns active. */
export const useTaskQuery = (id: ServiceId | undefined, isActive: boolean) =>
  useQuery({
    queryKey: [disinfectionKeys.taskDetail, id],
    queryFn: () => loadDisinfectionTask(id ?? ''),
    enabled: !!id && isActive,
    staleTime: 0,
    // What an earlier visit has loaded may be submitted by now.
    gcTime: 0,
  });

/** The task of a screen, once `useTaskQuery` has brought it. */
export const useOpenTask = (id?: ServiceId) => {
  const task = useDisinfection((state) => state.disinfectionData);
  const sheets = useDisinfection((state) => state.disinfectionSheets);
  return task && isSameId(task.id, id) ? { task, sheets } : { task: null, sheets: [] };
};
