/*
 * Opens a full-size popup for one file when its owner calls preview through the ref. The file's
 * address, and in the main app also its type, picks a viewer from a table that the owner can
 * extend or override. The viewer reports the file it has moved to, which updates the target and
 * with it the title in "vorta". The close button, the popup's own dismissal and the viewer all end
 * in the same hide function.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Popup } from '@/ui/components/popup/Popup';
import { Text } from '@/ui/components/text/Text';
import { kitApp } from '@/ui/kitApp';
import { pathOfAddress } from '../files/mediaTypes';
import type { UploadItem, UploadList } from '../types';
import { ImagePreview } from './ImagePreview';
import { PdfPreview } from './PdfPreview';
import type { ViewerTable } from './types';
import { VideoPreview } from './VideoPreview';

/**
 * Keys serve both as extensions and as the item's type. "image" and "video" stand last so that an
 * extension wins: "x.png" of type "video" opens in the picture viewer.
 */
const mainTable: ViewerTable = {
  mov: VideoPreview,
  mp4: VideoPreview,
  png: ImagePreview,
  jpg: ImagePreview,
  jpeg: ImagePreview,
  PNG: ImagePreview,
  JPG: ImagePreview,
  JPEG: ImagePreview,
  pdf: PdfPreview,
  image: ImagePreview,
  video: VideoPreview,
};

/**
 * Matched by extension alone, which is why it has no entries for general types.
 */
const vortaTable: ViewerTable = {
  mp4: VideoPreview,
  mov: VideoPreview,
  png: ImagePreview,
  jpg: ImagePreview,
  jpeg: ImagePreview,
  MP4: VideoPreview,
  MOV: VideoPreview,
  PNG: ImagePreview,
  JPG: ImagePreview,
  JPEG: ImagePreview,
  pdf: PdfPreview,
};

/** The first viewer whose key fits, in the order of the table; a replaced one keeps its place. */
function findViewer({ previewPath, type }: UploadItem, customPreview: ViewerTable) {
  const path = pathOfAddress(previewPath);
  // Without an address there is nothing to load, so even a known type leads to the notice that the
  // file cannot be previewed.
  if (!path) return undefined;
  const isMain = kitApp() === 'main';
  const table = { ...(isMain ? mainTable : vortaTable), ...customPreview };
  return Object.entries(table).find(([key]) => path.endsWith(`.${key}`) || (isMain && type === key))?.[1];
}

export interface PreviewHandle {
  preview: (item: UploadItem) => void;
}

interface PreviewProps {
  ref?: Ref<PreviewHandle>;
  /** The files that may be shown and paged through. */
  list: UploadList;
  customPreview?: ViewerTable;
}

const none: ViewerTable = {};

/** Shows a file of a list at full size, in the viewer that fits it. */
function Preview({ ref, list, customPreview = none }: PreviewProps) {
  const [visible, setVisible] = useState(false);
  const [target, setTarget] = useState<UploadItem>();
  // Serves as the viewer's key, so opening the same file twice still gives a fresh viewer. Paging
  // changes the target but not this number, so the pager keeps its place.
  const [openings, setOpenings] = useState(0);
  useImperativeHandle(ref, () => ({
    preview: (item) => {
      setTarget(item);
      setVisible(true);
      // The viewer that is still sliding out keeps to the file it was opened with.
      setOpenings((count) => count + 1);
    },
  }));
  // Leaves the target set, so the content stays in view while the popup closes.
  const hide = () => setVisible(false);
  const Viewer = target && findViewer(target, customPreview);
  return (
    <Popup.Page visible={visible} round destroyOnClosed {...dismissedBy(hide)}>
      <Popup.Header
        title={
          kitApp() === 'vorta' ? (
            <Text className="px-10 text-center font-bold" numberOfLines={1} ellipsizeMode="middle">
              {target?.name}
            </Text>
          ) : undefined
        }
        onClose={hide}
      />
      {target && Viewer ? (
        <Viewer key={openings} target={target} list={list} onClose={hide} onChangeCurrent={setTarget} />
      ) : (
        <View className="flex-1 items-center justify-center">
          <Text className="text-muted-foreground">此文件暂不支持预览</Text>
        </View>
      )}
    </Popup.Page>
  );
}

export { Preview as _Preview };
