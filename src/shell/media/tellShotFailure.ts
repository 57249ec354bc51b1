import { passLoginEnd } from '@/http/errors';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

/** Tells the user that the camera has given no photo, as on a phone that is full. */
export const tellShotFailure = (error: unknown): undefined => {
  passLoginEnd(error);
  showToast({ title: '拍照失败，请重试', icon: 'none' });
};
