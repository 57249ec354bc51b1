import { create } from 'zustand';
import type { ServiceId } from '@/task/types';
import type { ValidityDtoStatus } from '@/task/vocabulary/taskConfigEnums';

/** A product of the open expiry worksheet. */
export interface ReorganizeItem {
  productName: string;
  used: boolean;
  status?: ValidityDtoStatus;
  taskItemId: ServiceId;
  categoryId?: ServiceId;
}

interface Reorganize {
  items: ReorganizeItem[];
  urls: string[];
  setItems(items: ReorganizeItem[]): void;
  /** Adds to the list. */
  setUrls(urls: string[]): void;
  clear(): void;
}

/** The products that a scan can match. */
export const useReorganize = create<Reorganize>()((set) => ({
  items: [],
  urls: [],
  setItems: (items) => set({ items }),
  setUrls: (urls) => set((state) => ({ urls: [...state.urls, ...urls] })),
  clear: () => set({ items: [], urls: [] }),
}));
