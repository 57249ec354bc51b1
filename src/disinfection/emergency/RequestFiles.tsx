import { useMemo } from 'react';
import { Uploader } from '@/components/Uploader';
import type { ExigencyReportedDetail } from '../types';

/** The photos and videos of an emergency request, three in a row, each to be opened at full size. */
export function RequestFiles({ files }: { files: ExigencyReportedDetail['positiveSituationsImageFiles'] }) {
  const list = useMemo(
    () =>
      (files ?? []).map(({ id, name, url, snapshotUrl, fileType }) => ({
        fileId: id,
        filename: name,
        fileUrl: url,
        snapshotUrl,
        type: fileType === 'IMG' ? 'image' : 'video',
      })),
    [files],
  );
  return <Uploader.Preview className="size-24" list={list} />;
}
