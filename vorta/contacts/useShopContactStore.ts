import { create } from 'zustand';
import type { Id } from '../http/types';

export interface ShopContactRecord {
  id: Id;
  shopContact?: string;
  shopContactMobile?: string;
}

interface ShopContactState {
  shopContactInfo?: ShopContactRecord;
  setShopContactInfo(record?: ShopContactRecord): void;
}

/** The contact that was picked for the repair request beneath the list. */
export const useShopContactStore = create<ShopContactState>()((set) => ({
  shopContactInfo: undefined,
  setShopContactInfo: (shopContactInfo) => set({ shopContactInfo }),
}));
