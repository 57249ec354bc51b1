import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { passLoginEnd } from '@/http/errors';
import { giveUp, stepError } from '@/http/stepError';
import { camera } from '@/platform/camera';
import type { CameraAsset } from '@/platform/camera/types';
import { shownScreen } from '@/ui/components/overlay/showOverlay';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { compressImage } from '@/ui/images/compressImage';
import { registerForegroundNotification, stopForegroundNotification } from '../hooks/useAndroidBackground';
import { inLogin } from '../loginEnd';
import { ImagePickerModule } from './ImagePickerModule';
import type { OssUploadItem, UploadedFile } from './types';
import {
  storeFiles,
  type UploadFile,
  type UploadOptions,
  uploadFiles,
  userCredentials,
  whileUploading,
} from './uploadFiles';

const picker = new ImagePickerModule();

interface SystemCamera<Stored> {
  /**
   * Takes one photo, with a mask over the camera's picture when one is named. Resolves once it is taken; `onDone`
   * hears of it when it is stored. `onTaken` is given the work that follows the shot, with that of `onDone`. The user
   * is told of a failure.
   */
  takeSystemPhoto(
    onDone?: (stored: Stored[] | undefined) => unknown,
    uploadOptions?: UploadOptions,
    cameraMask?: string,
    onTaken?: (work: Promise<void>) => void,
  ): Promise<void>;
  takeSystemVideo(onDone?: (stored: Stored[] | undefined) => void): Promise<void>;
}

interface SystemPhotoOptions {
  waterMark?: boolean;
  /** Leaves the stored files unregistered, for callers that link them to a task. */
  bucket?: boolean;
  /** Stores photos under the type that the camera gives them, in place of "image/png". */
  keepsType?: boolean;
}

const compress = async ({ uri, width, height }: CameraAsset) => {
  try {
    return (await inLogin(compressImage({ src: uri, width, height, quality: 60 }))).tempFilePath;
  } catch (error) {
    passLoginEnd(error);
    showToast({ title: '上传失败', icon: 'error' });
    throw stepError('压缩图像失败：', error);
  }
};

const createCamera = (
  client: QueryClient,
  { waterMark = false, bucket = true, keepsType = false }: SystemPhotoOptions,
): SystemCamera<OssUploadItem | UploadedFile> => {
  let isOpen = false;

  const upload = async (
    files: UploadFile[],
    options?: UploadOptions,
  ): Promise<(OssUploadItem | UploadedFile)[] | undefined> =>
    bucket
      ? storeFiles(userCredentials(client), files, options)
      : uploadFiles(userCredentials(client), files, { watermark: waterMark }, options);

  const shoot = async (work: () => Promise<void>) => {
    // A second tap comes before a slow phone shows its camera.
    if (isOpen) return;
    isOpen = true;
    try {
      await registerForegroundNotification();
      await work();
    } catch (error) {
      console.log('拍照错误', error);
      throw stepError('拍照错误：', error);
    } finally {
      isOpen = false;
      await stopForegroundNotification();
    }
  };

  return {
    takeSystemPhoto: (onDone, uploadOptions, cameraMask, onTaken) =>
      shoot(async () => {
        const settings = { noBase64: true, checkSolidColor: true } as const;
        const answer = await (cameraMask
          ? picker.openCustomCamera({ ...settings, cameraMask })
          : picker.openCamera(settings));
        const store = async (photo: CameraAsset) => {
          const { fileName, chromaticValue } = photo;
          const contentType = keepsType ? photo.type : undefined;
          const options = { screen: shownScreen(), ...uploadOptions };
          // Compressing it takes a cheap phone a while.
          const uri = await whileUploading(options, () => compress(photo));
          await onDone?.(await upload([{ uri, fileName, chromaticValue, contentType }], options));
        };
        for (const photo of answer?.data?.image.data ?? []) {
          const work = store(photo);
          onTaken?.(work);
          work.catch(giveUp);
        }
      }),

    takeSystemVideo: (onDone) =>
      shoot(async () => {
        const { assets } = await camera.launchCamera({ mediaType: 'video' });
        if (!assets?.length) return;
        const videos = assets.map(({ uri, fileName }) => ({ uri, fileName, contentType: 'video/mp4' }));
        onDone?.(await upload(videos));
      }),
  };
};

export function useTakeSystemPhoto(
  options?: SystemPhotoOptions & { bucket?: true },
): SystemCamera<OssUploadItem>;
export function useTakeSystemPhoto(
  options: SystemPhotoOptions & { bucket: false },
): SystemCamera<UploadedFile>;
export function useTakeSystemPhoto({
  waterMark,
  bucket,
  keepsType,
}: SystemPhotoOptions = {}): SystemCamera<OssUploadItem | UploadedFile> {
  const client = useQueryClient();

  useEffect(() => () => void stopForegroundNotification(), []);

  return useMemo(
    () => createCamera(client, { waterMark, bucket, keepsType }),
    [client, waterMark, bucket, keepsType],
  );
}
