/*
 * Shows the photos of a check item and connects adding and removing them to the shared answers.
 * Adding goes through a menu that leads either to the camera or to the gallery of the task, which
 * returns its choice through a callback. The photos come in as a prop and are changed only through
 * `changeAnswer` and `updateItemPhoto`, so the row shows a change when its props change.
 */
import { useNavigation } from '@react-navigation/native';
import { compact, uniqBy } from 'es-toolkit';
import { useMemo } from 'react';
import type { UploadedFile } from '@/shell/media/types';
import { useArriving } from '@/task/answering/hooks';
import type { SelfCheckItem } from '@/task/types';
import { takePhotoEnum } from '@/task/vocabulary/selfCheckTables';
import { Tag } from '@/task/vocabulary/taskConfigEnums';
import { CameraScrollView } from '@/task/worksheet/CameraScrollView';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { changeAnswer, selfAnswers } from '../selfAnswers';
import { shownTask } from '../useSelfStore';
import { useTaskRender } from '../useTaskRender';
import { useItemCamera } from './useItemCamera';

interface ItemPhotosProps {
  /**
   * Both the answer that is changed and the key under which arriving photos are counted.
   */
  item: SelfCheckItem;
  /** Those that are shown. */
  images?: UploadedFile[];
  cameraMask?: string;
  enable: boolean;
}

/** The photos of a check item, and the ways to add some: the camera and the photos of the task. */
export function ItemPhotos({ item, images, cameraMask, enable }: ItemPhotosProps) {
  const navigation = useNavigation();
  const { updateItemPhoto } = useTaskRender();
  const arriving = useArriving(selfAnswers, item.taskWorksheetItemId);
  const { run } = useRunOnce();
  // Drops empty entries, since the code below reads `id` of every photo. The memo keeps the array
  // the same between renders for the memoized `CameraScrollView`.
  const shown = useMemo(() => compact(images ?? []), [images]);

  const openCamera = useItemCamera(item, cameraMask);

  const openGallery = () => {
    const { id: taskId } = shownTask();
    const callback = (chosen: UploadedFile[]) => {
      // A photo that has joined the item since the gallery was opened was not there to be chosen.
      const isNew = ({ id }: UploadedFile) => !shown.some((image) => image.id === id);
      // Works on the photos held when the gallery returns, not on those of this render. With 1 and
      // 2 shown, 3 added meanwhile, and 2 and 4 chosen, the result is 2, 4, 3: photo 1 was shown
      // and not chosen, so it goes. On a duplicate id the chosen copy wins, as it comes first.
      changeAnswer(
        ({ images: held }) => ({
          images: uniqBy([...chosen, ...compact(held ?? []).filter(isNew)], ({ id }) => id),
        }),
        item,
      );
    };
    navigation.navigate('TaskGallery', { taskId, taskType: 'SELF', situationItemImages: shown, callback });
  };

  // A double tap opens one menu.
  const add = usePersistFn(() =>
    run(async () => {
      // Any other value, such as from a closed menu, matches neither case and does nothing.
      const { value } = await actionSheet({ title: '', menuItems: takePhotoEnum });
      if (value === 'PHOTO') openGallery();
      if (value === 'CAMERA') openCamera();
    }),
  );

  // Only the id is passed on; the second argument that `CameraScrollView` gives is ignored.
  const remove = usePersistFn((id: UploadedFile['id']) => updateItemPhoto(item, { id }));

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
