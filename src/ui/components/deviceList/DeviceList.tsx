/*
 * Draws a titled card whose header press toggles a two-column list, mounted only while unfolded.
 */
import { type ReactNode, useState } from 'react';
import { FlatList, type FlatListProps, Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { VortaEmpty } from '../empty/VortaEmpty';
import { Icon } from '../icon/Icon';
import { Text } from '../text/Text';

/**
 * Callers may override scrolling and the empty view, which are set before the spread; the column
 * count, list class and renderItem are set after it and stay fixed, while className goes to the
 * card.
 */
export interface DeviceListProps<Item> extends Omit<FlatListProps<Item>, 'renderItem'> {
  title?: string;
  /**
   * Read at the first drawing only; later changes do not fold or unfold the card.
   */
  defaultExpanded?: boolean;
  /**
   * Its output sits in a half-width cell of fixed proportions.
   */
  render: (item: Item, index: number) => ReactNode;
}

/** A card that unfolds into two columns of tiles. */
export function DeviceList<Item>({
  title,
  defaultExpanded = false,
  render,
  className,
  ...list
}: DeviceListProps<Item>) {
  const [isExpanded, setExpanded] = useState(defaultExpanded);
  return (
    <View className={cn('rounded-lg bg-white px-3', className)}>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        className="h-11 flex-row items-center justify-between"
        onPress={() => setExpanded(!isExpanded)}
      >
        <Text className="text-sm font-medium">{title}</Text>
        <Icon name={isExpanded ? 'vorta-arrow-up-1' : 'vorta-arrow-down'} />
      </Pressable>
      {isExpanded && (
        <FlatList
          scrollEnabled={false}
          ListEmptyComponent={<VortaEmpty size="sm" emptyTitle="暂无设备" className="mt-0 pb-4" />}
          {...list}
          numColumns={2}
          className="-mx-1 pb-2"
          renderItem={({ item, index }) => (
            <View className="aspect-[2.46] w-1/2 p-1">{render(item, index)}</View>
          )}
        />
      )}
    </View>
  );
}
