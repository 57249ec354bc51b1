import { create } from 'zustand';

interface PhotoState {
  /** Changes with every capture that is deleted from its preview. */
  isRemove: boolean;
  setRemoveStatus(): void;
}

export const usePhoto = create<PhotoState>()((set) => ({
  isRemove: false,
  setRemoveStatus: () => set(({ isRemove }) => ({ isRemove: !isRemove })),
}));
