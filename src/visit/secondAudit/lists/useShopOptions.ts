import { useMemo } from 'react';
import { useQueryShops } from '@/shell/login/userApi';
import { useAuth } from '@/shell/stores/useAuth';

/** The shops of the user's role, to filter by. */
export const useShopOptions = () => {
  const roleCategory = useAuth(({ currentRole }) => currentRole?.roleCategory);
  const { data } = useQueryShops({
    queryKey: ['shops', roleCategory],
    params: { roleCategory },
  });
  return useMemo(
    () => data?.map(({ shopId, shopName }) => ({ label: `${shopId}  ${shopName}`, value: shopId })) ?? [],
    [data],
  );
};
