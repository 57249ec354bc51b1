import { useNavigation } from '@react-navigation/native';
import { useIsSubmitting } from '@/task/answering/hooks';
import { submitSafely } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import useDebounce from '@/ui/hooks/useDebounce';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useStepsOnce } from '@/visit/checkoutKit/useStepsOnce';
import { assignDisinfectionTask, getDisinfectionTaskDetail } from '../disinfectionApi';
import { useTaskRefresh, useTaskRefusal } from '../useTaskRefresh';

/** Gives a task to the company that is chosen, and closes the screen. */
export function useAssignment(taskId?: ServiceId) {
  const navigation = useNavigation();
  const refresh = useTaskRefresh();
  const followRefusal = useTaskRefusal();
  const subject = `disinfection assignment ${taskId}`;
  const isSending = useIsSubmitting(subject);
  const { isBusy, run } = useRunOnce();
  const once = useStepsOnce();

  const send = async (company: ServiceId) => {
    if (taskId === undefined) return;
    const request = () => assignDisinfectionTask({ disinfectionCompanyId: company, taskId });
    const isAssigned = async () =>
      isSameId((await getDisinfectionTaskDetail({ id: taskId }))?.disinfectionCompanyId, company);
    // Whoever was elsewhere as the answer came may choose another company afterwards.
    await once(`${subject} ${company}`, () =>
      submitSafely(subject, request, isAssigned).catch(followRefusal),
    );
    showToast({ title: '分配成功', icon: 'success' });
    if (navigation.isFocused()) navigation.goBack();
    refresh();
  };
  // A further tap puts the request off.
  const sendSoon = useDebounce((company: ServiceId) => run(() => send(company)), 500, {
    maxWait: Number.POSITIVE_INFINITY,
  });
  const assign = (company?: ServiceId) => {
    if (company === undefined) showToast({ title: '请选择消杀公司', icon: 'none' });
    else sendSoon(company);
  };
  return { isBusy: isBusy || isSending, assign };
}
