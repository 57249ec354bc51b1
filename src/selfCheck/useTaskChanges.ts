import { useNavigation } from '@react-navigation/native';
import { isEmptyObject, noop } from 'es-toolkit';
import { useMemo } from 'react';
import { handleRevokeWorkSheet, handleUpdateWorkSheetStatus, submitTask } from '@/task/taskApi/selfTasks';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRecognizeResult } from './expiry/useRecognizeResult';
import { allAnswersTaken } from './pendingAnswers';
import type { ServiceId } from './types';
import { isTaskShown, useSelfStore } from './useSelfStore';
import { useTaskRefresh } from './useTaskRefresh';
import { markWorksheet } from './worksheetRules';

/** The submits of a task and its worksheets, and what they wait for. */
export const useTaskChanges = (id: ServiceId) => {
  const navigation = useNavigation();
  const { updateQueryTaskDetail, updateQueryTaskList } = useTaskRefresh();
  return useMemo(() => {
    /** When it fails the task is loaded again: the service may have taken it, and its reply got lost. */
    const send = async (request: Promise<unknown>) => {
      try {
        await request;
      } catch (error) {
        updateQueryTaskDetail().catch(noop);
        throw error;
      }
    };
    /**
     * Ends when the answers given so far are taken. Who has turned to another screen by then may be changing one: it
     * fails, and says that no more is done.
     */
    const answersTaken = async () => {
      await allAnswersTaken();
      if (isTaskShown(id) && navigation.isFocused()) return;
      showToast({ title: '检查表没有提交', icon: 'none' });
      throw new Error('任务已离开');
    };
    return {
      answersTaken,
      /** The same for scanned products; the task on screen has their expiry times then. */
      scansTaken: async () => {
        await answersTaken();
        if (!isEmptyObject(useRecognizeResult.getState().productMap))
          await updateQueryTaskDetail().catch(noop);
      },
      sendTask: () => send(submitTask({ id })),
      /** Submits or withdraws a worksheet. */
      changeWorksheet: async (worksheetId: ServiceId, submitted: boolean) => {
        const change = submitted ? handleUpdateWorkSheetStatus : handleRevokeWorkSheet;
        await send(change({ taskId: id, worksheetId }));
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
