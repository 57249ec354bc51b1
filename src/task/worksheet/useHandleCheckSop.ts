import { useCallback } from 'react';
import { links } from '@/platform/links';
import type { ServiceId } from '@/task/types';
import { previewImage, previewPdf, previewVideo } from '@/ui/components/preview/previews';
import { useInSight } from '@/ui/components/tabs/Sight';
import { loadSop, type TaskSop } from '../taskApi/selfTasks';
import { FileType } from '../vocabulary/taskConfigEnums';

const show = ({ fileType, imageUrls, fileUrl }: NonNullable<TaskSop['content']>) => {
  const url = fileType === FileType.Img ? imageUrls?.[0] : fileUrl;
  if (!url) return undefined;
  switch (fileType) {
    case FileType.Img:
      return previewImage({ url });
    case FileType.PDF:
      return previewPdf({ url });
    case FileType.Excel:
      return links.open(url);
    default:
      return previewVideo({ url, watermarkText: '' });
  }
};

export function useHandleCheckSop() {
  const isInSight = useInSight();
  /** Opens the standard of a check item, if the user still looks at it then; ends when they have closed it. */
  const handleQuerySopImage = useCallback(
    async (sopId: ServiceId) => {
      const sop = await loadSop(sopId);
      // The preview tells of its own failures.
      if (sop?.content && isInSight()) await show(sop.content)?.catch(() => {});
    },
    [isInSight],
  );
  return { handleQuerySopImage };
}
