/*
 * Draws two cards on the shop's home, one for licences to renew and one for late rectification.
 * Each card hands a query that is switched off to `useDailyReminder`, which tells it whether to
 * show and how to close. The licence card also reports that it was seen.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { licenseAlertsKey, useQueryLicenseAlerts } from '@/archives/license/licenseApi';
import { useRedrawOnReturn } from '@/shell/hooks/useRedrawOnReturn';
import { report } from '@/shell/report';
import { useAuth } from '@/shell/stores/useAuth';
import { useShopId } from '@/shell/stores/useShopId';
import { useQueryAuditRectificationTaskShop } from '../api/shopApi';
import { LateHours, ReminderCard } from '../shared/ReminderCard';
import { useDailyReminder } from '../shared/useDailyReminder';
import { licenseReminder } from './licenseReminder';

/** Notes that somebody who could renew the licences was reminded of it. */
const useReminderReport = (shopId: string | undefined, isShown: boolean, alertCount: number) => {
  // Focus is part of the condition, so coming back to the home with the card still open reports
  // once more.
  const isFocused = useIsFocused();
  const canEdit = useAuth(({ currentPrivilege }) => currentPrivilege.includes('me$idcard$edit'));
  const isSeen = isFocused && isShown && canEdit;
  useEffect(() => {
    if (!isSeen || !alertCount) return;
    // Read at the moment of the report and not subscribed to, so a change of user details alone
    // sends no second one.
    const { user, currentRole } = useAuth.getState();
    // The user's fields come last and win over `shopId` or `roleName` if they bear the same name.
    const ext = JSON.stringify({ shopId, roleName: currentRole?.roleName, ...user });
    report({ type: 'ability', page: 'home', abilityButton: '证照更新提醒', ext });
  }, [isSeen, alertCount, shopId]);
};

/** The shop's licences that are to be renewed. */
export function CertificatesNotice() {
  const navigation = useNavigation();
  const shopId = useShopId();
  const alerts = useQueryLicenseAlerts({
    queryKey: licenseAlertsKey(shopId),
    params: { shopId },
    enabled: false,
  });
  // The key holds the shop's id, so closing the card for one shop leaves that of another alone.
  // Without a shop there is no key.
  const { isShown, close } = useDailyReminder(shopId && `unLicenseAlertsCloseDate-${shopId}`, alerts);
  useReminderReport(shopId, isShown, alerts.data?.length ?? 0);
  // The text depends on the present day: a contract that was about to expire yesterday may have
  // expired today, though the alerts are the same.
  useRedrawOnReturn();
  if (!isShown || !alerts.data?.length) return null;
  return (
    <ReminderCard
      title="证照更新提醒"
      onClose={close}
      action={{ label: '去更新', onPress: () => navigation.navigate('License') }}
    >
      {licenseReminder(alerts.data)}
    </ReminderCard>
  );
}

/** The shop's food-safety rectification is late. */
export function UnrectifiedShops() {
  const navigation = useNavigation();
  const shopId = useShopId();
  const overdue = useQueryAuditRectificationTaskShop({
    queryKey: ['auditRectificationTaskShop', shopId],
    params: { shopId },
    enabled: false,
  });
  const { isShown, close } = useDailyReminder(shopId && `unrectifiedShopsCloseDate-${shopId}`, overdue);
  // The reply is an object around a flag, so both levels are tested: `{ data: false }` alone would
  // count as true.
  if (!isShown || !overdue.data?.data) return null;
  return (
    <ReminderCard
      title="整改超时提醒"
      onClose={close}
      action={{
        label: '去整改',
        onPress: () => navigation.navigate('ShopTaskCenter', { activeTab: 'rectify' }),
      }}
    >
      您的食安稽核整改任务超
      <LateHours />
      小时未完成{'\n'}请尽快完成
    </ReminderCard>
  );
}
