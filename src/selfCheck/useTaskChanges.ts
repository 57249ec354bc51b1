import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { useMemo, useRef } from 'react';
import { sendOnce } from '@/task/answering/submits';
import { loadMissing, needsScreen, takeAnswers } from '@/task/answering/takeAnswers';
import {
  handleRevokeWorkSheet,
  handleUpdateWorkSheetStatus,
  submitKey,
  submitTask,
} from '@/task/taskApi/selfTasks';
import { useTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { isIncomplete } from './answerRules';
import { productRecords } from './expiry/productTimes';
import { useRecognizeResult } from './expiry/useRecognizeResult';
import { isSubmitted } from './isSubmitted';
import { selfAnswers } from './selfAnswers';
import { findCheckItem, findWorksheet, isTaskShown, shownTask, useSelfStore } from './useSelfStore';
import { calcNextIndex, isTaskDue, markWorksheet } from './worksheetRules';

const select = (index: number) => {
  if (index >= 0) useRecognizeResult.getState().setWorksheetIndex(index);
};

/**
 * The submits of a task and its worksheets, and what they wait for. `screensAbove` is how far above the task's own
 * screen the one lies that submits.
 */
export const useTaskChanges = (id: ServiceId, screensAbove = 0) => {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { updateQueryTaskDetail, updateQueryTaskList, updateQueryDutyTaskList } = useTaskRefresh();
  const hasSentTask = useRef(false);
  return useMemo(() => {
    const returnToTask = () => {
      if (screensAbove) leave(screensAbove);
    };
    /** Waits for a change. When it fails the task is loaded again: it may have been changed elsewhere. */
    const send = async (request: Promise<unknown>) => {
      try {
        await request;
      } catch (error) {
        updateQueryTaskDetail().catch(noop);
        throw error;
      }
    };
    /**
     * Loads the task again after a change. Who has turned away is not waited for: their next screen may be sending the
     * task by now, and what is sent at once shares its request.
     */
    const showChange = async () => {
      const refreshed = updateQueryTaskDetail();
      if (navigation.isFocused()) await refreshed;
      else refreshed.catch(noop);
    };
    const purpose = {
      isOnScreen: () => isTaskShown(id) && navigation.isFocused(),
      failure: '检查表没有提交',
    };
    /** Submits the task, and leaves it. */
    const sendTask = async () => {
      hasSentTask.current = true;
      await send(submitTask({ id }));
      showToast({ title: '任务提交成功', icon: 'success', duration: 1500 });
      // The user may have gone back to the task meanwhile.
      if (!navigation.isFocused() || !navigation.canGoBack()) updateQueryTaskDetail().catch(noop);
      leave(screensAbove + 1);
      updateQueryTaskList().catch(noop);
      updateQueryDutyTaskList().catch(noop);
    };
    /** Submits or withdraws a worksheet. */
    const changeWorksheet = async (worksheetId: ServiceId, submitted: boolean) => {
      const change = submitted ? handleUpdateWorkSheetStatus : handleRevokeWorkSheet;
      const isChanged = async () => (await isSubmitted(id, worksheetId)) === submitted;
      const key = submitKey(id, submitted ? worksheetId : `${worksheetId} withdraw`);
      await send(sendOnce(key, () => change({ taskId: id, worksheetId }), isChanged));
      // Noted also here: without it a failed refresh would have the user send the same again, which is refused.
      const { selfTaskDetail, setSelfTaskDetail } = useSelfStore.getState();
      if (isTaskShown(id)) setSelfTaskDetail(markWorksheet(selfTaskDetail, worksheetId, submitted));
      // The list is loaded again when the user comes back to it; they may be there by now.
      if (!navigation.isFocused()) updateQueryTaskList().catch(noop);
      updateQueryDutyTaskList().catch(noop);
    };
    return {
      send,
      needsScreen: () => needsScreen(purpose),
      /** Ends when the service has all that was given to a worksheet, and needs the screen still then. */
      answersTaken: (worksheetId?: ServiceId) => {
        const { categories } = findWorksheet(worksheetId) ?? {};
        const items = (categories ?? []).flatMap((category) => category.items ?? []);
        const products = (categories ?? []).flatMap((category) => category.validityDtos ?? []);
        const itemIds = items.map(({ taskWorksheetItemId }) => taskWorksheetItemId);
        return takeAnswers({
          ...purpose,
          allTaken: () =>
            Promise.all([
              selfAnswers.allTaken(itemIds),
              productRecords.allTaken(products.map(({ taskItemId }) => taskItemId)),
            ]),
          nameOf: (itemId) => findCheckItem(Number(itemId))?.entry.content,
          isClosed: () => isSubmitted(id, worksheetId),
          giveUp: () => {
            selfAnswers.forget(itemIds);
            return updateQueryTaskDetail();
          },
          goOn: () => {
            select(calcNextIndex(shownTask()));
            returnToTask();
          },
        });
      },
      /**
       * Loads the task again when a worksheet lacks something, which a colleague may have given, and needs the screen
       * still then.
       */
      missingLoaded: async (worksheetId?: ServiceId) => {
        if (isIncomplete(findWorksheet(worksheetId))) await loadMissing(showChange, purpose);
      },
      sendTask,
      /** Whether this screen has submitted the task, be it in vain. */
      hasSentTask,
      changeWorksheet,
      /** Submits a worksheet, which `showSubmitted` then shows, and after the last one the task; else goes on to the next. */
      submitWorksheet: async (worksheetId: ServiceId | undefined, showSubmitted: () => Promise<void>) => {
        const worksheet = findWorksheet(worksheetId);
        if (!worksheet) return;
        const submitted = markWorksheet(shownTask(), worksheet.worksheetId, true);
        if (!worksheet.submitted) {
          await changeWorksheet(worksheet.worksheetId, true);
          await showSubmitted();
        }
        // Who has left meanwhile counts on the task being submitted.
        const task = isTaskShown(id) ? shownTask() : submitted;
        if (isTaskDue(task)) {
          await sendTask();
          return;
        }
        if (isTaskShown(id)) select(calcNextIndex(task));
        returnToTask();
      },
      showChange,
    };
  }, [
    id,
    screensAbove,
    navigation,
    leave,
    updateQueryTaskDetail,
    updateQueryTaskList,
    updateQueryDutyTaskList,
  ]);
};
