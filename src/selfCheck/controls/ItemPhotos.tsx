import { useNavigation } from '@react-navigation/native';
import { compact, uniqBy } from 'es-toolkit';
import { useMemo } from 'react';
import type { UploadedFile } from '@/shell/media/types';
import { untilDone } from '@/shell/untilDone';
import { takePhotoEnum } from '@/task/vocabulary/selfCheckTables';
import { Tag } from '@/task/vocabulary/taskConfigEnums';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { saveAnswer } from '../saveAnswer';
import type { SelfCheckItem } from '../types';
import { shownTask } from '../useSelfStore';
import { useTaskRender } from '../useTaskRender';
import { showArriving, useArrivingPhotos } from './arrivingPhotos';
import { CameraScrollView } from './CameraScrollView';
import { useItemCamera } from './useItemCamera';

interface ItemPhotosProps {
  item: SelfCheckItem;
  /** Those that are shown. */
  images?: UploadedFile[] | null;
  cameraMask?: string | null;
  enable: boolean;
}

/** The photos of a check item, and the ways to add some: the camera and the photos of the task. */
export function ItemPhotos({ item, images, cameraMask, enable }: ItemPhotosProps) {
  const navigation = useNavigation();
  const { updateItemPhoto } = useTaskRender();
  const itemId = item.taskWorksheetItemId;
  const arriving = useArrivingPhotos(itemId);
  const { run } = useRunOnce();
  const shown = useMemo(() => compact(images ?? []), [images]);

  const openCamera = useItemCamera(item, cameraMask);

  const openGallery = () => {
    const { id: taskId } = shownTask();
    const callback = (chosen: UploadedFile[]) => {
      const isNew = ({ id }: UploadedFile) => !shown.some((image) => image.id === id);
      // A photo that has joined the item since the gallery was opened was not there to be chosen.
      const save = () =>
        saveAnswer(
          ({ images: held }) => ({
            images: uniqBy([...chosen, ...compact(held ?? []).filter(isNew)], ({ id }) => id),
          }),
          item,
        );
      showArriving(itemId, chosen.filter(isNew).length, untilDone(save, '照片没有保存，是否重试？'));
    };
    navigation.navigate('TaskGallery', { taskId, taskType: 'SELF', situationItemImages: shown, callback });
  };

  // A double tap opens one menu.
  const add = usePersistFn(() =>
    run(async () => {
      const { value } = await actionSheet({ title: '', menuItems: takePhotoEnum });
      if (value === 'PHOTO') openGallery();
      if (value === 'CAMERA') openCamera();
    }),
  );

  const remove = usePersistFn((id: string) => updateItemPhoto(item, { id }));

  return (
    <CameraScrollView
      images={shown}
      arriving={arriving}
      enable={enable}
      limit={item.accentedTermTags?.includes(Tag.Necessary) ? item.minimumImages : undefined}
      onPress={add}
      updateItemPhoto={remove}
    />
  );
}
