/*
 * Draws a column of worksheets and lets the user select one. The selection is a position kept in
 * `useRecognizeResult`, which a row sets when pressed; other components that read it follow. The
 * rail itself knows only how many worksheets there are, and each row reads its own from
 * `useSelfStore`, so a change to one worksheet need not redraw the others.
 */
import { memo } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useRecognizeResult } from '../../expiry/useRecognizeResult';
import { DataStatus } from '../../vocabulary/taskConfigEnums';
import { useSelfStore } from '../useSelfStore';

interface RailRowProps {
  /**
   * Position in the task's `worksheets`, compared with and stored as the selected one.
   */
  index: number;
  /** Only the selected worksheet is named. */
  isSingle: boolean;
}

const RailRow = memo(function RailRow({ index, isSingle }: RailRowProps) {
  // Selecting a yes or no instead of the position limits redrawing: going from 0 to 2 changes the
  // answer for those two rows only.
  const isSelected = useRecognizeResult(({ worksheetIndex }) => worksheetIndex === index);
  // The selector builds a new object each time; `useShallow` compares its fields, so that equal
  // values do not count as a change.
  const { name, status, submitted, supportOverdue } = useSelfStore(
    useShallow(({ selfTaskDetail }) => {
      // Can be missing for a moment when a task with fewer worksheets is loaded, hence the
      // optional reads below.
      const worksheet = selfTaskDetail.worksheets?.[index];
      return {
        name: worksheet?.name,
        status: worksheet?.status,
        submitted: worksheet?.submitted,
        supportOverdue: worksheet?.supportOverdue,
      };
    }),
  );
  // The row stays mounted and subscribed while hidden, so it appears as soon as its worksheet is
  // selected.
  if (isSingle && !isSelected) return null;
  // The order matters: a reviewed worksheet is red even if it is submitted too. Otherwise
  // submitted is green, and the rest are orange.
  const dot = status === DataStatus.Reviewed ? 'bg-[#EA0000]' : submitted ? 'bg-[#3DB86D]' : 'bg-[#FBA238]';
  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      disabled={isSelected}
      className={cn(
        'min-h-14 flex-row items-center gap-2 px-3 py-2',
        isSelected ? 'bg-white' : 'active:bg-[#E5E6EB]',
      )}
      onPress={() => useRecognizeResult.getState().setWorksheetIndex(index)}
    >
      <View className={cn('size-2 rounded-full', dot)} />
      <View className="shrink items-start gap-1">
        {supportOverdue && (
          <View className="rounded-sm border border-[#FF7D00] px-1">
            <Text className="text-[10px] leading-[14px] text-[#FF7D00]">可逾期</Text>
          </View>
        )}
        <Text className={cn('text-sm', isSelected ? 'font-medium text-[#1D2129]' : 'text-[#4E5969]')}>
          {name}
        </Text>
      </View>
    </Pressable>
  );
});

/** The task's worksheets, to choose from. */
export const WorksheetRail = memo(function WorksheetRail({ isSingle }: { isSingle: boolean }) {
  // Takes the length alone, so changed answers leave the rail as it is; a task without worksheets
  // gives 0 rows.
  const count = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets?.length ?? 0);
  return (
    <View className="w-1/3 bg-[#F2F3F5]">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="pb-16">
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: worksheets are known by their position.
          <RailRow key={index} index={index} isSingle={isSingle} />
        ))}
      </ScrollView>
    </View>
  );
});
