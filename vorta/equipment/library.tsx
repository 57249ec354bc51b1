/*
 * Lays out a library of devices as two lists side by side and provides the rows for both.
 * `CategoryPanel` keeps no selection: the caller passes complete list props, marks the chosen
 * category through `isSelected` and supplies the products that belong to it. A press on a category
 * gives back its id, from which the caller can choose the next products.
 */
import type { Ref } from 'react';
import { FlatList, type FlatListProps, Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { VortaEllipsis } from '@/ui/components/ellipsis/VortaEllipsis';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { VortaImage } from '@/ui/components/image/Image';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import type { Id } from '../http/types';
import type { LibraryDevice, MaterialCategory } from './types';

interface CategoryPanelProps<Category, Product> {
  categoryProps: FlatListProps<Category>;
  productListProps: FlatListProps<Product>;
  /**
   * Goes before `isEmpty`, so a library that is still loading is not announced as empty.
   */
  loading?: boolean;
  /**
   * Speaks of the panel as a whole: both columns give way to the empty notice. A single category
   * without products keeps the columns and shows the notice at the right.
   */
  isEmpty?: boolean;
  /** Scrolls the products. */
  productRef?: Ref<FlatList<Product>>;
}

/** Categories at the left, what the chosen one holds at the right. */
export function CategoryPanel<Category, Product>({
  categoryProps,
  productListProps,
  loading,
  isEmpty,
  productRef,
}: CategoryPanelProps<Category, Product>) {
  if (loading) return <Loading className="flex-1 justify-center" />;
  if (isEmpty) return <VortaEmpty />;
  // The widths are shared 1 to 3. The empty notice stands before the spread, so a
  // `ListEmptyComponent` among the caller's product props replaces it.
  return (
    <View className="flex-1 flex-row bg-white">
      <View className="flex-1 border-r border-track">
        <FlatList {...categoryProps} />
      </View>
      <View className="flex-3">
        <FlatList ref={productRef} ListEmptyComponent={<VortaEmpty />} {...productListProps} />
      </View>
    </View>
  );
}

interface CategoryItemProps {
  item: MaterialCategory<LibraryDevice>;
  isSelected: boolean;
  onPress: (id: Id) => void;
}

export const CategoryItem = ({ item, isSelected, onPress }: CategoryItemProps) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    className={cn('min-h-12 justify-center px-2 py-2', isSelected ? 'bg-primary/10' : 'bg-white')}
    onPress={() => onPress(item.categoryId)}
  >
    <Text className={cn('text-sm', isSelected && 'font-medium text-primary')}>{item.categoryName}</Text>
  </Pressable>
);

/**
 * The picture takes no touches, so a press on it reaches the row. A brand "A" with model "X1"
 * reads "A | 型号:X1"; with neither, "型号:-" is left, for an empty text as for a missing one.
 */
export const LibraryDeviceItem = ({ item, onPress }: { item: LibraryDevice; onPress: () => void }) => (
  <Pressable
    role="button"
    className="flex-row items-center gap-3 bg-white px-3 py-2 active:opacity-80"
    onPress={onPress}
  >
    <View pointerEvents="none">
      <VortaImage source={item.pic} showLoading={!!item.pic} radius="media" className="size-12" />
    </View>
    <View className="flex-1 gap-1">
      <VortaEllipsis content={item.name} direction="end" className="text-sm" />
      <Text className="text-xs text-muted-foreground">
        {`${item.brand ? `${item.brand} | ` : ''}型号:${item.model || '-'}`}
      </Text>
    </View>
  </Pressable>
);
