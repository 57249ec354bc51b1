import { useMemo } from 'react';
import { Uploader } from '@/components/Uploader';
import type { UploadedFile } from '@/shell/media/types';
import { cn } from '@/ui/cn';
import { uploadOriginOf } from './uploadOriginOf';

interface MediaTilesProps {
  files?: Partial<UploadedFile>[];
  className?: string;
}

/** Stored photos and videos, each to be opened at full size. */
export const MediaTiles = ({ files, className }: MediaTilesProps) => {
  const list = useMemo(() => files?.map(uploadOriginOf), [files]);
  return <Uploader.Preview className={cn('size-16', className)} list={list} />;
};
