import { useMemo, useRef } from 'react';
import type { UploadOrigin } from '@/shell/media/types';
import { kitApp } from '@/ui/kitApp';
import { formatUploadList } from './formatUploadList';
import { _Preview, type PreviewHandle } from './preview/Preview';
import type { ViewerTable } from './preview/types';
import { type ItemHandler, Upload } from './Upload';

export interface UploadPreviewProps {
  list?: readonly UploadOrigin[];
  /** Viewers by file extension or kind, in place of the built-in ones. */
  customPreview?: ViewerTable;
  className?: string;
  deletable?: boolean;
  /** A deletion was asked for; the file stays until the caller takes it out of the list. */
  onPressDelete?: ItemHandler;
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

/** Shows stored files, each to be opened at full size. */
export function UploadPreview({
  list = none,
  customPreview,
  className,
  deletable = false,
  onPressDelete,
}: UploadPreviewProps) {
  const viewer = useRef<PreviewHandle>(null);
  const items = useMemo(() => toItems(list), [list]);
  if (!items.length) return null;
  return (
    <>
      <Upload
        list={items}
        className={className}
        showUpload={false}
        deletable={kitApp() === 'main' && deletable}
        onPressImage={(item) => viewer.current?.preview(item)}
        onPressDelete={onPressDelete}
      />
      <_Preview ref={viewer} list={items} customPreview={customPreview} />
    </>
  );
}
