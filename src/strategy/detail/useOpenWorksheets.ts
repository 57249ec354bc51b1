import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { hashKey, replaceEqualDeep, useQueryClient } from '@tanstack/react-query';
import { noop } from 'es-toolkit';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { submitsLoaded } from '@/task/answering/submits';
import { itemAnswers, reviewAnswers, stockAnswers } from '../task/answers';
import { normaliseWorksheets } from '../task/normaliseWorksheets';
import {
  type LoadedWorksheets,
  useQueryStrategyTaskWorksheet,
  type WorksheetQuery,
  worksheetKeyOf,
} from '../task/strategyTaskApi';
import { taskSubmitKey } from '../task/submitting';
import { TaskDetailEventEmitter, TaskDetailNotice, TaskDetailType } from '../task/taskEvents';
import { showNextWorksheet, useStrategyWorksheetsStore } from '../task/useStrategyWorksheetsStore';

/** Loads the worksheets of a task, and keeps them in the store for as long as the screen on top is this one. */
export const useOpenWorksheets = (query: WorksheetQuery) => {
  const navigation = useNavigation();
  const client = useQueryClient();
  const [me] = useState({});
  const isOwner = useCallback(() => useStrategyWorksheetsStore.getState().owner === me, [me]);
  const { taskId, isPreview = false, hasReview = false } = query;
  const key = hashKey(worksheetKeyOf(query));
  const { error, fetchStatus, refetch } = useQueryStrategyTaskWorksheet(query);

  useLayoutEffect(() => {
    const show = (loaded?: LoadedWorksheets) => {
      if (!loaded || !(isOwner() || navigation.isFocused())) return;
      const { worksheets, setWorksheets } = useStrategyWorksheetsStore.getState();
      const fresh = normaliseWorksheets(loaded.worksheets, isPreview && hasReview);
      const isFirst = !isOwner();
      useStrategyWorksheetsStore.setState({ owner: me, isPreview });
      if (isFirst) useStrategyWorksheetsStore.setState({ isTaskDue: false, activeId: undefined });
      // What has not changed stays the same object, so that it need not be drawn again.
      setWorksheets(isFirst ? fresh : replaceEqualDeep(worksheets, fresh));
      for (const answers of [itemAnswers, reviewAnswers, stockAnswers]) answers.loaded(loaded.loadedSince);
      submitsLoaded(taskSubmitKey(taskId, ''), loaded.loadedSince);
      if (isFirst) showNextWorksheet();
    };
    // Taken over at once, not with the next drawing: the answers given since are put over it here.
    const stopListening = client.getQueryCache().subscribe((event) => {
      const hasLoaded = event.type === 'updated' && event.action.type === 'success';
      if (hasLoaded && event.query.queryHash === key) show(event.query.state.data);
    });
    return () => {
      stopListening();
      if (isOwner())
        useStrategyWorksheetsStore.setState({
          owner: undefined,
          worksheets: [],
          activeId: undefined,
          isPreview: false,
          isTaskDue: false,
        });
    };
  }, [client, hasReview, isOwner, isPreview, key, me, navigation, taskId]);

  useFocusEffect(
    useCallback(() => {
      if (!isOwner()) refetch();
    }, [isOwner, refetch]),
  );

  /** Loads them again; fails when that does. */
  const reload = useCallback(() => refetch({ throwOnError: true }), [refetch]);

  useEffect(() => {
    const listener = TaskDetailEventEmitter.addListener(TaskDetailType, async ({ type }) => {
      if (!isOwner()) return;
      await reload().catch(noop);
      if (type === TaskDetailNotice.TaskDetailNextWorksheet && isOwner()) showNextWorksheet();
    });
    return () => listener.remove();
  }, [isOwner, reload]);

  return {
    isOwner,
    /** The store may still hold the worksheets of the screen below. */
    isLoaded: useStrategyWorksheetsStore(({ owner }) => owner === me),
    isLoading: fetchStatus === 'fetching',
    failure: error?.message,
    reload,
  };
};
