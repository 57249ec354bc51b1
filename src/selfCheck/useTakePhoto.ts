import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { UnauthorizedError } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';
import type { OssUploadItem, UploadedFile } from '@/shell/media/types';
import { uploadPicture } from '@/shell/media/uploadFiles';
import { eachUntilDone, untilDone } from '@/shell/untilDone';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { ScannedProduct } from './expiry/scannedProduct';
import { useReorganize } from './expiry/useReorganize';
import { notePending } from './pendingAnswers';
import { saveAnswer } from './saveAnswer';
import type { ServiceId } from './types';
import { findAnswer } from './useSelfStore';
import { handleImageRelationTask, useTaskDetail } from './useTaskDetail';

interface StoredPhotos {
  worksheetType: 'SELF';
  validImageType?: '';
  taskId: ServiceId;
  taskWorksheetItemId: number;
  uploadResponse: OssUploadItem[];
}

interface ScannedPhotos {
  worksheetType: 'VALIDITY';
  validImageType: 'RECOGNIZE';
  uploadResponse: ScannedProduct[];
}

const addToItem = async ({ uploadResponse, taskId, taskWorksheetItemId }: StoredPhotos) => {
  let linked: UploadedFile[] | undefined;
  const add = async () => {
    linked ??= await handleImageRelationTask(uploadResponse, taskId);
    const accepted = linked;
    await saveAnswer(({ images }) => ({ images: [...(images ?? []), ...accepted] }), { taskWorksheetItemId });
  };
  try {
    // Saved from nothing, an unknown answer would lose all but the photos.
    if (!findAnswer(taskWorksheetItemId)) throw new Error('检查项不存在');
    await notePending(untilDone(add, '照片没有保存，是否重试？'));
  } catch (error) {
    console.log('自检拍照', error);
    // Who has to log in first is told that.
    if (error instanceof UnauthorizedError) return;
    showToast({ title: '关联数据异常，请重试', icon: 'none' });
  }
};

const storePicture = async (client: QueryClient, product: ScannedProduct) => {
  if (!product.url) return product;
  const picture = { uri: files.addressOf(product.url), fileName: `${randomUuid()}.jpg` };
  return { ...product, imageId: await uploadPicture(client, picture) };
};

/** Puts photos where the task needs them: under a check item, or with the scanned products they show. */
export function useTakePhoto() {
  const client = useQueryClient();
  const { handleReorganizeImage } = useTaskDetail();

  return useMemo(() => {
    const takeScanned = async (products: ScannedProduct[]) => {
      // The user may turn to another worksheet while the pictures are being stored.
      const scannedFor = useReorganize.getState().items;
      try {
        const store = (product: ScannedProduct) => storePicture(client, product);
        const stored = await eachUntilDone(products, store, '识别结果没有保存，是否重试？');
        handleReorganizeImage(stored, 'VALIDITY', scannedFor);
      } catch (error) {
        console.log('效期识别', error);
        throw stepError('效期识别', error);
      }
    };

    const takePhoto = async (photos: StoredPhotos | ScannedPhotos) => {
      if (photos.worksheetType === 'SELF') await addToItem(photos);
      else if (photos.validImageType === 'RECOGNIZE') await takeScanned(photos.uploadResponse);
    };
    return { takePhoto };
  }, [client, handleReorganizeImage]);
}
