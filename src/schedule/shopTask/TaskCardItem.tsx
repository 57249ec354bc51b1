/*
 * Draws one periodic self-check as a card with two ways onward: a press on the upper part opens
 * the task, a press on a chip opens a single worksheet. What is shown and where a press leads
 * comes from `readCycleTask`; the component adds the navigation object and leaves out the
 * worksheets already submitted.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { KindTag } from '@/schedule/routine/KindTag';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { WorksheetChips } from '../WorksheetChips';
import { type CycleTaskProps, readCycleTask } from './todoTasks';

/** A periodic self-check with the worksheets that are still to be submitted. */
export const TaskCardItem = memo(function TaskCardItem(props: CycleTaskProps) {
  const navigation = useNavigation();
  const { task } = props;
  // Both the task's `open` and that of each worksheet expect the navigation object at the time of
  // the press, so the card has to supply it.
  const { kind, isLate, worksheets, open } = readCycleTask(props);
  // The pill counts what is left: 5 worksheets with 2 finished give 3. A missing number counts as
  // 0. The chips are picked separately, by `isSubmit`, so the pill does not depend on them.
  return (
    <View className="mx-3 mb-3 gap-2 rounded-xl bg-white px-3 pb-3">
      <Pressable role="button" className="active:opacity-60" onPress={() => open(navigation)}>
        <View className="h-11 flex-row items-center justify-between">
          <KindTag kind={kind} name="日任务" className="rounded" />
          <View className="flex-row items-center gap-1">
            <Text className="text-sm text-muted-foreground">未完成</Text>
            <CountPill>{(task.worksheetCount ?? 0) - (task.finishWorksheetCount ?? 0)}</CountPill>
            <Icon name="chevron-small-right" />
          </View>
        </View>
        <View className="flex-row items-start gap-2 pb-1">
          <Text className="flex-1 font-medium">{task.taskName}</Text>
          {isLate && <Text className="text-sm leading-6 text-danger">逾期</Text>}
        </View>
      </Pressable>
      <WorksheetChips
        worksheets={worksheets
          .filter(({ isSubmit }) => !isSubmit)
          .map((worksheet) => ({ ...worksheet, open: () => worksheet.open(navigation) }))}
        isLate={isLate}
      />
    </View>
  );
});
