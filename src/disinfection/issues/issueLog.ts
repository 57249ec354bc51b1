import dayjs from 'dayjs';
import type { DisinfectionIssue, DisinfectionIssueProcess, IssueAction } from '../types';

/** The whole hours that an audit may take after the feedback. */
const auditHours: Partial<Record<IssueAction, number>> = {
  PASS_OFFLINE: 12,
  REJECT_OFFLINE: 12,
  PASS_ONLINE: 6,
  REJECT_ONLINE: 6,
};

const lateness = (
  { operateAction, isOverdue, createTime }: DisinfectionIssueProcess,
  feedback?: DisinfectionIssueProcess,
) => {
  if (operateAction === 'FEED_BACK') return isOverdue ? '逾期提交' : undefined;
  const hours = operateAction && auditHours[operateAction];
  if (!hours || !feedback?.createTime || !createTime) return undefined;
  return dayjs(createTime).diff(feedback.createTime, 'hour') > hours ? '审核超时' : undefined;
};

export interface LogLine extends DisinfectionIssueProcess {
  /** What came too late about it. */
  badge?: string;
}

/** What has happened to an issue, from its report on. */
export const logOf = ({ createByName, createTime, processes }: DisinfectionIssue): LogLine[] => {
  let feedback: DisinfectionIssueProcess | undefined;
  const lines = (processes ?? []).map((process) => {
    const line = { ...process, badge: lateness(process, feedback) };
    if (process.operateAction === 'FEED_BACK') feedback = process;
    return line;
  });
  return [{ operatorName: createByName, operateAction: 'CREATE', createTime }, ...lines];
};
