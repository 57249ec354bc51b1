import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useTaskCenterFilter } from './filterStores';
import { type Filter, type FilterOption, taskStatusMap, taskTypeMap } from './filterTables';

/** What is chosen in words, by the chip that shows it; a filter without a choice has none. */
const useChoices = (): Record<Filter, string | undefined> => {
  const { taskType, taskStatus, shopId, shopName } = useTaskCenterFilter();
  return {
    TaskType: taskType ? (taskTypeMap[taskType] ?? '') : undefined,
    TaskStatus: taskStatus ? (taskStatusMap[taskStatus] ?? '') : undefined,
    ShopList: shopId ? shopName : undefined,
  };
};

interface FilterSelectionProps {
  itemList: readonly FilterOption<Filter>[];
  onClick: (item: FilterOption<Filter>) => void;
  className?: string;
}

/** The chips that show the filters and open their panels. */
export function FilterSelection({ itemList, onClick, className }: FilterSelectionProps) {
  const choices = useChoices();
  return (
    <View className={cn('flex-1 flex-row gap-1.5', className)}>
      {itemList.map((item) => {
        const choice = choices[item.value];
        const isActive = choice !== undefined;
        return (
          <Pressable
            key={item.value}
            role="button"
            hitSlop={{ top: 6, bottom: 6 }}
            className={cn(
              // Beside the days of the history a small phone has just room for the longest state.
              'h-8 flex-1 flex-row items-center justify-center gap-0.5 rounded-md border border-transparent bg-muted px-1',
              isActive && 'border-primary bg-white',
              'active:opacity-60',
            )}
            onPress={() => onClick(item)}
          >
            <Text
              numberOfLines={1}
              className={cn('shrink text-xs text-muted-foreground', isActive && 'text-primary')}
            >
              {isActive ? choice : item.label}
            </Text>
            <Icon name="arrowDown" className="size-2 stroke-placeholder" />
          </Pressable>
        );
      })}
    </View>
  );
}
