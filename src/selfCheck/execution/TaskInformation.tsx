/*
 * Derives the task's heading, open count and four labelled lines from the shared store, taking no
 * props. Since it is memoised, its parent's renders pass it by, and a store change redraws it only
 * when one of the derived values differs.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { timeText } from '@/task/clock';
import { taskStatusText } from '@/task/vocabulary/selfCheckTables';
import { Text } from '@/ui/components/text/Text';
import { useSelfStore } from '../useSelfStore';

const minuteOf = (time?: string) => timeText(time, 'YYYY/MM/DD HH:mm');

/** What the open task is, and how much of it is left. */
export const TaskInformation = memo(function TaskInformation() {
  // The selector builds a new object on every call, so useShallow compares it field by field. Only
  // an explicit false counts as open: submitted values of true, false and undefined give 1, and
  // absent worksheets give 0.
  const { shopName, id, taskName, status, start, end, openCount } = useSelfStore(
    useShallow(({ selfTaskDetail: task }) => ({
      shopName: task.shopName,
      id: task.id,
      taskName: task.taskName,
      status: taskStatusText(task),
      start: minuteOf(task.start),
      end: minuteOf(task.end),
      openCount: task.worksheets?.filter(({ submitted }) => submitted === false).length ?? 0,
    })),
  );
  // Each line doubles as its React key; the differing labels keep the keys distinct even when
  // values are empty.
  const lines = [
    `任务单号：${id ?? ''}`,
    `任务名称：${taskName ?? ''}`,
    `任务状态：${status}`,
    `可执行时段：${start} ~ ${end}`,
  ];
  return (
    <View className="gap-1 bg-white px-3 pb-1.5">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink text-base font-medium text-heading" numberOfLines={1}>
          {shopName}
        </Text>
        <Text className="shrink-0 text-sm text-body">
          <Text className="text-base font-medium text-danger">{openCount}</Text>项未完成
        </Text>
      </View>
      <View className="rounded bg-panel px-3 py-1">
        {lines.map((line) => (
          <Text key={line} className="text-xs leading-4 text-body">
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
});
