import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { ServerError, UnauthorizedError } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { useAuth } from '@/shell/stores/useAuth';
import type { ServiceId } from '@/task/types';
import { Toast } from '@/ui/components/toast/Toast';
import {
  useQueryShopExpiryCheck,
  useQueryShopExpiryList,
  useQueryShopMaterialStatus,
  useQueryShopPeriodPageList,
} from '../api/shopApi';
import { useAbilityReport } from '../shared/useAbilityReport';
import { useRefetchOnFocus } from '../shared/useRefetchOnFocus';

/** More than a shop has of them. */
const everyMaterial = { pageNum: 1, pageSize: 999 };

/** Whether the service may have done it all the same, and only its reply was lost. */
const isInDoubt = (error: unknown) => !(error instanceof ServerError || error instanceof UnauthorizedError);

/** The shop's materials that are about to expire, and what can be noted of them. */
export const useMaterials = () => {
  const shopId = useAuth(({ currentShopInfo }) => currentShopInfo?.shopId);
  const reportAbility = useAbilityReport();
  const queryClient = useQueryClient();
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
  const { mutateAsync: checkExpiry } = useQueryShopExpiryCheck();
  const { mutateAsync: setStatus } = useQueryShopMaterialStatus();

  /** What is gone must not be offered again, even when the list cannot be loaded anew. */
  const takeOut = (queryKey: QueryKey, gone: ServiceId) =>
    queryClient.setQueryData<{ id: ServiceId }[]>(queryKey, (rows) => rows?.filter(({ id }) => id !== gone));

  const discard = async (id: ServiceId) => {
    try {
      await checkExpiry({ data: id });
    } catch (error) {
      Toast({ message: '丢弃失败', duration: 2000 });
      if (isInDoubt(error)) await opened.refetch();
      throw stepError('食品过期提醒失败：', error);
    }
    takeOut(openedKey, id);
    reportAbility('食品过期提醒');
    await opened.refetch();
  };

  const noteUsedUp = async (id: ServiceId) => {
    try {
      await setStatus({ id, shopId });
    } catch (error) {
      if (isInDoubt(error)) await unopened.refetch();
      throw stepError('食品过期提醒失败：', error);
    }
    takeOut(unopenedKey, id);
    Toast('操作成功');
    reportAbility('食品过期提醒');
    await unopened.refetch();
  };

  return { opened: opened.data ?? [], unopened: unopened.data ?? [], discard, noteUsedUp };
};
