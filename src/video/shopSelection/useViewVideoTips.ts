import { useNavigation } from '@react-navigation/native';
import { useTrackerStore } from '@/shell/stores/useTrackerStore';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { PrincipalTreeNode, VideoShopItem } from '../queries';
import { _useTrackerSessionStore } from '../tracker/useTrackerSessionStore';

/** Opens the cameras of a shop, and before the first one tells that watching is recorded. */
export function useViewVideoTips() {
  const navigation = useNavigation();
  const { run } = useRunOnce();

  const open = async (shop: VideoShopItem | PrincipalTreeNode) => {
    if (!shop.hikvisionStoreId || !shop.shopId) {
      showToast({ title: '该门店暂无监控设备可以查看', icon: 'none', position: 'bottom', duration: 2000 });
      return;
    }
    // The organisations give it as a number.
    const shopId = String(shop.shopId);
    const { confirmed, confirm } = useTrackerStore.getState();
    if (!confirmed) {
      await showModal({
        title: '提醒',
        content: '您的录像、截图等所有视频监控查看行为，将被全程记录，请规范操作。',
        confirmText: '我已知晓',
        showCancel: false,
      });
      confirm();
    }
    if (!navigation.isFocused()) return;
    // The app has one player: another shop takes the place of the one on view.
    navigation.navigate('VideoScreen', { shopId }, { pop: true });
    _useTrackerSessionStore.getState().setAnyValue('shopId', shopId);
  };
  return {
    handleShopClick: usePersistFn((shop: VideoShopItem | PrincipalTreeNode) => run(() => open(shop))),
  };
}
