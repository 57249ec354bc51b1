import { memo } from 'react';
import { View } from 'react-native';
import type { SelfCheckItem } from '@/task/types';
import { SamplePictures } from '@/task/worksheet/SamplePictures';
import { Stamp } from '@/task/worksheet/Stamp';
import { CheckItem } from './CheckItem';

interface ReviewItemProps {
  item: SelfCheckItem;
  enable: boolean;
}

/** A check item on the execution screen. */
export const ReviewItem = memo(function ReviewItem({ item, enable }: ReviewItemProps) {
  // Counted by the benchmark; phones are built without it.
  if (process.env.EXPO_OS === 'web') performance.mark('check item drawn');
  const isIdle = item.isNeedCheck === false;
  return (
    <View className="border-t border-accent">
      {/* In a browser "auto" would take touches also in a locked list. */}
      <View pointerEvents={isIdle ? 'none' : undefined}>
        <CheckItem item={item} enable={enable}>
          {item.sampleImageUrls?.length ? <SamplePictures pictures={item.sampleImageUrls} /> : null}
        </CheckItem>
      </View>
      {isIdle && <Stamp text={item.frequencyMark || '无需操作'} />}
    </View>
  );
});
