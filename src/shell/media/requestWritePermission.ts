import { permissions } from '@/platform/permissions';
import { phone } from '@/platform/phone';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

/** From Android 10 on, an app needs no leave to keep files of its own. */
const android10 = 29;

/** Whether the phone asks the user before the app may write files. */
export const needsWritePermission = () => phone.os === 'android' && phone.apiLevel < android10;

/** Asks the user where the phone needs it. A refusal is told and hinders nothing. */
export const requestWritePermission = async (refusal: string, duration?: number) => {
  if (!needsWritePermission()) return;
  if (await permissions.request({ android: 'android.permission.WRITE_EXTERNAL_STORAGE' })) return;
  showToast({ title: refusal, icon: 'none', position: 'bottom', duration });
};
