import { View } from 'react-native';
import { worksheetItemLabelsMap } from '../vocabulary/taskVocabulary';
import { TagChips } from '../worksheet/TagChips';

/** A line of chips that say what kind of check item it is; none without a code that has a name. */
export const IssueTags = ({ codes }: { codes?: readonly string[] }) =>
  codes?.some((code) => code in worksheetItemLabelsMap) ? (
    <View className="flex-row flex-wrap gap-1.5">
      <TagChips codes={codes} />
    </View>
  ) : null;
