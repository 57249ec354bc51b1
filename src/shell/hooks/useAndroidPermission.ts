import { storage } from '@/platform/keyValueStore/storage';
import { phone } from '@/platform/phone';
import { showPermissionToast } from '@/ui/components/toastOverlay/permissionToast';

interface PermissionExplainer {
  /** What the permission is for, as in "CAMERA" or "LOCATION"; each is explained once. */
  type: string;
  title?: string;
  describe?: string;
}

/** Says on Android, once for each permission, why the app is about to ask for it. */
export const explainPermission = ({ type, title = '', describe = '' }: PermissionExplainer) => {
  const key = `permission_android_${type}`;
  if (phone.os !== 'android' || storage.getBoolean(key)) return;
  showPermissionToast({ title, describe });
  storage.set(key, true);
};

export const useAndroidPermission = (explainer: PermissionExplainer) => ({
  showToast: () => explainPermission(explainer),
});
