import { memo } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { CheckCounts } from '@/disinfection/card/CheckCounts';
import { disinfectionStatusList } from '@/disinfection/disinfectionDisplayTables';
import { formatScore } from '@/disinfection/formatScore';
import { formatTime, processOf, readRemark } from '@/disinfection/processes';
import type { DisinfectionTask } from '@/disinfection/types';
import { Text } from '@/ui/components/text/Text';

/** Why a request was turned down, as far as it was told. */
const rejectionOf = ({ processes }: DisinfectionTask) => {
  const process = processOf('REJECT_TASK', processes);
  if (!process) return {};
  // A remark that is no record is the rejecter's own text.
  const { reason, remark } = readRemark(process) ?? { remark: process.remark };
  return { reason, remark, time: formatTime(process.createTime) };
};

interface Fact {
  label: string;
  text?: string;
  /** Follows the text in red. */
  mark?: string;
}

/** The lines of the grey box. */
const factsOf = (task: DisinfectionTask): Fact[] => {
  const { taskStatus } = task;
  const facts: Fact[] = [{ label: '创建人', text: task.createUserName }];
  if (taskStatus !== 'NEW' && taskStatus !== 'WAIT') {
    const text = formatTime(task.disinfectionSignProcess?.createTime, undefined, '-');
    facts.push({ label: '打卡时间', text, mark: task.taskOverdue ? '逾期到店' : undefined });
  }
  if (taskStatus !== 'NEW') facts.push({ label: '消杀公司', text: task.disinfectionCompanyName });
  if (taskStatus !== 'REJECT') return facts;
  const { reason, remark, time } = rejectionOf(task);
  const rejection = [
    { label: '驳回原因', text: reason },
    { label: '驳回备注', text: remark },
    { label: '驳回时间', text: time },
  ];
  return [...facts, ...rejection.filter(({ text }) => text)];
};

interface TaskEmergentItemProps {
  dataSource: DisinfectionTask;
  /** Makes the whole card pressable. */
  onPress?: (task: DisinfectionTask) => void;
}

/** A shop's request for an emergency disinfection, and what has come of it. */
export const TaskEmergentItem = memo(function TaskEmergentItem({
  dataSource: task,
  onPress,
}: TaskEmergentItemProps) {
  const status = disinfectionStatusList.find(({ value }) => value === task.taskStatus);
  const isComplete = task.taskStatus === 'COMPLETE';
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      className="mx-3 mb-3 rounded-xl bg-white p-3"
      onPress={() => onPress?.(task)}
    >
      <View className="flex-row items-start gap-3">
        <Text className="flex-1 font-semibold">
          {task.shopId} {task.shopName}
        </Text>
        {status && (
          <Text className="text-sm" style={{ color: status.color }}>
            {status.label}
          </Text>
        )}
      </View>
      {isComplete && (
        <View className="flex-row items-center justify-between pt-2">
          <Text className="text-sm text-muted-foreground">检查得分</Text>
          <Text className="text-2xl font-semibold">{formatScore(task.reportScore)}</Text>
        </View>
      )}
      <View className="mt-2 gap-1.5 rounded-lg bg-panel p-3">
        {factsOf(task).map(({ label, text, mark }) => (
          <Text key={label} className="text-sm text-muted-foreground">
            {label}：{text}
            {mark && <Text className="text-sm text-required"> {mark}</Text>}
          </Text>
        ))}
      </View>
      {isComplete && <CheckCounts {...task} />}
      <View className="my-3 h-px bg-rule" />
      <View className="flex-row flex-wrap gap-2">
        {task.worksheetNames?.map((name, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat.
          <View key={index} className="rounded border border-line px-2 py-0.5">
            <Text className="text-xs text-muted-foreground">{name}</Text>
          </View>
        ))}
      </View>
      <Text className="pt-2 text-xs text-muted-foreground">创建时间：{formatTime(task.createTime)}</Text>
    </TouchableOpacity>
  );
});
