/*
 * Shows a shop's weekly diagnosis: a heading with the week, and a row with either the score and
 * level or one sentence. DiagnoseWeekReportCard puts the permission check around Card, which takes
 * the shop from the auth store and loads its diagnosis with the options of useFocusedQuery, so
 * while the screen is in front. A press on the week hands the loaded diagnosis on to the detail
 * screen.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { LevelTag, levelList } from '@/diagnosis/LevelTag';
import { Permission } from '@/shell/roles/Permission';
import { shopPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import { useQueryDiagnosisWeekly } from '../api/shopApi';
import { BlockTitle } from '../shared/BlockTitle';
import { useFocusedQuery } from '../shared/useFocusedQuery';
import { weekRange } from '../shared/weekRange';

interface CardProps {
  /** The task service's diagnosis in place of the main service's. */
  isGrayUser?: boolean;
}

function Card({ isGrayUser = false }: CardProps) {
  const navigation = useNavigation();
  const shop = useAuth((state) => state.currentShopInfo);
  // The shop and isGrayUser are part of the key, so both kinds of report can stand on one screen
  // with their own cached answers, and one shop's figures do not fill in for another's.
  const query = useFocusedQuery('DiagnosisWeekly', shop?.shopId, isGrayUser);
  // The enabled line has to follow the spread: it narrows the condition from useFocusedQuery, so
  // that the query does not run by itself with the empty shopId while there is no shop.
  const { data, isError } = useQueryDiagnosisWeekly({
    ...query,
    enabled: query.enabled && !!shop,
    params: { shopId: shop?.shopId ?? '', isGrayUser },
  });
  const { id, level, cycleStart, cycleEnd } = data ?? {};
  // A missing score counts as 0, both in the row and for the detail screen.
  const score = data?.score || 0;
  // Only an answer can say that nothing is wrong.
  const unknown = isError ? '诊断周报加载失败' : '';

  const openDetail = () => {
    // The id comes with the answer, so a press before that ends here as well.
    if (!id) Toast({ type: 'fail', message: '数据异常，请联系运营人员' });
    else {
      const { shopId, shopName } = shop ?? {};
      navigation.navigate('DiagnosisDetail', { id, shopId, shopName, score, isGrayUser });
    }
  };

  return (
    <View>
      <BlockTitle icon="weekly-report" title={isGrayUser ? '诊断周报（新）' : '诊断周报'}>
        <Pressable
          role="button"
          className="min-h-10 flex-row items-center gap-1 active:opacity-60"
          onPress={openDetail}
        >
          <Text className="text-sm text-label">{weekRange(cycleStart, cycleEnd, '-')}</Text>
          <Icon name="arrowRight" className="size-3.5 fill-note" />
        </Pressable>
      </BlockTitle>
      <View className="min-h-12 flex-row items-center justify-between rounded-xl bg-white px-3">
        {levelList.some(({ value }) => value === level) ? (
          <>
            <Text className="text-sm">
              门店等级分：<Text className="font-semibold">{score}</Text>
            </Text>
            <LevelTag level={level} />
          </>
        ) : (
          <Text className="text-sm text-body">
            {data === undefined ? unknown : '本周诊断无异常，请继续保持！'}
          </Text>
        )}
      </View>
    </View>
  );
}

export const DiagnoseWeekReportCard = (props: CardProps) => (
  <Permission permission={shopPermission.HomePermissionEnum.诊断周报}>
    <Card {...props} />
  </Permission>
);
