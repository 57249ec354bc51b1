import { StackActions, useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { useMemo, useRef } from 'react';
import { type ItemId, UnsavedAnswers } from '@/task/answering/createAnswers';
import { closedMeanwhile, isTooLate, showUnsaved } from '@/task/answering/showUnsaved';
import { sendOnce } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import {
  handleRevokeWorkSheet,
  handleUpdateWorkSheetStatus,
  loadTask,
  submitKey,
  submitTask,
} from '@/task/taskApi/selfTasks';
import { useTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { productRecords } from './expiry/productTimes';
import { useRecognizeResult } from './expiry/useRecognizeResult';
import { selfAnswers } from './selfAnswers';
import { findCheckItem, isTaskShown, shownTask, useSelfStore } from './useSelfStore';
import { calcNextIndex, isFinished, markWorksheet } from './worksheetRules';

const nameOf = (id: number | string) => findCheckItem(Number(id))?.entry.content;

/** Ends when the service has all that was given to a worksheet. */
const allTaken = async (worksheetIndex: number) => {
  const categories = shownTask().worksheets?.[worksheetIndex]?.categories ?? [];
  const items = categories.flatMap((category) => category.items ?? []);
  const products = categories.flatMap((category) => category.validityDtos ?? []);
  await Promise.all([
    selfAnswers.allTaken(items.map(({ taskWorksheetItemId }) => taskWorksheetItemId)),
    productRecords.allTaken(products.map(({ taskItemId }) => taskItemId)),
  ]);
};

const select = (index: number) => {
  if (index >= 0) useRecognizeResult.getState().setWorksheetIndex(index);
};

/**
 * The submits of a task and its worksheets, and what they wait for. `screensAbove` is how far above the task's own
 * screen the one lies that submits.
 */
export const useTaskChanges = (id: ServiceId, screensAbove = 0) => {
  const navigation = useNavigation();
  const { updateQueryTaskDetail, updateQueryTaskList, updateQueryDutyTaskList } = useTaskRefresh();
  const hasSentTask = useRef(false);
  return useMemo(() => {
    const leave = (screens: number) => {
      if (screens && navigation.isFocused()) navigation.dispatch(StackActions.pop(screens));
    };
    /** When it fails the task is loaded again: it may have been changed elsewhere. */
    const send = async (request: Promise<unknown>) => {
      try {
        await request;
      } catch (error) {
        updateQueryTaskDetail().catch(noop);
        throw error;
      }
    };
    const isSubmitted = async (worksheetId?: ServiceId) => {
      const task = await loadTask({ taskId: id, filterSubmitted: false });
      return !!task?.worksheets?.find((each) => isSameId(each.worksheetId, worksheetId))?.submitted;
    };
    /** Who has turned to another screen no longer sees what would be missing: fails, and says that no more is done. */
    const needsScreen = () => {
      if (isTaskShown(id) && navigation.isFocused()) return;
      showToast({ title: '检查表没有提交', icon: 'none' });
      throw new Error('任务已离开');
    };
    /** Submits the task, and leaves it. */
    const sendTask = async () => {
      hasSentTask.current = true;
      await send(submitTask({ id }));
      showToast({ title: '任务提交成功', icon: 'success', duration: 1500 });
      // The user may have gone back meanwhile.
      if (navigation.isFocused() && navigation.canGoBack()) leave(screensAbove + 1);
      else updateQueryTaskDetail().catch(noop);
      updateQueryTaskList().catch(noop);
      updateQueryDutyTaskList().catch(noop);
    };
    /** Submits or withdraws a worksheet. */
    const changeWorksheet = async (worksheetId: ServiceId, submitted: boolean) => {
      const change = submitted ? handleUpdateWorkSheetStatus : handleRevokeWorkSheet;
      const isChanged = async () => (await isSubmitted(worksheetId)) === submitted;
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
      needsScreen,
      /**
       * Ends when the service has all that was given to a worksheet, and needs the screen still then. When a colleague
       * has submitted the worksheet, the user goes on with the next one.
       */
      answersTaken: async (worksheetIndex: number) => {
        const worksheetId = shownTask().worksheets?.[worksheetIndex]?.worksheetId;
        /** Takes the user on from a worksheet that takes no more answers. */
        const goOn = async (error: UnsavedAnswers<{ id: ItemId }>) => {
          // They hear of it here, and not again when the task is loaded.
          selfAnswers.forget(error.items.map((item) => item.id));
          const reloaded = updateQueryTaskDetail().catch(noop);
          await Promise.all([showUnsaved(error, closedMeanwhile, nameOf), reloaded]);
          select(calcNextIndex(shownTask()));
          leave(screensAbove);
        };
        try {
          await allTaken(worksheetIndex);
        } catch (error) {
          const isUnsaved = error instanceof UnsavedAnswers;
          if (isUnsaved && (await isTooLate(error, () => isSubmitted(worksheetId))) && navigation.isFocused())
            await goOn(error);
          else {
            if (isUnsaved && navigation.isFocused()) showUnsaved(error, '检查表没有提交', nameOf);
            updateQueryTaskDetail().catch(noop);
          }
          throw error;
        }
        needsScreen();
      },
      sendTask,
      /** Whether this screen has submitted the task, be it in vain. */
      hasSentTask,
      changeWorksheet,
      /** Submits a worksheet, which `showSubmitted` then shows, and after the last one the task; else goes on to the next. */
      submitWorksheet: async (worksheetIndex: number, showSubmitted: () => Promise<void>) => {
        const worksheet = shownTask().worksheets?.[worksheetIndex];
        if (!worksheet) return;
        const submitted = markWorksheet(shownTask(), worksheet.worksheetId, true);
        if (!worksheet.submitted) {
          await changeWorksheet(worksheet.worksheetId, true);
          await showSubmitted();
        }
        // Who has left meanwhile counts on the task being submitted.
        const task = isTaskShown(id) ? shownTask() : submitted;
        const next = calcNextIndex(task);
        // The service may leave out what is submitted: after the last worksheet the list is empty then.
        if (next < 0 && !isFinished(task)) {
          await sendTask();
          return;
        }
        if (isTaskShown(id)) select(next);
        leave(screensAbove);
      },
      /**
       * Loads the task again after a change. Who has turned away is not waited for: their next screen may be sending
       * the task by now, and what is sent at once shares its request.
       */
      showChange: async () => {
        const refreshed = updateQueryTaskDetail();
        if (navigation.isFocused()) await refreshed;
        else refreshed.catch(noop);
      },
    };
  }, [id, screensAbove, navigation, updateQueryTaskDetail, updateQueryTaskList, updateQueryDutyTaskList]);
};
