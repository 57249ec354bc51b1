/*
 * Draws a routine task as a card: a status chip and the title on top, then the kind tag, the
 * description, the creator with the deadline, and a row of buttons. Pressing the title, the card's
 * extra area or 查看详情 runs the same function, which opens the task's detail page in the WebView
 * screen. The card keeps no state of its own; it hands handleUpdate on to the buttons, so a change
 * shows once a new task comes in.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { timeText } from '@/task/clock';
import { taskNormalTagStatusColorMap, taskNormalTagStatusTextMap } from '@/task/vocabulary/taskCenterEnums';
import { Card } from '@/ui/components/card/Card';
import { Text } from '@/ui/components/text/Text';
import { FilledChip } from '../FilledChip';
import { getDateOldStatusNode } from './deadline';
import { KindTag } from './KindTag';
import { Action, RoutineButtons } from './RoutineButtons';
import { type RoutineTaskItem, routineRights } from './routineTask';

/**
 * Also the props of the card in TaskRoutineCardItem, so a change here reaches both.
 */
export interface RoutineCardProps {
  task: RoutineTaskItem;
  /** Loads the list again that the task came with; the card stays busy until the answer. */
  handleUpdate?: () => unknown;
}

/**
 * Puts a coloured note after the deadline that tells how near or late it is, such as (延期3小时) in
 * orange. Without a deadline the note stays empty, unless the task is completed, which reads
 * (如期完成).
 */
const Deadline = ({ task: { taskStatus, taskDeadline, taskUpdateTime } }: { task: RoutineTaskItem }) => {
  const { color, label } = getDateOldStatusNode(taskStatus, taskDeadline, taskUpdateTime);
  return (
    <Text className="text-xs text-muted-foreground">
      {timeText(taskDeadline, 'YYYY/MM/DD HH:mm') || '-'}
      <Text className="text-xs text-warning"> 截止</Text>
      <Text className="text-xs" style={{ color }}>
        {label}
      </Text>
    </Text>
  );
};

/** A routine task as the task centre and its history show it, with all that the user can do about it. */
export function TaskNormalCardItem({ task, handleUpdate }: RoutineCardProps) {
  const navigation = useNavigation();
  // The default of 1 serves the chip alone: Deadline and RoutineButtons get the task itself, with
  // its status still undefined.
  const { taskStatus = 1, taskType, taskTitle = '', taskInfo, taskCreatorName } = task;
  const openDetail = () => navigation.navigate('WebView', { url: `/tasks/detail/${task.taskUserId}` });

  return (
    <Card
      className="mx-3 mb-3 overflow-hidden pt-9"
      title={
        <Pressable
          role="button"
          className="flex-1 flex-row items-start active:opacity-60"
          onPress={openDetail}
        >
          <FilledChip
            className="mt-0.5"
            text={taskNormalTagStatusTextMap[taskStatus] ?? '进行中'}
            fill={taskNormalTagStatusColorMap[taskStatus]}
          />
          <Text className="flex-1 text-[15px] font-medium" numberOfLines={2}>
            {taskType ? `【${taskType}】` : '  '}
            {taskTitle}
          </Text>
        </Pressable>
      }
      rightIcon
      extraClick={openDetail}
    >
      <KindTag kind={task.taskFlag} name="常规任务" className="absolute left-0 top-0" />
      {taskInfo ? (
        <Text className="pb-2 text-sm text-caption" numberOfLines={routineRights(task).isPromotion ? 8 : 1}>
          {taskInfo}
        </Text>
      ) : null}
      <View className="mb-3 flex-row flex-wrap justify-between gap-x-2 rounded bg-page px-2 py-1.5">
        <Text className="text-xs text-muted-foreground">创建人:{taskCreatorName}</Text>
        <Deadline task={task} />
      </View>
      <RoutineButtons task={task} handleUpdate={handleUpdate}>
        <Action title="查看详情" onPress={openDetail} />
      </RoutineButtons>
    </Card>
  );
}
