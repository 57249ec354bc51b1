/*
 * Shows the options of one filter with a tick and hands the choice back through callbacks. The
 * ticked option is the last one tapped or, before any tap, the one in the task centre store. Taps
 * stay in local state and the panel never writes to the store, so storing or clearing a choice is
 * left to `onConfirm` and `onReset`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionSheetListItem } from '@/ui/components/actionSheet/ActionSheetListItem';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { useTaskCenterFilter } from './filterStores';
import type { FilterOption } from './filterTables';

interface FilterPanelProps {
  type: 'type' | 'status';
  list: readonly FilterOption[];
  onReset: () => void;
  /** Given the option that was tapped since the panel opened, or null. */
  onConfirm: (option: FilterOption | null) => void;
}

/** Chooses one option of a filter; nothing changes before the user confirms. */
export function FilterPanel({ type, list, onReset, onConfirm }: FilterPanelProps) {
  const stored = useTaskCenterFilter((state) => (type === 'type' ? state.taskType : state.taskStatus));
  const [tapped, setTapped] = useState<FilterOption | null>(null);
  // With "DAY" stored and the week option tapped, this is "WEEK". While nothing is stored or
  // tapped it is empty, which matches no option of the tables, so none is ticked.
  const chosen = tapped?.value ?? stored;
  return (
    <>
      {list.map((option) => (
        <ActionSheetListItem
          key={option.value}
          name={option.label}
          checked={option.value === chosen}
          className="h-[60px] py-0"
          textClassName="text-base font-normal"
          onPress={() => setTapped(option)}
        />
      ))}
      <View className="h-[60px] flex-row items-center gap-3 px-4">
        <Button variant="outline" size="sm" className="h-11 flex-1" onPress={onReset}>
          <Text>重置</Text>
        </Button>
        <Button size="sm" className="h-11 flex-1" onPress={() => onConfirm(tapped)}>
          <Text>确认</Text>
        </Button>
      </View>
    </>
  );
}
