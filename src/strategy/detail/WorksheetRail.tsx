import { memo } from 'react';
import { View } from 'react-native';
import Animated, { Easing, FadeInLeft } from 'react-native-reanimated';
import { useAuth } from '@/shell/stores/useAuth';
import type { StrategyTaskStatus } from '@/task/vocabulary/strategyTaskEnums';
import { cn } from '@/ui/cn';
import { Sidebar } from '@/ui/components/sidebar/Sidebar';
import { Text } from '@/ui/components/text/Text';
import type { StrategyWorksheet } from '../task/records';
import { dotOf, type OperateStatus } from './modes';

const appearing = FadeInLeft.duration(500).easing(Easing.ease);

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
    <Animated.View entering={appearing} className="flex-1 bg-muted">
      <Sidebar
        options={worksheets.map((worksheet) => ({ value: worksheet.id, worksheet }))}
        activeValue={active?.id}
        onChange={(id) => {
          const worksheet = worksheets.find((each) => each.id === id);
          if (worksheet) onSelect(worksheet);
        }}
        showIndicator={false}
        className="w-full"
        itemClassName="bg-muted"
        activeItemClassName="bg-white"
        spaceBelow={spaceBelow}
        renderItem={({ worksheet }, isActive) => {
          const dot = dotOf(worksheet, mode, taskStatus);
          return (
            <View className="gap-1">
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
            </View>
          );
        }}
      />
    </Animated.View>
  );
});
