import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { passLoginEnd } from '@/http/errors';
import { inLogin } from '@/shell/loginEnd';
import { submitOnce } from '@/task/answering/submits';
import { submitKey } from '@/task/taskApi/selfTasks';
import type { ServiceId } from '@/task/types';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { shownTask, useSelfStore } from '../useSelfStore';
import { useTaskChanges } from '../useTaskChanges';
import { useTaskRender } from '../useTaskRender';
import { isTaskDue, stepOf } from '../worksheetRules';
import { followWorksheet } from './executionRules';

/**
 * Submits and withdraws the worksheets of the task on screen, and in the end submits the task. `isShown` tells whether
 * that is the screen's own.
 */
export const useSubmission = (id: ServiceId, isShown: () => boolean, workSheetId?: ServiceId | null) => {
  const navigation = useNavigation();
  const { validateSingleSelfSheetFeedback, validateValidSheetFeedback } = useTaskRender();
  const { needsScreen, answersTaken, submitWorksheet, sendTask, hasSentTask, changeWorksheet, showChange } =
    useTaskChanges(id);
  const { isBusy, run } = useRunOnce();
  const [isPressed, setPressed] = useState(false);

  // The user gets on also without the refresh.
  const refresh = () => inLogin(showChange()).catch(passLoginEnd);

  const askForMissing = (worksheetIndex: number, missing: { taskWorksheetItemId: number }[]) => {
    const taskWorksheetItemIds = missing.map((item) => item.taskWorksheetItemId);
    const isLast = stepOf(shownTask(), worksheetIndex) === 'submitLast';
    const params = { id, worksheetType: 'SELF', worksheetIndex, taskWorksheetItemIds, isLast } as const;
    showModal({
      title: '提示',
      content: `有${missing.length}个检查项还未填写,请确认后再提交报告`,
      confirmText: '去填写',
      showCancel: false,
      success: ({ confirm }) => confirm && navigation.navigate('TaskDetailSubmit', params),
    });
  };

  /** Runs a submit of the worksheet at a position, unless one is under way for whoever has opened the task. */
  const runSubmit = (index: number, submit: () => Promise<void>) =>
    run(async () => {
      needsScreen();
      const worksheet = shownTask().worksheets?.[index];
      if (!worksheet) return;
      await submitOnce(submitKey(id, worksheet.worksheetId), async () => {
        await answersTaken(index);
        await submit();
      });
    });

  const submitSelfSheet = useDebounce(
    async (index: number) => {
      Keyboard.dismiss();
      await runSubmit(index, async () => {
        const missing = validateSingleSelfSheetFeedback(shownTask(), index);
        if (missing.length) askForMissing(index, missing);
        else await submitWorksheet(index, refresh);
      });
      setPressed(false);
    },
    500,
    { ...lastOfBurst, runsAtEnd: true },
  );

  const submitValidSheet = (worksheetIndex: number) =>
    runSubmit(worksheetIndex, async () => {
      const { worksheets } = shownTask();
      if (validateValidSheetFeedback(worksheets, worksheetIndex))
        navigation.navigate('TaskExternal', { id, sheetCount: worksheets?.length ?? 0, worksheetIndex });
      else await submitWorksheet(worksheetIndex, refresh);
    });

  const revokeSelfSheet = (index: number) =>
    run(async () => {
      Keyboard.dismiss();
      const worksheet = shownTask().worksheets?.[index];
      if (!worksheet) return;
      await changeWorksheet(worksheet.worksheetId, false);
      await refresh();
      showToast({ title: '检查表撤回成功', icon: 'success', duration: 1500 });
    });

  const follow = usePersistFn(() => {
    const task = shownTask();
    // Until this task is loaded, it is that of the screen below.
    if (!workSheetId || !isShown() || !task.worksheets?.length) return;
    useRecognizeResult.getState().setWorksheetIndex(followWorksheet(task, workSheetId));
    // A refused task is the user's to send again.
    if (isTaskDue(task) && !hasSentTask.current) run(sendTask);
  });

  // What changes while another screen lies above is caught up on when the user comes back.
  useFocusEffect(
    useCallback(() => {
      follow();
      return useSelfStore.subscribe((now, before) => {
        // Another screen may have shown the same worksheets.
        const isTakenOver = now.owner !== before.owner;
        if (isTakenOver || now.selfTaskDetail.worksheets !== before.selfTaskDetail.worksheets) follow();
      });
    }, [follow]),
  );

  const actions = {
    submitTask: () => run(sendTask),
    submitSelf: (index: number) => {
      // Nothing is to be changed from now on.
      setPressed(true);
      submitSelfSheet(index);
    },
    submitValid: submitValidSheet,
    withdraw: revokeSelfSheet,
  };
  return { isBusy, isPressed, actions };
};
