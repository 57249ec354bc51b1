import { omit } from 'es-toolkit';
import { useCallback, useEffect, useState } from 'react';
import { createStore } from 'zustand/vanilla';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { emptyAtLoginEnd, keepForSameUser } from './loginEnd';
import { tellLostFiles } from './tellLostFiles';

interface Draft {
  values: unknown;
  /** A file that was being added is missing. */
  isShort: boolean;
}

/** Each reads what an open form holds. */
const open = new Set<() => Record<string, Draft> | undefined>();

/** What forms held when their login or the app ended, until they are opened again. */
const drafts = createStore<Record<string, Draft>>()(() => ({}));

/** Whether a form holds no text, no file and no choice. */
const isEmpty = (value: unknown): boolean =>
  value && typeof value === 'object' ? Object.values(value).every(isEmpty) : !value;

/** A notification may open a form once more above itself: one that was not begun leaves what the other holds. */
const readDrafts = () => {
  const held = { ...drafts.getState() };
  for (const read of open) {
    for (const [key, draft] of Object.entries(read() ?? {}))
      if (!held[key] || !isEmpty(draft.values)) held[key] = draft;
  }
  return held;
};
const keepDrafts = keepForSameUser('drafts', readDrafts, (held) => drafts.setState(held));
emptyAtLoginEnd(drafts);

/**
 * What a form held when the login or the app ended beneath it, for the same user to go on with. The key names the form
 * and what it is about. Whoever begins with this goes on with `useKeepDraft`.
 */
export const useFoundDraft = <Values>(key: string) =>
  useState(() => drafts.getState()[key]?.values as Values | undefined)[0];

/**
 * Keeps what a form holds when the login or the app ends beneath it; who leaves the form gives it up. `read` answers
 * plain data, and undefined while there is nothing to keep. While `isAdding`, a file is on its way that `read` knows
 * nothing of: the user will be told to add it again. The function that this returns has to be called when the values are
 * sent, unless the form closes at once.
 */
export function useKeepDraft(key: string, read: () => unknown, isAdding = false) {
  const readForm = usePersistFn(() => {
    const values = read();
    return values === undefined ? undefined : { [key]: { values, isShort: isAdding } };
  });
  const forget = useCallback(() => {
    open.delete(readForm);
    keepDrafts();
  }, [readForm]);
  useEffect(() => {
    if (drafts.getState()[key]?.isShort) tellLostFiles();
    drafts.setState((all) => omit(all, [key]), true);
    open.add(readForm);
    return forget;
  }, [key, readForm, forget]);
  // Work goes on behind another app, and a form that was sent there is emptied.
  useEffect(keepDrafts);
  return forget;
}
