import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { useCallback, useRef } from 'react';
import { Keyboard } from 'react-native';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import useDebounce from '@/ui/hooks/useDebounce';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { handleSubmitValidRecognize } from '../expiry/recognition';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import type { ServiceId } from '../types';
import { isTaskShown, shownTask, useSelfStore } from '../useSelfStore';
import { useTaskChanges } from '../useTaskChanges';
import { useTaskRefresh } from '../useTaskRefresh';
import { useTaskRender } from '../useTaskRender';
import { calcNextIndex } from '../worksheetRules';
import { followWorksheet } from './executionRules';
import { useLoadingBox } from './useLoadingBox';

const select = (index: number) => useRecognizeResult.getState().setWorksheetIndex(index);

/** Submits and withdraws the worksheets of the task on screen, and in the end submits the task. */
export const useSubmission = (id: ServiceId, workSheetId?: ServiceId | null) => {
  const navigation = useNavigation();
  const { updateQueryTaskDetail, updateQueryTaskList, updateQueryDutyTaskList } = useTaskRefresh();
  const { validateSingleSelfSheetFeedback, validateValidSheetFeedback, renderSubmitButtonText } =
    useTaskRender();
  const { answersTaken, scansTaken, sendTask, changeWorksheet, showChange } = useTaskChanges(id);
  const { isBusy, run } = useRunOnce();
  const coverDuring = useLoadingBox();
  const hasTriedTask = useRef(false);

  const refreshDetail = () => updateQueryTaskDetail().catch(noop);

  const changeAndRefresh = async (worksheetId: ServiceId, submitted: boolean) => {
    await changeWorksheet(worksheetId, submitted);
    await showChange().catch(noop);
  };

  const submitTaskSheet = async () => {
    hasTriedTask.current = true;
    await coverDuring(sendTask());
    showToast({ title: '任务提交成功', icon: 'success', duration: 1500 });
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    else refreshDetail();
    updateQueryTaskList().catch(noop);
    updateQueryDutyTaskList().catch(noop);
  };

  /** Goes on to the next worksheet, or submits the task after the last one. */
  const showNextSelfPanel = async () => {
    const next = calcNextIndex(shownTask());
    if (next < 0) await submitTaskSheet();
    else select(next);
  };

  const submitWorksheet = async (index: number) => {
    await answersTaken();
    const { worksheets } = shownTask();
    const worksheet = worksheets?.[index];
    const isLast = !worksheets?.some((each) => each !== worksheet && !each.submitted);
    if (worksheet && !worksheet.submitted) await changeAndRefresh(worksheet.worksheetId, true);
    if (isTaskShown(id)) await showNextSelfPanel();
    // Who has left meanwhile counts on the task being submitted.
    else if (isLast) await submitTaskSheet();
  };

  const askForMissing = (worksheetIndex: number, missing: { taskWorksheetItemId: number }[]) => {
    const taskWorksheetItemIds = missing.map((item) => item.taskWorksheetItemId);
    const isLast = renderSubmitButtonText(shownTask(), worksheetIndex) === '提交';
    const params = { id, worksheetType: 'SELF', worksheetIndex, taskWorksheetItemIds, isLast } as const;
    showModal({
      title: '提示',
      content: `有${missing.length}个检查项还未填写,请确认后再提交报告`,
      confirmText: '去填写',
      showCancel: false,
      success: ({ confirm }) => confirm && navigation.navigate('TaskDetailSubmit', params),
    });
  };

  const submitSelfSheet = useDebounce(
    (index: number) =>
      run(async () => {
        if (!navigation.isFocused()) return;
        Keyboard.dismiss();
        await answersTaken();
        const missing = validateSingleSelfSheetFeedback(shownTask(), index);
        if (missing.length) {
          askForMissing(index, missing);
          return;
        }
        await coverDuring(submitWorksheet(index));
      }),
    500,
    { maxWait: Number.POSITIVE_INFINITY },
  );

  const submitValidSheet = (worksheetIndex: number) =>
    run(async () => {
      await scansTaken();
      const { worksheets } = shownTask();
      if (validateValidSheetFeedback(worksheets, worksheetIndex)) {
        navigation.navigate('TaskExternal', { id, sheetCount: worksheets?.length ?? 0, worksheetIndex });
        return;
      }
      await handleSubmitValidRecognize();
      await submitWorksheet(worksheetIndex);
    });

  const revokeSelfSheet = (index: number) =>
    run(async () => {
      Keyboard.dismiss();
      const worksheet = shownTask().worksheets?.[index];
      if (!worksheet) return;
      await changeAndRefresh(worksheet.worksheetId, false);
      showToast({ title: '检查表撤回成功', icon: 'success', duration: 1500 });
    });

  const follow = usePersistFn(() => {
    const task = shownTask();
    // Until this task is loaded, it is that of the screen below.
    if (!workSheetId || !isTaskShown(id) || !task.worksheets?.length) return;
    const { index, isTaskDue } = followWorksheet(task, workSheetId);
    select(index);
    // A refused task is the user's to send again.
    if (isTaskDue && !hasTriedTask.current) run(submitTaskSheet);
  });

  // What changes while another screen lies above is caught up on when the user comes back.
  useFocusEffect(
    useCallback(() => {
      follow();
      return useSelfStore.subscribe((now, before) => {
        if (now.selfTaskDetail.worksheets !== before.selfTaskDetail.worksheets) follow();
      });
    }, [follow]),
  );

  const actions = {
    submitTask: () => run(submitTaskSheet),
    submitSelf: submitSelfSheet,
    submitValid: submitValidSheet,
    withdraw: revokeSelfSheet,
  };
  return { isBusy, actions };
};
