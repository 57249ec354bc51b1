import { isSameId } from '@/task/isSameId';
import { loadTask } from '@/task/taskApi/selfTasks';
import type { ServiceId } from '@/task/types';

/** Asks the service whether a worksheet is submitted, by whomever. */
export const isSubmitted = async (taskId: ServiceId, worksheetId?: ServiceId) => {
  const task = await loadTask({ taskId, filterSubmitted: false });
  return !!task?.worksheets?.find((each) => isSameId(each.worksheetId, worksheetId))?.submitted;
};
