/*
 * Draws the captures of one day as a heading with their number and a grid of three tiles to a row.
 * `ImageItem` holds no state: ticks come in with the assets, and presses go out through the
 * handlers, which it spreads over its tiles. Both the library and the sheet in the player use it,
 * the latter with `onModal` alone.
 */
import dayjs from 'dayjs';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { TickCircle } from '@/components/TickCircle';
import { files } from '@/platform/files';
import type { Asset } from '@/platform/mediaDatabase/types';
import { VideoStill } from '@/platform/video';
import { CachedImage } from '@/ui/components/image/CachedImage';
import { Text } from '@/ui/components/text/Text';
import { Video } from '@/ui/icons/player';

/**
 * The tick belongs to the screen, which adds it to copies of the assets. Where it is left out, the
 * asset counts as not ticked.
 */
export interface SelectableAsset extends Asset {
  isSelected?: boolean;
}

interface TileHandlers {
  /** Lets the user tick captures. */
  isEdit?: boolean;
  /** Takes the asset with its new state. */
  onSelected?: (asset: SelectableAsset) => void;
  /**
   * The one handler that is required, since looking at a capture works with or without ticks.
   * `isEdit` and `onSelected` matter only where captures can be selected.
   */
  onModal: (asset: SelectableAsset) => void;
}

interface TileProps extends TileHandlers {
  asset: SelectableAsset;
}

/**
 * The comparison below leaves out the handlers, so a tile may go on calling those of an earlier
 * render. A handler passed here must therefore work however old it is, which is why the screens
 * wrap theirs in `usePersistFn`. Anything new that a tile shows has to be added to the comparison,
 * or the tile won't be drawn again when it changes.
 */
const Tile = memo(
  ({ asset, isEdit, onSelected, onModal }: TileProps) => {
    const isVideo = asset.type === 'video';
    const uri = files.addressOf(asset.path);
    return (
      <View className="w-1/3 p-1">
        <Pressable
          role="button"
          aria-label={isVideo ? '视频' : '图片'}
          className="h-[72px] overflow-hidden rounded-lg bg-black/5 active:opacity-80"
          onPress={() => onModal(asset)}
        >
          {isVideo ? <VideoStill uri={uri} /> : <CachedImage source={{ uri }} className="size-full" />}
          {isVideo && (
            <View className="absolute bottom-1 left-1">
              <Video width={18} height={18} color="#FFF" />
            </View>
          )}
        </Pressable>
        {isEdit && (
          <TickCircle
            checked={asset.isSelected ?? false}
            onPress={() => onSelected?.({ ...asset, isSelected: !asset.isSelected })}
          />
        )}
      </View>
    );
  },
  // A tick makes new copies of all assets.
  (last, next) =>
    last.asset.path === next.asset.path &&
    last.asset.isSelected === next.asset.isSelected &&
    last.isEdit === next.isEdit,
);

interface ImageItemProps extends TileHandlers {
  /** The day, "YYYY-MM-DD". */
  date: string;
  images: SelectableAsset[];
  /**
   * Gets the whole day whatever is ticked in it; the receiver decides whether that selects or
   * clears.
   */
  onSelectedAll?: (images: SelectableAsset[]) => void;
}

/** The captures of one day. */
export const ImageItem = ({ date, images, onSelectedAll, ...handlers }: ImageItemProps) => (
  <View className="px-3 pt-4">
    <View className="min-h-9 flex-row items-center justify-between px-1">
      <Text className="font-medium">
        {`${date === dayjs().format('YYYY-MM-DD') ? '今天' : date} （${images.length}）`}
      </Text>
      {handlers.isEdit && (
        <Pressable
          role="button"
          className="-mr-2 p-2 active:opacity-60"
          onPress={() => onSelectedAll?.(images)}
        >
          <Text className="text-sm text-primary">全选</Text>
        </Pressable>
      )}
    </View>
    <View className="flex-row flex-wrap">
      {images.map((asset) => (
        <Tile key={asset.id} asset={asset} {...handlers} />
      ))}
    </View>
  </View>
);
