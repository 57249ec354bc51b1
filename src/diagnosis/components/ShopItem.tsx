import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Button } from '@/ui/components/button/Button';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import type { ShopDiagnosis } from '../diagnosisApi';
import { CategoryEnum } from '../diagnosisEnums';
import { LevelTag } from '../LevelTag';

const categoryLabels: Readonly<Record<string, string>> = {
  CUSTOMER_SATISFACTION: '顾客满意（65%）',
  PERSONNEL_MANAGEMENT: '人员管理（25%）',
  STRATEGY_WORKS: '助力业绩（10%）',
};

const CategoryScores = ({ scores }: { scores: NonNullable<ShopDiagnosis['categoryScores']> }) => (
  <>
    <Separator className="mt-3 bg-rule" />
    <View className="flex-row flex-wrap py-1">
      {scores
        .filter(({ category }) => category !== CategoryEnum.成本)
        .map(({ category, score }) => (
          <View key={category} className="w-1/2 py-2">
            <Text className="text-sm text-caption">{categoryLabels[category]}</Text>
            <Text className="font-medium">{Number(score) ? Number(score).toFixed(2) : 0}</Text>
          </View>
        ))}
    </View>
    <Separator className="bg-rule" />
  </>
);

interface ShopItemProps {
  item: ShopDiagnosis;
  isGrayUser?: boolean;
}

/** A shop's diagnosis as a card that leads to its details. */
export function ShopItem({ item, ...props }: ShopItemProps) {
  const navigation = useNavigation();
  const route = useScreenParams<'DiagnoseWeekReport'>();
  const isGrayUser = route.isGrayUser || !!props.isGrayUser;
  const { id, shop, alarmLevel, score, categoryScores } = item;
  const { shopId = '', shopName = '' } = shop ?? {};
  return (
    <View className="mx-3 mb-3 rounded-xl bg-white p-3">
      <View className="flex-row items-start justify-between gap-3">
        <Text className="flex-1 font-medium">{`${shopId} ${shopName}`}</Text>
        <Text className="font-medium text-primary">{score ?? 0}分</Text>
      </View>
      <View className="mt-2 h-6 flex-row items-center gap-2">
        <Text className="text-sm text-caption">告警类型</Text>
        <LevelTag level={alarmLevel} isGrayUser={isGrayUser} />
      </View>
      {categoryScores?.length ? <CategoryScores scores={categoryScores} /> : null}
      <Button
        size="sm"
        variant="outline"
        className="mt-3 self-end"
        onPress={() =>
          navigation.navigate('DiagnosisDetail', {
            id,
            isPrevious: !!route.isPrevious,
            shopId,
            shopName,
            score,
            isGrayUser,
          })
        }
      >
        <Text>点击查看</Text>
      </Button>
    </View>
  );
}
