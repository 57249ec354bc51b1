import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { timeText } from '@/task/clock';
import { patrolTaskTypeSubNameMap } from '@/task/vocabulary/taskVocabulary';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import type { TransferApplication } from '../patrolTransferApi';
import { TypeBadge } from '../TypeBadge';
import { TaskTypeEnum, type TransferApplyForTabKeys } from '../transferStates';
import { statusLook } from './StatusLabel';

/** What the inspector named from outside has answered. */
const notes: Readonly<Record<string, string>> = {
  WAIT_ACCEPT: '待确认',
  ACCEPT: '已同意',
  REFUSED: '已拒绝',
  CANCELED: '已取消',
};

export const noteOf = ({ status, confirmStatus }: TransferApplication) => {
  const note = confirmStatus && notes[confirmStatus];
  const isCanceled = status === 'CANCELED' && confirmStatus === 'CANCELED';
  return note && !isCanceled ? `（第三人${note}）` : '';
};

interface ApplicationRowProps {
  application: TransferApplication;
  tabKey: TransferApplyForTabKeys;
  /** The list's span of time. */
  start: string;
  end: string;
}

export const ApplicationRow = memo(function ApplicationRow(props: ApplicationRowProps) {
  const { application, tabKey, start, end } = props;
  const { id, taskType, dqpUser, createTime } = application;
  const navigation = useNavigation();
  const look = statusLook({ application, tabKey });
  return (
    <Pressable
      role="button"
      className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3 active:opacity-60"
      onPress={() => {
        if (taskType === TaskTypeEnum.到店巡检) navigation.navigate('TransferApplyForDetail', { id, tabKey });
        else navigation.navigate('DiagnoseWeekReport', { start, end, isTransferApply: true, tabKey, id });
      }}
    >
      <View className="flex-row items-center gap-2">
        <Text numberOfLines={1} className="shrink font-medium">
          {dqpUser?.nickname}
        </Text>
        <TypeBadge name={patrolTaskTypeSubNameMap[taskType ?? '']} />
        {look && (
          <View className="ml-auto shrink-0 flex-row items-center">
            <Text className="text-sm" style={{ color: look.color }}>
              {look.label}
              {noteOf(application)}
            </Text>
            <Icon name="chevron-small-right" />
          </View>
        )}
      </View>
      <Text className="text-sm text-caption">申请时间：{timeText(createTime, 'YYYY-MM-DD HH:mm:ss')}</Text>
    </Pressable>
  );
});
