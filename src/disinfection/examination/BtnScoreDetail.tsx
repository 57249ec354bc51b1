/*
 * Shows the result of a check item without any way to change it: a badge with the text and colour
 * that `resultOf` gives, and beneath it the remark, the reasons and the media. That lower panel is
 * left out when all three are empty. The tags and the popup they open share one list of reasons.
 */
import { Pressable, View } from 'react-native';
import { showDisqualificationReasonPopup } from '@/strategy/results/reasonPopups';
import { MediaTiles } from '@/task/worksheet/MediaTiles';
import { Text } from '@/ui/components/text/Text';
import { asFiles } from '../resourceFiles';
import type { DisinfectionCheckItem } from '../types';
import { resultOf } from './scoreRules';

/** How an item was scored, and what was found there. */
export const BtnScoreDetail = ({ itemData: item }: { itemData: DisinfectionCheckItem }) => {
  const { text, isBad } = resultOf(item);
  const { itemRemark, qualified, selectedNonconformityReasons, otherReason, resourceImages } = item;
  // A qualified item shows no reasons, even if it still carries some. Otherwise the free text
  // comes last: the reasons A and B with the text C give three tags, while a missing list and an
  // empty text give none.
  const reasons = qualified
    ? []
    : [...(selectedNonconformityReasons ?? []), ...(otherReason ? [otherReason] : [])];
  const files = asFiles(resourceImages);
  return (
    <View className="gap-2">
      <View
        className={`min-h-8 w-1/2 items-center justify-center rounded-md ${isBad ? 'bg-danger' : 'bg-primary'}`}
      >
        <Text className="text-center text-xs text-white">{text}</Text>
      </View>
      {(!!itemRemark || reasons.length > 0 || files.length > 0) && (
        <View className="gap-2 rounded-md bg-panel px-3 py-2">
          {!!itemRemark && <Text className="text-sm text-body">{itemRemark}</Text>}
          {reasons.length > 0 && (
            <Pressable
              role="button"
              className="flex-row flex-wrap active:opacity-60"
              onPress={() => showDisqualificationReasonPopup({ reasons })}
            >
              {reasons.map((reason, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two reasons may be the same.
                <Text key={index} className="text-sm text-dusk">{`#${reason}\u00a0`}</Text>
              ))}
            </Pressable>
          )}
          <MediaTiles files={files} />
        </View>
      )}
    </View>
  );
};
