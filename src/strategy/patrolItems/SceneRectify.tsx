import { Pressable, View } from 'react-native';
import { MediaTiles } from '@/task/worksheet/MediaTiles';
import { Text } from '@/ui/components/text/Text';
import { Add } from '@/ui/icons/signs';
import type { CheckItemAnswer } from '../task/records';

interface SceneRectifyProps {
  answer: CheckItemAnswer;
  onPress: () => void;
}

/** What was put right on the spot, to be described and shown. */
export const SceneRectify = ({ answer, onPress }: SceneRectifyProps) => {
  const hasPhotos = !!answer.issueAtOnceImages?.length;
  return (
    <Pressable
      // The photos inside could not be reached by a screen reader.
      accessible={!hasPhotos}
      role={hasPhotos ? undefined : 'button'}
      className="gap-2 rounded-md bg-panel px-3 py-2 active:opacity-80"
      onPress={onPress}
    >
      <Text className="text-sm text-body">{answer.issueAtOnceRemark || '当场整改情况说明'}</Text>
      <View className="flex-row flex-wrap items-center gap-2">
        <MediaTiles files={answer.issueAtOnceImages} className="size-14" />
        <View className="size-14 items-center justify-center rounded-md border border-border bg-white">
          <Add width={20} height={20} />
        </View>
      </View>
    </Pressable>
  );
};
