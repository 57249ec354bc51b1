/*
 * Puts the picked shop into the filters of both the task centre and its history, then calls
 * `onConfirm`.
 */
import { useCallback } from 'react';
import { ShopList } from '@/home/shopPicker/ShopList';
import type { ShopInfoItem } from '@/shell/stores/types';
import { useTaskCenterFilter, useTaskHistoryFilter } from './filterStores';

/** Chooses the shop whose self-checks are listed. */
export function FilterShopList({ onConfirm }: { onConfirm: () => void }) {
  const shopId = useTaskCenterFilter((state) => state.shopId);
  const pick = useCallback(
    (shop: ShopInfoItem) => {
      useTaskHistoryFilter.getState().setShopId({ shopId: shop.shopId });
      useTaskCenterFilter.getState().setShopId({ shopId: shop.shopId });
      // Only the task centre store gets the name, because the chips read it there. A missing name
      // becomes empty, which still marks the chip as active.
      useTaskCenterFilter.getState().setShopName({ shopName: shop.shopName ?? '' });
      // Comes last, so the caller already finds the new shop in both stores.
      onConfirm();
    },
    [onConfirm],
  );
  return <ShopList ignoresCase pickedId={shopId} onPick={pick} />;
}
