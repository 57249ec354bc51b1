/*
 * Draws a shop's devices or facilities in two ways: as expandable cards by category, and as a
 * two-column grid beneath a search field. Both draw their assets with the same tile and hand the
 * pressed asset to the caller. Neither list loads or filters: assets, text and loading state come
 * in as props, and `findByName` is there to narrow the assets by a case-sensitive part of the
 * name.
 */
import { FlatList, Pressable, RefreshControl, View } from 'react-native';
import { DeviceItem } from '@/ui/components/deviceList/DeviceItem';
import { DeviceList } from '@/ui/components/deviceList/DeviceList';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { SearchInput } from '@/ui/components/input/SearchInput';
import { Loading } from '@/ui/components/loading/Loading';
import { useListStart } from '@/ui/hooks/useListStart';
import type { MaterialCategory, ShopDevice } from './types';

/** Looks like a search field, and opens the screen that has one. */
export const SearchBar = ({ placeholder, onPress }: { placeholder: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={placeholder} className="px-4 py-3" onPress={onPress}>
    <View pointerEvents="none">
      <SearchInput editable={false} className="opacity-100" placeholder={placeholder} />
    </View>
  </Pressable>
);

const keyOf = ({ id }: ShopDevice) => String(id);

interface AssetProps {
  onPress: (asset: ShopDevice) => void;
}

/**
 * A plain function and not a component, so that both lists can call it from their render callbacks
 * with the caller's `onPress`.
 */
const tileOf = (asset: ShopDevice, onPress: AssetProps['onPress']) => (
  <DeviceItem
    pic={asset.pic}
    name={asset.name}
    badgeTitle={asset.inWarranty ? '质保中' : ''}
    onPress={() => onPress(asset)}
  />
);

/**
 * `isLoading` puts a spinner in place of the whole list, while `isRefreshing` only turns the one
 * of a pull. Without `onRefresh` the list cannot be pulled at all.
 */
interface CategoryListProps extends AssetProps {
  categories: readonly MaterialCategory[];
  emptyTitle: string;
  isLoading: boolean;
  isRefreshing?: boolean;
  onRefresh?: () => void;
}

/** The shop's devices or facilities, a card a category. */
export const CategoryList = ({
  categories,
  emptyTitle,
  isLoading,
  isRefreshing = false,
  onRefresh,
  onPress,
}: CategoryListProps) => {
  if (isLoading) return <Loading className="flex-1 justify-center" />;
  // A category brings its assets as `devices` or as `facility`. `??` passes over null and
  // undefined only, so an empty `devices` is taken as it is and `facility` is not looked at.
  return (
    <FlatList
      className="flex-1"
      contentContainerClassName="gap-3 px-4 pb-8"
      refreshControl={onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      data={categories}
      keyExtractor={({ categoryId }) => String(categoryId)}
      ListEmptyComponent={<VortaEmpty emptyTitle={emptyTitle} />}
      // Lists in a list: of a large card, too, only the tiles near the screen are drawn.
      renderItem={({ item: { categoryName, devices, facility } }) => (
        <DeviceList
          defaultExpanded
          title={categoryName}
          data={devices ?? facility ?? []}
          keyExtractor={keyOf}
          render={(asset) => tileOf(asset, onPress)}
        />
      )}
    />
  );
};

interface SearchListProps extends AssetProps {
  placeholder: string;
  emptyTitle: string;
  returnKeyType?: 'done';
  text: string;
  /**
   * The caller holds the text: it must pass the new one back as `text`, along with the assets that
   * match it.
   */
  onChangeText: (text: string) => void;
  /** Those whose name holds the text. */
  assets: readonly ShopDevice[];
  /**
   * Hides the results only. The search field stays mounted, so it keeps its focus and the user can
   * type while the assets load.
   */
  isLoading: boolean;
}

/** Finds devices or facilities by name, among those that are loaded. */
export const SearchList = ({
  placeholder,
  emptyTitle,
  returnKeyType,
  text,
  onChangeText,
  assets,
  isLoading,
  onPress,
}: SearchListProps) => {
  const list = useListStart(text);
  // Each tile has half the width by its own class, so an odd last one does not stretch: of five
  // assets the fifth fills the left half of the third row. With "handled", a tap on a tile counts
  // at once while the keyboard is open, instead of only closing it.
  return (
    <View className="flex-1 bg-panel">
      <View className="px-4 py-3">
        <SearchInput autoFocus {...{ placeholder, returnKeyType, onChangeText }} value={text} />
      </View>
      {isLoading ? (
        <Loading className="flex-1 justify-center" />
      ) : (
        <FlatList
          ref={list}
          data={assets}
          numColumns={2}
          keyExtractor={keyOf}
          keyboardShouldPersistTaps="handled"
          className="mx-4 mb-4 rounded-lg bg-white"
          contentContainerClassName="p-2"
          ListEmptyComponent={<VortaEmpty emptyTitle={emptyTitle} className="mt-10 pb-10" />}
          renderItem={({ item }) => (
            <View className="aspect-[2.46] w-1/2 p-1.5">{tileOf(item, onPress)}</View>
          )}
        />
      )}
    </View>
  );
};

/** An empty text finds all. */
export const findByName = <Asset extends { name?: string }>(
  assets: readonly Asset[] | null | undefined,
  text: string,
) => (assets ?? []).filter(({ name }) => !text || name?.includes(text));
