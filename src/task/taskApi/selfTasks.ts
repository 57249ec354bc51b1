import { useMutation, useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import { useAuth } from '@/shell/stores/useAuth';
import type { SelfTaskDetail, ServiceId, ShopCheckContent, ValidityDto } from '@/task/types';
import { sendOnce, submitOnce } from '../answering/submits';
import { idKey } from '../idKey';
import { type FileType, TaskStatus, type ValidityDtoStatus } from '../vocabulary/taskConfigEnums';
import type { MutationOptions, ParamsOptions } from './options';
import { taskApiPaths } from './taskApiPaths';

/** An answer as it is sent: always whole, its photos by their ids. */
export type SubmitData = Omit<ShopCheckContent, 'images'> & { images: ServiceId[] };

interface WorksheetBody {
  taskId: ServiceId;
  worksheetId: ServiceId;
}

interface ExpiryRecord {
  /** In UTC, as ISO 8601 text. */
  instant: string;
  itemId: ServiceId;
  imageId?: ServiceId;
}

/** The standard of a check item. */
export interface TaskSop {
  content?: {
    fileType?: FileType;
    fileName?: string;
    imageUrls?: string[];
    fileUrl?: string;
  };
}

const raw = { rawRes: true } as const;

type TaskQuery = { taskId: ServiceId; filterSubmitted: boolean };

export const loadTask = async (params: TaskQuery): Promise<SelfTaskDetail | null> => {
  const loadedSince = performance.now();
  const task = await orNull(http.get<SelfTaskDetail>(taskApiPaths.taskInfoDetail, { params }));
  return task && { ...task, loadedSince };
};

/** Begins the keys of the self-check tasks with their answers. */
export const taskDetailKey = 'updateQueryTaskDetail';

export const taskDetailKeyOf = ({ taskId, filterSubmitted }: TaskQuery) => [
  taskDetailKey,
  idKey(taskId),
  filterSubmitted,
];

/** With nothing left open the task itself still has to be submitted, for which its worksheets are needed. */
const loadOpenTask = async (params: TaskQuery) => {
  const task = await loadTask(params);
  const isAllDone = params.filterSubmitted && task && !task.worksheets?.length;
  return isAllDone ? loadTask({ ...params, filterSubmitted: false }) : task;
};

export const useQueryTaskDetail = ({ params, ...options }: ParamsOptions<SelfTaskDetail | null, TaskQuery>) =>
  useQuery({
    queryKey: taskDetailKeyOf(params),
    queryFn: () => loadOpenTask(params),
    // It lacks the answers given since it was loaded: shown again, they would be overwritten.
    gcTime: 0,
    ...options,
  });

interface ItemAnswer {
  itemId: number;
  submitData: SubmitData;
}

export const submitTaskItem = async (answer: ItemAnswer) =>
  (await http.post(taskApiPaths.taskSubmitItem, answer, raw)).data.result;

export const useSubmitTaskItem = (options?: MutationOptions<unknown, ItemAnswer>) =>
  useMutation({ ...options, mutationFn: submitTaskItem });

/** Submits a worksheet; the service refuses answers that come later. */
export const handleUpdateWorkSheetStatus = (body: WorksheetBody) =>
  http.post(taskApiPaths.updateWorkSheetStatus, body, raw);

export const handleRevokeWorkSheet = (body: WorksheetBody) =>
  http.post(taskApiPaths.revokeWorkSheet, body, raw);

/** By which the submits of a task and of its worksheets are known. */
export const submitKey = (taskId: ServiceId, part: ServiceId = 'task') => `self ${taskId} ${part}`;

const isOver = async (taskId: ServiceId) => {
  const task = await loadTask({ taskId, filterSubmitted: false });
  return task?.taskStatus === TaskStatus.Completed;
};

/** Submits a task, once: whoever does so at the same time shares the request. */
export const submitTask = ({ id }: { id: ServiceId }) => {
  const key = submitKey(id);
  const send = async () => (await http.post(taskApiPaths.taskSubmit, { data: id }, raw)).data;
  return submitOnce(key, () => sendOnce(key, send, () => isOver(id)));
};

export const useSubmitNormalSelfCheckTask = (
  options?: MutationOptions<Awaited<ReturnType<typeof submitTask>>, { id: ServiceId }>,
) => useMutation({ ...options, mutationFn: submitTask });

/** Records when a product expires. */
export const handleUpdateValidItem = (body: ExpiryRecord) => http.post(taskApiPaths.taskValidItem, body, raw);

export const queryValidItem = (taskItemId: ServiceId) =>
  http.get<ValidityDto>(`${taskApiPaths.getValidItem}/${taskItemId}`);

/** Notes why a product has no expiry date; an empty status takes the note back. */
export const submitUpdateValidItemStatus = (body: { itemId: ServiceId; status: ValidityDtoStatus | '' }) =>
  http.post(taskApiPaths.updateValidItemStatus, body, raw);

/** When the current shop closes today, "HH:mm". */
export const querySingleShopCloseTime = async () => {
  const shopId = useAuth.getState().currentShopInfo?.shopId ?? '';
  const { data } = await http.post<{ lastTime?: string }>(
    `${taskApiPaths.queryShopCloseTime}${shopId}`,
    {},
    raw,
  );
  const body: typeof data & { lastTime?: string } = data;
  return body.lastTime ?? body.data?.lastTime ?? body.result?.lastTime;
};

/** What was written to a check item in the shop before. */
export const queryTaskItemRemarkHistoryReq = (body: { worksheetItemId: ServiceId; shopId: string }) =>
  http.post<string[]>(taskApiPaths.queryTaskItemRemarkHistory, body);

export const loadSop = (sopId: ServiceId, params?: object) =>
  orNull(http.get<TaskSop>(`${taskApiPaths.queryTaskDetailSop}${sopId}/per/content`, { params }));

export const useNewQueryTaskSopDetail = ({
  params,
  ...options
}: ParamsOptions<TaskSop | null, { sopId: ServiceId }>) =>
  useQuery({ queryKey: ['sop', params], queryFn: () => loadSop(params.sopId, params), ...options });

export const useQueryTaskSopDetail = (options?: MutationOptions<TaskSop | null, { sopId: ServiceId }>) =>
  useMutation({ ...options, mutationFn: ({ sopId }) => loadSop(sopId) });
