import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import type { UploadItem, UploadOrigin } from '@/components/Uploader/types';
import type { UploadedFile } from '@/shell/media/types';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import type { ServiceId } from '../types';
import { uploadOriginOf } from './uploadOriginOf';

interface CameraScrollViewProps {
  images: readonly UploadedFile[];
  /** How many more are on their way. */
  arriving?: number;
  /** Adds a photo. */
  onPress: () => void;
  enable: boolean;
  updateItemPhoto: (id: ServiceId, entry: UploadOrigin) => unknown;
  /** The least number of photos. */
  limit?: number;
}

/** The photos of a check item, with a tile to add more. */
export const CameraScrollView = memo(function CameraScrollView({
  images,
  arriving,
  onPress,
  enable,
  updateItemPhoto,
  limit,
}: CameraScrollViewProps) {
  const entries = useMemo(() => images.map(uploadOriginOf), [images]);

  const remove = async ({ origin }: UploadItem) => {
    if (origin?.fileId === undefined) return;
    const { confirm } = await showModal({ title: '提示', content: '确定删除该照片吗？' });
    if (confirm) updateItemPhoto(origin.fileId, origin);
  };

  return (
    <View className="gap-1">
      <Uploader.Preview
        // Three stand beside each other in two thirds of a narrow phone.
        className="size-16"
        list={entries}
        arriving={arriving}
        deletable={enable}
        onPressDelete={remove}
        onPressUpload={enable ? onPress : undefined}
      />
      {limit ? <Text className="text-xs text-danger">{`最少上传${limit}张照片`}</Text> : null}
    </View>
  );
});
