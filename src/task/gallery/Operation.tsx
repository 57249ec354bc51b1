import { View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import type { UploadAction } from '@/components/Uploader/useUploadResume';
import type { ServiceId } from '@/selfCheck/types';
import type { UploadSource } from '@/shell/media/types';
import { useUpload } from '@/shell/media/useUpload';
import { LibraryButton } from '@/ui/components/button/LibraryButton';
import { Text } from '@/ui/components/text/Text';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useAddTaskRelationImage } from '../taskApi/gallery';

interface OperationProps {
  /** Adds files to the task's gallery; else the button confirms a choice. */
  isUpload?: boolean;
  taskId: ServiceId;
  taskType: string;
  fromType?: number;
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
  refreshFilesList,
  onConfirm,
  shopId,
  location,
  checkSolidColor = false,
  pickerType = cameras,
}: OperationProps) {
  const { uploadFile } = useUpload(false, true);
  const { mutateAsync: addToTask } = useAddTaskRelationImage();

  const uploadImage: UploadAction = ({ file }) =>
    withLoading('上传中', async () => {
      const { latitude, longitude } = location ?? {};
      const stored = await uploadFile([{ ...file, fileName: file.name, contentType: file.type }], {
        watermark: shopId ? { shopId, latitude, longitude } : undefined,
      });
      for (const item of stored ?? []) {
        await addToTask({ ...item, taskId, taskType, fromType, isVideo: item.contentType.includes('video') });
      }
      await refreshFilesList?.();
    });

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
