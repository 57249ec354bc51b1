import { useIsSubmitting } from '@/task/answering/hooks';
import { sendOnce, submitOnce } from '@/task/answering/submits';
import type { ServiceId } from '@/task/types';
import { Toast } from '@/ui/components/toast/Toast';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { getDisinfectionTaskDetail, useRejectEmergencyDisinfection } from '../disinfectionApi';
import { useTaskRefresh } from '../useTaskRefresh';
import { showReject } from './RejectPopup';

/** Turns down a shop's request for an emergency disinfection. */
export function useRejection(taskId: ServiceId) {
  const { mutateAsync: send } = useRejectEmergencyDisinfection();
  const refresh = useTaskRefresh();
  const { isBusy, run } = useRunOnce();
  const key = `disinfection rejection ${taskId}`;
  const isSending = useIsSubmitting(key);

  const isRejected = async () => (await getDisinfectionTaskDetail({ id: taskId }))?.taskStatus === 'REJECT';
  const reject = async () => {
    const reasonInfo = await showReject();
    if (!reasonInfo) return;
    try {
      await submitOnce(key, () => sendOnce(key, () => send({ taskId, reasonInfo }), isRejected));
    } catch (error) {
      Toast.fail('驳回失败');
      throw error;
    }
    Toast.success('驳回成功');
    refresh();
  };
  return { isBusy: isBusy || isSending, reject: () => run(reject) };
}
