import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { hashKey, replaceEqualDeep, useQueryClient } from '@tanstack/react-query';
import { noop } from 'es-toolkit';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { submitsLoaded } from '@/task/answering/submits';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { forgetAnswers, itemAnswers, reviewAnswers, stockAnswers } from '../task/answers';
import { expiryRecords } from '../task/expiryRecords';
import { normaliseWorksheets } from '../task/normaliseWorksheets';
import type { StrategyWorksheet } from '../task/records';
import {
  type LoadedWorksheets,
  useQueryStrategyTaskWorksheet,
  type WorksheetQuery,
  worksheetKeyOf,
} from '../task/strategyTaskApi';
import { taskSubmitKey } from '../task/submitting';
import { TaskDetailEventEmitter, TaskDetailNotice, TaskDetailType } from '../task/taskEvents';
import { allItems, showNextWorksheet, useStrategyWorksheetsStore } from '../task/useStrategyWorksheetsStore';

export type OwnState = Pick<
  ReturnType<typeof useStrategyWorksheetsStore.getState>,
  'worksheets' | 'activeId' | 'updateCount' | 'isPreview' | 'isTaskDue'
>;

const ownPart = ({ worksheets, activeId, updateCount, isPreview, isTaskDue }: OwnState): OwnState => ({
  worksheets,
  activeId,
  updateCount,
  isPreview,
  isTaskDue,
});

const allAnswers = [itemAnswers, reviewAnswers, stockAnswers, expiryRecords];

/** Gives up what was not saved of worksheets that a colleague has submitted. */
const forgetClosed = (worksheets: StrategyWorksheet[]) => {
  const closed = worksheets.filter(({ selfStatus }) => selfStatus === 'SUBMITTED');
  const lost = forgetAnswers(allItems(closed).map(({ id }) => id));
  if (lost.length)
    showToast({ title: `检查表已关闭，${lost.length}个检查项没有保存`, icon: 'none', duration: 3000 });
};

/**
 * Loads the worksheets of a task, and keeps them in the store for as long as the screen on top is this one. While another
 * task or a preview lies above, the screen holds its own: it is found as it was left.
 */
export const useOpenWorksheets = (query: WorksheetQuery) => {
  const navigation = useNavigation();
  const client = useQueryClient();
  const [me] = useState({});
  const isOwner = useCallback(() => useStrategyWorksheetsStore.getState().owner === me, [me]);
  const { taskId, isPreview = false, hasReview = false } = query;
  const [held, setHeld] = useState<OwnState & { since: number }>();
  const key = hashKey(worksheetKeyOf(query));
  const { error, fetchStatus, refetch } = useQueryStrategyTaskWorksheet(query);

  useLayoutEffect(() => {
    const show = (loaded?: LoadedWorksheets) => {
      if (!loaded || !(isOwner() || navigation.isFocused())) return;
      const { worksheets, setWorksheets } = useStrategyWorksheetsStore.getState();
      const fresh = normaliseWorksheets(loaded.worksheets, hasReview && !isPreview);
      const isFirst = !isOwner();
      useStrategyWorksheetsStore.setState({ owner: me, isPreview });
      if (isFirst) useStrategyWorksheetsStore.setState({ isTaskDue: false, activeId: undefined });
      // What has not changed stays the same object, so that it need not be drawn again.
      setWorksheets(isFirst ? fresh : replaceEqualDeep(worksheets, fresh));
      if (!isPreview) forgetClosed(fresh);
      for (const answers of allAnswers) answers.loaded(loaded.loadedSince);
      submitsLoaded(taskSubmitKey(taskId, ''), loaded.loadedSince);
      if (isFirst) showNextWorksheet();
    };
    // Taken over at once, not with the next drawing: the answers given since are put over it here.
    const stopListening = client.getQueryCache().subscribe((event) => {
      const hasLoaded = event.type === 'updated' && event.action.type === 'success';
      if (hasLoaded && event.query.queryHash === key) show(event.query.state.data);
    });
    const stopWatching = useStrategyWorksheetsStore.subscribe((now, before) => {
      if (before.owner === me && now.owner !== me) setHeld({ ...ownPart(before), since: performance.now() });
    });
    return () => {
      stopListening();
      stopWatching();
    };
  }, [client, hasReview, isOwner, isPreview, key, me, navigation, taskId]);

  // Not with the layout: rows that go with the screen first hand over what is being typed in them.
  // biome-ignore lint/correctness/useExhaustiveDependencies: other worksheets begin with an empty store.
  useEffect(
    () => () => {
      if (!isOwner()) return;
      useStrategyWorksheetsStore.setState({
        owner: undefined,
        worksheets: [],
        activeId: undefined,
        isPreview: false,
        isTaskDue: false,
      });
    },
    [isOwner, key],
  );

  const takeOver = usePersistFn(() => {
    if (isOwner()) return;
    if (held) {
      useStrategyWorksheetsStore.setState({ ...ownPart(held), owner: me });
      for (const answers of allAnswers) answers.loaded(held.since);
    }
    refetch();
  });
  useFocusEffect(useCallback(() => takeOver(), [takeOver]));

  /** Loads them again; fails when that does. */
  const reload = useCallback(() => refetch({ throwOnError: true }), [refetch]);

  /** Turns to the worksheet to go on with, after one was submitted or withdrawn. */
  const goOn = useCallback(async () => {
    await reload().catch(noop);
    if (isOwner()) showNextWorksheet();
  }, [isOwner, reload]);

  useEffect(() => {
    const listener = TaskDetailEventEmitter.addListener(TaskDetailType, ({ type }) => {
      if (!isOwner()) return;
      if (type === TaskDetailNotice.TaskDetailNextWorksheet) goOn();
      else reload().catch(noop);
    });
    return () => listener.remove();
  }, [isOwner, reload, goOn]);

  /** The store may hold the worksheets of another screen. */
  const own = useStrategyWorksheetsStore(
    useShallow((state) => (state.owner === me ? ownPart(state) : undefined)),
  );
  return {
    isOwner,
    /** None until they are loaded. */
    own: own ?? held,
    isLoading: fetchStatus === 'fetching',
    failure: error?.message,
    reload,
    goOn,
  };
};
