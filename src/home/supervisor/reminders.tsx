/*
 * Shows two reminder cards that can be closed, one for expiring licences and one for late
 * rectifications. Each pairs a query with `useDailyReminder`, which decides whether the card is
 * shown and supplies `close`. The text names up to two shops in full; of three, the first two are
 * named and dots stand for the rest.
 */
import type { ShopInfoItem } from '@/shell/stores/types';
import { LateHours, ReminderCard } from '../shared/ReminderCard';
import { useDailyReminder } from '../shared/useDailyReminder';
import { useQueryAuditRectificationTaskCount, useQueryExpiredAlert } from './reminderApi';

/** Names the first two shops of many. */
const shopListText = (shops: ShopInfoItem[]) =>
  shops.length > 2
    ? `${shops
        .slice(0, 2)
        .map(({ shopId, shopName }) => `${shopId} ${shopName ?? ''}`)
        .join(', ')}......`
    : shops.map(({ shopId, shopName }) => `${shopId}${shopName ?? ''}`).join(', ');

/** The user's shops whose licences are to be renewed. */
export function CertificatesNotice() {
  // With `enabled` false the query does not fetch on mount by itself. The whole query is handed to
  // `useDailyReminder` below.
  const alerts = useQueryExpiredAlert({ queryKey: ['expiredAlert'], enabled: false });
  const { isShown, close } = useDailyReminder('expiredAlertCloseDate', alerts);
  if (!isShown || !alerts.data?.length) return null;
  return (
    <ReminderCard title="证照更新提醒" onClose={close}>
      门店{shopListText(alerts.data)}需要更新证照，请提醒门店及时更新，否则有闭店风险
    </ReminderCard>
  );
}

/** The user's shops whose food-safety rectification is late. */
export function UnrectifiedShops() {
  const shops = useQueryAuditRectificationTaskCount({
    queryKey: ['auditRectificationTaskCount'],
    enabled: false,
  });
  const { isShown, close } = useDailyReminder('unrectifiedShopsCloseDate', shops);
  // Data that is undefined, null or an empty list hides the card, so its text never lacks a shop.
  if (!isShown || !shops.data?.length) return null;
  return (
    <ReminderCard title="整改超时提醒" onClose={close}>
      {shopListText(shops.data)}的食安稽核整改任务超
      <LateHours />
      小时未完成，请督促门店尽快完成。
    </ReminderCard>
  );
}
