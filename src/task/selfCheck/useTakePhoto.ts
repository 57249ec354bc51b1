import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';
import type { OssUploadItem } from '@/shell/media/types';
import { useUpload } from '@/shell/media/useUpload';
import { stepError } from '@/shell/stepError';
import { hideLoading, showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { ScannedProduct } from '../expiry/scannedProduct';
import type { ServiceId } from './types';
import { findCheckItem, useSelfStore } from './useSelfStore';
import { useTaskDetail } from './useTaskDetail';

interface PhotoPlace {
  taskId: ServiceId;
  /** Where the check item stands in the task on screen; 0 for scanned products, as its id. */
  worksheetIndex: number;
  categoryIndex: number;
  categoryItemsIndex: number;
  taskWorksheetItemId: number;
}

export interface StoredPhotos extends PhotoPlace {
  worksheetType: 'SELF';
  validImageType?: '';
  uploadResponse: OssUploadItem[];
}

export interface ScannedPhotos extends PhotoPlace {
  worksheetType: 'VALIDITY';
  validImageType: 'RECOGNIZE';
  uploadResponse: ScannedProduct[];
}

/** Puts photos where the task on screen needs them: under a check item, or with the scanned products they show. */
export function useTakePhoto() {
  const { uploadFile } = useUpload();
  const { handleImageRelationTask, handleUpdateTaskItemData, handleReorganizeImage } = useTaskDetail();
  // A photo may be stored only after its screen has closed; the answer it belongs to is then no longer in the store.
  const shown = useSelfStore.getState().selfTaskDetail;

  const addToItem = usePersistFn(
    async ({ uploadResponse, taskId, taskWorksheetItemId, ...at }: StoredPhotos) => {
      const last =
        shown.worksheets?.[at.worksheetIndex]?.categories?.[at.categoryIndex]?.items?.[at.categoryItemsIndex];
      try {
        const accepted = await handleImageRelationTask(uploadResponse, taskId);
        const item = findCheckItem(taskWorksheetItemId)?.item ?? last;
        if (item?.taskWorksheetItemId !== taskWorksheetItemId) throw new Error('检查项不存在');
        await handleUpdateTaskItemData(({ images }) => ({ images: [...(images ?? []), ...accepted] }), item);
      } catch (error) {
        console.log('自检拍照', error);
        showToast({ title: '关联数据异常，请重试', icon: 'none' });
      }
    },
  );

  const storePicture = async (product: ScannedProduct) => {
    if (!product.url) return product;
    const picture = { uri: files.addressOf(product.url), fileName: `${randomUuid()}.jpg` };
    const stored = await uploadFile([picture]);
    hideLoading();
    return { ...product, imageId: stored?.[0]?.id };
  };

  const takeScanned = async (products: ScannedProduct[]) => {
    try {
      handleReorganizeImage(await Promise.all(products.map(storePicture)), 'VALIDITY');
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
}
