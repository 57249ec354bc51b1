/*
 * Warns the shop about failed self-checks and opens the report of the one that is pressed. The
 * cards are loaded for the current shop, loaded again on focus, and drawn as one group.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useShopId } from '@/shell/stores/useShopId';
import { UnreadListType, useQueryShopUnqualifiedUnreadList } from '../api/reviewCards';
import { ReviewCardGroup, SevenDaysNote } from '../shared/ReviewCardGroup';

/** Self-checks of the shop that a reviewer has judged as failed. */
export function ReviewMessage() {
  const navigation = useNavigation();
  const shopId = useShopId();
  // The shop is part of the key, so after a switch the cards of the previous shop are not shown.
  const cards = useQueryShopUnqualifiedUnreadList({
    queryKey: ['shopUnqualifiedUnreadList', shopId],
    enabled: !!shopId,
    data: { types: [UnreadListType.自检任务报告第一点评不合格消息], shopId },
  });
  // The condition is repeated here because a query's refetch runs even when the query is disabled.
  useRefetchOnFocus(cards, !!shopId);
  // Loading, a failed first load and an empty list all leave no gap on the home.
  if (!cards.data?.length) return null;
  return (
    <View className="overflow-hidden rounded-xl bg-white">
      <ReviewCardGroup
        title="自检点评不合格提示"
        note={<SevenDaysNote />}
        data={cards.data}
        onPress={({ externalId }) =>
          navigation.navigate('WebView', { url: `/self/reportdetail?taskId=${externalId}` })
        }
      />
    </View>
  );
}
