import { useQuery } from '@tanstack/react-query';
import { useTaskOnScreen } from '@/task/answering/useTaskOnScreen';
import { idKey } from '@/task/idKey';
import type { ServiceId } from '@/task/types';
import { disinfectionKeys, getDisinfectionTaskDetail } from './disinfectionApi';
import { scoredItemsOf } from './scoredSheets';
import { scores, useDisinfection } from './stores/useDisinfection';
import type { DisinfectionTask } from './types';

/** Whether a task is over, as when a colleague has submitted its report. */
export const takesNoScores = (task?: DisinfectionTask) =>
  task?.taskStatus === 'COMPLETE' || task?.taskStatus === 'CLOSE';

const taskKeyOf = (id?: ServiceId) => [disinfectionKeys.taskDetail, idKey(id)];

const loadTask = async (id: ServiceId) => {
  const loadedSince = performance.now();
  const task = await getDisinfectionTaskDetail({ id });
  return task ? { ...task, loadedSince } : null;
};
type LoadedTask = DisinfectionTask & { loadedSince: number };

/** Loads a task whenever a part of its screen turns active, by default also when another part has done so. */
export const useTaskQuery = (id: ServiceId | undefined, isActive: boolean, staleTime = 0) =>
  useQuery({
    queryKey: taskKeyOf(id),
    queryFn: () => loadTask(id ?? ''),
    enabled: !!id && isActive,
    staleTime,
    // What an earlier visit has loaded may be submitted by now.
    gcTime: 0,
  });

/** Loads the task of a screen and keeps it, with the user's scores, in `useDisinfection` while the task on top is this one. */
export const useOpenDisinfection = (id: ServiceId | undefined, isActive: boolean) => {
  const query = useTaskQuery(id, isActive);
  const { isShown, held } = useTaskOnScreen({
    store: useDisinfection,
    queryKey: taskKeyOf(id),
    read: (task: LoadedTask) => ({ disinfectionData: task, disinfectionSheets: task.worksheetList ?? [] }),
    forgetClosed: (task) =>
      takesNoScores(task)
        ? scores.forget((task.worksheetList ?? []).flatMap(scoredItemsOf).map((item) => item.id))
        : [],
    closedText: '任务已结束',
    answers: [scores],
  });
  const own = useDisinfection((state) => (isShown(state) ? state : held));
  return { ...query, task: own?.disinfectionData, sheets: own?.disinfectionSheets ?? [] };
};
