import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { timeText } from '@/task/clock';
import type { SelfTaskCenterDetail } from '@/task/taskApi/taskLists';
import type { ServiceId } from '@/task/types';
import {
  taskCircleTagBackgroundColorMap,
  taskCircleTagBorderColorMap,
} from '@/task/vocabulary/taskCenterEnums';
import { Text } from '@/ui/components/text/Text';
import { KindTag } from '../routine/KindTag';
import { isOverdue } from '../shopTask/todoTasks';
import { TaskTagItem } from './TaskTagItem';

/** A self-check that comes again, as the task centre and its history list it. */
export type CycleTaskItem = SelfTaskCenterDetail & { id: ServiceId };

/** A worksheet under the names of either list. */
interface WorksheetEntry {
  id?: ServiceId;
  taskId?: ServiceId;
  name?: string;
  worksheetName?: string;
  workSheetId?: ServiceId;
  worksheetId?: ServiceId;
}

const worksheetsOf = ({ taskWorksheetItemDtoList, worksheetList }: CycleTaskItem): WorksheetEntry[] =>
  taskWorksheetItemDtoList ?? worksheetList ?? [];

/** Of the worksheets of a task whose time is over. */
const late = { fill: { backgroundColor: '#FEEBEB' }, text: { color: '#F44A4B' } };

const ended = ['已关闭', '已提交', '已过期'];
const reported = ['已关闭', '已提交'];

const StatusChip = ({ status = '' }: { status?: string }) => {
  const color = taskCircleTagBorderColorMap[status];
  return (
    <View
      className="rounded border border-transparent px-1"
      style={{ backgroundColor: taskCircleTagBackgroundColorMap[status], borderColor: color }}
    >
      <Text className="text-xs leading-5" style={{ color }}>
        {status}
      </Text>
    </View>
  );
};

/** What a self-check still needs, and the ways into it. */
export const TaskCircleCardItem = memo(function TaskCircleCardItem({ task }: { task: CycleTaskItem }) {
  const navigation = useNavigation();
  const { id, statusDesc = '', noFinishWorksheetCount, worksheetCount = 0, finishWorksheetCount = 0 } = task;
  const isLate = isOverdue(task);

  const openTask = (params: { id: ServiceId; workSheetId?: ServiceId | null; isDisabled?: boolean }) =>
    navigation.navigate('TaskDetail', { noFinishWorksheetCount, ...params });
  const forwardPage = () =>
    task.taskFlag === 'ROUTINE'
      ? navigation.navigate('WebView', { url: `/tasks/detail/${task.taskUserId}` })
      : openTask({ id, workSheetId: task.workSheetId });
  const openFromTag = () => {
    if (reported.includes(statusDesc)) {
      navigation.navigate('WebView', { url: `/self/reportdetail?taskId=${id}` });
    } else openTask({ id, workSheetId: null, isDisabled: statusDesc === '已过期' });
  };

  return (
    <TaskTagItem
      className="mx-3 mb-3"
      tag={<KindTag kind={task.taskFlag} name="日任务" />}
      tagExtra={
        <Pressable
          role="button"
          hitSlop={8}
          className="h-9 flex-row items-center px-3 active:opacity-60"
          onPress={openFromTag}
        >
          {ended.includes(statusDesc) ? (
            <Text className="text-sm text-azure">查看</Text>
          ) : (
            <>
              <Text className="text-xl font-semibold text-danger">
                {worksheetCount - finishWorksheetCount}
              </Text>
              <Text className="ml-1 text-xs text-muted-foreground">项未完成</Text>
            </>
          )}
        </Pressable>
      }
      title={
        <Pressable
          role="button"
          className="flex-1 flex-row items-start gap-2 active:opacity-60"
          onPress={forwardPage}
        >
          <StatusChip status={statusDesc} />
          <Text numberOfLines={2} className="flex-1 text-[15px] leading-[22px] font-medium">
            {task.taskName}
          </Text>
        </Pressable>
      }
      rightIcon
      extraClick={forwardPage}
    >
      <Text className="text-[12.5px] text-muted-foreground">
        任务执行时段：{timeText(task.beginTime, 'YYYY/MM/DD HH:mm') || '-'} ~{' '}
        {timeText(task.expiredTime, 'YYYY/MM/DD HH:mm') || '-'}
      </Text>
      <View className="flex-row flex-wrap justify-between gap-y-2 pt-2">
        {worksheetsOf(task).map((sheet, index) => {
          const workSheetId = sheet.workSheetId || sheet.worksheetId;
          return (
            <Pressable
              key={workSheetId ?? sheet.id ?? index}
              role="button"
              className="h-11 w-[49%] flex-row items-center justify-between rounded-lg bg-mist px-2.5 active:opacity-60"
              style={isLate && late.fill}
              onPress={() => openTask({ id: sheet.taskId || id, workSheetId })}
            >
              <Text numberOfLines={1} className="max-w-[76%] text-sm text-caption">
                {sheet.name || sheet.worksheetName}
              </Text>
              {isLate && (
                <Text className="shrink-0 text-xs" style={late.text}>
                  逾期
                </Text>
              )}
            </Pressable>
          );
        })}
      </View>
    </TaskTagItem>
  );
});
