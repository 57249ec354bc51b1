/*
 * Builds the submit action for one worksheet: it waits for answers under way, checks the store for
 * gaps, then either asks for the missing answers or submits.
 */
import { submitOnce } from '@/task/answering/submits';
import { submitKey } from '@/task/taskApi/selfTasks';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { findWorksheet, indexOfWorksheet, shownTask } from '../useSelfStore';
import { useTaskChanges } from '../useTaskChanges';
import { useTaskRender } from '../useTaskRender';

/** Submits a worksheet whose missing answers have been given, and after the last one the task. */
export const useCompletion = (id: ServiceId, worksheetId?: ServiceId) => {
  const { validateSingleSelfSheetFeedback } = useTaskRender();
  const { answersTaken, missingLoaded, submitWorksheet, showChange } = useTaskChanges(id, 1);
  const { isBusy, run } = useRunOnce();

  const showSubmitted = () => {
    showToast({ title: '检查项提交成功', icon: 'success' });
    return showChange();
  };

  // Reads the store when called, not at render, so it sees what the waits before it brought in. A
  // worksheet already submitted has nothing missing.
  const isMissing = () =>
    !findWorksheet(worksheetId)?.submitted &&
    !!validateSingleSelfSheetFeedback(shownTask(), indexOfWorksheet(worksheetId)).length;

  const submit = async () => {
    // Must come before the check: an answer still being saved is not yet in the store and would
    // look missing. A rejected wait ends the submit here.
    await answersTaken(worksheetId);
    await missingLoaded(worksheetId);
    if (isMissing()) showToast({ title: '请确认填写必填项', icon: 'none' });
    else await submitWorksheet(worksheetId, showSubmitted);
  };

  const key = submitKey(id, worksheetId);
  return { key, isBusy, handleSubmitWorkSheet: () => run(() => submitOnce(key, submit)) };
};
