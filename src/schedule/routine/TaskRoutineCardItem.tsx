/*
 * Draws a routine task as a compact card: the deadline and the time left or overdue on top, then
 * title, description, creator and the buttons to answer or report. The time comes from
 * getDateStatusNode in parts, so that the number can stand in a pill of its own, and routineRights
 * decides how the card presents itself to a screen reader. A press on the card opens the task's
 * detail page in the WebView screen.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { timeText } from '@/task/clock';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { getDateStatusNode } from './deadline';
import { KindTag } from './KindTag';
import { RoutineButtons } from './RoutineButtons';
import { routineRights } from './routineTask';
import type { RoutineCardProps } from './TaskNormalCardItem';

/** A routine task among what a shop, or brand staff, still has to do. */
export function TaskRoutineCardItem({ task, handleUpdate }: RoutineCardProps) {
  const navigation = useNavigation();
  const { taskStatus, taskDeadline, taskUpdateTime, taskUserId } = task;
  // A task completed in time yields a label without unit or number, hence the defaults. Three
  // hours late gives 延期, 小时 and 3, and the 3 goes to the pill; a time of 0 draws no pill.
  const { label, unit = '', time = 0 } = getDateStatusNode(taskStatus, taskDeadline, taskUpdateTime);
  const { canAnswer, canReport } = routineRights(task);
  // Decides whether the card is one accessible button. With buttons inside it must not be, though
  // a press on its surface still opens the detail page.
  const hasButtons = canAnswer || canReport;
  const date = timeText(taskDeadline, 'YYYY年MM月DD日') || '-';

  return (
    <Pressable
      // The buttons inside could not be reached by a screen reader.
      accessible={!hasButtons}
      role={hasButtons ? undefined : 'button'}
      className="mx-3 mb-3 rounded-xl bg-white px-3 pb-3 active:opacity-80"
      onPress={() => navigation.navigate('WebView', { url: `/tasks/detail/${taskUserId}` })}
    >
      <View className="min-h-11 flex-row items-center gap-2">
        <KindTag kind="ROUTINE" name="常规任务" className="rounded" />
        <View className="flex-1 flex-row items-center justify-end gap-1">
          <Text className="shrink text-right text-xs text-muted-foreground">
            截止{date}，{label}
            {unit}
          </Text>
          {time !== 0 && <CountPill>{time}</CountPill>}
          <Icon name="chevron-small-right" />
        </View>
      </View>
      <View className="flex-row items-start gap-2 pb-1">
        <Text className="flex-1 font-medium">{task.taskTitle}</Text>
        {label === '延期' && <Text className="text-sm leading-6 text-danger">逾期</Text>}
      </View>
      {task.taskInfo ? (
        <Text className="pb-1 text-sm text-caption" numberOfLines={1}>
          {task.taskInfo}
        </Text>
      ) : null}
      <View className="flex-row items-center gap-2 pt-1">
        <Text className="flex-1 text-xs text-muted-foreground" numberOfLines={1}>
          创建人：{task.taskCreatorName}
        </Text>
        <RoutineButtons task={task} handleUpdate={handleUpdate} />
      </View>
    </Pressable>
  );
}

export default TaskRoutineCardItem;
