import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { compact, noop } from 'es-toolkit';
import { useMemo } from 'react';
import { passLoginEnd, UnauthorizedError } from '@/http/errors';
import { stepError } from '@/http/stepError';
import type { OssUploadItem } from '@/shell/media/types';
import { uploadPicture } from '@/shell/media/uploadFiles';
import { untilDone } from '@/shell/untilDone';
import { pictureOf, type ScannedProduct } from '@/task/expiry/scannedProduct';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { productRecords } from './expiry/productTimes';
import { matchProducts } from './expiry/recognition';
import { useReorganize } from './expiry/useReorganize';
import { addPhotos } from './selfAnswers';
import { findProduct } from './useSelfStore';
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

const tellUnlinked = (error: unknown) => {
  console.log('自检拍照', error);
  // Who has to log in first is told that.
  if (error instanceof UnauthorizedError) return;
  showToast({ title: '关联数据异常，请重试', icon: 'none' });
};

/** Adds stored photos to the task, for as long as the user wants, who is told when the task lacks them in the end. */
export const linkPhotos = (photos: OssUploadItem[], taskId: ServiceId) => {
  const linked = untilDone(() => handleImageRelationTask(photos, taskId), '照片没有保存，是否重试？');
  linked.catch(tellUnlinked);
  return linked;
};

const addToItem = async ({ uploadResponse, taskId, taskWorksheetItemId }: StoredPhotos) => {
  const linked = linkPhotos(uploadResponse, taskId);
  try {
    await addPhotos(taskWorksheetItemId, linked);
  } catch (error) {
    // Of photos that were not linked the user has been told.
    if (await linked.catch(noop)) tellUnlinked(error);
  }
};

const storePicture = async (client: QueryClient, product: ScannedProduct) => {
  const picture = pictureOf(product);
  return picture ? { ...product, imageId: await uploadPicture(client, picture) } : product;
};

/** Puts photos where the task needs them: under a check item, or with the scanned products they show. */
export function useTakePhoto() {
  const client = useQueryClient();
  const { handleReorganizeImage } = useTaskDetail();

  return useMemo(() => {
    const takeScanned = async (products: ScannedProduct[]) => {
      // The user may turn to another worksheet while the pictures are being stored.
      const scannedFor = useReorganize.getState().items;
      const storeAll = async () => {
        const stores = matchProducts(products, scannedFor).map((product) =>
          untilDone(() => storePicture(client, product), '识别结果没有保存，是否重试？'),
        );
        const stored = await Promise.all(stores.map((store) => store.catch(passLoginEnd)));
        handleReorganizeImage(compact(stored), 'VALIDITY', scannedFor);
        // Given up by the user.
        await Promise.all(stores);
      };
      const taken = storeAll();
      for (const { taskItemId: id } of matchProducts(products, scannedFor))
        if (findProduct(id)) productRecords.attach({ id }, taken, (product) => product, 0);
      try {
        await taken;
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
