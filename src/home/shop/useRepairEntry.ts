import { useNavigation } from '@react-navigation/native';
import { useAppUpdateStore } from '@/account/updates/useAppUpdateStore';
import { hostBridge } from '@/platform/hostBridge';
import { useAuth } from '@/shell/stores/useAuth';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useAfterSales } from '../api/shopApi';

/** Has the host open the repair app, once the shop is known to have access to it. */
export const useRepairEntry = () => {
  const navigation = useNavigation();
  const { mutateAsync: checkAccess } = useAfterSales();
  const { run } = useRunOnce();
  return () => {
    // Its files are being replaced.
    if (useAppUpdateStore.getState().infoDownloading) return;
    run(async () => {
      const shopId = useAuth.getState().currentShopInfo?.shopId;
      await checkAccess({ shopId: shopId ?? '' });
      const { token, currentShopInfo } = useAuth.getState();
      // Another shop may have no access.
      if (!navigation.isFocused() || currentShopInfo?.shopId !== shopId) return;
      hostBridge.emit('qv_didozivur', 'route', { token, currentShopInfo, fromPath: 'Home' });
    });
  };
};
