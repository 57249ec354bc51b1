/*
 * Draws the figures of a report from one worksheet detail: two rings for the whole, then a strip
 * for each category. The whole's rate and the text of its counts come together from
 * `reportPassRate`, so both follow the same way of counting, which the system config chooses. The
 * strips work out their own percentages from the figures of their category.
 */
import { View } from 'react-native';
import { useSystemConfig } from '@/shell/loaders/queries';
import { StripChart } from '@/strategy/summary/StripChart';
import { Text } from '@/ui/components/text/Text';
import type { DisinfectionWorksheetDetail } from '../types';
import { PieChart } from './PieChart';
import { percentOrAll, reportPassRate } from './passRate';

const scoreColor = '#378BFF';
const rateColor = '#FFAE4E';

interface ScoringProgressProps {
  name?: string;
  score?: number;
  fullScore?: number;
  qualifiedItemCount?: number;
  itemCount?: number;
}

/** The score and the pass rate of a category, from the middle to either side. */
export const ScoringProgress = ({
  name,
  score = 0,
  fullScore = 0,
  qualifiedItemCount,
  itemCount,
}: ScoringProgressProps) => {
  // Nothing to check counts as all passed, so a category with 0 items shows 100.00%. The rate
  // stays unrounded until its label: 1 of 8 reads 12.50% here, while the ring for the whole would
  // round the same figures to 13%.
  const rate = percentOrAll(qualifiedItemCount, itemCount);
  return (
    <StripChart
      isOutward
      title={name}
      colors={[scoreColor, rateColor]}
      leftPercent={percentOrAll(score, fullScore)}
      rightPercent={rate}
      leftLabel={`${score} / ${fullScore}`}
      rightLabel={`${rate.toFixed(2)}%`}
    />
  );
};

/** The figures of a report: its score, how much has passed, and both by category. */
export function ChartInfo({ worksheetDetail }: { worksheetDetail: DisinfectionWorksheetDetail }) {
  const { data: config } = useSystemConfig();
  // Until the config has loaded, or when it lacks the key, this is false and the report is counted
  // by check items.
  const isByCategory = config?.find(({ key }) => key === 'REPORT_SHOW_PASS_RATE')?.value === 'category';
  const { rate, counts } = reportPassRate(worksheetDetail, isByCategory);
  // `reportScore` goes to the ring, which takes 0 to 100; `actualScore` and `fullScore` are points
  // and appear just as text.
  const { reportScore = 0, actualScore = 0, fullScore = 0, statistics } = worksheetDetail;
  return (
    <View className="gap-3 rounded-xl bg-white py-3">
      <View className="flex-row items-center justify-between px-3">
        <Text className="text-base font-bold text-foreground">汇总</Text>
        <Text className="text-xs text-hint">得分已自动分析为百分制</Text>
      </View>
      <View className="flex-row justify-around">
        <PieChart color={scoreColor} title="报告得分" count={reportScore} />
        <PieChart color={rateColor} title="合格率" count={rate} unit="%" />
      </View>
      <View className="flex-row justify-between px-3">
        <Text className="text-sm text-body">{`实际分数 ${actualScore}/${fullScore}`}</Text>
        <Text className="text-sm text-body">{counts}</Text>
      </View>
      <View className="gap-3 px-3">
        <View className="flex-row justify-between">
          <Text className="text-sm text-hint">得分</Text>
          <Text className="text-sm text-hint">{isByCategory ? '合格项' : '合格率'}</Text>
        </View>
        {statistics?.categoryStatistics?.map((category, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat, and rows hold no state.
          <ScoringProgress key={position} {...category} />
        ))}
      </View>
    </View>
  );
}
