import { delay } from 'es-toolkit';
import { useEffect } from 'react';
import { useLocation } from '@/shell/location/useLocation';
import { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
import { useAuth } from '@/shell/stores/useAuth';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { findCheckItem, useSelfStore } from '../useSelfStore';
import { useTakePhoto } from '../useTakePhoto';

interface ItemCameraProps {
  taskWorksheetItemId: number;
  cameraMask?: string | null;
  /** Told of the work on a photo that has been taken. */
  onTaken: (linking: Promise<unknown>) => void;
}

/**
 * Draws nothing and takes one photo for a check item. Only a row that wants a photo has it, since storing photos is
 * much to set up for each item of a long worksheet.
 */
export function ItemCamera({ taskWorksheetItemId, cameraMask, onTaken }: ItemCameraProps) {
  const { takeSystemPhoto } = useTakeSystemPhoto({ waterMark: true });
  const { takePhoto } = useTakePhoto();

  const shoot = usePersistFn(async () => {
    const { id: taskId } = useSelfStore.getState().selfTaskDetail;
    const place = findCheckItem(taskWorksheetItemId);
    if (taskId === undefined || !place) return;
    const { worksheetIndex, categoryIndex, itemIndex } = place;
    const shopId = useAuth.getState().currentShopInfo?.shopId;
    const watermark = shopId ? { shopId, ...useLocation.getState().location } : undefined;
    // The menu that asked for the camera has to be gone first.
    await delay(100);
    try {
      await takeSystemPhoto(
        (uploadResponse) =>
          uploadResponse &&
          onTaken(
            takePhoto({
              worksheetType: 'SELF',
              validImageType: '',
              taskId,
              uploadResponse,
              worksheetIndex,
              categoryIndex,
              categoryItemsIndex: itemIndex,
              taskWorksheetItemId,
            }),
          ),
        { watermark },
        cameraMask ?? '',
      );
    } catch {
      showToast({ title: '拍照失败，请重试', icon: 'none' });
    }
  });

  useEffect(() => {
    shoot();
  }, [shoot]);
  return null;
}
