import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { checkItemInfoList } from '../disinfectionDisplayTables';
import type { DisinfectionTask } from '../types';

/** What a completed task has checked and found. */
export const CheckCounts = (task: DisinfectionTask) => (
  <View className="flex-row pt-3">
    {checkItemInfoList
      .filter(({ isBad }) => !isBad || (task.reportIssueCount ?? 0) > 0)
      .map(({ label, key, isBad }) => (
        <View key={key} className="flex-1 items-center">
          <Text className={cn('text-lg font-semibold text-primary', isBad && 'text-required')}>
            {task[key] ?? 0}
          </Text>
          <Text className="text-xs text-muted-foreground">{label}</Text>
        </View>
      ))}
  </View>
);
