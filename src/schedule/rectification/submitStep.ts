import { submitSafely } from '@/task/answering/submits';
import { getStrategyStudyListDetail } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import type { RectificationListItem } from './types';

/**
 * Sends a step of an issue, and never twice; each step gets its own reply, whatever else is under way. When the reply
 * is lost, the issue's history tells whether the service has taken the step: `operateAction` then ends it. Answers as
 * `submitSafely` does.
 */
export const submitStep = (id: ServiceId, operateAction: string, send: () => Promise<unknown>) => {
  const isTaken = async () => {
    const issue = await getStrategyStudyListDetail<RectificationListItem>({ id });
    return issue?.process?.at(-1)?.operateAction === operateAction;
  };
  return submitSafely(`rectification ${id} ${operateAction}`, send, isTaken);
};
