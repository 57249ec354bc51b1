import { delay } from 'es-toolkit';
import { camera } from '@/platform/camera';
import type { CameraAsset } from '@/platform/camera/types';
import { useFreshLocation } from '@/shell/location/usePositioning';
import { ImagePickerModule, recordingCancelled } from '@/shell/media/ImagePickerModule';
import type { UploadedFile } from '@/shell/media/types';
import { useUpload } from '@/shell/media/useUpload';
import type { ServiceId } from '@/task/types';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useLatest } from '@/ui/hooks/useLatest';

export const mostFiles = 9;

const picker = new ImagePickerModule();

const sources = [
  { value: 'CAMERA', name: '拍照' },
  { value: 'VIDEO', name: '视频' },
  { value: 'PHOTO', name: '任务相册' },
];

interface MediaOptions {
  /** Named on the photos, with the phone's place. */
  shopId?: ServiceId;
  hasVideo: boolean;
  checkSolidColor: boolean;
  /** How many files the form holds now. */
  count: number;
}

/** Lets the user take or pick files for a feedback; they are stored by the time they are given. */
export function useFeedbackMedia({ shopId, hasVideo, checkSolidColor, count }: MediaOptions) {
  // Found while the user is in the camera.
  const location = useLatest(useFreshLocation());
  const { uploadFile } = useUpload(true);

  const upload = async (assets: CameraAsset[]) => {
    const watermark = shopId ? { shopId: String(shopId), ...location.current } : undefined;
    const files = assets.map(({ uri, fileName, type, chromaticValue }) => ({
      uri,
      fileName,
      contentType: type,
      chromaticValue,
    }));
    const stored = (await uploadFile(files, { watermark })) ?? [];
    if (stored.every(({ id }) => id)) return stored;
    showToast({ title: '图片上传失败', icon: 'none' });
    return [];
  };

  const takePhoto = async () => {
    const shot = await picker.openCamera({ noBase64: true, checkSolidColor });
    const assets = shot?.data?.image.data ?? [];
    return assets.length ? upload(assets) : [];
  };

  const takeVideo = async () => {
    const recorded = await withLoading('上传中', () => picker.openCameraVideo());
    if (recorded && !recorded.success && recorded.message !== recordingCancelled) {
      showToast({ title: `视频上传失败：${recorded.message}`, icon: 'none', duration: 3000 });
    }
    return recorded?.data ? [recorded.data.video.data] : [];
  };

  const pickPhotos = async () => {
    const { assets = [] } = await camera.launchImageLibrary({
      mediaType: 'photo',
      includeBase64: false,
      selectionLimit: mostFiles,
    });
    if (!assets.length) return [];
    if (count + assets.length > mostFiles) {
      showToast({ title: `最多只能上传${mostFiles}张图片`, icon: 'error', duration: 2000 });
      return [];
    }
    return upload(assets);
  };

  const ways: Record<string, () => Promise<UploadedFile[]>> = {
    CAMERA: takePhoto,
    VIDEO: takeVideo,
    PHOTO: pickPhotos,
  };

  return async () => {
    const menuItems = hasVideo ? sources : sources.filter(({ value }) => value !== 'VIDEO');
    const { value = '' } = await actionSheet({ title: '', menuItems });
    const take = ways[value];
    if (!take) return [];
    // The menu has to be gone before the phone shows its camera.
    await delay(100);
    return take();
  };
}
