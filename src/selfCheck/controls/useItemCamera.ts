import { delay } from 'es-toolkit';
import { useLocation } from '@/shell/location/useLocation';
import { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
import { useAuth } from '@/shell/stores/useAuth';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { SelfCheckItem } from '../types';
import { shownTask } from '../useSelfStore';
import { useTakePhoto } from '../useTakePhoto';
import { showArriving } from './arrivingPhotos';

/** Takes a photo for a check item, which is shown as on its way until it is part of the answer. */
export const useItemCamera = ({ taskWorksheetItemId }: SelfCheckItem, cameraMask?: string | null) => {
  const { takeSystemPhoto } = useTakeSystemPhoto({ waterMark: true });
  const { takePhoto } = useTakePhoto();

  return async () => {
    const { id: taskId } = shownTask();
    if (taskId === undefined) return;
    const shopId = useAuth.getState().currentShopInfo?.shopId;
    const watermark = shopId ? { shopId, ...useLocation.getState().location } : undefined;
    // The menu that asked for the camera has to be gone first.
    await delay(100);
    try {
      await takeSystemPhoto(
        (uploadResponse) =>
          uploadResponse && takePhoto({ worksheetType: 'SELF', taskId, taskWorksheetItemId, uploadResponse }),
        { watermark },
        cameraMask ?? '',
        (work) => showArriving(taskWorksheetItemId, 1, work),
      );
    } catch {
      showToast({ title: '拍照失败，请重试', icon: 'none' });
    }
  };
};
