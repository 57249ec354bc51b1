/*
 * Shows the captures of one folder by day and lets the user look at them, select them and delete
 * them. The query holds the captures and `selection` the chosen ones; `days` joins the two into
 * the copies that are drawn. Deleting goes through `deleteFile`, either for the whole selection or
 * for one capture from its preview, and the query is then read again. The button in the header
 * switches between looking and editing.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useLayoutEffect, useMemo, useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { ScreenFooter } from '@/components/ScreenFooter';
import { soundText } from '@/http/sound';
import type { Asset } from '@/platform/mediaDatabase/types';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Text } from '@/ui/components/text/Text';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useFiles } from '../useFiles';
import { ImageItem, type SelectableAsset } from './ImageItem';
import { usePhoto } from './usePhoto';
import { useShowAsset } from './useShowAsset';

/**
 * Compares by path, not by identity: the drawn assets are copies made in `days`, so the same
 * capture can be a different object in the selection.
 */
const holds = (assets: readonly Asset[], { path }: Asset) => assets.some((asset) => asset.path === path);

/** What was captured in one shop, by day; to look at and to delete. */
export function LibraryGallery() {
  const navigation = useNavigation();
  const folderName = soundText(useScreenParams<'LibraryGallery'>().folderName) ?? '';
  const queryClient = useQueryClient();
  const { getAssets, deleteFile } = useFiles();
  const [isEdit, setEdit] = useState(false);
  const [selection, setSelection] = useState<readonly Asset[]>([]);
  // With a `gcTime` of 0 the answer is dropped when the screen closes, so a folder opened again
  // doesn't begin with captures deleted in the meantime.
  const { data, refetch } = useQuery({
    queryKey: ['photos', folderName],
    queryFn: () => getAssets(folderName),
    gcTime: 0,
  });

  // The header is drawn by the navigator, so its button has to be handed over anew whenever
  // `isEdit` changes; it would otherwise keep its old label and switch to the same mode again. As
  // a layout effect this happens before the screen is painted.
  useLayoutEffect(() => {
    const switchEdit = () => {
      setEdit(!isEdit);
      // Emptied in both directions, so no selection lives on unseen after editing ends.
      setSelection([]);
    };
    navigation.setOptions({
      title: folderName,
      headerRight: () => (
        <Pressable
          role="button"
          // A phone's own header keeps this margin itself.
          className="py-2 pl-2 active:opacity-60 web:pr-4"
          onPress={switchEdit}
        >
          <Text className="text-primary">{isEdit ? '完成' : '编辑'}</Text>
        </Pressable>
      ),
    });
  }, [navigation, folderName, isEdit]);

  // Stays undefined until the query has data, which is what the loading view below goes by. Each
  // tick makes new copies of all captures, and the tiles compare path and tick to avoid drawing
  // all of them again.
  const days = useMemo(
    () =>
      data?.map(({ time, images }) => ({
        time,
        images: images.map((asset) => ({ ...asset, isSelected: holds(selection, asset) })),
      })),
    [data, selection],
  );

  const deselect = (asset: Asset) =>
    setSelection((selected) => selected.filter(({ path }) => path !== asset.path));

  // `asset.isSelected` is already the new state, as the tile flips it before calling. The updates
  // work on the latest selection, so quick ticks in a row don't overwrite each other.
  const select = usePersistFn((asset: SelectableAsset) => {
    if (asset.isSelected) setSelection((selected) => [...selected, asset]);
    else deselect(asset);
  });

  const selectDay = (images: readonly Asset[]) => {
    // Equal length alone isn't enough. With two captures of Monday selected, pressing a Tuesday of
    // two passes the count but fails `every`, so Tuesday replaces Monday. Pressing Tuesday again
    // passes both and clears the selection.
    const isWholeDay = selection.length === images.length && images.every((asset) => holds(selection, asset));
    setSelection(isWholeDay ? [] : images);
  };

  const deleteSelected = () => {
    if (!selection.length) return;
    setSelection([]);
    // `selection` is still the array of this render, although the state was emptied just above.
    // The deletions aren't awaited; each gets `refetch` as its callback.
    for (const asset of selection) deleteFile(asset, refetch);
    queryClient.invalidateQueries({ queryKey: ['photos'] });
  };

  // Runs only as the callback of `deleteFile`. The capture is also taken out of the selection, or
  // the footer would go on counting it.
  const show = useShowAsset((asset) => {
    usePhoto.getState().setRemoveStatus();
    deselect(asset);
    refetch();
  });

  if (!days) {
    return (
      <View className="flex-1 items-center justify-center bg-white">
        <LoadingView />
      </View>
    );
  }
  return (
    <View className="flex-1 bg-white">
      <FlatList
        className="flex-1"
        contentContainerClassName="grow pb-4"
        data={days}
        keyExtractor={({ time }) => time}
        ListEmptyComponent={<LibraryEmpty full text="暂无内容" />}
        renderItem={({ item }) => (
          <ImageItem
            date={item.time}
            images={item.images}
            isEdit={isEdit}
            onSelected={select}
            onSelectedAll={selectDay}
            onModal={show}
          />
        )}
      />
      {isEdit && (
        <ScreenFooter>
          <Text className="flex-1">{`已选 ${selection.length} 张`}</Text>
          <Pressable role="button" className="px-4 py-2.5 active:opacity-60" onPress={() => setSelection([])}>
            <Text>取消</Text>
          </Pressable>
          <Pressable role="button" className="-mr-4 px-4 py-2.5 active:opacity-60" onPress={deleteSelected}>
            <Text className={selection.length ? 'text-danger' : 'text-placeholder'}>删除</Text>
          </Pressable>
        </ScreenFooter>
      )}
    </View>
  );
}
