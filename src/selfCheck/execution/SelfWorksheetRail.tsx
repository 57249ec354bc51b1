/*
 * Turns the task's worksheets into the rows of a rail and writes the chosen row back as the
 * selected index. That index is in the recognition store, where other parts of the screen read it
 * too.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { SelfWorksheet } from '@/task/types';
import { DataStatus } from '@/task/vocabulary/taskConfigEnums';
import { WorksheetRail } from '@/task/worksheet/WorksheetRail';
import { Text } from '@/ui/components/text/Text';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useSelfStore } from '../useSelfStore';

/**
 * The reviewed status is tested first, so it wins over `submitted`.
 */
const dotOf = ({ status, submitted }: SelfWorksheet) => {
  if (status === DataStatus.Reviewed) return 'bg-required';
  return submitted ? 'bg-success' : 'bg-pending';
};

const overdueMark = (
  <View className="self-start rounded-sm bg-orange-pale px-1">
    <Text className="text-[10px] leading-[14px] text-orange">可逾期</Text>
  </View>
);

interface SelfWorksheetRailProps {
  /** Only the selected worksheet is named. */
  isSingle: boolean;
  /** What is kept free under the last one. */
  spaceBelow: number;
}

/** The task's worksheets, to choose from. */
export const SelfWorksheetRail = memo(function SelfWorksheetRail({
  isSingle,
  spaceBelow,
}: SelfWorksheetRailProps) {
  // The fallback stands outside the selector: an empty array made inside it would be a new one at
  // each read and never compare equal.
  const worksheets = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets) ?? [];
  const activeIndex = useRecognizeResult(({ worksheetIndex }) => worksheetIndex);
  return (
    <WorksheetRail
      worksheets={worksheets.map((worksheet, index) => ({
        id: index,
        name: worksheet.name,
        dot: dotOf(worksheet),
        mark: worksheet.supportOverdue && overdueMark,
        isBlank: isSingle && index !== activeIndex,
      }))}
      activeId={activeIndex}
      spaceBelow={spaceBelow}
      onSelect={(index) => useRecognizeResult.getState().setWorksheetIndex(Number(index))}
    />
  );
});
