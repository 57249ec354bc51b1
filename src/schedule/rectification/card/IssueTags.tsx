import { View } from 'react-native';
import { worksheetItemLabelsMap } from '@/task/vocabulary/taskVocabulary';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

/** The kinds of a check item as chips; codes without a name are left out. */
export const IssueTags = ({ codes }: { codes?: readonly string[] | null }) => {
  const named = codes?.filter((code) => code in worksheetItemLabelsMap) ?? [];
  if (!named.length) return null;
  return (
    <View className="flex-row flex-wrap gap-1.5">
      {named.map((code) => {
        const isGrave = code === 'RED_LINE';
        return (
          <View
            key={code}
            className={cn(
              'rounded border px-1.5 py-0.5',
              isGrave ? 'border-danger/45 bg-danger/5' : 'border-disabled bg-body/5',
            )}
          >
            <Text className={cn('text-xs', isGrave ? 'text-danger' : 'text-body')}>
              {worksheetItemLabelsMap[code]}
            </Text>
          </View>
        );
      })}
    </View>
  );
};
