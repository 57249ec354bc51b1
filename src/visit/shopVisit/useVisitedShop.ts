import { isSameId } from '@/task/isSameId';
import type { ShopVisitParams } from '@/task/visit/shopVisit';
import { useSuperiorShopInfo, useSuperiorUpdateAddress } from '../checkoutApi/checkoutApi';
import { useSystemConfig } from '../supervisorApi/systemConfig';

/** What the sign-in and the sign-out of a visit show of its shop. */
export const useVisitedShop = ({ shopId }: ShopVisitParams) => {
  const config = useSystemConfig();
  const radius = config.data?.find(({ key }) => key === 'CHECK_IN_DISTANCE')?.value;
  const shops = useSuperiorShopInfo({
    queryKey: ['supervisorShopInfo', shopId],
    params: { shopIds: [shopId] },
    enabled: shopId !== undefined,
  });
  const shop = shops.data?.find((each) => isSameId(each.shopId, shopId));
  const { mutateAsync: updateAddress } = useSuperiorUpdateAddress();
  return {
    queries: [config, shops],
    shopInfo: {
      ...shop,
      shopPhone: shop?.headMobile,
      shopAddressLatitude: shop?.latitude,
      shopAddressLongitude: shop?.longitude,
      shopSignedDistance: radius || 0,
    },
    // Without a radius no report of a wrong address is taken.
    feedbackRadius: radius || Number.NaN,
    reportAddress: (address: Parameters<typeof updateAddress>[0]) => updateAddress({ ...address, shopId }),
  };
};
