import { type ReactNode, useMemo, useRef } from 'react';
import { Pressable } from 'react-native';
import { cn } from '@/ui/cn';
import { formatUploadList } from './files/formatUploadList';
import { _Preview, type PreviewHandle } from './preview/Preview';
import type { ViewerTable } from './preview/types';
import type { UploadOrigin } from './types';

interface UploadPreviewTextProps {
  file: UploadOrigin;
  customPreview?: ViewerTable;
  className?: string;
  /** What the user presses, such as the text of a link. */
  children?: ReactNode;
}

/** Opens one stored file from any content. */
export function UploadPreviewText({ file, customPreview, className, children }: UploadPreviewTextProps) {
  const viewer = useRef<PreviewHandle>(null);
  const items = useMemo(() => formatUploadList([file]), [file]);
  return (
    <>
      <Pressable
        role="button"
        className={cn('active:opacity-80', className)}
        onPress={() => items[0] && viewer.current?.preview(items[0])}
      >
        {children}
      </Pressable>
      <_Preview ref={viewer} list={items} customPreview={customPreview} />
    </>
  );
}
