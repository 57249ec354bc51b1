import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { CachedImage } from '@/ui/components/image/CachedImage';
import { Text } from '@/ui/components/text/Text';
import { Play } from '@/ui/icons/player';
import { _useVideoStatus as useVideoStatus } from '../player/useVideoStatus';
import type { CameraChannel } from '../queries';

export enum IconType {
  LIST = 0,
  CARD = 1,
}

interface CameraProps {
  item: CameraChannel;
  onSelected: (camera: CameraChannel) => void;
}

/** A card shows -1 as offline, a row 0. */
const Status = ({ item, offline }: { item: CameraChannel; offline: number }) => {
  const status = Number(item.channelStatus);
  return (
    <View
      className={cn('size-1.5 rounded-full', status === 1 && 'bg-green', status === offline && 'bg-disabled')}
    />
  );
};

const useIsChosen = ({ channelId }: CameraChannel) =>
  useVideoStatus(({ device }) => device?.channelId === channelId);

const CameraCard = memo(function CameraCard({ item, onSelected }: CameraProps) {
  const isChosen = useIsChosen(item);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ selected: isChosen }}
      className="w-1/3 gap-1 p-1 active:opacity-80"
      onPress={() => onSelected(item)}
    >
      <View className="h-16 overflow-hidden rounded-lg bg-secondary">
        <CachedImage source={{ uri: item.channelPicUrl }} className="size-full" />
        {!isChosen && (
          <View className="absolute inset-0 items-center justify-center bg-black/60">
            <Play />
          </View>
        )}
      </View>
      <View className="flex-row items-center gap-1">
        <Status item={item} offline={-1} />
        <Text numberOfLines={1} className="flex-1 text-xs text-body">
          {item.channelName}
        </Text>
      </View>
    </Pressable>
  );
});

const CameraRow = memo(function CameraRow({ item, onSelected }: CameraProps) {
  const isChosen = useIsChosen(item);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ selected: isChosen }}
      className={cn(
        'h-[46px] flex-row items-center gap-2 rounded-lg border px-3 active:opacity-80',
        isChosen ? 'border-primary bg-primary/10' : 'border-line bg-white',
      )}
      onPress={() => onSelected(item)}
    >
      <Status item={item} offline={0} />
      <Text numberOfLines={1} className="flex-1 text-sm text-body">
        {item.channelName}
      </Text>
    </Pressable>
  );
});

interface CameraListProps {
  cameras: CameraChannel[];
  type: IconType;
  onSelected: (camera: CameraChannel) => void;
}

export const CameraList = memo(function CameraList({ cameras, type, onSelected }: CameraListProps) {
  const isCards = type === IconType.CARD;
  const Camera = isCards ? CameraCard : CameraRow;
  return (
    <View className={isCards ? 'flex-row flex-wrap p-2' : 'gap-2.5 p-3'}>
      {cameras.map((camera) => (
        <Camera key={camera.channelId} item={camera} onSelected={onSelected} />
      ))}
    </View>
  );
});
