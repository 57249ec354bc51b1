import { useRef } from 'react';
import { Pressable, View } from 'react-native';
import { _Preview, type PreviewHandle } from '@/components/Uploader/preview/Preview';
import type { ViewerTable } from '@/components/Uploader/preview/types';
import type { UploadItem } from '@/components/Uploader/types';
import { phone } from '@/platform/phone';
import { VideoView } from '@/platform/video';
import { cn } from '@/ui/cn';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { CachedImage } from '@/ui/components/image/CachedImage';

type Thumbnail = Pick<UploadItem, 'key' | 'filepath' | 'previewPath'> & { type: 'image' | 'video' };

interface UploadPreviewProps {
  list?: readonly Thumbnail[];
  /** Viewers by kind, in place of the built-in ones. */
  customPreview?: ViewerTable;
  /** Replaces the size and the corners of a thumbnail. */
  className?: string;
}

const none: readonly Thumbnail[] = [];

/** A row of small pictures, each to be opened at full size. */
export function UploadPreview({ list = none, customPreview, className }: UploadPreviewProps) {
  const viewer = useRef<PreviewHandle>(null);
  const items = list.map((item): UploadItem => ({ ...item, status: 'done' }));
  return (
    <View className="flex-row flex-wrap gap-2">
      {items.map((item) => {
        const isVideo = item.type === 'video';
        return (
          <Pressable
            key={item.key}
            role="button"
            aria-label={isVideo ? '播放视频' : '查看照片'}
            className={cn('overflow-hidden bg-page', className ?? 'size-12 rounded-lg')}
            onPress={() => viewer.current?.preview(item)}
          >
            {isVideo && phone.os === 'ios' && item.previewPath ? (
              <VideoView source={{ uri: item.previewPath }} style={{ flex: 1 }} />
            ) : (
              <CachedImage source={item.filepath} className="size-full" />
            )}
            {isVideo && (
              <View className="absolute inset-0 items-center justify-center">
                <AppIcon name="video" className="size-6 fill-white" />
              </View>
            )}
          </Pressable>
        );
      })}
      <_Preview ref={viewer} list={items} customPreview={customPreview} />
    </View>
  );
}
