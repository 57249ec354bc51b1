import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';

interface TrackerState {
  /** The user has accepted the confidentiality agreement during this visit of the video shops. */
  isSignaled: boolean;
  /** The user has seen during this visit that watching is recorded. */
  confirmed: boolean;
  signal(): void;
  confirm(): void;
  /** Has both asked for again. */
  destroy(): void;
}

export const useTrackerStore = create<TrackerState>()((set) => ({
  isSignaled: false,
  confirmed: false,
  signal: () => set({ isSignaled: true }),
  confirm: () => set({ confirmed: true }),
  destroy: () => set({ isSignaled: false, confirmed: false }),
}));
emptyAtLoginEnd(useTrackerStore);
