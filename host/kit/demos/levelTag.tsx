/*
 * Draws the level tags twice from the same list, once for each value of isGrayUser, so the two
 * sets can be compared row by row.
 */
import { View } from 'react-native';
import { LevelTag, newLevelList } from '@/diagnosis/LevelTag';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * The raw value stands beside its tag, and also serves as the key, so values in the list must be
 * unique.
 */
const Tiers = ({ isGrayUser }: { isGrayUser: boolean }) => (
  <View className="gap-3">
    <Text>{isGrayUser ? '五档' : '三档'}</Text>
    {newLevelList.map(({ value }) => (
      <View key={value} className="h-6 flex-row items-center gap-4">
        <Text className="w-24 text-sm">{value}</Text>
        <LevelTag level={value} isGrayUser={isGrayUser} />
      </View>
    ))}
  </View>
);

export const demo: Demo = {
  title: '门店段位 LevelTag',
  draw: () => (
    <View className="gap-6 p-4">
      <Tiers isGrayUser />
      <Tiers isGrayUser={false} />
    </View>
  ),
};
