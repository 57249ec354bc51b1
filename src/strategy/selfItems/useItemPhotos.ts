import { useNavigation } from '@react-navigation/native';
import { delay, differenceBy, noop } from 'es-toolkit';
import { tellShotFailure } from '@/shell/media/tellShotFailure';
import type { UploadedFile } from '@/shell/media/types';
import { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
import { untilDone } from '@/shell/untilDone';
import { addTaskRelationImage } from '@/task/taskApi/gallery';
import type { ServiceId } from '@/task/types';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { itemAnswers } from '../task/answers';
import type { CheckItemAnswer, StrategyCheckItem } from '../task/records';

const sources = [
  { name: '相机拍摄', value: 'CAMERA' },
  { name: '任务图库', value: 'GALLERY' },
];

/** One on its way from the camera may have been chosen from the gallery meanwhile. */
const withPhotos = (answer: CheckItemAnswer, photos: UploadedFile[]) => {
  const itemImages = answer.itemImages ?? [];
  const added = differenceBy(photos, itemImages, ({ id }) => id);
  return added.length ? { ...answer, itemImages: [...itemImages, ...added] } : answer;
};

/** Adds photos to the answer of a self-check item, and takes some away. */
export const useItemPhotos = (item: StrategyCheckItem) => {
  const navigation = useNavigation();
  const { takeSystemPhoto } = useTakeSystemPhoto({ keepsType: true });
  const { run } = useRunOnce();
  const { baseTaskId: taskId, itemType: taskType = 'SELF' } = item;

  const shoot = async () => {
    // The menu that asked for the camera has to be gone first.
    await delay(100);
    let linked: UploadedFile[] = [];
    await takeSystemPhoto(
      async (stored = []) => {
        const link = () =>
          Promise.all(stored.map((file) => addTaskRelationImage({ ...file, taskId, taskType, fromType: 1 })));
        const files = await untilDone(link, '照片没有保存，是否重试？');
        linked = files.flatMap((file) => file ?? []);
      },
      { withoutBox: true },
      '',
      // It belongs to the item from the shot on.
      (work) =>
        itemAnswers
          .attach(
            item,
            work.then(() => linked),
            withPhotos,
          )
          .catch(noop),
    ).catch(tellShotFailure);
  };

  const choose = () =>
    navigation.navigate('CommonGallery', {
      taskId,
      taskType,
      situationItemImages: item.data?.itemImages?.map(({ id }) => ({ id })),
      callback: (files) => {
        const photos = files.map(({ id, url, name = String(id) }) => ({
          id,
          name,
          url,
          snapshotUrl: url,
          contentType: 'image/jpeg',
        }));
        itemAnswers.change(item, (answer) => withPhotos(answer, photos));
      },
    });

  /** A double tap opens one menu. */
  const add = usePersistFn(() =>
    run(async () => {
      const { value } = await actionSheet({ title: '', menuItems: sources });
      if (value === 'CAMERA') await shoot();
      if (value === 'GALLERY') choose();
    }),
  );

  const remove = usePersistFn((removed: ServiceId) =>
    itemAnswers.change(item, (answer) => ({
      ...answer,
      itemImages: answer.itemImages?.filter(({ id }) => id !== removed),
    })),
  );
  return { add, remove };
};
