import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { hashKey, type QueryKey, replaceEqualDeep, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import type { StoreApi } from 'zustand';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { submitsLoaded } from './submits';

/** What the store of a kind of task holds beside the task on screen. */
export interface TaskOwner {
  /** The screen that has loaded the task: another one may lie above or below it. */
  owner?: object;
}

interface TaskOnScreen<State, Loaded> {
  store: StoreApi<State>;
  /** Of the query that loads the task. */
  queryKey: QueryKey;
  /** What the store is to hold of a load; `before` is what it has held for this screen. */
  read: (loaded: Loaded, before: State) => Partial<State>;
  /** Gives up what was not saved of worksheets that take no more answers, and returns the items that had something. */
  forgetClosed: (loaded: Loaded) => unknown[];
  /** Why they take none, as the user is told. */
  closedText: string;
  /** All that the task is answered with. */
  answers: { loaded(since: number): void }[];
  /** Begins the keys of the submits that lock its worksheets. */
  submits?: string;
}

/**
 * Keeps the task that a screen loads in the store for as long as the task on top is this one. While another one lies
 * above, the screen holds its own: it is found as it was left. A screen for another task has to begin anew, by its `key`.
 */
export const useTaskOnScreen = <State extends TaskOwner, Loaded extends { loadedSince?: number }>({
  store,
  queryKey,
  read,
  forgetClosed,
  closedText,
  answers,
  submits,
}: TaskOnScreen<State, Loaded>) => {
  const navigation = useNavigation();
  const client = useQueryClient();
  const [me] = useState({});
  const isShown = useCallback((state = store.getState()) => state.owner === me, [store, me]);
  const [held, setHeld] = useState<{ state: State; since: number }>();
  const key = hashKey(queryKey);

  /** Puts a load into the store, and over it what was given since. */
  const put = (loaded: Loaded) => {
    const before = isShown() ? store.getState() : store.getInitialState();
    // What has not changed stays the same object, so that it need not be drawn again.
    const state = replaceEqualDeep(before, { ...before, ...read(loaded, before) });
    store.setState({ ...state, owner: me }, true);
    const { loadedSince = 0 } = loaded;
    for (const each of answers) each.loaded(loadedSince);
    if (submits) submitsLoaded(submits, loadedSince);
  };

  const show = usePersistFn((loaded?: Loaded | null, isNew = true) => {
    if (!loaded || !(isShown() || navigation.isFocused())) return;
    const lost = forgetClosed(loaded);
    if (lost.length)
      showToast({ title: `${closedText}，${lost.length}个检查项没有保存`, icon: 'none', duration: 3000 });
    // The store may hold what was saved since that load.
    else if (!isNew) return;
    put(loaded);
  });

  useLayoutEffect(() => {
    // Taken over at once, not with the next drawing: the answers given since are put over it here.
    const stopListening = client.getQueryCache().subscribe((event) => {
      const hasLoaded = event.type === 'updated' && event.action.type === 'success';
      if (hasLoaded && event.query.queryHash === key) show(event.query.state.data);
    });
    const stopWatching = store.subscribe((now, before) => {
      if (isShown(before) && !isShown(now)) setHeld({ state: before, since: performance.now() });
    });
    return () => {
      stopListening();
      stopWatching();
    };
  }, [client, isShown, key, show, store]);

  // Not with the layout: rows that go with the screen first hand over what is being typed in them.
  useEffect(
    () => () => {
      if (isShown()) store.setState(store.getInitialState(), true);
    },
    [isShown, store],
  );

  const showAgain = usePersistFn(() => show(client.getQueryData<Loaded>(queryKey), false));

  const takeOver = usePersistFn(() => {
    if (isShown()) return;
    if (held) {
      store.setState(held.state, true);
      // The same task may have been loaded above this screen since. Nothing is given up for that load: a worksheet that
      // was closed then may have been withdrawn and answered.
      const newest = client.getQueryData<Loaded>(queryKey);
      if (newest?.loadedSince && newest.loadedSince > held.since) put(newest);
      else for (const each of answers) each.loaded(held.since);
    }
    client.refetchQueries({ queryKey, exact: true });
  });
  useFocusEffect(useCallback(() => takeOver(), [takeOver]));

  return {
    /** Whether the store holds this screen's task, now or in a given state. */
    isShown,
    /** What it has held for this screen when another task took its place. */
    held: held?.state,
    /**
     * To be called when something else has told that the task takes no more answers: puts what was loaded last in place of
     * those that were not saved.
     */
    showAgain,
  };
};
