/*
 * Names the tabs and states of transfer applications for the list, its filter and the status text.
 * transferStatusEnum adds a label and a color to the codes of transferApplyStatusEnum, and
 * StrategyStatus looks its entry up by value.
 */
import { TaskTransferStatus } from '@/task/taskApi/rectificationSteps';

/** The tabs of the application list. */
export enum transferTabEnum {
  我处理的 = 0,
  我提交的 = 1,
}

/**
 * TransferApplyList builds its filter from these keys, so a key added here appears there as a
 * choice under its own name.
 */
export const transferApplyStatusEnum = {
  待确认: TaskTransferStatus.待确认,
  待审核: TaskTransferStatus.转办待审核,
  已处理: TaskTransferStatus.已处理,
  驳回: TaskTransferStatus.驳回,
  已取消: TaskTransferStatus.已取消,
} as const;

/** How an application's state is shown. */
export const transferStatusEnum: readonly { label: string; value: TaskTransferStatus; color: string }[] = [
  { label: '待审核', value: transferApplyStatusEnum.待审核, color: '#EA0000' },
  { label: '已处理', value: transferApplyStatusEnum.已处理, color: '#6CCD5F' },
  { label: '驳回', value: transferApplyStatusEnum.驳回, color: '#EA0000' },
  { label: '待确认', value: transferApplyStatusEnum.待确认, color: '#EA0000' },
  { label: '已取消', value: transferApplyStatusEnum.已取消, color: '#EA0000' },
];
