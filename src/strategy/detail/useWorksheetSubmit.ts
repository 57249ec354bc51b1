import { noop } from 'es-toolkit';
import { passLoginEnd, ServerError } from '@/http/errors';
import type { ServiceId } from '@/task/types';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { loadTaskInfo } from '../task/strategyTaskApi';
import { changeSelfWorksheet, finishSelfTask } from '../task/submitting';
import { isOpen } from './modes';
import { useReportRefresh } from './useReportRefresh';

/**
 * Submits a worksheet of a shop's task, and after the last one the task, which is left then; else `goOn` leads to the next
 * one. `screensAbove` is how far above the task's own screen the one lies that submits.
 */
export const useWorksheetSubmit = (taskId: ServiceId, goOn: () => unknown, screensAbove = 0) => {
  const { leave } = useOwnStack();
  const { refresh } = useReportRefresh();
  return async (worksheetId: ServiceId, isLast: boolean) => {
    try {
      await changeSelfWorksheet(taskId, worksheetId, 'SUBMITTED');
      if (isLast) await finishSelfTask(taskId);
    } catch (error) {
      refresh().catch(noop);
      if (screensAbove && error instanceof ServerError) {
        // A colleague may have finished the task, which is then seen on its own screen.
        const info = await loadTaskInfo(taskId).catch(passLoginEnd);
        if (info && !isOpen(info)) leave(screensAbove);
      }
      throw error;
    }
    if (!isLast) {
      await goOn();
      return;
    }
    refresh().catch(noop);
    leave(screensAbove + 1);
  };
};
