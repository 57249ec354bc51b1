import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import type { AlarmItem } from '../diagnosisApi';
import { LevelTag } from '../LevelTag';

/** What is counted of a level. */
const counts = [
  { label: '触发门店数', key: 'shopCountIds' },
  { label: '下发任务数', key: 'sendCountIds' },
  { label: '未完成任务数', key: 'uncompletedCountIds' },
] as const;
type LevelCount = (typeof counts)[number];

interface LevelInfoProps {
  data?: AlarmItem[];
  isGrayUser?: boolean;
  /** Makes the counts pressable. */
  onItemPress?: (count: LevelCount, item: AlarmItem) => void;
}

/** One person's counts for each level. */
export const LevelInfo = ({ data, isGrayUser, onItemPress }: LevelInfoProps) =>
  data?.map((item) => (
    <View key={item.level} className="border-t border-rule py-3">
      <View className="h-6 justify-center">
        <LevelTag level={item.level} isGrayUser={isGrayUser} />
      </View>
      <View className="mt-1 flex-row">
        {counts.map((count) => {
          const number = item[count.key]?.length ?? 0;
          const canPress = number > 0 && !!onItemPress;
          return (
            <Pressable
              key={count.key}
              role={canPress ? 'button' : undefined}
              disabled={!canPress}
              className="flex-1 items-center gap-1 py-1 active:opacity-60"
              onPress={() => onItemPress?.(count, item)}
            >
              <Text className="text-sm text-caption">{count.label}</Text>
              <Text className={cn('text-lg font-medium', canPress && 'text-primary')}>{number || '-'}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  ));
