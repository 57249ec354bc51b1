import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import { useUpdateAddress } from '../checkoutApi/checkoutApi';
import type { SignPlace } from '../checkoutKit/CheckoutScreen';
import { useSecondAuditShopInfo } from './secondAuditApi';

/** What the sign-in and the sign-out of an audit show of the shop. */
export const useAuditedShop = (shopId?: ServiceId) => {
  const shop = useSecondAuditShopInfo({
    queryKey: ['shopInfo', { shopId }],
    params: { shopId },
    enabled: !!shopId,
  });
  const { mutateAsync: reportAddress } = useUpdateAddress();
  return { queries: [shop], shopInfo: shop.data ?? undefined, reportAddress };
};

export const auditRecordOf = (
  taskId: ServiceId,
  { id: image }: UploadedFile,
  { currentLocation, distance = 0 }: SignPlace,
) => ({
  taskId,
  image,
  latitude: currentLocation?.latitude,
  longitude: currentLocation?.longitude,
  distance: distance.toFixed(4),
});
