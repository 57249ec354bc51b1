import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import type { ShopInfoItem } from '@/shell/stores/types';

interface ShopStore {
  shopInfo: ShopInfoItem | null;
  setShopInfo(shop: ShopInfoItem | null): void;
}

/** The shop by which a feature filters, apart from the one for which the user acts. */
export const createShopStore = () => {
  const useShopStore = create<ShopStore>()((set) => ({
    shopInfo: null,
    setShopInfo: (shopInfo) => set({ shopInfo }),
  }));
  emptyAtLoginEnd(useShopStore);
  return useShopStore;
};

/** Of the disinfection reports. */
export const useReportStore = createShopStore();
/** Of the diagnosis alarms. */
export const useAlarmShop = createShopStore();
/** Of the week's tasks. */
export const useWeekTaskShop = createShopStore();
/** Of a disinfection company's tasks. */
export const useTaskStore = createShopStore();
