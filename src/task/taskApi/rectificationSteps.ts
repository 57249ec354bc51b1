import { useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import type { UploadedFile } from '@/shell/media/types';
import type { ServiceId } from '@/task/types';
import type { CodeOf } from '../vocabulary/taskConfigEnums';
import type { ParamsOptions, QueryOptions } from './options';
import { taskApiPaths } from './taskApiPaths';
import { usePost } from './usePost';

/** The task service's codes, and what is done about a rectification. */

export {
  AccentedTermTag,
  AllowAlbum,
  FileType,
  OperateAction,
  ShopStatus,
  ShopType,
  TaskCycleType,
  TaskKind,
  TaskSubType,
  TaskType,
} from '../vocabulary/taskCommonEnums';

/** Begins the key of what counts rectifications by kind. */
export const rectificationCountsKey = 'taskRectification';

/** The states of a task; two labels share a code. */
export const TaskStatus = {
  已提交: 'AUDITING',
  任务转办审核中: 'TRANSFER_AUDIT',
  已作废: 'CANCELED',
  已完成: 'COMPLETED',
  审核逾期: 'AUDIT_EXPIRED',
  已逾期: 'EXPIRED',
  逾期进行中: 'EXPIRED_RUNNING',
  进行中: 'RUNNING',
  待开始: 'WAITING_START',
  待确认到店: 'WAITING_CONFIRM_ARRIVE',
  转办审核中: 'TRANSFER_AUDIT',
} as const;
export type TaskStatus = CodeOf<typeof TaskStatus>;

/** How far the application to hand a task over has come. */
export const TaskTransferStatus = {
  无需转办: 'NONE',
  待确认: 'WAITING_CONFIRM',
  转办待审核: 'CREATED',
  已处理: 'APPROVED',
  驳回: 'REJECTED',
  已取消: 'CANCELED',
} as const;
export type TaskTransferStatus = CodeOf<typeof TaskTransferStatus>;

export const useQueryList = (options?: QueryOptions<unknown[]>) =>
  useQuery({
    queryKey: ['queryList'],
    queryFn: async () => (await http.post<unknown[]>('/qv-api/common/task/type/queryList', {})) ?? [],
    ...options,
  });

export const useDisinfectionCompany = (options?: QueryOptions<unknown[]>) =>
  useQuery({
    queryKey: ['company'],
    queryFn: async () => (await http.get<unknown[]>('/qv-api/common/disinfection/company/list/simple')) ?? [],
    ...options,
  });

export const useDisinfectionPeople = (options?: QueryOptions<unknown[]>) =>
  useQuery({
    queryKey: ['people'],
    queryFn: async () =>
      (await http.get<unknown[]>('/qv-api/common/disinfection/company/employee/list/simple')) ?? [],
    ...options,
  });

interface ById {
  id: ServiceId;
}

/** What a shop answers to a rectification, or brand staff to that answer. */
interface RectificationAnswer extends ById {
  remark?: string;
  /** Ids of stored files. */
  images?: ServiceId[];
  [field: string]: unknown;
}

export const useSubmitRectification = () =>
  usePost<RectificationAnswer>('/jx-api/common/issue/submitRectification');

export const useRejectRectification = () =>
  usePost<RectificationAnswer>('/jx-api/common/issue/rejectRectification');

export const usePassRectification = () => usePost<ById>('/jx-api/common/issue/passRectification');

/** Takes the shop's own answer back. */
export const useRectificationWithdraw = () => usePost<ById>('/jx-api/shop/issue/revocationRectification');

/** Passes a rectification and ends the task that would ask for it again. */
export const usePassAndCloseLoopTask = () =>
  usePost<Record<string, unknown>>('/jx-api/common/issue/passRectificationAndCloseLoopTask');

export const useCloseLoopTask = () =>
  usePost<{ taskId: ServiceId; remark: string }>('/jx-api/common/loop/issue/task/close');

/** Answers a rectification of the main service. */
export const handleRectficationFeedback = (body: {
  id: ServiceId;
  patrolTaskTypeSub?: string;
  text?: string;
  images: ServiceId[];
}) => http.post(taskApiPaths.submitFeedback, body, { rawRes: true });

/** Tells that the service has taken something for a fault that is none. */
export const handleAIIdentifyError = (body: { reportId: ServiceId; text?: string; images: ServiceId[] }) =>
  http.post(taskApiPaths.AIIdentifyError, body, { rawRes: true });

/** What an earlier audit's report says of a check item. */
export interface BelowStandardItem extends ById {
  itemReason?: string[];
  itemOtherReason?: string;
  itemRemark?: string;
  itemImages?: UploadedFile[];
}

export const useGetBelowStandard = ({
  params,
  ...options
}: ParamsOptions<BelowStandardItem[], { id: ServiceId; taskItemId: ServiceId }>) =>
  useQuery({
    queryKey: ['belowStandard', params],
    queryFn: async () =>
      (await http.get<BelowStandardItem[]>('/jx-api/common/report/worksheet/items/ref', { params })) ?? [],
    ...options,
  });
