/*
 * Dresses plain picture addresses as uploader files, so that the preview tiles can show them.
 */
import { useMemo } from 'react';
import { Uploader } from '@/components/Uploader';
import { randomUuid } from '@/platform/random';

/** Shows what a check item should look like. */
export const SamplePictures = ({ pictures }: { pictures: { url?: string }[] }) => {
  // Ids are random, so they are kept until `pictures` is another array; otherwise a redraw would
  // change them.
  const files = useMemo(
    () =>
      pictures.map(({ url }) => ({
        fileId: randomUuid(),
        previewPath: url ?? '',
        fileUrl: url ?? '',
        filename: '示例图片',
        type: 'image',
        tag: '示例图片',
      })),
    [pictures],
  );
  return <Uploader.Preview list={files} className="size-[45px]" />;
};
