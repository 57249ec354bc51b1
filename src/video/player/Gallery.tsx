/*
 * Shows the captures of the shop on view in a sheet over the player, grouped by day. It reads them
 * through `getLocalFileList` while it is open and draws them with the library's `ImageItem`,
 * without any ticks. A press opens the preview, from which a capture can be deleted.
 */
import { useQuery } from '@tanstack/react-query';
import { FlatList, Pressable, useWindowDimensions, View } from 'react-native';
import { useBackCloses } from '@/shell/hooks/useBackCloses';
import { useInsets } from '@/ui/hooks/useInsets';
import { ImageItem } from '../library/ImageItem';
import { useShowAsset } from '../library/useShowAsset';
import { galleryKey } from './captures';
import { ModalHeader } from './sheets/Modal';
import { useEvents } from './useEvents';

interface GalleryProps {
  open: boolean;
  onCanceled: () => void;
}

/** What the user has kept of the shop on view. */
export function Gallery({ open, onCanceled }: GalleryProps) {
  // The sheet takes two thirds of the window: 600 of a height of 900, with the bottom inset inside
  // that as padding. The height follows when the phone is turned.
  const { height } = useWindowDimensions();
  const { bottom } = useInsets();
  const { getLocalFileList } = useEvents();
  useBackCloses(open, onCanceled);
  // `enabled` keeps the files from being read while the sheet is closed.
  const { data, refetch } = useQuery({
    queryKey: galleryKey,
    queryFn: getLocalFileList,
    enabled: open,
    gcTime: 0,
  });

  // There is no selection to tidy up here, so reading the list again is enough. The wrapper keeps
  // the deleted asset from being passed to `refetch` as its options.
  const show = useShowAsset(() => refetch());

  return (
    <View className="absolute inset-0 justify-end bg-black/35" style={{ zIndex: 10 }}>
      <View className="rounded-t-2xl bg-white" style={{ height: (height * 2) / 3, paddingBottom: bottom }}>
        <ModalHeader title="图库管理" onCanceled={onCanceled}>
          <Pressable accessible={false} className="h-full w-20" onPress={onCanceled} />
        </ModalHeader>
        {open && (
          <FlatList
            className="flex-1"
            contentContainerClassName="pb-4"
            data={data}
            keyExtractor={({ time }) => time}
            renderItem={({ item }) => <ImageItem date={item.time} images={item.images} onModal={show} />}
          />
        )}
      </View>
    </View>
  );
}
