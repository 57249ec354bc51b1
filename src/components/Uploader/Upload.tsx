import { isValidElement, memo, type ReactNode } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { kitApp } from '@/ui/kitApp';
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { getDocumentPlaceholderIconByMimeType } from './files/placeholders';
import type { UploadItem, UploadList } from './types';
import { type ImageComponent, UploaderImage } from './UploaderImage';
import { useImageLayout } from './useImageLayout';

export type ItemHandler = (item: UploadItem, index: number, list: UploadList) => void;

interface CommonProps extends Omit<ViewProps, 'children'> {
  list?: UploadList;
  imageComponent?: ImageComponent;
  /** For the entries that do not say it themselves. */
  deletable?: boolean;
  onPressImage?: ItemHandler;
  /** A tile whose file was not sent was pressed. */
  onPressError?: ItemHandler;
  onPressDelete?: ItemHandler;
  /** Of every tile. */
  className?: string;
}

interface UploadProps extends CommonProps {
  /** The tile that adds files is gone once the list is that long. */
  maxCount?: number;
  showUpload?: boolean;
  uploadText?: string;
  uploadIcon?: ReactNode;
  onPressUpload?: () => void;
  /** Changes nothing: the tiles' size alone decides how many stand in a row. */
  colCount?: number;
}

export interface SlotDescriptor {
  text?: string;
  icon?: ReactNode;
}

interface UploaderRegularProps extends CommonProps {
  /** How many slots there are, or how each looks while it is empty. */
  count: number | readonly SlotDescriptor[];
  onPressUpload?: (index: number) => void;
}

type TileHandler = (item: UploadItem, index: number) => void;

interface TileProps {
  item: UploadItem;
  index: number;
  imageComponent?: ImageComponent;
  deletable: boolean;
  className?: string;
  onPress: TileHandler;
  onPressDelete: TileHandler;
}

/** Its handlers keep their identity, so that a change of one file draws one tile. */
const Tile = memo(function Tile({ item, index, deletable, onPress, onPressDelete, ...props }: TileProps) {
  const isMain = kitApp() === 'main';
  return (
    <View>
      <UploaderImage
        {...props}
        filepath={item.filepath || (isMain ? getDocumentPlaceholderIconByMimeType(item.type) : undefined)}
        status={item.status}
        deletable={item.deletable ?? deletable}
        onPress={() => onPress(item, index)}
        onPressDelete={() => onPressDelete(item, index)}
      />
      {isMain && item.tag ? (
        <View className="absolute bottom-0 left-0 max-w-full rounded bg-azure px-0.5" pointerEvents="none">
          <Text className="text-[10px] leading-4 text-white" numberOfLines={1}>
            {item.tag}
          </Text>
        </View>
      ) : null}
    </View>
  );
});

const AddTile = ({ icon, text, ...props }: SlotDescriptor & { className?: string; onPress: () => void }) => (
  <UploaderImage isUpload {...props}>
    <View className="size-full items-center justify-center gap-1 p-1">
      {icon}
      {text ? <Text className="text-center text-xs text-muted-foreground">{text}</Text> : null}
    </View>
  </UploaderImage>
);

/** What the grid and the slots have in common: the container's measures and the tiles of files. */
function useTiles({
  list = [],
  imageComponent,
  deletable = true,
  onPressImage,
  onPressError,
  onPressDelete,
  onLayout,
  className,
  ...container
}: CommonProps) {
  const { recordLayout } = useImageLayout();
  const press = usePersistFn((item: UploadItem, index: number) =>
    (item.status === 'error' ? onPressError : onPressImage)?.(item, index, list),
  );
  const pressDelete = usePersistFn((item: UploadItem, index: number) => onPressDelete?.(item, index, list));
  return {
    list,
    container: {
      ...container,
      onLayout: (event: LayoutChangeEvent) => {
        recordLayout(event);
        onLayout?.(event);
      },
    },
    drawTile: (item: UploadItem, index: number) => (
      <Tile
        key={item.key || index}
        item={item}
        index={index}
        imageComponent={imageComponent}
        deletable={deletable}
        className={className}
        onPress={press}
        onPressDelete={pressDelete}
      />
    ),
  };
}

/** A grid of files that ends with a tile to add more. */
function UploadGrid({
  maxCount = Number.POSITIVE_INFINITY,
  showUpload = true,
  uploadText,
  uploadIcon,
  onPressUpload,
  colCount: _,
  ...common
}: UploadProps) {
  const { list, container, drawTile } = useTiles(common);
  return (
    <View {...container} className="flex-row flex-wrap gap-2">
      {list.map((item, index) => item && drawTile(item, index))}
      {showUpload && list.length < maxCount && (
        <AddTile
          icon={isValidElement(uploadIcon) ? uploadIcon : <Icon name="vorta-plus" className="size-6" />}
          text={uploadText}
          className={common.className}
          onPress={() => onPressUpload?.()}
        />
      )}
    </View>
  );
}

/** A fixed number of places, each for one file. */
export function UploaderRegular({ count, onPressUpload, ...common }: UploaderRegularProps) {
  const { list, container, drawTile } = useTiles(common);
  const slots: readonly SlotDescriptor[] =
    typeof count === 'number' ? Array.from({ length: count }, () => ({})) : count;
  return (
    <View {...container} className="flex-row flex-wrap">
      {slots.map((slot, index) => {
        const item = list[index];
        return item ? (
          drawTile(item, index)
        ) : (
          <AddTile
            // biome-ignore lint/suspicious/noArrayIndexKey: an empty slot is known by its place.
            key={index}
            icon={slot?.icon}
            text={slot?.text || '图片'}
            className={common.className}
            onPress={() => onPressUpload?.(index)}
          />
        );
      })}
    </View>
  );
}

export const Upload = attachPropertiesToComponent(UploadGrid, { Regular: UploaderRegular });
