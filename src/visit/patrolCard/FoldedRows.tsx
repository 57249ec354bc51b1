import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FoldedList } from '@/components/FoldedList';

interface FoldedRowsProps<Item> {
  items: readonly Item[];
  renderRow: (item: Item) => ReactNode;
}

/** The tasks of a shop that its card holds; the first ones until the user asks for all. */
export const FoldedRows = <Item extends { id: string | number }>({
  items,
  renderRow,
}: FoldedRowsProps<Item>) => (
  <View className="gap-2 pt-3">
    <FoldedList label="展开全部">
      {items.map((item) => (
        <View key={item.id} className="flex-row items-center gap-2 rounded-lg bg-panel px-2 py-2.5">
          {renderRow(item)}
        </View>
      ))}
    </FoldedList>
  </View>
);
