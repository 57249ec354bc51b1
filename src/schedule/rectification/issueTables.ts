import type { RectificationStatus } from '@/task/issues/rectification';

/** The words for a rectification's codes; a code that is not listed has none. */

export const issueStatusClasses: Record<RectificationStatus, string> = {
  WAITING_START: 'text-success',
  AUDITING: 'text-honey',
  EXPIRED: 'text-placeholder',
  COMPLETED: 'text-primary',
  CANCELED: 'text-placeholder',
};

export const issueActionCN: Record<string, string> = {
  CREATED: '提交问题',
  FEED_BACK: '提交反馈',
  REJECTED: '驳回',
  AUDITED: '审核通过',
  CANCELED: '已作废',
  REVOCATION_ISSUE: '撤回问题反馈',
};

export const issueStudies: Record<string, { text: string; className: string }> = {
  COMPLETED: { text: '已学习', className: 'text-success' },
  WAITING_COMPLETE: { text: '未学习', className: 'text-brick' },
};

/** How far somebody of the staff is with a study. */
export const StaffStudyStatusCN: Record<string, string> = {
  WAITING_SEND: '待下发',
  WAITING_COMPLETE: '待完成',
  COMPLETED: '已完成',
  EXPIRED_WAITING_COMPLETE: '逾期待完成',
  EXPIRED_COMPLETE: '逾期已完成',
  NO_COMPLETED: '未完成',
};
