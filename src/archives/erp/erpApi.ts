import { type UseQueryOptions, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { settings } from '@/platform/settings';
import { HTTPClient } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';

export const erpPaths = {
  queryVersion: 'api/erp/query/h5/version',
  queryLedgerGoodsInfo: 'api/erp/electronic-standing-book/mini/home/product/info',
};

export const erpApi = HTTPClient.createForBaseURL(settings.ERP_API_BASE_URL);

/** The goods of a shop that are about to expire. */
export interface LedgerGoodsInfo {
  /** How many there are; `generalItem` may list fewer. */
  recentItemNum?: number;
  generalItem?: { productName?: string; productExpirationDateNum?: number }[];
}

/** The build of the web pages, which is part of their address. */
export const useQueryERPH5Version = () =>
  useQuery({
    queryKey: ['erpH5Version'],
    queryFn: () => orNull(erpApi.get<string>(erpPaths.queryVersion)),
  });

export const useQueryLedgerGoodsInfo = (options?: Partial<UseQueryOptions<LedgerGoodsInfo | null>>) => {
  const shopId = useShopId();
  return useQuery({
    queryKey: ['ledgerGoodsInfo', shopId],
    queryFn: () =>
      orNull(
        erpApi.post<LedgerGoodsInfo>(
          erpPaths.queryLedgerGoodsInfo,
          {},
          { headers: { 'shop-id': shopId ?? '' }, handleError: false },
        ),
      ),
    ...options,
  });
};
