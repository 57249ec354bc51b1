import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { useMemo } from 'react';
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
import { calcNextIndex, markWorksheet } from './worksheetRules';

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

/** The submits of a task and its worksheets, and what they wait for. */
export const useTaskChanges = (id: ServiceId) => {
  const navigation = useNavigation();
  const { updateQueryTaskDetail, updateQueryTaskList } = useTaskRefresh();
  return useMemo(() => {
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
    return {
      needsScreen,
      /**
       * Ends when the service has all that was given to a worksheet, and needs the screen still then. When a colleague
       * has submitted the worksheet, the user goes on with the next one; `leave` takes them there from another screen.
       */
      answersTaken: async (worksheetIndex: number, leave = noop) => {
        const worksheetId = shownTask().worksheets?.[worksheetIndex]?.worksheetId;
        /** Takes the user on from a worksheet that takes no more answers. */
        const goOn = async (error: UnsavedAnswers<{ id: ItemId }>) => {
          // They hear of it here, and not again when the task is loaded.
          selfAnswers.forget(error.items.map((item) => item.id));
          const reloaded = updateQueryTaskDetail().catch(noop);
          await Promise.all([showUnsaved(error, closedMeanwhile, nameOf), reloaded]);
          const next = calcNextIndex(shownTask());
          if (next >= 0) useRecognizeResult.getState().setWorksheetIndex(next);
          if (navigation.isFocused()) leave();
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
      sendTask: () => send(submitTask({ id })),
      /** Submits or withdraws a worksheet. */
      changeWorksheet: async (worksheetId: ServiceId, submitted: boolean) => {
        const change = submitted ? handleUpdateWorkSheetStatus : handleRevokeWorkSheet;
        const isChanged = async () => (await isSubmitted(worksheetId)) === submitted;
        const key = submitKey(id, submitted ? worksheetId : `${worksheetId} withdraw`);
        await send(sendOnce(key, () => change({ taskId: id, worksheetId }), isChanged));
        // Noted also here: without it a failed refresh would have the user send the same again, which is refused.
        const { selfTaskDetail, setSelfTaskDetail } = useSelfStore.getState();
        if (isTaskShown(id)) setSelfTaskDetail(markWorksheet(selfTaskDetail, worksheetId, submitted));
        // The list is loaded again when the user comes back to it; they may be there by now.
        if (!navigation.isFocused()) updateQueryTaskList().catch(noop);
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
  }, [id, navigation, updateQueryTaskDetail, updateQueryTaskList]);
};
