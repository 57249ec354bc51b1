import { issueActionCN } from '@/schedule/rectification/issueTables';
import type { RectificationProcessRecord } from '@/task/issues/rectification';
import type { ServiceId } from '@/task/types';
import { filesOf, type IssueFile } from './rectIssue';

/** The main service names the same members its own way. */
interface StudyHistoryEntry extends RectificationProcessRecord {
  type?: number;
  submitedName?: string;
  submitTime?: string;
  issueRemark?: string;
  issueImages?: IssueFile[];
}

/** The issue for which somebody has to learn. */
export interface StudyIssueDetail {
  id?: ServiceId;
  shopId?: string;
  shopName?: string;
  worksheetName?: string;
  worksheetCategoryName?: string;
  accentedTermTags?: string[];
  worksheetItemName?: string;
  reasons?: string[];
  otherReason?: string;
  itemRemark?: string;
  /** From the main service and from the task service. */
  list?: StudyHistoryEntry[];
  process?: StudyHistoryEntry[];
}

const olderTypes = ['CREATED', 'SUPERVISOR_REJECTED', 'COMPLETED', 'SUMBIT'] as const;

const olderActions = {
  CREATED: '提交待整改内容',
  SUPERVISOR_REJECTED: '驳回申请',
  COMPLETED: '通过整改反馈',
  SUMBIT: '提交问题',
};

const readEntry = (entry: StudyHistoryEntry) => {
  const type = olderTypes[entry.type ?? -1];
  const files = filesOf(entry.issueImages?.length ? entry.issueImages : entry.imageResources, 'contentType');
  const hasContent = (!!entry.issueRemark && type !== 'SUMBIT') || !!entry.remark || files.length > 0;
  return {
    actor: entry.submitedName || entry.operatorName,
    action: type ? olderActions[type] : issueActionCN[entry.operateAction ?? ''],
    time: entry.submitTime || entry.createTime,
    text: hasContent ? entry.issueRemark || entry.remark : undefined,
    files,
  };
};

/** What has happened to the issue, the oldest first. */
export const studyHistoryOf = ({ list, process }: StudyIssueDetail) =>
  ((list?.length ? list : process) ?? []).map(readEntry);
