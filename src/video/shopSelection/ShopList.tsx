/*
 * Lists shops from one query and narrows them by the search text on the phone. The camera filter
 * goes to the service as a parameter. Loading and a failed load replace the list.
 */
import { useMemo } from 'react';
import { FlatList } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/ui/components/loading/Loading';
import { useListStart } from '@/ui/hooks/useListStart';
import { useShops, type VideoShopItem } from '../queries';
import { ShopListItem } from './ShopListItem';
import { entryMatches } from './shopEntries';

/**
 * `Entry` is the row type, so the flat list and the organisation tree can share these props while
 * each hands its own kind of shop to `onShopClick`.
 */
export interface ShopChoiceProps<Entry> {
  /** Only shops with cameras. */
  checked: boolean;
  searchVal: string;
  onShopClick: (shop: Entry) => void;
}

/** All shops whose cameras the user may watch. */
export function ShopList({ checked, searchVal, onShopClick }: ShopChoiceProps<VideoShopItem>) {
  // Switching the filter changes both the key and the parameters; a new search text changes the
  // key alone.
  const { data, isLoading, isLoadingError, isFetching, refetch } = useShops({
    queryKey: ['shops', checked, searchVal],
    params: checked ? { bindCameraStatus: 1 } : {},
  });
  // While there is no data this stays undefined, which the list draws as no rows.
  const shops = useMemo(() => data?.filter(entryMatches(searchVal)), [data, searchVal]);
  const list = useListStart([checked, searchVal].join());
  if (isLoading) return <Loading className="flex-1 justify-center" />;
  // Covers a load that failed before there was data; a later failed refresh leaves the shops on
  // view.
  if (isLoadingError) return <LoadFailure reason="门店加载失败" isLoading={isFetching} onReload={refetch} />;
  return (
    <FlatList
      ref={list}
      data={shops}
      keyExtractor={({ shopId }) => String(shopId)}
      keyboardShouldPersistTaps="handled"
      removeClippedSubviews
      renderItem={({ item }) => (
        <ShopListItem
          name={`${item.shopId} ${item.shopName ?? ''}`}
          showCameraIcon={!!item.hikvisionStoreId}
          onPress={() => onShopClick(item)}
        />
      )}
    />
  );
}
