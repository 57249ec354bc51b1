/*
 * Draws one application of a list as a card and opens its detail screen on a press. The card shows
 * data straight from the item and keeps no state. Its status decides whether the time left for the
 * audit is shown as well.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { timeText } from '@/task/clock';
import { patrolTaskTypeSubNameMap } from '@/task/vocabulary/taskVocabulary';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import type { StrategyTransferApplication } from '../strategyTransferApi';
import { TypeBadge } from '../TypeBadge';
import { timeLeft } from './durations';
import { StrategyStatus } from './StrategyStatus';

/** An application as a card that leads to its details. */
export function ApplyItem({ item }: { item: StrategyTransferApplication }) {
  const { id, shopId, shopName, applicantUserInfo, taskSubType, createTime, auditDeadline } = item;
  const status = item.transferApplicationStatus;
  // Only the id goes along; the detail screen loads its own record with it.
  const navigation = useNavigation();
  // A missing shop id or name becomes an empty string, which keeps the word undefined out of the
  // title. The deadline needs both the status CREATED and a value: an APPROVED application with a
  // deadline shows none.
  return (
    <Pressable
      role="button"
      className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3 active:opacity-60"
      onPress={() => navigation.navigate('StrategyTransferApplyDetail', { id })}
    >
      <Text className="font-medium">{`${shopId ?? ''} ${shopName ?? ''}`}</Text>
      <View className="flex-row items-center gap-2">
        <Text numberOfLines={1} className="shrink text-sm">
          {applicantUserInfo?.nickname}
        </Text>
        <TypeBadge name={patrolTaskTypeSubNameMap[taskSubType ?? '']} />
        <View className="ml-auto shrink-0 flex-row items-center">
          <StrategyStatus status={status} />
          <Icon name="chevron-small-right" />
        </View>
      </View>
      <Text className="text-sm text-caption">申请时间：{timeText(createTime, 'YYYY-MM-DD HH:mm:ss')}</Text>
      {status === 'CREATED' && auditDeadline && (
        <Text className="text-sm text-caption">
          审核截止时间：
          <Text className="text-sm text-required">{timeLeft(auditDeadline)}</Text>
        </Text>
      )}
    </Pressable>
  );
}
