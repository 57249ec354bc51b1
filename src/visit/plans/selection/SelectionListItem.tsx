import { memo } from 'react';
import { Pressable } from 'react-native';
import type { ServiceId } from '@/task/types';
import { Text } from '@/ui/components/text/Text';

export interface PickItem {
  label: string;
  value: ServiceId;
}

interface SelectionListItemProps {
  item: PickItem;
  onPress: (item: PickItem) => void;
}

export const SelectionListItem = memo(function SelectionListItem({ item, onPress }: SelectionListItemProps) {
  return (
    <Pressable
      role="button"
      className="w-full border-b border-track p-4 active:bg-accent"
      onPress={() => onPress(item)}
    >
      <Text className="text-lg text-black">{item.label}</Text>
    </Pressable>
  );
});
