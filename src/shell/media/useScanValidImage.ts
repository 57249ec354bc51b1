import { permissions } from '@/platform/permissions';
import { phone } from '@/platform/phone';
import { scanner } from '@/platform/scanner';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { explainPermission } from '../hooks/useAndroidPermission';

/** On Android the app asks for the camera, on iOS the scan view does. */
const mayScan = async () => {
  if (phone.os === 'ios') return true;
  explainPermission({ type: 'CAMERA', title: '权限申请', describe: '想访问您的相机，方便您扫描识别' });
  return permissions.request({ android: 'android.permission.CAMERA' });
};

/** Opens the scan of products; `scanner.onProducts` hears of what it reads. */
const takePhotoPermission = async () => {
  if (!(await mayScan())) {
    showToast({ title: '请手动打开相机权限', icon: 'none', position: 'bottom', duration: 1500 });
    return;
  }
  scanner.start().catch((error) => console.log('扫描失败', error));
};

export const useScanValidImage = () => ({ takePhotoPermission });
