/*
 * Gives components one hook over the stores that each keep a picked shop. Every store is wrapped
 * in the same three functions: subscribe, read the id, write a shop. The hook looks up the wrapper
 * for its target, hands the first two functions to React and returns the third as `pick`, so a
 * write comes back to the component through the store's own subscription.
 */
import { useSyncExternalStore } from 'react';
import type { StoreApi } from 'zustand';
import { useRectification } from '@/disinfection/stores/useRectification';
import { applyShop } from '@/shell/roles/serviceReplies';
import type { ShopInfoItem } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import type { ShopSelectionTarget } from '@/task/shopStores/shopSelectionTarget';
import { useAlarmShop, useReportStore, useTaskStore, useWeekTaskShop } from '@/task/shopStores/shopStores';

/** Where a picked shop goes, whatever store keeps it. */
const place = <State>(
  store: StoreApi<State>,
  read: (state: State) => ShopInfoItem | null | undefined,
  write: (state: State, shop: ShopInfoItem) => void,
) => ({
  subscribe: store.subscribe,
  // The snapshot is the id and not the shop object, so a store change that leaves the id alone
  // causes no new render. With no shop picked it is undefined.
  readId: () => read(store.getState())?.shopId,
  write: (shop: ShopInfoItem) => write(store.getState(), shop),
});

const ownShop = (store: typeof useReportStore) =>
  place(
    store,
    ({ shopInfo }) => shopInfo,
    (state, shop) => state.setShopInfo(shop),
  );

const places: Record<ShopSelectionTarget, ReturnType<typeof place>> = {
  rect: place(
    useRectification,
    ({ shopIds }) => shopIds[0],
    (state, shop) => state.setShopIds(shop),
  ),
  task: ownShop(useTaskStore),
  report: ownShop(useReportStore),
  alarm: ownShop(useAlarmShop),
  weekTask: ownShop(useWeekTaskShop),
};

/**
 * Reads from the auth store like the rest, but writes through `applyShop` and leaves the passed
 * state unused.
 */
const appWide = place(
  useAuth,
  ({ currentShopInfo }) => currentShopInfo,
  (_state, shop) => applyShop(shop),
);

/** The id of the shop picked last for a target, and how to pick another; without a target, of the whole app. */
export const usePickedShop = (target?: ShopSelectionTarget) => {
  const { subscribe, readId, write } = (target && places[target]) ?? appWide;
  return { pickedId: useSyncExternalStore(subscribe, readId), pick: write };
};
