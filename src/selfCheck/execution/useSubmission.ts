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
import { findWorksheet, indexOfWorksheet, shownTask, useSelfStore } from '../useSelfStore';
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
  const {
    needsScreen,
    answersTaken,
    missingLoaded,
    submitWorksheet,
    sendTask,
    hasSentTask,
    changeWorksheet,
    showChange,
  } = useTaskChanges(id);
  const { isBusy, run } = useRunOnce();
  const [isPressed, setPressed] = useState(false);

  // The user gets on also without the refresh.
  const refresh = () => inLogin(showChange()).catch(passLoginEnd);

  /** Asks for the required items that a worksheet lacks; false when there are none. */
  const askForItems = (worksheetId: ServiceId) => {
    const missing = validateSingleSelfSheetFeedback(shownTask(), indexOfWorksheet(worksheetId));
    const fill = () => {
      const worksheetIndex = indexOfWorksheet(worksheetId);
      if (worksheetIndex < 0) return;
      navigation.navigate('TaskDetailSubmit', {
        id,
        worksheetType: 'SELF',
        worksheetIndex,
        taskWorksheetItemIds: missing.map(({ taskWorksheetItemId }) => taskWorksheetItemId),
        isLast: stepOf(shownTask(), worksheetIndex) === 'submitLast',
      });
    };
    if (missing.length)
      showModal({
        title: '提示',
        content: `有${missing.length}个检查项还未填写,请确认后再提交报告`,
        confirmText: '去填写',
        showCancel: false,
        success: ({ confirm }) => confirm && fill(),
      });
    return missing.length > 0;
  };

  /** The same for the products of an expiry worksheet. */
  const askForProducts = (worksheetId: ServiceId) => {
    const { worksheets } = shownTask();
    const worksheetIndex = indexOfWorksheet(worksheetId);
    const isMissing = validateValidSheetFeedback(worksheets, worksheetIndex);
    if (isMissing)
      navigation.navigate('TaskExternal', { id, sheetCount: worksheets?.length ?? 0, worksheetIndex });
    return isMissing;
  };

  /** Submits a worksheet that lacks nothing, unless that is under way for whoever has opened the task. */
  const submit = (worksheetId: ServiceId | undefined, askForMissing: (worksheetId: ServiceId) => boolean) =>
    run(async () => {
      needsScreen();
      if (worksheetId === undefined) return;
      await submitOnce(submitKey(id, worksheetId), async () => {
        await answersTaken(worksheetId);
        await missingLoaded(worksheetId);
        const worksheet = findWorksheet(worksheetId);
        if (!worksheet) return;
        if (worksheet.submitted || !askForMissing(worksheetId)) await submitWorksheet(worksheetId, refresh);
      });
    });

  const submitSelfSheet = useDebounce(
    async (worksheetId?: ServiceId) => {
      Keyboard.dismiss();
      await submit(worksheetId, askForItems);
      setPressed(false);
    },
    500,
    { ...lastOfBurst, runsAtEnd: true },
  );

  const revokeSelfSheet = (worksheetId?: ServiceId) =>
    run(async () => {
      Keyboard.dismiss();
      if (worksheetId === undefined) return;
      await changeWorksheet(worksheetId, false);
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
    submitSelf: (worksheetId?: ServiceId) => {
      // Nothing is to be changed from now on.
      setPressed(true);
      submitSelfSheet(worksheetId);
    },
    submitValid: (worksheetId?: ServiceId) => submit(worksheetId, askForProducts),
    withdraw: revokeSelfSheet,
  };
  return { isBusy, isPressed, actions };
};
