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

export const useShopHomeInfo = (params: { shopId?: Id }) =>
  useQuery({
    queryKey: ['shop_home_data', params],
    queryFn: () => orNull(http.get<ShopHomeData | undefined>(vortaPaths.SHOP_HOME_DATA, { params })),
  });
