import { submitOnce } from '@/task/answering/submits';
import { submitKey } from '@/task/taskApi/selfTasks';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { shownTask, useSelfStore } from '../useSelfStore';
import { useTaskChanges } from '../useTaskChanges';
import { useTaskRender } from '../useTaskRender';

/** Submits a worksheet whose missing answers have been given, and after the last one the task. */
export const useCompletion = (id: ServiceId, worksheetIndex: number) => {
  const { validateSingleSelfSheetFeedback } = useTaskRender();
  const { answersTaken, submitWorksheet, showChange } = useTaskChanges(id, 1);
  const { isBusy, run } = useRunOnce();

  const showSubmitted = () => {
    showToast({ title: '检查项提交成功', icon: 'success' });
    return showChange();
  };

  const submit = async () => {
    if (!shownTask().worksheets?.[worksheetIndex]) return;
    await answersTaken(worksheetIndex);
    if (validateSingleSelfSheetFeedback(shownTask(), worksheetIndex).length)
      showToast({ title: '请确认填写必填项', icon: 'none' });
    else await submitWorksheet(worksheetIndex, showSubmitted);
  };

  const worksheetId = useSelfStore(
    ({ selfTaskDetail }) => selfTaskDetail.worksheets?.[worksheetIndex]?.worksheetId,
  );
  const key = submitKey(id, worksheetId);
  return { key, isBusy, handleSubmitWorkSheet: () => run(() => submitOnce(key, submit)) };
};
