/*
 * Turns the statistics of a report into two rings and a strip for each category. The score comes
 * ready as a percentage, while the pass rate is worked out by passRateOf in the way the system
 * configuration names. Scores stand on the left and pass rates on the right, in the rings as in
 * the strips.
 */
import { View } from 'react-native';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { Text } from '@/ui/components/text/Text';
import type { TaskStatistics } from '../task/records';
import { AnnularChart } from './AnnularChart';
import { passRateOf, percentOrNone } from './rates';
import { StripChart } from './StripChart';

/**
 * Shared by the ring and the right-hand bars, so that pass rates have one colour throughout.
 */
const rateColor = '#FFAE4E';

/** The figures of a report: its score and how much of it has passed, as a whole and by category. */
export function Summary({ data }: { data: TaskStatistics }) {
  const color = useRoleKinds().isShopStaff ? '#378BFF' : '#0928BB';
  const by = useSystemConfigStore(({ config }) => config?.REPORT_SHOW_PASS_RATE);
  const { percentScore = 0, score = 0, totalScore = 0, categoryStatistics } = data;
  // Undefined unless the setting is "item" or "category". The ring then stays empty with a lone
  // "%" in it, and the caption is left out.
  const passRate = passRateOf(data, by);
  return (
    <View className="gap-3 bg-white px-3 py-3">
      <View className="flex-row items-center justify-between">
        <Text className="text-base font-medium text-foreground">汇总</Text>
        <Text className="text-xs text-hint">得分已自动折算为百分制</Text>
      </View>
      <View className="flex-row justify-center gap-10">
        <View className="items-center gap-1">
          <AnnularChart color={color} label="报告得分" progress={percentScore} value={percentScore} />
          <Text className="text-xs text-body">{`实际分数${score}/${totalScore}`}</Text>
        </View>
        <View className="items-center gap-1">
          <AnnularChart
            color={rateColor}
            label="合格率"
            progress={passRate?.rate ?? 0}
            value={passRate?.rate}
            symbol="%"
          />
          {passRate && <Text className="text-xs text-body">{passRate.caption}</Text>}
        </View>
      </View>
      <View className="flex-row justify-between">
        <Text className="text-xs text-body">得分</Text>
        <Text className="text-xs text-body">合格率</Text>
      </View>
      {categoryStatistics?.map((category) => {
        // Always by items, whatever the setting says: 3 of 4 items give 75 and the label "75.00%".
        // A category without items gives 0.
        const rate = percentOrNone(category.qualifiedItemCount, category.itemCount);
        return (
          <StripChart
            key={category.id}
            title={category.name}
            leftPercent={percentOrNone(category.score, category.totalScore)}
            rightPercent={rate}
            leftLabel={`${category.score ?? 0}/${category.totalScore ?? 0}`}
            rightLabel={`${rate.toFixed(2)}%`}
            colors={[color, rateColor]}
          />
        );
      })}
    </View>
  );
}
