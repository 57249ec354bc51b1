/*
 * Shows the takings of the day with the time of their last update, the switch between business day
 * and calendar day, and a sheet that explains the figures. The chosen kind of day lives in the
 * useEstimatedRevenue store, while the open sheet is local state. DataBoard draws the main figure
 * and leaves the others to TextBoard, which reads useTakings for itself.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { ExplanationSheet } from './ExplanationSheet';
import { TextBoard } from './TextBoard';
import { useEstimatedRevenue, useTakings } from './useEstimatedRevenue';

/**
 * Each line serves as its own React key in the sheet, so the lines must differ.
 */
const explanations = [
  '营业数据半小时更新一次',
  '昨日收入展示与当前同一时间的收入',
  '周同比展示上周当日与当前同一时间的收入同比',
  'TC:当前订单笔数，周同比为上周当日与当前同一时间的订单数同比',
  'AC：笔单价，当前营业额/订单笔数；周同比为上周当日与当前同一时间的收入同比',
];

/**
 * The flag is what the store keeps; the label is for display and as a key. The order here is the
 * order on screen, and a divider goes before each option but the first.
 */
const days = [
  { label: '营业日', isBusinessDay: true },
  { label: '自然日', isBusinessDay: false },
];

function DaySwitch() {
  // Takes no props: the choice goes straight to the store, where other components can read it.
  const { businessDay, setBusinessDay } = useEstimatedRevenue();
  return (
    <View className="flex-row items-center rounded-lg bg-accent px-1">
      {days.map(({ label, isBusinessDay }, position) => {
        // Both sides are compared as flags, so a store value of true marks the first option and
        // false the second.
        const isChosen = businessDay === isBusinessDay;
        return (
          <View key={label} className="flex-row items-center">
            {position > 0 && <View className="h-3 w-px bg-disabled" />}
            <Pressable
              role="radio"
              aria-checked={isChosen}
              className={cn('justify-center rounded-md px-2', isChosen ? 'h-8 bg-white' : 'h-7')}
              hitSlop={6}
              onPress={() => setBusinessDay(isBusinessDay)}
            >
              <Text className={cn('text-xs', isChosen ? 'font-bold text-primary' : 'text-label')}>
                {label}
              </Text>
            </Pressable>
          </View>
        );
      })}
    </View>
  );
}

/** The current shop's takings of the day. */
export function DataBoard() {
  // Either value may still be missing. The revenue then shows as a dash, while a real 0 stays 0.
  // An empty update time becomes undefined, which dayjs reads as now, so the line shows the
  // current time; null would print as an invalid date.
  const { estimatedRevenue, dataUpdateTime } = useTakings();
  const [isExplained, setExplained] = useState(false);
  return (
    <View className="gap-3 px-3 pt-1 pb-4">
      <View className="flex-row items-center justify-between">
        <View className="shrink flex-row items-center">
          <Text className="text-sm font-medium text-white">营业数据</Text>
          <Pressable
            role="button"
            aria-label="营业数据说明"
            className="size-9 items-center justify-center active:opacity-60"
            onPress={() => setExplained(true)}
          >
            <Icon name="help" className="size-4 fill-white" />
          </Pressable>
          <Text className="shrink text-xs text-white/80" numberOfLines={1}>
            数据于{dayjs(dataUpdateTime || undefined).format('HH:mm')}更新
          </Text>
        </View>
        <DaySwitch />
      </View>
      <Text className="text-3xl font-bold text-white">{estimatedRevenue ?? '-'}</Text>
      <TextBoard />
      <ExplanationSheet visible={isExplained} onClose={() => setExplained(false)}>
        {explanations.map((line) => (
          <Text key={line}>{line}</Text>
        ))}
      </ExplanationSheet>
    </View>
  );
}
