import { loadTaskInfo } from '@/strategy/task/strategyTaskApi';
import { submitSafely } from '@/task/answering/submits';
import type { ServiceId } from '@/task/types';
import { bySystemSign } from '@/task/visit/bySystemSign';
import { needsSignIn } from '@/task/visit/patrolRules';

/**
 * Signs the inspector in for patrols. Without a reply it has counted when they run by then, unless they can be begun
 * without it.
 */
export const sendSignIn = (taskIds: ServiceId[], send: () => Promise<unknown>) =>
  submitSafely(`sign in ${taskIds}`, send, async () => {
    const tasks = await Promise.all(taskIds.map((id) => loadTaskInfo(id)));
    return (
      tasks.every((task) => task?.taskStatus === 'RUNNING') &&
      bySystemSign((systemSign) => tasks.some((task) => !!task && needsSignIn(task, systemSign)))
    );
  });

/** Signs the inspector of a patrol out of its shop. */
export const sendSignOut = (taskId: ServiceId, send: () => Promise<unknown>) =>
  submitSafely(`sign out ${taskId}`, send, async () => !!(await loadTaskInfo(taskId))?.leaveTime);
