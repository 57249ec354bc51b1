import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';

interface SolidCheck {
  /** A number, or a numeric text once it is loaded. */
  threshold?: number | string;
  blockPureColorSwitch?: boolean;
}

interface SolidCheckState extends SolidCheck {
  updateState(check: SolidCheck): void;
}

/** Whether the camera refuses photos of a single colour, and how strictly. */
export const useSolidCheckInfo = create<SolidCheckState>()((set) => ({
  threshold: 0.13,
  blockPureColorSwitch: false,
  updateState: ({ threshold, blockPureColorSwitch }) => set({ threshold, blockPureColorSwitch }),
}));
emptyAtLoginEnd(useSolidCheckInfo);
