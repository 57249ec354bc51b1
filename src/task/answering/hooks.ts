import { useMemo } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import type { StoreApi } from 'zustand/vanilla';
import type { AnswerMark, ItemId } from './createAnswers';
import { submits } from './submits';

/** What `createAnswers` has made. */
export interface Marked {
  marks: StoreApi<Record<string, AnswerMark>>;
}

/** "unsaved" when the answer of an item could not be saved, "again" while that is tried once more. */
export const useUnsaved = ({ marks }: Marked, id: ItemId) =>
  useStore(marks, ({ [String(id)]: mark }) => {
    if (!mark?.isUnsaved) return undefined;
    return mark.isSending ? 'again' : 'unsaved';
  });

/**
 * The ids of the items whose answers could not be saved. Lists and counts take them for open: who saw them done would
 * leave without them.
 */
export const useUnsavedIds = ({ marks }: Marked): ReadonlySet<string> => {
  const ids = useStore(
    marks,
    useShallow((all) => Object.keys(all).filter((id) => all[id]?.isUnsaved)),
  );
  return useMemo(() => new Set(ids), [ids]);
};

/** How many photos of an item are on their way. */
export const useArriving = ({ marks }: Marked, id: ItemId) =>
  useStore(marks, ({ [String(id)]: mark }) => mark?.arriving ?? 0);

/** Whether a submit is under way, whoever has started it. */
export const useIsSubmitting = (key: string) => useStore(submits, (all) => !!all[key]?.running);

/** Whether one of the submits is under way whose keys begin with `prefix`. */
export const useIsAnySubmitting = (prefix: string) =>
  useStore(submits, (all) =>
    Object.entries(all).some(([key, { running }]) => !!running && key.startsWith(prefix)),
  );

/** Whether a submit is under way, or was sent without a reply: what it takes along is locked meanwhile. */
export const useIsLocked = (key: string) => useStore(submits, (all) => key in all);

/** Whether a submit was sent without a reply, and is not being sent again. */
export const useIsInDoubt = (key: string) => useStore(submits, (all) => key in all && !all[key]?.running);
