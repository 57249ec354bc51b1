import { device } from '@/platform/device';
import { report } from './report';
import { useAuth } from './stores/useAuth';

interface ClientReport {
  shopId?: string;
  shopName?: string;
  page: string;
  abilityButton: string;
  userId?: string | number;
  userName?: string;
  userPhone?: string;
}

/** Reports an action together with the facts of the phone; without them nothing is sent. */
export const reportClient = async ({ page, abilityButton, ...who }: ClientReport) => {
  const facts = await device.readFacts().catch(() => undefined);
  if (!facts) return;
  const { shopId, shopName, userId, userName, userPhone } = who;
  const ext = JSON.stringify({ shopId, shopName, userId, userName, userPhone, ...facts });
  report({ type: 'ability', page, abilityButton, ext });
};

export const startAppReport = () => {
  const { currentShopInfo, user } = useAuth.getState();
  return reportClient({
    page: 'start',
    abilityButton: 'initial',
    shopId: currentShopInfo?.shopId ?? '',
    shopName: currentShopInfo?.shopName ?? '',
    userId: user?.shUserId,
    userName: user?.userName,
    userPhone: user?.mobile,
  });
};

export const useClientReport = () => ({ reportClient, startAppReport });
