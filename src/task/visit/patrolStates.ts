/** The states of the main service's patrols. */
export const TASK_STATUS = {
  待开始: 'NOT_READY',
  进行中: 'PROCESS',
  已完成: 'COMPLETED',
  已过期: 'EXPIRED',
  已取消: 'CANCELED',
  转办审核: 'CREATED',
} as const;

export { TaskStatusEnum } from '../vocabulary/taskCommonEnums';
