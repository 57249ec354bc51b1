/*
 * Lays out the smaller takings figures and copies the day's revenue into the shared store. The
 * figures come from useTakings and are formatted by the helpers in figures, which also draw the
 * arrows.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { ChangeLine, figureText, TextCard } from './figures';
import { useEstimatedRevenue, useTakings } from './useEstimatedRevenue';

/** The figures under the day's estimated revenue. */
export function TextBoard() {
  // Signs are dropped in the text and shown by the arrow: a change of -3.5 reads "3.5%" with the
  // arrow down. A text from the service becomes a dash, and a missing number reads as 0.
  const takings = useTakings();
  // Taken out as plain values for the effect below, which then runs when one of them changes and
  // not for each new takings object.
  const { estimatedRevenue, dataUpdateTime } = takings;
  // Picks just the setter, since this component reads its figures from useTakings and writes to
  // the store without reading it back.
  const setEstimatedRevenue = useEstimatedRevenue((state) => state.setEstimatedRevenue);
  // Other screens find them in the store.
  useEffect(
    () => setEstimatedRevenue(estimatedRevenue, dataUpdateTime),
    [setEstimatedRevenue, estimatedRevenue, dataUpdateTime],
  );
  return (
    <View className="gap-3">
      <View className="flex-row justify-between">
        <TextCard title="昨日收入(元)" value={takings.yesterdayRevenue} />
        <TextCard title="周同比" value={takings.estimatedRevenueYoy} unit="%" triangle />
        <TextCard title="分区周同比均值" value={takings.partitionEstimatedRevenueYoy} unit="%" triangle />
      </View>
      <View className="flex-row">
        <View className="flex-1 gap-1">
          <Text className="text-sm text-white">
            TC <Text className="font-semibold text-white">{figureText(takings.tcOrderCount)}</Text>笔
          </Text>
          <ChangeLine title="周同比" value={takings.tcOrderCountYoy} unit="%" />
        </View>
        <View className="flex-1 gap-1 pl-8">
          <Text className="text-sm text-white">
            AC <Text className="text-[10px] text-white">¥</Text>
            <Text className="font-semibold text-white">{figureText(takings.acRevenue)}</Text>
          </Text>
          <ChangeLine title="周同比" value={takings.acRevenueYoy} unit="%" />
        </View>
      </View>
    </View>
  );
}
