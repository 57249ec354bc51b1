import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useAuth } from '@/shell/stores/useAuth';
import { useShopId } from '@/shell/stores/useShopId';
import { useTaskCenterFilter } from './filterStores';

/** They share their filters. */
const screens: readonly string[] = ['ShopTaskCenter', 'HistorySelfTask'];

/**
 * Filters by the shop for which the user acts, until the last screen with these filters is left. With `goesOn` the
 * filters of a screen beneath stay as they are.
 */
export function useCurrentShop(goesOn = false) {
  const shopId = useShopId() ?? '';
  const shopName = useAuth((state) => state.currentShopInfo?.shopName ?? '');
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const filters = useTaskCenterFilter.getState();
    if (goesOn && filters.shopId) return;
    filters.clear();
    filters.setShopId({ shopId });
    filters.setShopName({ shopName });
  }, [shopId, shopName, goesOn]);
  useLayoutEffect(
    () => () => {
      // A message may have opened the task centre over another one, whose list goes on with the same filters.
      const isNeeded = navigation.getState()?.routes.some(({ name }) => screens.includes(name));
      if (!isNeeded) useTaskCenterFilter.getState().clear();
    },
    [navigation],
  );
}
