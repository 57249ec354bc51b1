import { useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { soundNumber } from '@/http/sound';
import { http } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';
import type { ServiceId } from '@/task/types';
import type { TaskStatusEnum } from '../vocabulary/taskCommonEnums';
import type { KeyedOptions, MutationOptions } from './options';
import { taskApiPaths } from './taskApiPaths';

/** A stored file that shows how far a task has come. */
export interface ProgressFile {
  bucketName: string;
  objectName: string;
  fileName?: string;
}

export interface RoutineTaskAnswer {
  /** The user's assignment of the task. */
  taskUserId: ServiceId;
  taskStatus: TaskStatusEnum | number;
  remark: string;
}

interface RoutineTaskProgress {
  taskUserId: ServiceId;
  scheduleId: null;
  fileEntityList: ProgressFile[];
  /** 0 to 100. */
  scheduleValue: number;
  remark: string;
}

/** Hands back the whole reply. */
const usePostForReply = <Body>(path: string, options?: MutationOptions<unknown, Body>) =>
  useMutation({ ...options, mutationFn: (body) => http.post(path, body, { rawRes: true }) });

export const useReceiveNormalTask = (options?: MutationOptions<unknown, RoutineTaskAnswer>) =>
  usePostForReply(taskApiPaths.receiveNormalReactTask, options);

export const useProcessNormalTask = (options?: MutationOptions<unknown, RoutineTaskProgress>) =>
  usePostForReply(taskApiPaths.updateNormalTaskProgress, options);

export const useSuperiorCancelPlan = (options?: MutationOptions<unknown, { id: ServiceId }>) =>
  usePostForReply(taskApiPaths.supervisorCancelPlan, options);

/** Begins the key of the count in the task centre; the shop follows. */
export const routineTabCountKey = 'queryCenterNormalTaskCount';

/** How many routine tasks are in progress, by the user's part in them. */
export const useQueryTaskCenterNormalTaskCount = ({
  params,
  queryKey,
  ...options
}: KeyedOptions<Record<string, number> | null, { shopId?: string }, unknown>) => {
  const shopId = useShopId();
  return useQuery({
    ...options,
    queryKey: [queryKey, shopId],
    queryFn: () =>
      orNull(http.get<Record<string, number>>(taskApiPaths.queryNormalTaskInProgressCount, { params })),
  });
};

/** How far the user has come with a task, from 0 to 100. */
export const getTaskProgress = async (taskUserId?: ServiceId) =>
  soundNumber(await http.get<number>(`${taskApiPaths.queryTaskProgress}/${taskUserId}`));

export const useQueryTaskProgress = ({
  params: { taskUserId },
  queryKey,
  ...options
}: KeyedOptions<number, { taskUserId?: ServiceId }, unknown>) =>
  useQuery({
    ...options,
    queryKey: [queryKey, taskUserId],
    queryFn: () => getTaskProgress(taskUserId),
  });
