import { type ReactNode, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface FoldedRowsProps<Item> {
  items: readonly Item[];
  renderRow: (item: Item) => ReactNode;
}

const shownWhileCollapsed = 2;

/** The tasks of a shop that its card holds; the first ones until the user asks for all. */
export function FoldedRows<Item extends { id: string | number }>({
  items,
  renderRow,
}: FoldedRowsProps<Item>) {
  const [isCollapsed, setCollapsed] = useState(true);
  const shown = isCollapsed ? items.slice(0, shownWhileCollapsed) : items;
  return (
    <View className="gap-2 pt-3">
      {shown.map((item) => (
        <View key={item.id} className="flex-row items-center gap-2 rounded-lg bg-panel px-2 py-2.5">
          {renderRow(item)}
        </View>
      ))}
      {items.length > shownWhileCollapsed && (
        <Pressable
          role="button"
          hitSlop={8}
          className="flex-row items-center justify-center gap-1 py-1 active:opacity-60"
          onPress={() => setCollapsed(!isCollapsed)}
        >
          <Text className="text-sm text-muted-foreground">{isCollapsed ? '展开全部' : '收起'}</Text>
          <Icon name={isCollapsed ? 'arrowDown' : 'arrowUp'} className="size-3 stroke-muted-foreground" />
        </Pressable>
      )}
    </View>
  );
}
