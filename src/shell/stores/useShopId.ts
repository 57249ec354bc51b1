import { useAuth } from './useAuth';

/** The id of the shop for which the user acts. */
export const useShopId = () => useAuth(({ currentShopInfo }) => currentShopInfo?.shopId);
