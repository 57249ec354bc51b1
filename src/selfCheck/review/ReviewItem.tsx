import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { Uploader } from '@/components/Uploader';
import { randomUuid } from '@/platform/random';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import type { SelfCheckItem } from '../types';
import { CheckItem } from './CheckItem';

const SamplePictures = ({ pictures }: { pictures: { url?: string | null }[] }) => {
  const files = useMemo(
    () =>
      pictures.map(({ url }) => ({
        fileId: randomUuid(),
        previewPath: url ?? '',
        fileUrl: url ?? '',
        filename: '示例图片',
        type: 'image',
        tag: '示例图片',
      })),
    [pictures],
  );
  return <Uploader.Preview list={files} className="size-[45px]" />;
};

/** Says that there is nothing to do this time. */
const Stamp = ({ text }: { text: string }) => (
  <View className="absolute inset-0 overflow-hidden bg-black/10" pointerEvents="none">
    <View className="absolute right-2 top-1 size-20 items-center justify-center rounded-full bg-white/75">
      <View className="absolute">
        <Icon name="action-unrequired" />
      </View>
      <View className="w-[54px]" style={{ transform: [{ rotate: '-20deg' }] }}>
        <Text className="text-center text-[10px] leading-[13px] text-body" numberOfLines={4}>
          {text}
        </Text>
      </View>
    </View>
  </View>
);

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
