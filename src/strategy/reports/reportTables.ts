import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';

/** The codes of a report's row in the lists of reports. */

export const ReportStatusEnum = {
  待提交: 'WAITING_SUBMIT',
  待确认: 'WAITING_CONFIRM',
  已确认: 'CONFIRMED',
  已作废: 'CANCELED',
} as const;
export type ReportStatus = CodeOf<typeof ReportStatusEnum>;

export const ReviewStatusEnum = {
  已点评: 'REVIEWED',
  待点评: 'NOT_REVIEWED',
  无需点评: 'NO_NEEDED_REVIEWS',
  点评超时: 'REVIEWED_EXPIRE',
} as const;
export type ReviewStatus = CodeOf<typeof ReviewStatusEnum>;

/** The colours in which a report's state and its review's state are written. */
export const statusColors: Readonly<Partial<Record<string, string>>> = {
  WAITING_CONFIRM: '#0928BB',
  CONFIRMED: '#FFAE4E',
  CANCELED: '#767676',
  REVIEWED: '#3DB86D',
  NOT_REVIEWED: '#0928BB',
  NO_NEEDED_REVIEWS: '#767676',
  REVIEWED_EXPIRE: '#dc1e37',
};

/** The state of the task behind the report. */
export const BaseTaskStatusEnum = {
  待确认: 'WAITING_CONFIRM_ARRIVE',
  待开始: 'WAITING_START',
  进行中: 'RUNNING',
  审核中: 'AUDITING',
  任务转办审核中: 'TRANSFER_AUDIT',
  已完成: 'COMPLETED',
  已作废: 'CANCELED',
  审核逾期: 'AUDIT_EXPIRED',
  已逾期: 'EXPIRED',
  逾期进行中: 'EXPIRED_RUNNING',
} as const;
export type BaseTaskStatus = CodeOf<typeof BaseTaskStatusEnum>;

/** What was done in a step of the report's history. */
export const OperateActionEnum = {
  创建: 'CREATED',
  作废: 'CANCELED',
  提交: 'SUBMITTED',
  撤回: 'REVOCATION',
  点评: 'REVIEWS',
  撤回点评: 'REVOCATION_REVIEWS',
  确认: 'CONFIRMED',
  自检检查表撤回: 'REVOCATION_WORKSHEET',
  提交反馈: 'FEED_BACK',
  驳回: 'REJECTED',
  审核通过: 'AUDITED',
  转办确认到店: 'CONFIRM_ARRIVE',
  转办拒绝: 'TRANSFER_REJECT',
  转办取消: 'TRANSFER_CANCEL',
  转办审核通过: 'TRANSFER_APPROVED',
  工单超时流转: 'TRANSFER_OVERDUE',
} as const;
export type OperateAction = CodeOf<typeof OperateActionEnum>;

/** How far the report's problems have been put right. */
export const issueStatusEnum = {
  待整改: 'WAIT_REFORM',
  待审核: 'WAIT_AUDIT',
  逾期: 'EXPIRED',
  已整改: 'REFORMED',
} as const;
export type ReportIssueStatus = CodeOf<typeof issueStatusEnum>;
