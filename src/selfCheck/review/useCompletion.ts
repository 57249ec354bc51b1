import { StackActions, useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { submitOnce } from '@/task/answering/submits';
import { submitKey } from '@/task/taskApi/selfTasks';
import { useTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { isTaskShown, shownTask, useSelfStore } from '../useSelfStore';
import { useTaskChanges } from '../useTaskChanges';
import { useTaskRender } from '../useTaskRender';
import { calcNextIndex, isTaskDue, markWorksheet } from '../worksheetRules';

/** Submits a worksheet whose missing answers have been given, and after the last one the task. */
export const useCompletion = (id: ServiceId, worksheetIndex: number) => {
  const navigation = useNavigation();
  const { updateQueryTaskDetail, updateQueryTaskList } = useTaskRefresh();
  const { validateSingleSelfSheetFeedback } = useTaskRender();
  const { answersTaken, changeWorksheet, showChange, sendTask } = useTaskChanges(id);
  const { isBusy, run } = useRunOnce();

  const submitTask = async () => {
    await sendTask();
    showToast({ title: '任务提交成功', icon: 'success' });
    // The user may have gone back meanwhile.
    if (navigation.isFocused()) navigation.dispatch(StackActions.pop(2));
    else updateQueryTaskDetail().catch(noop);
    updateQueryTaskList().catch(noop);
  };

  const submitWorksheet = async () => {
    const worksheet = shownTask().worksheets?.[worksheetIndex];
    if (!worksheet) return;
    await answersTaken(worksheetIndex, navigation.goBack);
    if (validateSingleSelfSheetFeedback(shownTask(), worksheetIndex).length) {
      showToast({ title: '请确认填写必填项', icon: 'none' });
      return;
    }
    const submitted = markWorksheet(shownTask(), worksheet.worksheetId, true);
    if (!worksheet.submitted) {
      await changeWorksheet(worksheet.worksheetId, true);
      showToast({ title: '检查项提交成功', icon: 'success' });
      await showChange();
    }
    // Who has left meanwhile counts on the task being submitted.
    const task = isTaskShown(id) ? shownTask() : submitted;
    if (isTaskDue(task)) await submitTask();
    else if (navigation.isFocused()) {
      const next = calcNextIndex(task);
      if (next >= 0) useRecognizeResult.getState().setWorksheetIndex(next);
      navigation.goBack();
    }
  };

  const worksheetId = useSelfStore(
    ({ selfTaskDetail }) => selfTaskDetail.worksheets?.[worksheetIndex]?.worksheetId,
  );
  const key = submitKey(id, worksheetId);
  return { key, isBusy, handleSubmitWorkSheet: () => run(() => submitOnce(key, submitWorksheet)) };
};
