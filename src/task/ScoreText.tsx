/*
 * Draws a score in two sizes of text, split at the decimal point.
 */
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

/** A score with two decimals, the whole part large. */
export const ScoreText = ({ score }: { score?: number | string }) => {
  // No score counts as 0 and shows 0.00; 4.5 becomes "4.50", then "4" and "50".
  const [whole, decimals] = Number(score ?? 0)
    .toFixed(2)
    .split('.');
  return (
    <View className="flex-row items-start">
      <Text className="text-2xl font-semibold">{whole}</Text>
      <Text className="pt-0.5 text-sm font-semibold">.{decimals}</Text>
    </View>
  );
};
