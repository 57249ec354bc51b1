/*
 * Shows the failed review results of patrol and self-check reports as two groups of cards. Each
 * group has its own query, refetched on focus, and a pressed card opens its report in the WebView
 * by the card's `externalId`.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { UnreadListType, useQueryUnqualifiedUnreadList } from '../api/reviewCards';
import { BlockTitle } from '../shared/BlockTitle';
import { ReviewCardGroup, SevenDaysNote } from '../shared/ReviewCardGroup';

/**
 * Patrol reports have a first and a second review, and failures of both go into one list.
 */
const patrolTypes = [
  UnreadListType.巡检任务报告第一点评不合格消息,
  UnreadListType.巡检任务报告第二点评不合格消息,
];
const selfTypes = [UnreadListType.自检任务报告第二点评不合格消息];

/**
 * `kind` is what separates the two lists in the query cache. The types are not part of the key, so
 * another set of types needs another `kind`, or it would share a cached answer.
 */
const useCards = (kind: string, types: UnreadListType[]) => {
  const query = useQueryUnqualifiedUnreadList({ queryKey: ['unqualifiedUnreadList', kind], data: { types } });
  useRefetchOnFocus(query);
  return query.data;
};

/** Reports under the user that a reviewer has judged as failed. */
export function ReviewMessage() {
  const navigation = useNavigation();
  const patrols = useCards('patrol', patrolTypes);
  const selfChecks = useCards('self', selfTypes);
  // A list that is empty and one that has not come count alike. One filled list is enough to show
  // the block.
  if (!patrols?.length && !selfChecks?.length) return null;

  const openReport = (url: string) => navigation.navigate('WebView', { url });
  return (
    <View>
      <BlockTitle icon="weekly-report" title="自检&巡检报告点评结果提醒">
        <SevenDaysNote />
      </BlockTitle>
      <View className="overflow-hidden rounded-xl bg-white">
        <ReviewCardGroup
          title="自检报告点评差异提醒"
          data={selfChecks}
          onPress={({ externalId }) => openReport(`/self/reportdetail?taskId=${externalId}`)}
        />
        <ReviewCardGroup
          title="巡检报告点评不合格提醒"
          data={patrols}
          onPress={({ externalId }) =>
            openReport(`/patrol/reportdetail?taskId=${externalId}&hasPermission=true`)
          }
        />
      </View>
    </View>
  );
}
