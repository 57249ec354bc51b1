/*
 * Lays files out in three columns and opens a pressed one in its own viewer, or through
 * `onPreview` if the caller gives it. The viewer gets the same files in the same order, turned
 * into preview items; ticks pass through to the tiles.
 */
import { useMemo, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { _Preview, type PreviewHandle } from '@/components/Uploader/preview/Preview';
import type { UploadItem } from '@/components/Uploader/types';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { type CheckedHandler, FileWithSelection, toPreviewItem } from './FileWithSelection';
import type { GalleryFile } from './GalleryContext';

interface FilesPartProps {
  files?: GalleryFile[];
  /** Shows the files without ticks. */
  isUpload?: boolean;
  onCheckedChange?: CheckedHandler;
  /** Opens a file in place of the grid. */
  onPreview?: (item: UploadItem) => void;
}

/**
 * One shared array: a literal as the default would be new in each render and make `useMemo` build
 * the items again.
 */
const none: GalleryFile[] = [];

/** A grid of photos and videos, each to be opened at full size. */
export function FilesPart({ files = none, isUpload = false, onCheckedChange, onPreview }: FilesPartProps) {
  const viewer = useRef<PreviewHandle>(null);
  const preview = usePersistFn(onPreview ?? ((item: UploadItem) => viewer.current?.preview(item)));
  const items = useMemo(() => files.map(toPreviewItem), [files]);
  // The tiles get this wrapper only if there is a handler. Passed without one, it would keep them
  // from changing the list through the context.
  const check = usePersistFn(onCheckedChange);
  return (
    <View className="flex-1">
      <FlatList
        data={files}
        numColumns={3}
        contentContainerClassName="grow px-1 py-3"
        // Two entries may show the same file.
        keyExtractor={({ id }, index) => `${id}-${index}`}
        ListEmptyComponent={<LibraryEmpty full />}
        renderItem={({ item }) => (
          <View className="w-1/3 items-center pb-2">
            <FileWithSelection
              file={item}
              selectionAble={!isUpload}
              onCheckedChange={onCheckedChange && check}
              preview={preview}
            />
          </View>
        )}
      />
      <_Preview ref={viewer} list={items} />
    </View>
  );
}
