import { delay } from 'es-toolkit';
import { useLocation } from '@/shell/location/useLocation';
import { tellShotFailure } from '@/shell/media/tellShotFailure';
import type { UploadedFile } from '@/shell/media/types';
import { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
import { useAuth } from '@/shell/stores/useAuth';
import type { SelfCheckItem } from '@/task/types';
import { addPhotos } from '../selfAnswers';
import { shownTask } from '../useSelfStore';
import { linkPhotos } from '../useTakePhoto';

/** Takes a photo for a check item, which is shown as on its way until it is part of the answer. */
export const useItemCamera = (
  { taskWorksheetItemId, shopCheckContent }: SelfCheckItem,
  cameraMask?: string,
) => {
  const { takeSystemPhoto } = useTakeSystemPhoto({ waterMark: true });

  return async () => {
    const { id: taskId, shopId = useAuth.getState().currentShopInfo?.shopId } = shownTask();
    if (taskId === undefined) return;
    const watermark = shopId ? { shopId, ...useLocation.getState().phoneLocation } : undefined;
    // The menu that asked for the camera has to be gone first.
    await delay(100);
    let linked: UploadedFile[] = [];
    await takeSystemPhoto(
      async (stored) => {
        if (stored) linked = await linkPhotos(stored, taskId);
      },
      { watermark },
      cameraMask ?? '',
      (work) =>
        addPhotos(
          taskWorksheetItemId,
          work.then(() => linked),
          shopCheckContent ?? {},
        ),
    ).catch(tellShotFailure);
  };
};
