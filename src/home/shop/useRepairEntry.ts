import { useNavigation } from '@react-navigation/native';
import { useAppUpdateStore } from '@/account/updates/useAppUpdateStore';
import { openRepairApp } from '@/shell/openRepairApp';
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
      // Another shop may have no access.
      if (!navigation.isFocused() || useAuth.getState().currentShopInfo?.shopId !== shopId) return;
      openRepairApp({ fromPath: 'Home' });
    });
  };
};
