import { View } from 'react-native';
import { TagChips } from '@/task/worksheet/TagChips';
import { Text } from '@/ui/components/text/Text';
import type { StrategyCheckItem } from '../task/records';
import { Sop } from './Sop';
import { StandardLink } from './StandardLink';

/** The head of a check item: its tags, its standards and the question. A product tells its own name. */
export const CheckItemInfo = ({ data }: { data: StrategyCheckItem }) => {
  const { itemType, accentedTermTags, sopId, worksheetItemContent, worksheetItem } = data;
  const scoring = worksheetItem?.scoringStandard;
  if (itemType === 'VALIDITY') return null;
  return (
    <View className="gap-2">
      {(!!accentedTermTags?.length || !!sopId || !!scoring) && (
        <View className="flex-row flex-wrap items-center gap-1.5">
          <TagChips codes={accentedTermTags} />
          <View className="ml-auto flex-row gap-3">
            <Sop sopId={sopId} />
            <StandardLink title="评分标准" text={scoring} />
          </View>
        </View>
      )}
      <Text className="text-sm font-medium leading-[22px] text-dark">{worksheetItemContent}</Text>
    </View>
  );
};
