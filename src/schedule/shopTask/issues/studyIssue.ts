import type { ServiceId } from '@/task/types';
import { filesOf, type IssueFile } from './rectIssue';

type Text = string | null;

interface StudyHistoryEntry {
  /** Of the main service. */
  type?: number | null;
  submitedName?: Text;
  submitTime?: Text;
  issueRemark?: Text;
  issueImages?: IssueFile[] | null;

  /** Of the task service. */
  operateAction?: Text;
  operatorName?: Text;
  createTime?: Text;
  remark?: Text;
  imageResources?: IssueFile[] | null;
}

/** The issue for which somebody has to learn. */
export interface StudyIssueDetail {
  id?: ServiceId;
  shopId?: string;
  shopName?: Text;
  worksheetName?: Text;
  worksheetCategoryName?: Text;
  accentedTermTags?: string[] | null;
  worksheetItemName?: Text;
  reasons?: string[] | null;
  otherReason?: Text;
  itemRemark?: Text;
  /** From the main service and from the task service. */
  list?: StudyHistoryEntry[] | null;
  process?: StudyHistoryEntry[] | null;
}

const olderTypes = ['CREATED', 'SUPERVISOR_REJECTED', 'COMPLETED', 'SUMBIT'] as const;

const olderActions = {
  CREATED: '提交待整改内容',
  SUPERVISOR_REJECTED: '驳回申请',
  COMPLETED: '通过整改反馈',
  SUMBIT: '提交问题',
};

const newerActions: Record<string, string> = {
  CREATED: '提交问题',
  FEED_BACK: '提交反馈',
  REJECTED: '驳回',
  AUDITED: '审核通过',
  CANCELED: '已作废',
};

const readEntry = (entry: StudyHistoryEntry) => {
  const type = olderTypes[entry.type ?? -1];
  const files = filesOf(entry.issueImages?.length ? entry.issueImages : entry.imageResources);
  const hasContent = (!!entry.issueRemark && type !== 'SUMBIT') || !!entry.remark || files.length > 0;
  return {
    actor: entry.submitedName || entry.operatorName,
    action: type ? olderActions[type] : newerActions[entry.operateAction ?? ''],
    time: entry.submitTime || entry.createTime,
    text: hasContent ? entry.issueRemark || entry.remark : undefined,
    files,
  };
};

/** What has happened to the issue, the oldest first. */
export const studyHistoryOf = ({ list, process }: StudyIssueDetail) => (list ?? process ?? []).map(readEntry);
