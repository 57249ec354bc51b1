import dayjs from 'dayjs';
import { create } from 'zustand';
import { onLoginEnd } from '@/shell/loginEnd';
import { useShopId } from '@/shell/stores/useShopId';
import { useQueryTotalQuantity } from '../../api/shopApi';

interface EstimatedRevenueState {
  /** The takings of the day, once they are known. */
  estimatedRevenue?: number;
  /** When they were counted. */
  dateUpdateTime?: string;
  setEstimatedRevenue(revenue?: number, updateTime?: string): void;
  /** Counts from opening to closing; otherwise from midnight to midnight. */
  businessDay: boolean;
  setBusinessDay(businessDay: boolean): void;
}

/** Which day's takings the user looks at, and how high they are. */
export const useEstimatedRevenue = create<EstimatedRevenueState>()((set) => ({
  dateUpdateTime: dayjs().format('YYYY-MM-DD'),
  setEstimatedRevenue: (estimatedRevenue, dateUpdateTime) => set({ estimatedRevenue, dateUpdateTime }),
  businessDay: true,
  setBusinessDay: (businessDay) => set({ businessDay }),
}));
onLoginEnd(() => useEstimatedRevenue.getState().setEstimatedRevenue());

/** The takings of the current shop on that day. */
export const useTakings = () => {
  const shopId = useShopId();
  const businessDay = useEstimatedRevenue((state) => state.businessDay);
  const { data } = useQueryTotalQuantity({
    queryKey: ['total_quantity', shopId, businessDay],
    params: { shopCode: shopId ?? '', businessDay },
    enabled: !!shopId,
    meta: { holdsForTheDay: true },
  });
  return data ?? {};
};
