import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { taskTagBackgroundMap, taskTagColorMap, taskTagNameMap } from '@/task/vocabulary/taskCenterEnums';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { type CycleTask, isOverdue } from './todoTasks';

const CycleTag = ({ cycle }: { cycle: CycleTask['taskFlag'] }) => (
  <View className="rounded px-2 py-0.5" style={{ backgroundColor: taskTagBackgroundMap[cycle] }}>
    <Text className="text-xs" style={{ color: taskTagColorMap[cycle] }}>
      {taskTagNameMap[cycle]}
    </Text>
  </View>
);

/** A periodic self-check with the worksheets that are still to be submitted. */
export const TaskCardItem = memo(function TaskCardItem({ task }: { task: CycleTask }) {
  const navigation = useNavigation();
  const { noFinishWorksheetCount, worksheetCount = 0, finishWorksheetCount = 0 } = task;
  const overdue = isOverdue(task);
  const worksheets = task.taskWorksheetItemDtoList?.filter(({ isSubmit }) => !isSubmit) ?? [];

  return (
    <View className="mx-3 mb-3 rounded-xl bg-white px-3 pb-3">
      <Pressable
        accessibilityRole="button"
        className="active:opacity-60"
        onPress={() =>
          navigation.navigate('TaskDetail', {
            id: task.id,
            noFinishWorksheetCount,
            workSheetId: task.workSheetId,
          })
        }
      >
        <View className="h-11 flex-row items-center justify-between">
          <CycleTag cycle={task.taskFlag} />
          <View className="flex-row items-center gap-1">
            <Text className="text-sm text-muted-foreground">未完成</Text>
            <View className="min-w-5 items-center rounded-full bg-danger px-1.5">
              <Text className="text-xs leading-5 text-white">{worksheetCount - finishWorksheetCount}</Text>
            </View>
            <Icon name="chevron-small-right" />
          </View>
        </View>
        <View className="flex-row items-start gap-2 pb-1">
          <Text className="flex-1 font-medium">{task.taskName}</Text>
          {overdue && <Text className="text-sm leading-6 text-danger">逾期</Text>}
        </View>
      </Pressable>
      {worksheets.length > 0 && (
        <View className="flex-row flex-wrap justify-between gap-y-2 pt-2">
          {worksheets.map(({ id, taskId, workSheetId, name }) => (
            <Pressable
              key={id}
              accessibilityRole="button"
              className={cn(
                'h-11 w-[49%] justify-center rounded-lg px-3 active:opacity-60',
                overdue ? 'bg-required/10' : 'bg-panel',
              )}
              onPress={() =>
                navigation.navigate('TaskDetail', { id: taskId, noFinishWorksheetCount, workSheetId })
              }
            >
              <Text numberOfLines={1} className={cn('text-sm', overdue ? 'text-brick' : 'text-caption')}>
                {name}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
});
