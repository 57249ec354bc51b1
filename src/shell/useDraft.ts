import { omit } from 'es-toolkit';
import { useCallback, useEffect, useState } from 'react';
import { createStore } from 'zustand/vanilla';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { emptyAtLoginEnd, keepForSameUser } from './loginEnd';
import { type ScreenNavigation, useIsCutOff } from './navigation/useIsCutOff';
import { tellLostFiles } from './tellLostFiles';

interface Draft {
  values: unknown;
  /** A file that was being added is missing. */
  isShort: boolean;
}

type Drafts = Record<string, Draft>;

type ReadForm = () => [key: string, draft: Draft] | undefined;

/** Each reads what an open form holds. */
const open = new Set<ReadForm>();

/** What forms held when their login or the app ended, or something else cut them off, until they are opened again. */
const drafts = createStore<Drafts>()(() => ({}));

/** Whether a form holds no text, no file and no choice. */
const isEmpty = (value: unknown): boolean =>
  value && typeof value === 'object' ? Object.values(value).every(isEmpty) : !value;

/** A notification may open a form once more above itself: one that was not begun leaves what the other holds. */
const withForm = (held: Drafts, read: ReadForm) => {
  const form = read();
  if (!form) return held;
  const [key, draft] = form;
  return held[key] && isEmpty(draft.values) ? held : { ...held, [key]: draft };
};
const readDrafts = () => [...open].reduce(withForm, drafts.getState());
const keepDrafts = keepForSameUser('drafts', readDrafts, (held) => drafts.setState(held));
emptyAtLoginEnd(drafts);

/**
 * What a form held when the login or the app ended beneath it, or it was cut off, for the same user to go on with. The
 * key names the form and what it is about. Whoever begins with this goes on with `useKeepDraft`.
 */
export const useFoundDraft = <Values>(key: string) =>
  useState(() => drafts.getState()[key]?.values as Values | undefined)[0];

interface FormWork {
  /** A file is on its way that `read` knows nothing of: the user will be told to add it again. */
  isAdding?: boolean;
  /** The values are on their way to the service, and whoever sends them sees to it that they arrive. */
  isSending?: boolean;
  /** The screen beneath a form that stands in a sheet. */
  beneath?: ScreenNavigation;
  /** Given where `read` asks a form whose fields alone are drawn anew as they change. */
  form?: { subscribe(changes: { formState: { values: true }; callback: () => void }): () => void };
}

/**
 * Keeps what a form holds when the login or the app ends beneath it, or a notification or another role cuts it off; who
 * leaves the form gives it up. `read` answers plain data, and undefined while there is nothing to keep. The function that
 * this returns has to be called when the values are sent, unless the form closes at once.
 */
export function useKeepDraft(
  key: string,
  read: () => unknown,
  { isAdding = false, isSending = false, beneath, form }: FormWork = {},
) {
  const readForm = usePersistFn<[], ReturnType<ReadForm>>(() => {
    const values = read();
    return values === undefined ? undefined : [key, { values, isShort: isAdding }];
  });
  const forget = useCallback(() => {
    open.delete(readForm);
    keepDrafts();
  }, [readForm]);
  const isCutOff = useIsCutOff(beneath);
  const end = usePersistFn(() => {
    if (open.has(readForm) && !isSending && isCutOff()) drafts.setState((held) => withForm(held, readForm));
    forget();
  });
  useEffect(() => {
    if (drafts.getState()[key]?.isShort) tellLostFiles();
    drafts.setState((all) => omit(all, [key]), true);
    open.add(readForm);
  }, [key, readForm]);
  useEffect(() => end, [end]);
  // Work goes on behind another app, and a form that was sent there is emptied.
  useEffect(keepDrafts);
  useEffect(() => form?.subscribe({ formState: { values: true }, callback: keepDrafts }), [form]);
  return forget;
}
