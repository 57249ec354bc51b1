import type { ServiceId } from '@/task/types';

/** Lists why an item has failed; ends when the user has closed the list. */
export const showDisqualificationReasonPopup = async (_: { reasons: string[] }): Promise<void> => {};

/** Lists what an audit has found at an item of the coaching that follows it. */
export const showBelowStandard = async (_: {
  taskId?: ServiceId;
  taskItemId?: ServiceId;
}): Promise<void> => {};
