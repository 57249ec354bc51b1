import { noop } from 'es-toolkit';
import { useReportRefresh } from '@/strategy/detail/useReportRefresh';
import { taskSubmitKey } from '@/strategy/task/submitting';
import { submitOnce } from '@/task/answering/submits';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';

interface VisitEnd {
  taskId?: ServiceId;
  signOut: () => Promise<unknown>;
  /** There when the report of the patrol is submitted with the sign-out. */
  sendReport?: () => Promise<unknown>;
}

/** Ends a visit of a shop; what the service has taken of it is not sent again. */
export const useVisitEnd = () => {
  const { refresh } = useReportRefresh();
  const once = useStepsOnce();
  return async ({ taskId = '', signOut, sendReport }: VisitEnd) => {
    await submitOnce(taskSubmitKey(taskId), async () => {
      await once(`签离 ${taskId}`, signOut);
      if (!sendReport) return;
      await once(`报告 ${taskId}`, sendReport);
      showToast({ title: '提交成功', icon: 'success' });
    });
    // The task below still shows itself as running, and who has gone back to it must not submit it again.
    refresh().catch(noop);
  };
};
