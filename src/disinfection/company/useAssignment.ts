/*
 * A press passes through three stages: assign checks that a company is chosen, the debounce waits
 * 500 ms for a further tap, and send puts the request and then closes the screen. The guard of
 * useRunOnce and the submission state kept under the subject are joined into one isBusy for the
 * caller.
 */
import { useIsSubmitting } from '@/task/answering/hooks';
import { submitSafely } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { assignDisinfectionTask, getDisinfectionTaskDetail } from '../disinfectionApi';
import { useDisinfectionRefresh, useTaskRefusal } from '../useDisinfectionRefresh';

/** Gives a task to the company that is chosen, and closes the screen. */
export function useAssignment(taskId?: ServiceId) {
  const { leave } = useOwnStack();
  const refresh = useDisinfectionRefresh();
  const followRefusal = useTaskRefusal();
  // The same text goes to useIsSubmitting and to submitSafely. If the two differed, isSending
  // would not notice the request of this task.
  const subject = `disinfection assignment ${taskId}`;
  const isSending = useIsSubmitting(subject);
  const { isBusy, run } = useRunOnce();

  const send = async (company: ServiceId) => {
    if (taskId === undefined) return;
    const request = () => assignDisinfectionTask({ disinfectionCompanyId: company, taskId });
    // Reads the task back and compares its company with the chosen one, which tells an assignment
    // that took effect from one that did not.
    const isAssigned = async () =>
      isSameId((await getDisinfectionTaskDetail({ id: taskId }))?.disinfectionCompanyId, company);
    await submitSafely(subject, request, isAssigned).catch(followRefusal);
    showToast({ title: '分配成功', icon: 'success' });
    leave();
    refresh();
  };
  // A further tap puts the request off.
  const sendSoon = useDebounce((company: ServiceId) => run(() => send(company)), 500, {
    ...lastOfBurst,
    // Who leaves right after the press has given the task away all the same.
    runsAtEnd: true,
  });
  const assign = (company?: ServiceId) => {
    if (company === undefined) showToast({ title: '请选择消杀公司', icon: 'none' });
    else sendSoon(company);
  };
  return { isBusy: isBusy || isSending, assign };
}
