import { useMemo } from 'react';
import { Uploader } from '@/components/Uploader';
import { useNewQueryTaskSopDetail } from '@/task/taskApi/selfTasks';
import type { ServiceId } from '@/task/types';
import { Text } from '@/ui/components/text/Text';

/** Opens a reference standard; there is nothing to press until it is known. */
export function Sop({ sopId }: { sopId?: ServiceId }) {
  const { data } = useNewQueryTaskSopDetail({ params: { sopId: sopId ?? '' }, enabled: !!sopId });
  const content = sopId ? data?.content : undefined;
  const file = useMemo(() => {
    const { fileType, imageUrls, fileUrl, fileName } = content ?? {};
    const isPicture = fileType === 'IMG';
    return {
      fileUrl: (isPicture ? imageUrls?.[0] : fileUrl) ?? '',
      filename: fileName,
      type: isPicture ? 'image' : fileType?.toLowerCase(),
    };
  }, [content]);
  if (!content) return null;
  return (
    <Uploader.PreviewText file={file} className="py-2">
      <Text className="text-sm text-primary">参考标准</Text>
    </Uploader.PreviewText>
  );
}
