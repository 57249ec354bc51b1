/*
 * Loads the system configuration once there is a user, and the gray flag once there is a shop as
 * well. Both are fetched again when the app returns to the foreground, and effects hand the
 * answers on to keepConfig and useGray.
 */
import { useEffect } from 'react';
import { useAuth } from '../stores/useAuth';
import { useGray } from '../stores/useGray';
import { useShopId } from '../stores/useShopId';
import { keepConfig } from './knownConfig';
import { useGrayShop, useSystemConfig } from './queries';
import { useRefetchOnReturn } from './useRefetchOnReturn';

/** Keeps the system configuration, and whether this user and shop get the newer variants of features. */
export const useGlobalConfig = () => {
  const hasUser = useAuth((state) => Boolean(state.user));
  const userId = useAuth((state) => state.user?.shUserId);
  const shopId = useShopId();
  const hasShop = hasUser && Boolean(shopId);

  const { data: entries, refetch } = useSystemConfig({ enabled: hasUser });
  const { data: shop, refetch: refetchShop } = useGrayShop({
    params: { shopId },
    queryKey: ['grayShop', shopId],
    enabled: hasShop,
  });
  useRefetchOnReturn(refetch, hasUser);
  useRefetchOnReturn(refetchShop, hasShop);

  useEffect(() => {
    // Depends on userId too, so the same entries are handed over again when the user changes.
    if (entries) keepConfig(entries, userId);
  }, [entries, userId]);

  useEffect(() => {
    // Only an answer sets the flag, and one without data counts as false.
    if (shop) useGray.getState().setIsGrayShop(Boolean(shop.data));
  }, [shop]);
};
