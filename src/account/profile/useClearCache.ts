/*
 * Asks for confirmation in the words for the running platform, then logs out under a loading sign,
 * empties the image cache and sends the host a clear event, in that order.
 */
import { hostBridge } from '@/platform/hostBridge';
import { phone } from '@/platform/phone';
import { clearImageCache } from '@/ui/components/image/CachedImage';
import { showModal } from '@/ui/components/modal/showModal';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useLogout } from '../useLogout';

const question = {
  android: '进入应用设置菜单->[存储和缓存]->点击[清除缓存空间]按钮后,重新进入APP',
  ios: '是否清除缓存',
};

/** Empties what the app and its host have kept. The login goes with it. */
export const useClearCache = () => {
  const logout = useLogout();
  return async () => {
    const { confirm } = await showModal({ title: '提示', content: question[phone.os] });
    // Declining ends here, with login and caches untouched.
    if (!confirm) return;
    await withLoading('开始清除缓存', () => logout('清除缓存失败：'));
    await clearImageCache();
    hostBridge.emit('qv_didozivur', 'clear', {});
  };
};
