import dayjs from 'dayjs';
import { useReducer } from 'react';
import { View } from 'react-native';
import { updateDeadline } from '@/archives/license/alerts';
import { licenseAlertsKey, useQueryLicenseAlerts } from '@/archives/license/licenseApi';
import { CountDownSmall } from '@/archives/license/licenseCountDown';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useShopId } from '@/shell/stores/useShopId';
import { Text } from '@/ui/components/text/Text';

/** How long the shop still has to renew a certificate; nothing while all of them are in order. */
export function LicenseBadge() {
  const shopId = useShopId();
  const alerts = useQueryLicenseAlerts({
    queryKey: licenseAlertsKey(shopId),
    params: { shopId },
    enabled: !!shopId,
  });
  useRefetchOnFocus(alerts, !!shopId);
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const deadline = updateDeadline(alerts.data);
  if (!deadline) return null;
  if (dayjs(deadline).isAfter(dayjs())) {
    const end = () => {
      alerts.refetch();
      redraw();
    };
    return <CountDownSmall targetDate={deadline} onEnd={end} />;
  }
  return (
    <View className="rounded-full bg-danger px-2 py-0.5">
      <Text className="text-xs text-white">证照异常</Text>
    </View>
  );
}
