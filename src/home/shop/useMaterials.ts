import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { isInDoubt } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useShopId } from '@/shell/stores/useShopId';
import { useAbilityReport } from '@/shell/useAbilityReport';
import type { ServiceId } from '@/task/types';
import { Toast } from '@/ui/components/toast/Toast';
import {
  useQueryShopExpiryCheck,
  useQueryShopExpiryList,
  useQueryShopMaterialStatus,
  useQueryShopPeriodPageList,
} from '../api/shopApi';

/** More than a shop has of them. */
const everyMaterial = { pageNum: 1, pageSize: 999 };

/** Notes that a material is gone, and has its list loaded again. */
const useNoteGone = (
  queryKey: QueryKey,
  refetch: () => Promise<unknown>,
  note: (id: ServiceId) => Promise<unknown>,
) => {
  const queryClient = useQueryClient();
  const reportAbility = useAbilityReport();
  return async (gone: ServiceId) => {
    try {
      await note(gone);
    } catch (error) {
      if (isInDoubt(error)) await refetch();
      throw stepError('食品过期提醒失败：', error);
    }
    // It must not be offered again, even when the list cannot be loaded anew.
    queryClient.setQueryData<{ id: ServiceId }[]>(queryKey, (rows) => rows?.filter(({ id }) => id !== gone));
    reportAbility('食品过期提醒');
    await refetch();
  };
};

/** The shop's materials that are about to expire, and what can be noted of them. */
export const useMaterials = () => {
  const shopId = useShopId();
  const openedKey = ['shopExpiryList', shopId];
  const unopenedKey = ['shopUnopenPeriodList', shopId];
  const opened = useQueryShopExpiryList({
    queryKey: openedKey,
    params: { shopId },
    enabled: !!shopId,
  });
  const unopened = useQueryShopPeriodPageList({
    queryKey: unopenedKey,
    params: { shopId, ...everyMaterial },
    enabled: !!shopId,
  });
  useRefetchOnFocus(opened, !!shopId);
  useRefetchOnFocus(unopened, !!shopId);
  const { mutateAsync: checkExpiry } = useQueryShopExpiryCheck({
    onError: () => Toast({ message: '丢弃失败', duration: 2000 }),
  });
  const { mutateAsync: setStatus } = useQueryShopMaterialStatus({ onSuccess: () => Toast('操作成功') });

  const discard = useNoteGone(openedKey, opened.refetch, (id) => checkExpiry({ data: id }));
  const noteUsedUp = useNoteGone(unopenedKey, unopened.refetch, (id) => setStatus({ id, shopId }));
  return { opened: opened.data ?? [], unopened: unopened.data ?? [], discard, noteUsedUp };
};
