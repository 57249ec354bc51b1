/*
 * Reads the shop's counts through useGet; every count is optional, so a caller must supply its own
 * fallback for a missing one.
 */
import type { Id } from '../http/types';
import { useGet } from '../http/useGet';
import { vortaPaths } from '../http/vortaPaths';

interface ShopHomeData {
  deviceCount?: number;
  facilityCount?: number;
  shopOrderCount?: number;
  auditCount?: number;
}

/** The home screen's counts. */
export const shopHomeKey = 'shop_home_data';

export const useShopHomeInfo = (params: { shopId?: Id }) =>
  useGet<ShopHomeData>(shopHomeKey, vortaPaths.SHOP_HOME_DATA, params);
