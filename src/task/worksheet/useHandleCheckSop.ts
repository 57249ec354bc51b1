import { links } from '@/platform/links';
import type { ServiceId } from '@/task/types';
import { previewImage, previewPdf, previewVideo } from '@/ui/components/preview/previews';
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

/** Opens the standard of a check item; ends when the user has closed it. */
const handleQuerySopImage = async (sopId: ServiceId) => {
  const sop = await loadSop(sopId);
  // The preview tells of its own failures.
  if (sop?.content) await show(sop.content)?.catch(() => {});
};

const previews = { handleQuerySopImage };

export const useHandleCheckSop = () => previews;
