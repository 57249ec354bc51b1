// biome-ignore lint/style/noRestrictedImports: what a page hands over counts as a whole.
import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { soundText } from '@/http/sound';
import type { RouteParams } from '@/shell/routes/params';
import { Text } from '@/ui/components/text/Text';
import { DiagnosisInfo } from '../detail/DiagnosisInfo';
import { DispatchButton } from '../detail/DispatchButton';

/** One shop's diagnosis of a week, indicator by indicator. */
export function DiagnosisDetail() {
  // A route opened without parameters has undefined here; the empty object lets the defaults below
  // apply.
  const params = (useRoute().params ?? {}) as RouteParams['DiagnosisDetail'];
  const { message } = params;
  // The message replaces the parameters entirely, not field by field: if it lacks `shopName`, the
  // name is empty even when the route has one.
  const { id = '', isPrevious, shopId = '', shopName = '', score } = message ?? params;
  const isGrayUser = !!params.isGrayUser;
  // Goes to both the indicators and the button, so they concern the same diagnosis at the same
  // service. The button's key holds both values, so a change of either starts it afresh.
  const diagnosis = { id, isGrayUser };
  return (
    <View className="flex-1 bg-page">
      <View className="flex-row items-center justify-between gap-3 bg-white px-4 py-3">
        <Text className="flex-1">{`${shopId}  ${shopName}`}</Text>
        <Text className="text-xl font-semibold text-primary">{soundText(score) ?? 0}分</Text>
      </View>
      <DiagnosisInfo {...diagnosis} />
      {!isPrevious && !message?.isNoDistribute && (
        <DispatchButton key={`${id} ${isGrayUser}`} {...diagnosis} />
      )}
    </View>
  );
}
