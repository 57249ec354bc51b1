/*
 * Offers one of two buttons below a gallery: one confirms a choice, the other uploads files and
 * adds them to the task. An upload takes two steps, storing the file and then linking the stored
 * file to the task, and the gallery is loaded again once the link is made.
 */
import { View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import type { UploadSource } from '@/components/Uploader/types';
import type { UploadAction } from '@/components/Uploader/useUploadResume';
import type { UploadedFile } from '@/shell/media/types';
import { useUpload } from '@/shell/media/useUpload';
import { untilDone } from '@/shell/untilDone';
import type { ServiceId } from '@/task/types';
import { LibraryButton } from '@/ui/components/button/LibraryButton';
import { Text } from '@/ui/components/text/Text';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnScreen } from '@/ui/hooks/useOwnScreen';
import { addTaskRelationImage } from '../taskApi/gallery';

interface OperationProps {
  /** Adds files to the task's gallery; else the button confirms a choice. */
  isUpload?: boolean;
  taskId: ServiceId;
  taskType: string;
  fromType?: number;
  /** What the gallery holds so far. */
  files?: UploadedFile[];
  /** Loads the gallery again. */
  refreshFilesList?: () => Promise<unknown>;
  onConfirm?: () => void;
  /** Named on the photos that are added, with the place where they are taken. */
  shopId?: string;
  location?: { latitude: number; longitude: number } | null;
  checkSolidColor?: boolean;
  pickerType?: readonly UploadSource[];
}

const cameras: readonly UploadSource[] = ['cameraPhoto', 'cropCameraVideo'];

/** The button below a gallery. */
export function Operation({
  isUpload = false,
  taskId,
  taskType,
  fromType,
  files,
  refreshFilesList,
  onConfirm,
  shopId,
  location,
  checkSolidColor = false,
  pickerType = cameras,
}: OperationProps) {
  const { uploadFile } = useUpload(false, true);
  const ownScreen = useOwnScreen();

  // Runs for one file. When the storing yields nothing, it ends without a link or a reload.
  const uploadImage: UploadAction = async ({ file }) => {
    // A missing or null place leaves both coordinates undefined, and the watermark then names only
    // the shop. Without `shopId` there is no watermark, even if the place is known.
    const { latitude, longitude } = location ?? {};
    const [stored] =
      (await uploadFile([{ ...file, fileName: file.name, contentType: file.type }], {
        watermark: shopId ? { shopId, latitude, longitude } : undefined,
        // They join the task, not the gallery's screen.
        isWanted: () => true,
      })) ?? [];
    if (!stored) return;
    const isVideo = stored.contentType.includes('video');
    // The task's members come after the spread, so they win over members of the same name in the
    // stored file. A content type of `video/mp4` makes `isVideo` true and the question below speak
    // of a video.
    const link = { ...stored, taskId, taskType, fromType, isVideo };
    // Only the linking is repeated on a retry; the file is already stored and is not uploaded
    // again. The screen is asked for anew at each attempt.
    const add = () => withLoading('上传中', () => addTaskRelationImage(link, files), { screen: ownScreen() });
    await untilDone(add, `${isVideo ? '视频' : '照片'}没有保存，是否重试？`);
    await refreshFilesList?.();
  };

  // The return stands below the hooks, which React must see in the same order in both modes.
  if (!isUpload) {
    return (
      <View className="px-4 py-2">
        <LibraryButton size="xs" onPress={onConfirm}>
          <Text className="text-white">确定</Text>
        </LibraryButton>
      </View>
    );
  }
  return (
    <View className="px-4 py-2">
      <Uploader.Wrapper pickerType={pickerType} checkSolidColor={checkSolidColor} uploadAction={uploadImage}>
        <View className="h-12 items-center justify-center rounded-md bg-primary">
          <Text className="font-medium text-white">上传</Text>
        </View>
      </Uploader.Wrapper>
    </View>
  );
}
