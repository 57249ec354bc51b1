/*
 * Shows the photos of a check item and starts the adding and removing of them. A press on add
 * opens a menu that leads to the camera or to the task's gallery; both hand their unfinished work
 * to `showArriving`, which counts the photos still on their way. The answer itself is changed by
 * `saveAnswer`, `takePhoto` or `updateItemPhoto`, and the result comes back through `images`.
 */
import { useNavigation } from '@react-navigation/native';
import { compact, noop, uniqBy } from 'es-toolkit';
import { useMemo, useRef, useState } from 'react';
import type { UploadedFile } from '@/shell/media/types';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { takePhotoEnum } from '../../vocabulary/selfCheckTables';
import { Tag } from '../../vocabulary/taskConfigEnums';
import { notePending } from '../pendingAnswers';
import type { SelfCheckItem } from '../types';
import { saveAnswer } from '../useSaveAnswer';
import { shownTask } from '../useSelfStore';
import { useTaskRender } from '../useTaskRender';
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
  // A count and not a flag, since several additions can overlap: one from the camera and two from
  // the gallery make 3.
  const [arriving, setArriving] = useState(0);
  // A ref, because a second tap may come before any new render.
  const isAsking = useRef(false);
  // Drops empty entries, so that the code below can read `id` from each image.
  const shown = useMemo(() => compact(images ?? []), [images]);

  const showArriving = async (count: number, work: Promise<unknown>) => {
    // Counts from the latest value, as other work may have started or ended since this render.
    setArriving((before) => before + count);
    // The user has heard of a failure.
    await notePending(work).catch(noop);
    // Reached after a failure too, since the rejection is swallowed above; otherwise the count
    // would never return to 0.
    setArriving((before) => before - count);
  };

  const openCamera = useItemCamera(item, cameraMask, (work) => showArriving(1, work));

  const openGallery = () => {
    const { id: taskId } = shownTask();
    // The gallery's choice replaces what was shown, so photos can also be dropped there. With a
    // and b shown, b and c chosen and d added meanwhile, the answer becomes b, c, d: a was shown
    // but not chosen, d was not yet shown.
    const callback = (chosen: UploadedFile[]) => {
      const isNew = ({ id }: UploadedFile) => !shown.some((image) => image.id === id);
      // A photo that has joined the item since the gallery was opened was not there to be chosen.
      const save = saveAnswer(
        ({ images: held }) => ({
          images: uniqBy([...chosen, ...compact(held ?? []).filter(isNew)], ({ id }) => id),
        }),
        item,
      );
      // Only photos that were not shown before are awaited; in a choice of b and c with b shown,
      // that is 1.
      showArriving(chosen.filter(isNew).length, save);
    };
    navigation.navigate('TaskGallery', { taskId, taskType: 'SELF', situationItemImages: shown, callback });
  };

  const add = usePersistFn(async () => {
    // A double tap opens one menu.
    if (isAsking.current) return;
    isAsking.current = true;
    // `finally` frees the menu even if it rejects; otherwise add would stay dead until the
    // component is mounted anew.
    const { value } = await actionSheet({ title: '', menuItems: takePhotoEnum }).finally(() => {
      isAsking.current = false;
    });
    if (value === 'PHOTO') openGallery();
    if (value === 'CAMERA') openCamera();
  });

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
