import { View } from 'react-native';
import type { UploadedFile } from '@/shell/media/types';
import { Text } from '@/ui/components/text/Text';
import { MediaTiles } from '../worksheet/MediaTiles';

interface StepNoteProps {
  text?: string;
  files?: Partial<UploadedFile>[];
}

/** What somebody wrote and photographed with a step of an issue; nothing without either. */
export const StepNote = ({ text, files }: StepNoteProps) =>
  text || files?.length ? (
    <View className="gap-2 rounded-md bg-panel p-2">
      {!!text && <Text className="text-sm text-caption">{text}</Text>}
      <MediaTiles files={files} />
    </View>
  ) : null;
