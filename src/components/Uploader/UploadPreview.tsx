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

/** Shows stored files, each to be opened at full size. */
export function UploadPreview({
  list = none,
  customPreview,
  className,
  deletable = false,
  onPressDelete,
}: UploadPreviewProps) {
  const viewer = useRef<PreviewHandle>(null);
  // New entries would get new keys, and an open preview would lose its place.
  const items = useMemo(() => formatUploadList(list), [list]);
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
