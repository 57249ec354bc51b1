import { useEffect, useRef } from 'react';
import { camera } from '@/platform/camera';
import type { CameraAsset } from '@/platform/camera/types';
import { hideLoading, showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { compressImage } from '@/ui/images/compressImage';
import { useAndroidBackground } from '../hooks/useAndroidBackground';
import { giveUp, stepError } from '../stepError';
import { ImagePickerModule } from './ImagePickerModule';
import type { OssUploadItem, UploadedFile } from './types';
import { type UploadOptions, useUpload } from './useUpload';

const picker = new ImagePickerModule();

interface SystemCamera<Stored> {
  /**
   * Takes one photo, with a mask over the camera's picture when one is named. Resolves once it is taken; `onDone`
   * hears of it when it is stored. The user is told of a failure.
   */
  takeSystemPhoto(
    onDone?: (stored: Stored[] | undefined) => void,
    uploadOptions?: UploadOptions,
    cameraMask?: string,
  ): Promise<void>;
  takeSystemVideo(onDone?: (stored: Stored[] | undefined) => void): Promise<void>;
}

interface SystemPhotoOptions {
  waterMark?: boolean;
  /** Leaves the stored files unregistered, for callers that link them to a task. */
  bucket?: boolean;
}

export function useTakeSystemPhoto(
  options?: SystemPhotoOptions & { bucket?: true },
): SystemCamera<OssUploadItem>;
export function useTakeSystemPhoto(
  options: SystemPhotoOptions & { bucket: false },
): SystemCamera<UploadedFile>;
export function useTakeSystemPhoto({
  waterMark = false,
  bucket = true,
}: SystemPhotoOptions = {}): SystemCamera<OssUploadItem | UploadedFile> {
  const { uploadFile } = useUpload(waterMark, bucket);
  const { registerForegroundNotification, stopForegroundNotification } = useAndroidBackground();

  const isOpen = useRef(false);

  useEffect(() => () => void stopForegroundNotification(), [stopForegroundNotification]);

  const compress = async ({ uri, width, height }: CameraAsset) => {
    try {
      return (await compressImage({ src: uri, width, height, quality: 60 })).tempFilePath;
    } catch (error) {
      showToast({ title: '上传失败', icon: 'error' });
      throw stepError('压缩图像失败：', error);
    }
  };

  const shoot = async (work: () => Promise<void>) => {
    // A second tap comes before a slow phone shows its camera.
    if (isOpen.current) return;
    isOpen.current = true;
    try {
      await registerForegroundNotification();
      await work();
    } catch (error) {
      console.log('拍照错误', error);
      throw stepError('拍照错误：', error);
    } finally {
      isOpen.current = false;
      await stopForegroundNotification();
    }
  };

  return {
    takeSystemPhoto: (onDone, uploadOptions, cameraMask) =>
      shoot(async () => {
        const settings = { noBase64: true, checkSolidColor: true } as const;
        const answer = await (cameraMask
          ? picker.openCustomCamera({ ...settings, cameraMask })
          : picker.openCamera(settings));
        const store = async (photo: CameraAsset) => {
          const { fileName, chromaticValue } = photo;
          const uri = await compress(photo);
          const stored = await uploadFile([{ uri, fileName, chromaticValue }], uploadOptions);
          hideLoading();
          onDone?.(stored);
        };
        for (const photo of answer?.data?.image.data ?? []) store(photo).catch(giveUp);
      }),

    takeSystemVideo: (onDone) =>
      shoot(async () => {
        const { assets } = await camera.launchCamera({ mediaType: 'video' });
        if (!assets?.length) return;
        const videos = assets.map(({ uri, fileName }) => ({ uri, fileName, contentType: 'video/mp4' }));
        const stored = await uploadFile(videos);
        hideLoading();
        onDone?.(stored);
      }),
  };
}
