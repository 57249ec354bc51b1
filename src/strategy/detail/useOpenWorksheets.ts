import { noop } from 'es-toolkit';
import { useCallback, useEffect } from 'react';
import { useTaskOnScreen } from '@/task/answering/useTaskOnScreen';
import { forgetAnswers, itemAnswers, reviewAnswers, stockAnswers } from '../task/answers';
import { expiryRecords } from '../task/expiryRecords';
import { normaliseWorksheets } from '../task/normaliseWorksheets';
import {
  type LoadedWorksheets,
  useQueryStrategyTaskWorksheet,
  type WorksheetQuery,
  worksheetKeyOf,
} from '../task/strategyTaskApi';
import { taskSubmitKey } from '../task/submitting';
import { TaskDetailEventEmitter, TaskDetailNotice, TaskDetailType } from '../task/taskEvents';
import {
  allItems,
  nextWorksheet,
  showNextWorksheet,
  useStrategyWorksheetsStore,
} from '../task/useStrategyWorksheetsStore';
import { useReportRefresh } from './useReportRefresh';

export type OwnState = ReturnType<typeof useStrategyWorksheetsStore.getState>;

const allAnswers = [itemAnswers, reviewAnswers, stockAnswers, expiryRecords];

/** Loads the worksheets of a task, and keeps them in the store for as long as the task on top is this screen's. */
export const useOpenWorksheets = (query: WorksheetQuery) => {
  const { taskId, isPreview = false, hasReview = false } = query;
  const { error, fetchStatus, refetch } = useQueryStrategyTaskWorksheet(query);
  const { refresh } = useReportRefresh();
  const { isShown, held } = useTaskOnScreen({
    store: useStrategyWorksheetsStore,
    queryKey: worksheetKeyOf(query),
    read: (loaded: LoadedWorksheets, { activeId }) => {
      const worksheets = normaliseWorksheets(loaded.worksheets, hasReview && !isPreview);
      const updateCount = Date.now();
      return { worksheets, updateCount, isPreview, activeId: activeId ?? nextWorksheet(worksheets)?.id };
    },
    forgetClosed: ({ worksheets }) => {
      const closed = isPreview ? [] : worksheets.filter(({ selfStatus }) => selfStatus === 'SUBMITTED');
      return forgetAnswers(allItems(closed).map(({ id }) => id));
    },
    closedText: '检查表已关闭',
    answers: allAnswers,
    submits: taskSubmitKey(taskId, ''),
  });

  /** Loads them again; fails when that does. */
  const reload = useCallback(() => refetch({ throwOnError: true }), [refetch]);

  /** Turns to the worksheet to go on with, after one was submitted or withdrawn; a colleague may have finished the task. */
  const goOn = useCallback(async () => {
    refresh().catch(noop);
    await reload().catch(noop);
    if (isShown()) showNextWorksheet();
  }, [isShown, refresh, reload]);

  useEffect(() => {
    const listener = TaskDetailEventEmitter.addListener(TaskDetailType, ({ type }) => {
      if (!isShown()) return;
      if (type === TaskDetailNotice.TaskDetailNextWorksheet) goOn();
      else reload().catch(noop);
    });
    return () => listener.remove();
  }, [isShown, reload, goOn]);

  return {
    isShown,
    /** None until they are loaded. */
    own: useStrategyWorksheetsStore((state) => (isShown(state) ? state : held)),
    isLoading: fetchStatus === 'fetching',
    failure: error?.message,
    reload,
    goOn,
  };
};
