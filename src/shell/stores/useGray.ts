import { create } from 'zustand';
import { emptyAtLoginEnd } from '../loginEnd';

interface GrayState {
  isGrayUser: boolean;
  isGrayShop: boolean;
  setIsGrayUser(flag: boolean): void;
  setIsGrayShop(flag: boolean): void;
}

/** Whether this user or shop works with the task service, too. */
export const useGray = create<GrayState>()((set) => ({
  isGrayUser: false,
  isGrayShop: false,
  setIsGrayUser: (isGrayUser) => set({ isGrayUser }),
  setIsGrayShop: (isGrayShop) => set({ isGrayShop }),
}));
emptyAtLoginEnd(useGray);
