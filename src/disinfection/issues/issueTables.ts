/*
 * Gives each issue status its label and text colour, and each action its label; as full Records
 * they fail to compile when a new status or action lacks an entry.
 */
import type { IssueAction, IssueStatus } from '../types';

export const statusEnum: Record<IssueStatus, string> = {
  WAIT_REFORM: '待整改',
  WAIT_AUDIT: '待审核',
  EXPIRED: '逾期',
  REFORMED: '已整改',
};

export const statusClasses: Record<IssueStatus, string> = {
  WAIT_REFORM: 'text-orange',
  WAIT_AUDIT: 'text-azure',
  EXPIRED: 'text-danger',
  REFORMED: 'text-success',
};

export const operateActionEnum: Record<IssueAction, string> = {
  CREATE: '提交问题',
  FEED_BACK: '提交反馈',
  PASS_OFFLINE: '到店审核通过',
  PASS_ONLINE: '在线审核通过',
  REJECT_OFFLINE: '到店审核驳回',
  REJECT_ONLINE: '在线审核驳回',
};
