import { useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import type { OssUploadItem, UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import { sendOnce } from '../answering/submits';
import { isSameId } from '../isSameId';
import type { ParamsOptions } from './options';
import { taskApiPaths } from './taskApiPaths';

interface GalleryQuery {
  taskId: ServiceId;
  taskType: string;
  /** 1 for the tasks of the task service. */
  fromType?: number;
}

interface GalleryLink extends GalleryQuery, Omit<OssUploadItem, 'contentType'> {
  isVideo?: boolean;
}

const getFiles = async ({ taskId, taskType, fromType }: GalleryQuery) => {
  const params = { taskId, taskType, fromType };
  return (await http.get<UploadedFile[]>(taskApiPaths.queryTaskImageAndVideo, { params })) ?? [];
};

export const useQueryTaskImageAndVideo = ({
  params,
  ...options
}: ParamsOptions<UploadedFile[], GalleryQuery>) =>
  useQuery({
    queryKey: ['queryTaskImageAndVideo', params.taskId],
    queryFn: () => getFiles(params),
    // It may lack photos taken since: chosen from it, they would be taken away from their item.
    gcTime: 0,
    ...options,
  });

const add = async ({
  isVideo,
  bucket,
  key,
  originName,
  chromaticValue,
  taskId,
  taskType,
  shopId,
  latitude,
  longitude,
  fromType,
}: GalleryLink) => {
  const path = isVideo ? taskApiPaths.addTaskRelationVideo : taskApiPaths.addTaskRelationImage;
  const place = { shopId, latitude, longitude };
  const link = { bucket, key, originName, chromaticValue, taskId, taskType, ...place, fromType };
  return (await http.post<UploadedFile>(path, link, { rawRes: true })).data.data;
};

/**
 * Adds a stored file to a task's photos and videos; answers its record. After a lost reply the task tells whether it
 * has the file, which it would show twice if it were sent again. It is known by its name, which the camera gives no
 * other one; a file out of the album may be there under the same name already, among the `earlier` ones.
 */
export const addTaskRelationImage = async (link: GalleryLink, earlier: UploadedFile[] = []) => {
  let taken: UploadedFile | undefined;
  const isTaken = async () => {
    const files = await getFiles(link);
    taken = files.find(
      ({ id, name }) => name === link.originName && !earlier.some((file) => isSameId(file.id, id)),
    );
    return !!taken;
  };
  return (await sendOnce(`gallery ${link.key}`, () => add(link), isTaken)) ?? taken;
};
