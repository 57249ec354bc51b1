/*
 * Draws one square tile of a gallery: a press on the picture opens it through `preview`, a press
 * on the circle ticks it. The tile keeps no state; `file.checked` comes from the list, and a tick
 * goes to the caller's handler or else to the context as a change of that list.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { isVideo } from '@/components/Uploader/files/mediaTypes';
import type { UploadItem } from '@/components/Uploader/types';
import type { ServiceId } from '@/task/types';
import { Image } from '@/ui/components/image/Image';
import { Play } from '@/ui/icons/player';
import { type GalleryFile, useGalleryContext } from './GalleryContext';
import { Selection } from './Selection';
import { withTick } from './useTickedFiles';

export type CheckedHandler = (fileId: ServiceId, checked: boolean, file: GalleryFile) => void;

interface FileWithSelectionProps {
  file: GalleryFile;
  selectionAble: boolean;
  /** Decides on a tick in place of the tile. */
  onCheckedChange?: CheckedHandler;
  preview: (item: UploadItem) => void;
}

export const toPreviewItem = (file: GalleryFile): UploadItem => ({
  key: String(file.id),
  previewPath: file.url,
  filepath: file.url,
  type: isVideo(file) ? 'video' : 'image',
  status: 'done',
});

/** One photo or video of a gallery. */
export const FileWithSelection = memo(function FileWithSelection({
  file,
  selectionAble,
  onCheckedChange,
  preview,
}: FileWithSelectionProps) {
  // A new context value draws each tile again in spite of `memo`, so the provider's function
  // should stay the same between renders.
  const { changeFileChecked } = useGalleryContext();
  const check = (fileId: ServiceId, checked: boolean) => {
    // The handler replaces the change of the list, it does not accompany it: a caller that passes
    // one must update `checked` itself.
    if (onCheckedChange) onCheckedChange(fileId, checked, file);
    else changeFileChecked(withTick(fileId, checked));
  };
  // The circle lies beside the `Pressable`, not within it, so ticking does not open the file. An
  // empty `snapshotUrl` falls back to the file's own address.
  return (
    <View className="size-[104px] overflow-hidden rounded-lg bg-muted">
      <Pressable
        role="button"
        aria-label={isVideo(file) ? '视频' : '图片'}
        className="size-full items-center justify-center active:opacity-80"
        onPress={() => preview(toPreviewItem(file))}
      >
        <Image className="size-full" source={{ uri: file.snapshotUrl || file.url }} />
        {isVideo(file) && (
          <View className="absolute">
            <Play width={80} height={80} />
          </View>
        )}
      </Pressable>
      {selectionAble && <Selection fileId={file.id} checked={!!file.checked} onCheckedChange={check} />}
    </View>
  );
});
