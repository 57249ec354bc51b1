import { View } from 'react-native';
import { isVideo } from '@/components/Uploader/files/mediaTypes';
import { UploaderImage } from '@/components/Uploader/UploaderImage';
import type { UploadedFile } from '@/shell/media/types';
import { Icon } from '@/ui/components/icon/Icon';
import { previewImage, previewVideo } from '@/ui/components/preview/previews';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Play } from '@/ui/icons/player';
import type { ServiceId } from '../types';
import { mostFiles } from './useFeedbackMedia';

interface FeedbackMediaProps {
  files: readonly UploadedFile[];
  /** What is on its way to the service no longer changes. */
  isLocked: boolean;
  onAdd: () => void;
  onRemove: (id: ServiceId) => void;
}

const open = (file: UploadedFile) =>
  isVideo(file)
    ? previewVideo({ url: file.url, watermarkText: '', watermarkColor: 'text-color/85' })
    : previewImage({ url: file.url });

/** The photos and videos of a feedback, with a tile to add more. */
export function FeedbackMedia({ files, isLocked, onAdd, onRemove }: FeedbackMediaProps) {
  const { run } = useRunOnce();
  return (
    <View className="flex-row flex-wrap gap-2">
      {files.map((file) => (
        <View key={file.id}>
          <UploaderImage
            filepath={file.snapshotUrl || file.url}
            deletable={!isLocked}
            onPress={() => run(() => open(file))}
            onPressDelete={() => onRemove(file.id)}
          />
          {isVideo(file) && (
            <View className="absolute inset-0 items-center justify-center" pointerEvents="none">
              <Play width={80} height={80} />
            </View>
          )}
        </View>
      ))}
      {files.length < mostFiles && !isLocked && (
        <UploaderImage isUpload onPress={onAdd}>
          <Icon name="vorta-plus" className="size-6" />
        </UploaderImage>
      )}
    </View>
  );
}
