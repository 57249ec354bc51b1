import { links } from '@/platform/links';
import { Toast } from '@/ui/components/toast/Toast';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

/** Has the phone call a number, or tells the user that there is none. */
export const dial = async (number?: string) => {
  if (!number) {
    showToast({ title: '暂无联系电话', icon: 'error' });
    return;
  }
  try {
    await links.open(`tel:${number}`);
  } catch (error) {
    console.log('拨打电话失败', error);
    Toast('无法拨打电话');
  }
};
