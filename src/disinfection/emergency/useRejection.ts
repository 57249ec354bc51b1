/*
 * Asks for the reasons of a rejection in a popup, sends them under a key made from the task's id,
 * and reports the outcome in a toast. A failed send goes through `followRefusal` first; what that
 * throws on ends in the failure toast. `refresh` runs once the submission has answered, whichever
 * of the two outcomes it gave.
 */
import { useRef } from 'react';
import { passLoginEnd } from '@/http/errors';
import { useIsSubmitting } from '@/task/answering/hooks';
import { earlierTaken, submitSafely } from '@/task/answering/submits';
import type { ServiceId } from '@/task/types';
import { Toast } from '@/ui/components/toast/Toast';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { getDisinfectionTaskDetail, useRejectEmergencyDisinfection } from '../disinfectionApi';
import { useDisinfectionRefresh, useTaskRefusal } from '../useDisinfectionRefresh';
import { type Rejection, showReject } from './RejectPopup';

/** Turns down a shop's request for an emergency disinfection. */
export function useRejection(taskId: ServiceId) {
  const { mutateAsync: send } = useRejectEmergencyDisinfection();
  const refresh = useDisinfectionRefresh();
  const followRefusal = useTaskRefusal();
  const { isBusy, run } = useRunOnce();
  const key = `disinfection rejection ${taskId}`;
  const isSending = useIsSubmitting(key);
  // Filled before the send, so that the popup begins with the same reasons when the user tries
  // again after a failure.
  const lastRejection = useRef<Rejection>(undefined);

  const isRejected = async () => (await getDisinfectionTaskDetail({ id: taskId }))?.taskStatus === 'REJECT';
  const reject = async () => {
    const reasonInfo = await showReject(lastRejection.current);
    if (!reasonInfo) return;
    lastRejection.current = reasonInfo;
    let isSent: boolean;
    try {
      isSent = await submitSafely(key, () => send({ taskId, reasonInfo }), isRejected).catch(followRefusal);
    } catch (error) {
      passLoginEnd(error);
      Toast.fail('驳回失败');
      // Thrown on, so neither the success toast nor the refresh is reached.
      throw error;
    }
    if (isSent) Toast.success('驳回成功');
    else Toast({ type: 'text', message: earlierTaken });
    refresh();
  };
  return { isBusy: isBusy || isSending, reject: () => run(reject) };
}
