import { delay } from 'es-toolkit';
import { useShopMedia } from '@/components/useShopMedia';
import { camera } from '@/platform/camera';
import type { UploadedFile } from '@/shell/media/types';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { ServiceId } from '../types';

export const mostFiles = 9;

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
  const { upload, takePhoto, takeVideo } = useShopMedia({ shopId, checkSolidColor });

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
