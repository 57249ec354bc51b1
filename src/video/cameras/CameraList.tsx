/*
 * Lays out camera channels as full-width rows or as picture cards, three to a line. The list
 * passes one `onSelected` down to every camera, and a press hands back the whole channel. Which
 * one is highlighted is not a property: each camera compares itself with the device in the
 * player's status.
 */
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
  isCard: boolean;
  onSelected: (camera: CameraChannel) => void;
}

/**
 * `memo` helps only while `item` and `onSelected` keep their identity; a new function on each
 * render of the parent redraws every camera.
 */
const Camera = memo(function Camera({ item, isCard, onSelected }: CameraProps) {
  // With no device in the player, no camera that has an id is chosen.
  const isChosen = useVideoStatus(({ device }) => device?.channelId === item.channelId);
  // Turns a status given as text into a number, so '1' equals 1; a missing one becomes NaN and
  // leaves the dot without a colour.
  const status = Number(item.channelStatus);
  const offline = isCard ? -1 : 0;
  return (
    <Pressable
      role="button"
      aria-selected={isChosen}
      className={cn(
        'active:opacity-80',
        isCard ? 'w-1/3 gap-1 p-1' : 'h-[46px] justify-center rounded-lg border px-3',
        !isCard && (isChosen ? 'border-primary bg-primary/10' : 'border-line bg-white'),
      )}
      onPress={() => onSelected(item)}
    >
      {isCard && (
        <View className="h-16 overflow-hidden rounded-lg bg-secondary">
          <CachedImage source={{ uri: item.channelPicUrl }} className="size-full" />
          {!isChosen && (
            <View className="absolute inset-0 items-center justify-center bg-black/60">
              <Play />
            </View>
          )}
        </View>
      )}
      <View className={cn('flex-row items-center', isCard ? 'gap-1' : 'gap-2')}>
        <View
          className={cn(
            'size-1.5 rounded-full',
            status === 1 && 'bg-green',
            status === offline && 'bg-disabled',
          )}
        />
        <Text numberOfLines={1} className={cn('flex-1 text-body', isCard ? 'text-xs' : 'text-sm')}>
          {item.channelName}
        </Text>
      </View>
    </Pressable>
  );
});

interface CameraListProps {
  cameras: CameraChannel[];
  type: IconType;
  onSelected: (camera: CameraChannel) => void;
}

/**
 * The channel id is the React key, so it must be unique within `cameras`.
 */
export const CameraList = memo(function CameraList({ cameras, type, onSelected }: CameraListProps) {
  const isCards = type === IconType.CARD;
  return (
    <View className={isCards ? 'flex-row flex-wrap p-2' : 'gap-2.5 p-3'}>
      {cameras.map((camera) => (
        <Camera key={camera.channelId} item={camera} isCard={isCards} onSelected={onSelected} />
      ))}
    </View>
  );
});
