import { useMemo } from 'react';
import { View } from 'react-native';
import { useArriving } from '@/task/answering/hooks';
import { CameraScrollView } from '@/task/worksheet/CameraScrollView';
import { Text } from '@/ui/components/text/Text';
import { itemAnswers } from '../task/answers';
import type { StrategyCheckItem } from '../task/records';
import { GapFillingItem } from './GapFillingItem';
import { useItemPhotos } from './useItemPhotos';

interface PhotographItemProps {
  item: StrategyCheckItem;
  disabled: boolean;
  /** Stands under the photos. */
  remark?: string;
}

/** The photos of a self-check item with a short note on them. */
export function PhotographItem({ item, disabled, remark }: PhotographItemProps) {
  const { add, remove } = useItemPhotos(item);
  const arriving = useArriving(itemAnswers, item.id);
  const itemImages = item.data?.itemImages;
  const images = useMemo(() => itemImages?.filter(({ id }) => id) ?? [], [itemImages]);
  return (
    <View className="gap-2">
      <CameraScrollView
        images={images}
        arriving={arriving}
        enable={!disabled}
        onPress={add}
        updateItemPhoto={remove}
      />
      {remark ? <Text className="text-sm text-body">{remark}</Text> : null}
      <GapFillingItem item={item} disabled={disabled} maxLength={15} />
    </View>
  );
}
