import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import type { ShopInfoItem } from '@/shell/stores/types';
import type { DisinfectionType } from '../disinfectionEnums';

interface RectificationState {
  disinfectionType?: DisinfectionType;
  keyWord: string;
  /** One shop at most. */
  shopIds: ShopInfoItem[];
  setDisinfectionType(type?: DisinfectionType): void;
  setKeyWord(keyWord: string): void;
  setShopIds(shop?: ShopInfoItem): void;
  /** Clears all but the shop. */
  reset(): void;
}

/** What the user has chosen to narrow the issues of disinfection reports, also what is not applied yet. */
export const useRectification = create<RectificationState>()((set) => ({
  disinfectionType: undefined,
  keyWord: '',
  shopIds: [],
  setDisinfectionType: (disinfectionType) => set({ disinfectionType }),
  setKeyWord: (keyWord) => set({ keyWord }),
  setShopIds: (shop) => set({ shopIds: shop ? [shop] : [] }),
  reset: () => set({ disinfectionType: undefined, keyWord: '' }),
}));
emptyAtLoginEnd(useRectification);
