import { create } from 'zustand';
import { useShopId } from '@/shell/stores/useShopId';
import { useQueryTotalQuantity } from '../../api/shopApi';

interface RevenueChoice {
  /** Counts from opening to closing; otherwise from midnight to midnight. */
  businessDay: boolean;
  setBusinessDay(businessDay: boolean): void;
}

/** Which day's takings the user looks at. */
export const useEstimatedRevenue = create<RevenueChoice>()((set) => ({
  businessDay: true,
  setBusinessDay: (businessDay) => set({ businessDay }),
}));

/** The takings of the current shop on that day. */
export const useTakings = () => {
  const shopId = useShopId();
  const businessDay = useEstimatedRevenue((state) => state.businessDay);
  const { data } = useQueryTotalQuantity({
    queryKey: ['total_quantity', shopId, businessDay],
    params: { shopCode: shopId ?? '', businessDay },
    enabled: !!shopId,
  });
  return data ?? {};
};
