import { View } from 'react-native';
import { StrategyValidityStatus, StrategyValidityStatusCN } from '@/task/vocabulary/strategyTaskEnums';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Text } from '@/ui/components/text/Text';
import { stockAnswers } from '../task/answers';
import type { CheckItemAnswer, StrategyCheckItem } from '../task/records';

const options = [StrategyValidityStatus.STOCKOUT, StrategyValidityStatus.UNSOLD].map((value) => ({
  value,
  label: StrategyValidityStatusCN[value],
}));

/** Asks why a product has no expiry time. */
export const StockChoice = ({ item }: { item: StrategyCheckItem }) => (
  <View className="gap-3 py-2">
    <Text className="text-base text-foreground">{item.worksheetItemContent}</Text>
    <Checkbox.Group
      direction="horizontal"
      options={options}
      value={item.data?.validityStatus}
      onChange={(value) =>
        stockAnswers.change(item, () => ({ validityStatus: value as CheckItemAnswer['validityStatus'] }))
      }
    />
  </View>
);
