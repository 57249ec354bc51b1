import { create } from 'zustand';
import type { Position } from '@/platform/location/types';

interface LocationState {
  /** Where the phone was last found; none at first. */
  location?: Position;
  setLocation(location: Position): void;
}

export const useLocation = create<LocationState>()((set) => ({
  location: undefined,
  setLocation: (location) => set({ location }),
}));
