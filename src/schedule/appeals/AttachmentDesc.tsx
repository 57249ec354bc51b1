import { View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import type { UploadOrigin } from '@/components/Uploader/types';
import { Text } from '@/ui/components/text/Text';

export interface AttachmentDescProps {
  text?: string;
  fileList?: readonly UploadOrigin[];
}

/** A text with its photos and videos, each to be opened at full size. */
export const AttachmentDesc = ({ text, fileList = [] }: AttachmentDescProps) =>
  text || fileList.length ? (
    <View className="gap-2 rounded-md bg-panel p-2">
      {!!text && <Text className="text-sm text-caption">{text}</Text>}
      <Uploader.Preview className="size-16" list={fileList} />
    </View>
  ) : null;
