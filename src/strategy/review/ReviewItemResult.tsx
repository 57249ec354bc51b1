import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { StandardLink } from '../itemHead/StandardLink';
import type { ReviewItemResultProps } from '../itemProps';
import { Chip, RemarkBox } from '../results/parts';
import type { ReviewItemSnap, ReviewResult } from '../task/records';

/** What a review says, and how that is drawn. */
const verdictOf = (snap: ReviewItemSnap, { hasApply, itemJudge, itemScore }: ReviewResult) => {
  if (snap.type !== 'MANUAL_JUDGMENT' && snap.type !== 'MANUAL_SCORING') return undefined;
  if (hasApply !== true) return { look: 'pass', text: '不适用' } as const;
  const look = itemJudge ? 'pass' : itemJudge === false ? 'fail' : 'none';
  if (snap.type === 'MANUAL_SCORING')
    return { look, text: itemJudge ? '合格' : `${itemScore ?? 0}分` } as const;
  const name = (itemJudge ? snap.normalButtonName : snap.abnormalButtonName) ?? '';
  const score = itemJudge ? (itemScore ?? 0) : 0;
  return { look, text: snap.displayScore ? `${name} (${score})分` : name } as const;
};

export function ReviewItemResult({ data, taskStatus }: ReviewItemResultProps) {
  const { itemType, reviewItemSnap: snap, result } = data;
  const isUnreviewed =
    taskStatus !== 'EXPIRED' && itemType !== 'VALIDITY' && snap?.type === 'NO_REVIEWS_NEEDED';
  if (!isUnreviewed && !result?.length) return null;
  return (
    <View className="gap-2">
      {isUnreviewed && (
        <View className="self-start rounded-md bg-border px-2 py-1">
          <Text className="text-xs text-white">无需点评</Text>
        </View>
      )}
      {result?.map((entry, position) => {
        const verdict = snap && verdictOf(snap, entry);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a review is known by its place.
          <View key={position} className="gap-2">
            <Text className="text-sm font-medium text-foreground">{`点评${position + 1}`}</Text>
            <RemarkBox answer={entry} />
            <StandardLink title="点评标准" text={snap?.standard} />
            {verdict && <Chip look={verdict.look}>{verdict.text}</Chip>}
          </View>
        );
      })}
    </View>
  );
}
