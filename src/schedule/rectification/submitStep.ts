import { sendOnce, submitOnce } from '@/task/answering/submits';
import { getStrategyStudyListDetail } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import type { RectificationListItem } from './types';

/** Told when an earlier submit, still under way or in doubt, was taken: what was written since has not been sent. */
export const earlierTaken = '上次提交的内容已生效，本次未重复提交';

/**
 * Sends a step of an issue, and never twice; each step gets its own reply, whatever else is under way. When the reply
 * is lost, the issue's history tells whether the service has taken the step: `operateAction` then ends it.
 */
export const submitStep = (id: ServiceId, operateAction: string, send: () => Promise<unknown>) => {
  const key = `rectification ${id} ${operateAction}`;
  const isTaken = async () => {
    const issue = await getStrategyStudyListDetail<RectificationListItem>({ id });
    return issue?.process?.at(-1)?.operateAction === operateAction;
  };
  return submitOnce(key, () => sendOnce(key, send, isTaken));
};
