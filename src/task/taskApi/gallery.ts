import { useMutation, useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import type { OssUploadItem, UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import type { MutationOptions, ParamsOptions } from './options';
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

export const useQueryTaskImageAndVideo = ({
  params,
  ...options
}: ParamsOptions<UploadedFile[], GalleryQuery>) =>
  useQuery({
    queryKey: ['queryTaskImageAndVideo', params.taskId],
    queryFn: async () =>
      (await http.get<UploadedFile[]>(taskApiPaths.queryTaskImageAndVideo, { params })) ?? [],
    // It may lack photos taken since: chosen from it, they would be taken away from their item.
    gcTime: 0,
    ...options,
  });

/** Adds a stored file to a task's photos and videos; answers its record. */
export const addTaskRelationImage = async ({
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

export const useAddTaskRelationImage = (options?: MutationOptions<UploadedFile | undefined, GalleryLink>) =>
  useMutation({ ...options, mutationFn: addTaskRelationImage });
