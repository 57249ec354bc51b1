import { type ComponentType, memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { CachedImage } from '@/ui/components/image/CachedImage';
import { Image } from '@/ui/components/image/Image';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { kitApp } from '@/ui/kitApp';
import type { UploadItem } from './types';

/** Draws a tile's picture at the size of the tile. */
export type ImageComponent = ComponentType<{ className?: string; source: { uri: string } }>;

interface UploaderImageProps {
  filepath?: string;
  status?: UploadItem['status'];
  imageComponent?: ImageComponent;
  deletable?: boolean;
  onPress?: () => void;
  /** The tile adds files: it always takes presses. */
  isUpload?: boolean;
  /** Drawn in place of the picture. */
  children?: ReactNode;
  onPressDelete?: () => void;
  className?: string;
}

const Layer = ({ className, children }: { className?: string; children: ReactNode }) => (
  <View
    className={cn('absolute inset-0 items-center justify-center gap-1 bg-black/80', className)}
    pointerEvents="none"
  >
    {children}
  </View>
);

const Line = ({ children }: { children: string }) => (
  <Text className="text-center text-xs font-semibold text-white">{children}</Text>
);

/** One tile of the uploader: a picture and what happens to its file, or an invitation to add one. */
export const UploaderImage = memo(function UploaderImage({
  filepath,
  status = 'done',
  imageComponent,
  deletable = true,
  onPress,
  isUpload = false,
  children,
  onPressDelete,
  className,
}: UploaderImageProps) {
  const isRepair = kitApp() === 'vorta';
  const Picture: ImageComponent = imageComponent ?? (isRepair ? CachedImage : Image);
  const takesPresses = isUpload || (!!filepath && status !== 'loading');
  return (
    <View
      className={cn(
        'overflow-hidden rounded-lg border-border bg-muted',
        isRepair ? 'size-16' : 'size-20',
        className,
      )}
      style={{ borderWidth: StyleSheet.hairlineWidth }}
    >
      <Pressable
        role="button"
        aria-label={isUpload ? '添加' : status === 'done' ? '查看图片' : undefined}
        disabled={!takesPresses}
        className={cn('size-full items-center justify-center', takesPresses && 'active:opacity-80')}
        onPress={onPress}
      >
        {children ?? (
          <>
            {filepath ? <Picture className="size-full" source={{ uri: filepath }} /> : null}
            {status === 'loading' && (
              <Layer>
                <Loading size={20} colorClassName="stroke-white" />
                <Line>上传中...</Line>
              </Layer>
            )}
            {status === 'error' && (
              // Leaves the upper corner to the delete button.
              <Layer className="pt-4">
                <Line>上传失败</Line>
                <Line>点击重试</Line>
              </Layer>
            )}
          </>
        )}
      </Pressable>
      {!children && deletable && status !== 'loading' && (
        <Pressable
          role="button"
          aria-label="删除"
          className="absolute right-0 top-0 size-5 items-center justify-center rounded-bl-lg bg-black/60 active:bg-black"
          hitSlop={{ left: 12, bottom: 12 }}
          onPress={onPressDelete}
        >
          <Icon name="vorta-x" className="size-4 fill-white" />
        </Pressable>
      )}
    </View>
  );
});
