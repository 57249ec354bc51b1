import { noop } from 'es-toolkit';
import { create } from 'zustand';
import { notePending } from '../pendingAnswers';

/** How many photos of each check item are on their way, by the item's id: its row may be drawn anew meanwhile. */
const useCounts = create<Record<number, number>>()(() => ({}));

export const useArrivingPhotos = (itemId: number) => useCounts((counts) => counts[itemId] ?? 0);

/** Shows photos of an item as on their way for as long as `work` adds them. */
export const showArriving = async (itemId: number, count: number, work: Promise<unknown>) => {
  const add = (more: number) => useCounts.setState((counts) => ({ [itemId]: (counts[itemId] ?? 0) + more }));
  add(count);
  // The user has heard of a failure.
  await notePending(work).catch(noop);
  add(-count);
};
