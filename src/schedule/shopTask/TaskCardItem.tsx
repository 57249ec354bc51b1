import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { isTag, KindTag } from '@/schedule/routine/KindTag';
import { useAuth } from '@/shell/stores/useAuth';
import type { ServiceId } from '@/task/types';
import { sealVisit } from '@/task/visit/shopVisit';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { type WorksheetChip, WorksheetChips } from '../WorksheetChips';
import { type CycleTask, isOverdue, type TacticsCycleTask } from './todoTasks';

interface CardProps {
  kind?: string;
  task: CycleTask | TacticsCycleTask;
  isLate: boolean;
  /** Those that are still to be submitted. */
  worksheets: WorksheetChip[];
  open: () => void;
}

const CycleCard = ({ kind, task, isLate, worksheets, open }: CardProps) => (
  <View className="mx-3 mb-3 gap-2 rounded-xl bg-white px-3 pb-3">
    <Pressable accessibilityRole="button" className="active:opacity-60" onPress={open}>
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
    <WorksheetChips worksheets={worksheets} isLate={isLate} />
  </View>
);

function OlderCard({ task }: { task: CycleTask }) {
  const navigation = useNavigation();
  const { noFinishWorksheetCount } = task;
  const open = (id: ServiceId, workSheetId?: ServiceId) =>
    navigation.navigate('TaskDetail', { id, noFinishWorksheetCount, workSheetId });
  return (
    <CycleCard
      kind={task.taskFlag}
      task={task}
      isLate={isOverdue(task)}
      worksheets={(task.taskWorksheetItemDtoList ?? [])
        .filter(({ isSubmit }) => !isSubmit)
        .map(({ id, name, taskId, workSheetId }) => ({ id, name, open: () => open(taskId, workSheetId) }))}
      open={() => open(task.id, task.workSheetId)}
    />
  );
}

function TacticsCard({ task }: { task: TacticsCycleTask }) {
  const navigation = useNavigation();
  const hasReviewReport = useAuth((state) => state.currentRole?.roleCategory === '2');
  const { id: taskId, mustCount } = task;
  const open = () => {
    if (!mustCount) {
      navigation.navigate('SelfTaskDetailStrategy', { taskId, hasReviewReport });
      return;
    }
    const choice = sealVisit({
      taskId,
      callNativeBackUrl: 'SelfTaskDetailStrategy',
      selectionCompleted: false,
      selectorNumber: mustCount,
      hasReview: task.hasNeedReview,
      isGrayUser: true,
      hasReviewReport,
    });
    navigation.navigate('SupervisorOptions', choice);
  };
  return (
    <CycleCard
      kind={[task.taskFlag, task.taskCycleType].find(isTag)}
      task={task}
      isLate={task.status === 'EXPIRED_RUNNING'}
      worksheets={(task.worksheetList ?? [])
        .filter(({ isSubmit }) => !isSubmit)
        .map(({ id, worksheetName: name }) => ({ id, name, open }))}
      open={open}
    />
  );
}

type TaskCardItemProps =
  | { task: CycleTask; isGrayUser?: false }
  /** The task is the task service's. */
  | { task: TacticsCycleTask; isGrayUser: true };

/** A periodic self-check with the worksheets that are still to be submitted. */
export const TaskCardItem = memo(function TaskCardItem(props: TaskCardItemProps) {
  return props.isGrayUser ? <TacticsCard task={props.task} /> : <OlderCard task={props.task} />;
});
