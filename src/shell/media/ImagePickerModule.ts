import { imagePicker, type PickedImage } from '@/platform/imagePicker';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { type BridgeModule, disposeResult } from '../bridge/types';
import { explainPermission } from '../hooks/useAndroidPermission';

interface CameraOptions {
  /** The raw assets in place of the encoded picture. */
  noBase64?: boolean;
  cameraType?: 'front' | 'back';
}

const mostImages = 9;

const record = ({ data, mime }: PickedImage) => ({ data, mime });

/** Photos for pages and screens, from the album or the camera. */
export class ImagePickerModule implements BridgeModule {
  readonly name = 'image-picker';

  async openPicker({ multiple = false }: { multiple?: boolean } = {}) {
    const picked = await imagePicker.pick(multiple ? mostImages : 1);
    const [first, ...others] = picked.map(record);
    if (!first) return disposeResult(false, null, '用户取消选择相册');
    return disposeResult(true, { images: others.length ? [first, ...others] : first });
  }

  async openCamera({ noBase64 = false, cameraType = 'back' }: CameraOptions = {}) {
    explainPermission({
      type: 'CAMERA',
      title: '权限申请',
      describe: '想访问您的相机，方便您拍摄上传照片或视频。',
    });
    if (!(await imagePicker.requestCamera())) {
      showToast({ title: '请开启相机权限', icon: 'none' });
      return undefined;
    }
    const [photo] = await imagePicker.shoot(cameraType);
    if (!photo) return disposeResult(false, null, '用户取消拍照');
    return disposeResult(true, { image: noBase64 ? { data: [photo] } : record(photo) });
  }

  openCustomCamera(options?: CameraOptions) {
    return this.openCamera(options);
  }

  openFrontCamera() {
    return this.openCamera({ noBase64: true, cameraType: 'front' });
  }

  async openCameraVideo() {
    return disposeResult(false, null, '暂不支持录制视频');
  }
}
