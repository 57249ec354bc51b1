import { useMemo, useRef } from 'react';
import type { ViewProps } from 'react-native';
import { kitApp } from '@/ui/kitApp';
import { formatUploadList } from './files/formatUploadList';
import { _Preview, type PreviewHandle } from './preview/Preview';
import type { ViewerTable } from './preview/types';
import type { UploadItem, UploadOrigin } from './types';
import { type ItemHandler, Upload } from './Upload';

export interface UploadPreviewProps {
  list?: readonly UploadOrigin[];
  /** Viewers by file extension or kind, in place of the built-in ones. */
  customPreview?: ViewerTable;
  /** Of every tile. */
  className?: string;
  /** Of the tiles' row. */
  style?: ViewProps['style'];
  deletable?: boolean;
  /** A deletion was asked for; the file stays until the caller takes it out of the list. */
  onPressDelete?: ItemHandler;
  /** Draws a tile that adds files after them. */
  onPressUpload?: () => void;
  /** How many more files are on their way. */
  arriving?: number;
}

const none: readonly UploadOrigin[] = [];

/** Many callers make their list anew at each drawing: a file that stays keeps its key, and so its loaded picture. */
function toItems(list: readonly UploadOrigin[]) {
  const times = new Map<string, number>();
  return formatUploadList(list).map((item) => {
    const file = String(item.origin?.fileId ?? item.previewPath ?? item.name);
    const time = (times.get(file) ?? 0) + 1;
    times.set(file, time);
    return { ...item, key: `${file} ${time}` };
  });
}

const toPlaceholders = (count: number) =>
  Array.from({ length: count }, (_, index): UploadItem => ({ key: `arriving ${index}`, status: 'loading' }));

/** Shows stored files, each to be opened at full size. */
export function UploadPreview({
  list = none,
  customPreview,
  className,
  style,
  deletable = false,
  onPressDelete,
  onPressUpload,
  arriving = 0,
}: UploadPreviewProps) {
  const viewer = useRef<PreviewHandle>(null);
  const items = useMemo(() => toItems(list), [list]);
  if (!items.length && !arriving && !onPressUpload) return null;
  return (
    <>
      <Upload
        list={arriving ? [...items, ...toPlaceholders(arriving)] : items}
        className={className}
        style={style}
        showUpload={!!onPressUpload}
        onPressUpload={onPressUpload}
        deletable={kitApp() === 'main' && deletable}
        onPressImage={(item) => viewer.current?.preview(item)}
        onPressDelete={onPressDelete}
      />
      {items.length > 0 && <_Preview ref={viewer} list={items} customPreview={customPreview} />}
    </>
  );
}
