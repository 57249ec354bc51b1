import { noop } from 'es-toolkit';
import { useCallback, useEffect, useLayoutEffect } from 'react';
import { useTaskOnScreen } from '@/task/answering/useTaskOnScreen';
import { allAnswers, forgetAnswers, reviewAnswers } from '../task/answers';
import { normaliseWorksheets } from '../task/normaliseWorksheets';
import type { StrategyTaskInfo, StrategyWorksheet } from '../task/records';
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
import { isOver, isReviewOver } from './modes';
import { useReportRefresh } from './useReportRefresh';

export type OwnState = ReturnType<typeof useStrategyWorksheetsStore.getState>;

/**
 * Loads the worksheets of a task, and keeps them in the store for as long as the task on top is this screen's. Only the
 * task's record, `info`, tells of a patrol or an expired task that its worksheets take no more answers.
 */
export const useOpenWorksheets = (query: WorksheetQuery, info?: StrategyTaskInfo | null) => {
  const { taskId, isPreview = false, hasReview = false } = query;
  const { error, fetchStatus, isFetchedAfterMount, refetch } = useQueryStrategyTaskWorksheet(query);
  const { refresh } = useReportRefresh();
  const isTaskOver = isOver(info);
  const isReviewed = isReviewOver(info, query);
  const { isShown, held, showAgain } = useTaskOnScreen({
    store: useStrategyWorksheetsStore,
    queryKey: worksheetKeyOf(query),
    read: (loaded: LoadedWorksheets, { activeId }) => {
      const worksheets = normaliseWorksheets(loaded.worksheets, hasReview && !isPreview);
      const updateCount = Date.now();
      return { worksheets, updateCount, isPreview, activeId: activeId ?? nextWorksheet(worksheets)?.id };
    },
    forgetClosed: ({ worksheets }) => {
      if (isPreview) return [];
      const idsIn = (closed: StrategyWorksheet[]) => allItems(closed).map(({ id }) => id);
      const closed = worksheets.filter(({ selfStatus }) => isTaskOver || selfStatus === 'SUBMITTED');
      const lost = forgetAnswers(idsIn(closed));
      return isReviewed ? [...lost, ...reviewAnswers.forget(idsIn(worksheets))] : lost;
    },
    closedText: '检查表已关闭',
    answers: allAnswers,
    submits: taskSubmitKey(taskId, ''),
  });

  // The record may come after the worksheets.
  useLayoutEffect(() => {
    if (isTaskOver || isReviewed) showAgain();
  }, [isTaskOver, isReviewed, showAgain]);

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
    /** Not that of a screen below, which may show the same task. */
    failure: isFetchedAfterMount ? error?.message : undefined,
    reload,
    goOn,
  };
};
