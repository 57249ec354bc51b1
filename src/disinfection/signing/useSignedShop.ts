import type { ServiceId } from '@/task/types';
import { useShopInfo, useUpdateAddress } from '@/visit/checkoutApi/checkoutApi';

/** What the sign-in and the sign-out of a task show of its shop. */
export const useSignedShop = (taskId?: ServiceId) => {
  const shop = useShopInfo({
    queryKey: ['shopInfo', { taskId }],
    params: { taskId },
    enabled: !!taskId,
  });
  const { mutateAsync: reportAddress } = useUpdateAddress();
  return { queries: [shop], shopInfo: shop.data ?? undefined, reportAddress };
};
