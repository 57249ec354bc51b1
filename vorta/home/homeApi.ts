import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { vortaPaths } from '../http/vortaPaths';

interface ShopHomeData {
  deviceCount?: number;
  facilityCount?: number;
  shopOrderCount?: number;
  auditCount?: number;
}

/** How much there is of what the home counts. */
export const shopHomeKey = 'shop_home_data';

export const useShopHomeInfo = (params: { shopId?: Id }) =>
  useQuery({
    queryKey: [shopHomeKey, params],
    queryFn: () => orNull(http.get<ShopHomeData | undefined>(vortaPaths.SHOP_HOME_DATA, { params })),
  });
