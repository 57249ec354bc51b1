import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';

/** The states of the main service's transfers, and how the lists and details show them. */

export const ApplyForStatusEnum = {
  待审核: 'CREATED',
  已处理: 'APPROVED',
  驳回: 'REJECTED',
  已取消: 'CANCELED',
} as const;
export type ApplyForStatus = CodeOf<typeof ApplyForStatusEnum>;

/** Whether somebody named from outside the approver's own people takes the task. */
export const ConfirmStatusesEnum = {
  待确认: 'WAIT_ACCEPT',
  已同意: 'ACCEPT',
  已驳回: 'REFUSED',
  已取消: 'CANCELED',
} as const;
export type ConfirmStatus = CodeOf<typeof ConfirmStatusesEnum>;

/** The kinds of a shop's patrols in the main service. */
export const TaskTypeEnum = { 到店巡检: 'NORMAL', 诊断任务: 'DIAGNOSTIC' } as const;
export type TransferTaskType = CodeOf<typeof TaskTypeEnum>;

export const permissionsOutsideStatusList = Object.entries(ConfirmStatusesEnum).map(([label, value]) => ({
  label,
  value,
}));

/** The tabs of the application list. */
export enum TransferApplyForTabKeys {
  我处理的 = 0,
  权限外转办 = 1,
  我提交的 = 2,
}

interface StatusLook {
  label: string;
  value: string;
  color: string;
}

/** By the application's `status`. */
export const transferStatusList: readonly StatusLook[] = [
  { label: '待审核', value: ApplyForStatusEnum.待审核, color: '#EA0000' },
  { label: '已处理', value: ApplyForStatusEnum.已处理, color: '#3DB86D' },
  { label: '驳回', value: ApplyForStatusEnum.驳回, color: '#EA0000' },
  { label: '已取消', value: ApplyForStatusEnum.已取消, color: '#D8D8D8' },
];

/** By its `confirmStatus`. */
export const outTransferStatusList: readonly StatusLook[] = [
  { label: '待确认', value: ConfirmStatusesEnum.待确认, color: '#EA0000' },
  { label: '已同意', value: ConfirmStatusesEnum.已同意, color: '#3DB86D' },
  { label: '已驳回', value: ConfirmStatusesEnum.已驳回, color: '#EA0000' },
  { label: '已取消', value: ConfirmStatusesEnum.已取消, color: '#D8D8D8' },
];
