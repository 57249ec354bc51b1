/*
 * Shows the photos of a self-check task, adds new ones from the camera and, for worksheets of type
 * Self, lets the user tick those that answer one check item. The gallery query gives the photos
 * and the item in the store gives the ticks to begin with; `useTickedFiles` joins both into
 * `files`, on which ticking, preview and confirming work. Ticks stay on this screen until
 * `confirm` writes them into the item and leaves. A new photo takes another way: it is linked to
 * the task and then appears through a reload of the gallery.
 */
import { useNavigation } from '@react-navigation/native';
import { compact } from 'es-toolkit';
import { useMemo } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import type { UploadItem } from '@/components/Uploader/types';
import { giveUp } from '@/http/stepError';
import { useAndroidPermission } from '@/shell/hooks/useAndroidPermission';
import { useFreshLocation } from '@/shell/location/usePositioning';
import { tellShotFailure } from '@/shell/media/tellShotFailure';
import type { OssUploadItem, UploadedFile } from '@/shell/media/types';
import { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { untilDone } from '@/shell/untilDone';
import type { CheckedHandler } from '@/task/gallery/FileWithSelection';
import { GalleryContextProvider, GalleryFilesPart } from '@/task/gallery/galleryParts';
import { useTickedFiles, withTick } from '@/task/gallery/useTickedFiles';
import { isSameId } from '@/task/isSameId';
import { useQueryTaskImageAndVideo } from '@/task/taskApi/gallery';
import { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { Button } from '@/ui/components/button/Button';
import { Loading } from '@/ui/components/loading/Loading';
import { previewImage } from '@/ui/components/preview/previews';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { findCheckItem, useSelfStore } from './useSelfStore';
import { useTaskDetail } from './useTaskDetail';

/** The photos of a self-check task: to take new ones, and to choose those that answer a check item. */
export function PhotoScreen() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const {
    id: taskId = '',
    worksheetType,
    taskWorksheetItemId = 0,
    shopId,
  } = useScreenParams<'PhotosScreen'>();
  // Not the opposite of `isUpload` below, which is true only without a worksheet type. A type
  // other than Self gets neither the confirm button nor the upload mode.
  const isChoice = worksheetType === WorksheetType.Self;

  const location = useFreshLocation();
  const gallery = useQueryTaskImageAndVideo({ params: { taskId, taskType: 'SELF' } });
  const held = useSelfStore(() => findCheckItem(taskWorksheetItemId)?.entry.shopCheckContent?.images);
  // Drops empty entries, and is memoised so that `useTickedFiles` gets a new array only when the
  // item's photos have changed.
  const attached = useMemo(() => compact(held ?? []), [held]);
  const [files, setFiles] = useTickedFiles(gallery.data, attached);
  const ticked = files.filter(({ checked }) => checked);

  // A photo marked as `screenPhoto` only brings a warning; its tick stays as it was, whichever way
  // it was tapped.
  const tick: CheckedHandler = (fileId, checked, { screenPhoto }) => {
    if (screenPhoto) Toast.warn('该图片疑似翻拍，不支持选择');
    else setFiles(withTick(fileId, checked));
  };

  const { run } = useRunOnce();
  // Opens all files, not just the ticked ones, so the index is looked up in the same list from
  // which the addresses are taken.
  const preview = ({ key }: UploadItem) =>
    run(() =>
      previewImage({
        url: files.map(({ url }) => url),
        multi: true,
        selectedIndex: files.findIndex(({ id }) => isSameId(id, key)),
      }),
    );

  const { handleImageRelationTask, handleUpdateTaskItemData } = useTaskDetail();
  const { takeSystemPhoto } = useTakeSystemPhoto();
  const explainer = useAndroidPermission({
    type: 'CAMERA',
    title: '相机',
    describe: '想访问您的相机，方便您拍摄上传照片或视频。',
  });

  // The reload waits until the link is saved, since the gallery would not have the photo before.
  // If `untilDone` rejects, the reload is skipped and the error goes to the caller.
  const addToTask = async (photos: OssUploadItem[]) => {
    await untilDone(() => handleImageRelationTask(photos, taskId), '照片没有保存，是否重试？');
    await gallery.refetch();
  };

  const takePhone = async () => {
    explainer.showToast();
    const watermark = shopId ? { shopId, ...location } : undefined;
    // There are two paths for errors. Linking is not awaited here, so its failure goes to
    // `giveUp`; the outer catch reports a failure of taking the photo. When the callback gets no
    // photos, nothing is linked.
    await takeSystemPhoto((photos) => photos && void addToTask(photos).catch(giveUp), { watermark }).catch(
      tellShotFailure,
    );
  };

  const confirm = () => {
    // A second tap would go back once more.
    if (!navigation.isFocused()) return;
    // Stops only when the gallery has no photos at all. With photos but no ticks it goes on, and
    // the offered ones are taken out of the answer.
    if (!files.length) {
      showToast({ title: '请选择图片' });
      return;
    }
    // What the gallery did not show could not be unticked.
    const isOffered = (image: Pick<UploadedFile, 'id'>) => files.some(({ id }) => id === image.id);
    // The updater starts from the item's present photos, not from those seen at opening. With a, b
    // and c offered, only a ticked and b and later in the item, the result is a and later: b was
    // unticked, later was not on offer.
    try {
      handleUpdateTaskItemData(
        ({ images }) => ({
          images: [...ticked, ...compact(images ?? []).filter((image) => !isOffered(image))],
        }),
        { taskWorksheetItemId },
      );
    } catch {
      // The item has left the screen below.
      showToast({ title: '关联数据异常，请重试', icon: 'none', position: 'bottom' });
    }
    // Also reached after a failed update, so the screen closes in both cases.
    leave();
  };

  // An empty list counts as data and goes to the gallery part; the failure with its reload button
  // shows only while there is no data at all.
  return (
    <GalleryContextProvider changeFileChecked={setFiles}>
      {gallery.isLoading ? (
        <Loading className="flex-1 justify-center" />
      ) : gallery.data ? (
        <GalleryFilesPart
          files={files}
          isUpload={!worksheetType}
          onCheckedChange={tick}
          onPreview={preview}
        />
      ) : (
        <LoadFailure reason="照片加载失败" onReload={gallery.refetch} />
      )}
      <View className="flex-row items-center gap-3 px-4 py-2">
        {isChoice && (
          <Text className="text-sm">
            已选 {ticked.length}/{gallery.data?.length}
          </Text>
        )}
        <Button variant={isChoice ? 'outline' : 'default'} className="flex-1" onPress={takePhone}>
          <Text>拍照上传</Text>
        </Button>
        {isChoice && (
          <Button className="flex-1" onPress={confirm}>
            <Text>确定</Text>
          </Button>
        )}
      </View>
    </GalleryContextProvider>
  );
}
