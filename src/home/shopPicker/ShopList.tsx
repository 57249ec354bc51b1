/*
 * Lists the shops of the user's role under a search box and hands the chosen one to `onPick`.
 * Typed text reaches `keyword` through a debounce, `matching` narrows the loaded shops by it, and
 * the list draws the result. The component keeps no pick of its own: the check mark comes from
 * `pickedId`.
 */
import { useCallback, useMemo, useState } from 'react';
import { FlatList, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useRoleShops } from '@/shell/login/useRoleShops';
import type { ShopInfoItem } from '@/shell/stores/types';
import { ActionSheetListItem } from '@/ui/components/actionSheet/ActionSheetListItem';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { KeywordBox } from '@/ui/components/tree/KeywordBox';
import useDebounce from '@/ui/hooks/useDebounce';
import { useListStart } from '@/ui/hooks/useListStart';

/**
 * Keeps the shops whose name or id contains the keyword. With `ignoresCase`, "ab" and "Lab 2" are
 * compared as "AB" and "LAB 2", which fits; without it, "LAB" would not find that shop.
 */
const matching = (shops: ShopInfoItem[], keyword: string, ignoresCase: boolean) => {
  if (!keyword) return shops;
  // The default lets a shop without a name be searched by its id instead of failing on undefined.
  const read = (text = '') => (ignoresCase ? text.toUpperCase() : text);
  const sought = read(keyword);
  return shops.filter(
    ({ shopId, shopName }) => read(shopName).includes(sought) || read(shopId).includes(sought),
  );
};

interface ShopListProps {
  /** Carries the check mark. */
  pickedId?: string;
  /**
   * Best given as a stable function: a new one renews `renderShop`, and the rows are drawn again.
   */
  onPick: (shop: ShopInfoItem) => void;
  /** The search takes capital and small letters for the same. */
  ignoresCase?: boolean;
}

/** The shops of the user's role, with a search. */
export function ShopList({ pickedId, onPick, ignoresCase = false }: ShopListProps) {
  const [keyword, setKeyword] = useState('');
  // Spares filtering a long list at each letter; the box itself shows the typed text at once.
  const searchSoon = useDebounce(setKeyword, 500, { leading: true });
  const { data = [], isLoading, isLoadingError, isFetching, refetch } = useRoleShops();
  const shops = useMemo(() => matching(data, keyword, ignoresCase), [data, keyword, ignoresCase]);
  const list = useListStart(keyword);
  const renderShop = useCallback(
    ({ item }: { item: ShopInfoItem }) => (
      <ActionSheetListItem
        showPrefix
        name={item.shopName ?? ''}
        value={item.shopId}
        checked={item.shopId === pickedId}
        onPress={() => onPick(item)}
      />
    ),
    [pickedId, onPick],
  );

  // Only the first load hides the search box. After a failure the box stays, and the message with
  // its reload button takes the place of the rows.
  if (isLoading) return <Loading className="flex-1 justify-center bg-white" />;
  return (
    <View className="flex-1 bg-white">
      <KeywordBox placeholder="请输入门店名称" onChangeText={searchSoon} />
      <FlatList
        ref={list}
        className="mt-2 flex-1"
        data={shops}
        keyExtractor={({ shopId }) => shopId}
        renderItem={renderShop}
        keyboardShouldPersistTaps="handled"
        contentContainerClassName="grow"
        ListEmptyComponent={
          isLoadingError ? (
            <LoadFailure reason="门店加载失败" isLoading={isFetching} onReload={refetch} />
          ) : (
            <Empty text="暂无数据" />
          )
        }
      />
    </View>
  );
}
