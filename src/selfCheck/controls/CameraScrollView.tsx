import { noop } from 'es-toolkit';
import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import type { UploadedFile, UploadItem, UploadOrigin } from '@/shell/media/types';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';

interface CameraScrollViewProps {
  images: readonly UploadedFile[];
  /** How many more are on their way. */
  arriving?: number;
  /** Adds a photo. */
  onPress: () => void;
  enable: boolean;
  /** Removes a photo; the user is told of a failure. */
  updateItemPhoto: (id: string, entry: UploadOrigin) => Promise<unknown> | undefined;
  /** The least number of photos. */
  limit?: number | null;
}

const toEntry = ({ id, name, url, snapshotUrl }: UploadedFile): UploadOrigin => ({
  fileId: id,
  filename: name ?? '',
  fileUrl: snapshotUrl || url,
  previewPath: url ?? '',
  type: 'image',
});

/** The photos of a check item, with a tile to add more. */
export const CameraScrollView = memo(function CameraScrollView({
  images,
  arriving,
  onPress,
  enable,
  updateItemPhoto,
  limit,
}: CameraScrollViewProps) {
  const [leaving, setLeaving] = useState<readonly string[]>([]);
  const entries = useMemo(
    () => images.filter(({ id }) => !leaving.includes(id)).map(toEntry),
    [images, leaving],
  );

  const remove = async ({ origin }: UploadItem) => {
    if (!origin) return;
    const { confirm } = await showModal({ title: '提示', content: '确定删除该照片吗？' });
    if (!confirm) return;
    const id = String(origin.fileId);
    setLeaving((ids) => [...ids, id]);
    // A photo that could not be removed is shown again.
    await updateItemPhoto(id, origin)?.catch(noop);
    setLeaving((ids) => ids.filter((each) => each !== id));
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
