/*
 * Adapts the worksheets of a task to the general WorksheetRail, which knows only ids, names, dots
 * and marks. A selection comes back as an id and is turned into its worksheet again before the
 * parent hears of it. The memo helps only while the parent passes the same worksheets array and
 * the same onSelect.
 */
import { memo } from 'react';
import { View } from 'react-native';
import Animated, { Easing, FadeInLeft } from 'react-native-reanimated';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import type { StrategyTaskStatus } from '@/task/vocabulary/strategyTaskEnums';
import { WorksheetRail } from '@/task/worksheet/WorksheetRail';
import { Text } from '@/ui/components/text/Text';
import type { StrategyWorksheet } from '../task/records';
import { dotOf, type OperateStatus } from './modes';

/**
 * Built once outside the component, so each drawing passes the same animation.
 */
const appearing = FadeInLeft.duration(500).easing(Easing.ease);

const overdueMark = (
  <View className="self-end rounded-full bg-success px-1.5">
    <Text className="text-[10px] leading-4 text-white">可逾期</Text>
  </View>
);

interface StrategyWorksheetRailProps {
  worksheets: StrategyWorksheet[];
  active?: StrategyWorksheet;
  mode?: OperateStatus;
  taskStatus?: StrategyTaskStatus;
  /** What is kept free under the last one. */
  spaceBelow: number;
  onSelect: (worksheet: StrategyWorksheet) => void;
}

/** The worksheets of a task with how far each has come. */
export const StrategyWorksheetRail = memo(function StrategyWorksheetRail({
  worksheets,
  active,
  mode,
  taskStatus,
  spaceBelow,
  onSelect,
}: StrategyWorksheetRailProps) {
  // Only shop staff see the overdue mark; other roles get none, even on a worksheet that supports
  // it.
  const { isShopStaff } = useRoleKinds();
  return (
    <Animated.View entering={appearing} className="flex-1 bg-muted">
      <WorksheetRail
        worksheets={worksheets.map((worksheet) => ({
          id: worksheet.id,
          name: worksheet.name,
          dot: dotOf(worksheet, mode, taskStatus),
          mark: worksheet.supportOverdue && isShopStaff && overdueMark,
        }))}
        activeId={active?.id}
        activeNameClassName="text-primary"
        spaceBelow={spaceBelow}
        onSelect={(id) => {
          // An id that is not among the current worksheets is dropped, so onSelect receives a
          // worksheet whenever it is called.
          const worksheet = worksheets.find((each) => each.id === id);
          if (worksheet) onSelect(worksheet);
        }}
      />
    </Animated.View>
  );
});
