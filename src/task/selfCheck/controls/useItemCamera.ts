/*
 * Gives a function that takes one photo for a check item and hands the storing of it to the
 * caller. It reads the task, the item's place, the shop and the location from their stores when
 * called, not when rendered, so a press uses the present values.
 */
import { delay } from 'es-toolkit';
import { useLocation } from '@/shell/location/useLocation';
import { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
import { useAuth } from '@/shell/stores/useAuth';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { SelfCheckItem } from '../types';
import { findCheckItem, useSelfStore } from '../useSelfStore';
import { useTakePhoto } from '../useTakePhoto';

/** Takes a photo for a check item; `onStored` is given the work of adding it to the answer. */
export const useItemCamera = (
  { taskWorksheetItemId }: SelfCheckItem,
  cameraMask: string | null | undefined,
  onStored: (adding: Promise<unknown>) => void,
) => {
  const { takeSystemPhoto } = useTakeSystemPhoto({ waterMark: true });
  const { takePhoto } = useTakePhoto();

  return async () => {
    const { id: taskId } = useSelfStore.getState().selfTaskDetail;
    const place = findCheckItem(taskWorksheetItemId);
    // An item that is no longer in the open task has no place to store a photo, so the camera
    // stays closed.
    if (taskId === undefined || !place) return;
    const { worksheetIndex, categoryIndex, itemIndex: categoryItemsIndex } = place;
    const item = { taskId, taskWorksheetItemId, worksheetIndex, categoryIndex, categoryItemsIndex };
    const shopId = useAuth.getState().currentShopInfo?.shopId;
    // Without a current shop the photo is still taken, only with no watermark data.
    const watermark = shopId ? { shopId, ...useLocation.getState().location } : undefined;
    // The menu that asked for the camera has to be gone first.
    await delay(100);
    try {
      await takeSystemPhoto(
        (uploadResponse) =>
          uploadResponse && onStored(takePhoto({ ...item, worksheetType: 'SELF', uploadResponse })),
        { watermark },
        cameraMask ?? '',
      );
    } catch {
      // Storing is not covered here: the promise of `takePhoto` goes to `onStored`, which has to
      // deal with its rejection.
      showToast({ title: '拍照失败，请重试', icon: 'none' });
    }
  };
};
