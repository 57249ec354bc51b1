/*
 * Offers taking photos, recording a video and uploading assets, each resolving to a list of stored
 * files. Photos go from the camera through `upload`, while a recording comes from the picker as a
 * file record already. An empty list stands for a cancelled or failed attempt, so callers need no
 * error handling for those cases.
 */
import type { CameraAsset } from '@/platform/camera/types';
import { useFreshLocation } from '@/shell/location/usePositioning';
import { ImagePickerModule, recordingCancelled } from '@/shell/media/ImagePickerModule';
import { tellShotFailure } from '@/shell/media/tellShotFailure';
import type { UploadedFile } from '@/shell/media/types';
import { useUpload } from '@/shell/media/useUpload';
import { shownScreen } from '@/ui/components/overlay/showOverlay';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useIsGone } from '@/ui/hooks/useIsGone';
import { useLatest } from '@/ui/hooks/useLatest';

const picker = new ImagePickerModule();

interface ShopMediaOptions {
  /** Named on the photos, with the phone's place. */
  shopId?: number | string;
  checkSolidColor: boolean;
}

/** Takes photos and videos at a shop; they are stored by the time they are given. */
export function useShopMedia({ shopId, checkSolidColor }: ShopMediaOptions) {
  // Found while the user is in the camera.
  const location = useLatest(useFreshLocation());
  const { uploadFile } = useUpload(true);
  const isGone = useIsGone();

  const upload = async (assets: CameraAsset[]): Promise<UploadedFile[]> => {
    // Reads the ref only now, to get the newest location and not the one from when the camera
    // opened. Without a shop id there is no watermark at all.
    const watermark = shopId ? { shopId: String(shopId), ...location.current } : undefined;
    const files = assets.map(({ uri, fileName, type, chromaticValue }) => ({
      uri,
      fileName,
      contentType: type,
      chromaticValue,
    }));
    const stored = (await uploadFile(files, { watermark })) ?? [];
    // All or nothing: one record without an id among three makes the whole batch count as failed.
    // An empty result passes this check and is returned without a toast.
    if (stored.every(({ id }) => id)) return stored;
    showToast({ title: '图片上传失败', icon: 'none' });
    return [];
  };

  const takePhoto = async () => {
    const shot = await picker.openCamera({ noBase64: true, checkSolidColor }).catch(tellShotFailure);
    const assets = shot?.data?.image.data ?? [];
    return assets.length ? upload(assets) : [];
  };

  const takeVideo = async (): Promise<UploadedFile[]> => {
    // The picker gets a function and not a value, so that it learns of a change during the
    // recording.
    const record = () => picker.recordVideo(() => !isGone.current);
    const recorded = await withLoading('上传中', record, { screen: shownScreen() });
    // Cancelling is the user's own choice and brings no message.
    if (recorded && !recorded.success && recorded.message !== recordingCancelled) {
      showToast({ title: `视频上传失败：${recorded.message}`, icon: 'none', duration: 3000 });
    }
    return recorded?.data ? [recorded.data.video.data] : [];
  };

  return { upload, takePhoto, takeVideo };
}
