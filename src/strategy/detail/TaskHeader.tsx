import { StackActions, useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { LevelTag } from '@/diagnosis/LevelTag';
import { timeText } from '@/task/clock';
import { ScoreText } from '@/task/ScoreText';
import { StrategyTaskReportReviewStatusCN, StrategyTaskStatusCN } from '@/task/vocabulary/strategyTaskEnums';
import { TaskSubType } from '@/task/vocabulary/taskCommonEnums';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { Toast } from '@/ui/components/toast/Toast';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Right } from '@/ui/icons/arrows';
import { statusColors } from '../reports/reportTables';
import type { StrategyTaskInfo } from '../task/records';
import { getParentReportId } from '../task/strategyTaskApi';
import { useNeedsRoom } from './useNeedsRoom';

const Fact = ({ label, value }: { label?: string; value?: string | number }) => (
  <Text className="text-xs leading-5 text-body">
    {label ? `${label}：` : ''}
    {value}
  </Text>
);

interface TaskHeaderProps {
  data: StrategyTaskInfo;
  /** The button that opens the task's photos stands at the right: the lines end beside it. */
  isCornerTaken: boolean;
}

export const TaskHeader = memo(function TaskHeader({ data, isCornerTaken }: TaskHeaderProps) {
  const navigation = useNavigation();
  const { isBusy, run } = useRunOnce();
  const needsRoom = useNeedsRoom();
  const { taskId, shopId = '', shopName = '', reviewStatus, transferApplicant, transferProcessor } = data;
  const span = [data.taskStartTime, data.taskEndTime].map((time) => timeText(time, 'YYYY-MM-DD HH:mm:ss'));
  const isDiagnosis = data.taskSubType === TaskSubType.Diagnostic;

  const openAudit = () =>
    run(async () => {
      const { parentId } = (await getParentReportId(taskId)) ?? {};
      if (parentId && navigation.isFocused())
        navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', { taskId: parentId }));
    });

  const openDiagnosis = () => {
    if (!data.diagnosticId) {
      Toast({ type: 'warn', message: '诊断明细的 id 不能为空' });
      return;
    }
    navigation.navigate('DiagnosisDetail', {
      id: data.diagnosticId,
      isPrevious: false,
      shopId,
      shopName,
      score: data.diagnosticWeightScore,
      isGrayUser: true,
    });
  };

  if (needsRoom) return null;
  const room = isCornerTaken && 'mr-19';
  return (
    <View className="gap-2 bg-white px-3 py-2">
      <View className={cn('flex-row items-center justify-between', room)}>
        {isDiagnosis && <LevelTag level={data.alarmLevel} isGrayUser />}
        {reviewStatus && (
          <Text className="text-sm" style={{ color: statusColors[reviewStatus] }}>
            {StrategyTaskReportReviewStatusCN[reviewStatus]}
          </Text>
        )}
      </View>
      <Text className={cn('text-base font-medium text-foreground', room)}>{`${shopId} ${shopName}`}</Text>
      {!!Number(data.diagnosticScore) && (
        <View className={cn('flex-row items-center justify-between', room)}>
          <Text className="text-sm text-body">检查得分</Text>
          <ScoreText score={data.diagnosticWeightScore} />
        </View>
      )}
      <View className="rounded bg-panel px-3 py-1.5">
        <View className={cn(room)}>
          <Fact label="任务单号" value={taskId} />
          <Fact label="任务名称" value={data.taskName} />
        </View>
        <Fact label="任务状态" value={data.taskStatus && StrategyTaskStatusCN[data.taskStatus]} />
        <Fact label="执行时段" value={span.join('~')} />
        {transferApplicant && transferProcessor && (
          <Fact
            value={`原${transferApplicant.nickname ?? ''}应处理任务,由${transferProcessor.nickname ?? ''}转派`}
          />
        )}
        {data.taskSubType === TaskSubType.FoodSafetyArriveShop && (
          <TextLink title="原食安稽核报告" className="self-start" isBusy={isBusy} onPress={openAudit} />
        )}
      </View>
      {isDiagnosis && (
        <View className="flex-row items-center justify-between border-t border-rule pt-1">
          <Text className="text-sm text-body">诊断明细</Text>
          <View className="flex-row items-center">
            <TextLink title="查看详情" onPress={openDiagnosis} />
            <Right width={12} height={12} />
          </View>
        </View>
      )}
    </View>
  );
});
