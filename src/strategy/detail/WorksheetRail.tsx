import { memo } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { isSameId } from '@/task/isSameId';
import type { StrategyTaskStatus } from '@/task/vocabulary/strategyTaskEnums';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import type { StrategyWorksheet } from '../task/records';
import { dotOf, type OperateStatus } from './modes';

interface WorksheetRailProps {
  worksheets: StrategyWorksheet[];
  active?: StrategyWorksheet;
  mode?: OperateStatus;
  taskStatus?: StrategyTaskStatus;
  /** What is kept free under the last one. */
  spaceBelow: number;
  onSelect: (worksheet: StrategyWorksheet) => void;
}

/** The worksheets of a task, to turn to one of them. */
export const WorksheetRail = memo(function WorksheetRail({
  worksheets,
  active,
  mode,
  taskStatus,
  spaceBelow,
  onSelect,
}: WorksheetRailProps) {
  const isShop = useAuth((state) => state.currentRole?.roleCategory === '2');
  return (
    <ScrollView
      className="flex-1 bg-muted"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: spaceBelow }}
    >
      <View role="tablist">
        {worksheets.map((worksheet) => {
          const isActive = isSameId(worksheet.id, active?.id);
          const dot = dotOf(worksheet, mode, taskStatus);
          return (
            <Pressable
              key={worksheet.id}
              role="tab"
              aria-selected={isActive}
              className={cn('min-h-14 justify-center gap-1 px-2 py-2', isActive && 'bg-white')}
              onPress={() => onSelect(worksheet)}
            >
              {worksheet.supportOverdue && isShop && (
                <View className="self-end rounded-full bg-success px-1.5">
                  <Text className="text-[10px] leading-4 text-white">可逾期</Text>
                </View>
              )}
              <View className="flex-row items-center gap-1.5">
                {dot && <View className={cn('size-1.5 rounded-full', dot)} />}
                <Text
                  className={cn(
                    'flex-1 text-sm leading-5 text-slate',
                    isActive && 'font-medium text-primary',
                  )}
                >
                  {worksheet.name}
                </Text>
              </View>
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
});
