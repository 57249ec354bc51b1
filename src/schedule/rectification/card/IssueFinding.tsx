import { View } from 'react-native';
import { MediaTiles } from '@/strategy/results/MediaTiles';
import { Text } from '@/ui/components/text/Text';
import type { RectificationListItem } from '../types';

type Finding = Pick<
  RectificationListItem,
  'nonconformityReasons' | 'otherReason' | 'itemRemark' | 'issueResources'
>;

/** What was wrong with the item: reasons, remark, photos and videos. */
export function IssueFinding({ issue }: { issue: Finding }) {
  const { nonconformityReasons, otherReason, itemRemark, issueResources } = issue;
  const reasons = [...(nonconformityReasons ?? []), ...(otherReason ? [otherReason] : [])];
  if (!reasons.length && !itemRemark && !issueResources?.length) return null;
  return (
    <View className="gap-2 rounded-md bg-panel p-2">
      {reasons.length > 0 && (
        <Text className="text-sm text-caption">{reasons.map((reason) => `#${reason}`).join(' ')}</Text>
      )}
      {!!itemRemark && <Text className="text-sm text-caption">{itemRemark}</Text>}
      <MediaTiles files={issueResources} />
    </View>
  );
}
