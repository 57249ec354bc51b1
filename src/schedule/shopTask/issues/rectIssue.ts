import { issueActionCN } from '@/schedule/rectification/issueTables';
import type { UploadedFile } from '@/shell/media/types';
import { timeText } from '@/task/clock';
import type { RectificationProcessRecord } from '@/task/issues/rectification';
import { feedbackKey, stepsKey } from '@/task/issues/submitStep';
import type { ServiceId } from '@/task/types';
import {
  formatJumpParams,
  OperationTypeMap,
  patrolTaskTypeSubColorMap,
  patrolTaskTypeSubNameMap,
  SelfTaskStatusMap,
  TaskSubTypeMap,
} from '@/task/vocabulary/taskVocabulary';
import type { Open } from '../taskTabs';

/** A photo or a video; the services name its kind in different members. */
export type IssueFile = Partial<UploadedFile> & { type?: string };

/** The main service names the same members its own way. */
export interface RectHistoryEntry extends RectificationProcessRecord {
  submitedUserName?: string;
  typeStr?: string;
  sumbimitedTime?: string;
  text?: string;
  issueResources?: IssueFile[];
}

interface CommonIssue {
  id: ServiceId;
  issueId?: ServiceId;
  shopId?: string;
  shopName?: string;
  worksheetName?: string;
  nonconformityReasons?: string[];
  otherReason?: string;
  itemRemark?: string;
  issueResources?: IssueFile[];
  copyRecipientNames?: string[];
  /** "NO_STUDY", "WAITING_COMPLETE" or "COMPLETED". */
  studyStatus?: string;
  status?: string;
  patrolTaskTypeSub?: string;
}

/** Something that a shop has to put right, as the main service lists it. */
export interface TodayRectIssue extends CommonIssue {
  expiredAt?: string;
  statusStr?: string;
  taskPlanName?: string;
  workSheetCategoryName?: string;
  worksheetItemLabels?: string[];
  workSheetItemName?: string;
  processes?: RectHistoryEntry[];
  submitedUserName?: string;
  rectifyMustUpload?: boolean;
}

/** The same from the task service. */
export interface TacticsRectIssue extends CommonIssue {
  allowExpiredTime?: string;
  taskSubType?: string;
  taskName?: string;
  worksheetCategoryName?: string;
  accentedTermTags?: string[];
  worksheetItemContent?: string;
  process?: RectHistoryEntry[];
  createUserName?: string;
  reformMustUpload?: boolean;
  allowAlbum?: string;
}

/** With the kind where the viewers look for it; `kind` is the member that counts when a service fills both. */
export const filesOf = (files: IssueFile[] | undefined, kind: 'type' | 'contentType' = 'type') =>
  (files ?? []).map((file) => ({
    ...file,
    contentType: (file[kind] || file.type || file.contentType || '').toLowerCase(),
  }));

const olderEntry = ({
  submitedUserName,
  typeStr,
  sumbimitedTime,
  text,
  issueResources,
}: RectHistoryEntry) => ({
  actor: submitedUserName,
  action: typeStr,
  time: sumbimitedTime,
  text,
  files: filesOf(issueResources),
});

const strategyEntry = ({
  operatorName,
  operateAction,
  createTime,
  remark,
  imageResources,
}: RectHistoryEntry) => ({
  actor: operatorName,
  action: OperationTypeMap[operateAction ?? ''] ?? issueActionCN[operateAction ?? ''],
  time: createTime,
  text: remark,
  files: filesOf(imageResources, 'contentType'),
});

export type HistoryEntry = ReturnType<typeof olderEntry>;

const daily = 'DAILY_DISINFECTION';

const kindOf = (code = '', names: Record<string, string> = {}) => ({
  name: names[code] ?? patrolTaskTypeSubNameMap[code],
  color:
    code === 'EXIGENCY_DISINFECTION' ? patrolTaskTypeSubColorMap[daily] : patrolTaskTypeSubColorMap[code],
});

const readOlder = (issue: TodayRectIssue) => ({
  answerKey: feedbackKey('feedback', issue.issueId ?? ''),
  answer: ((navigation) =>
    navigation.navigate('TaskFeedback', formatJumpParams(issue, false))) satisfies Open,
  deadline: issue.expiredAt,
  state: issue.statusStr,
  kind: kindOf(issue.patrolTaskTypeSub),
  task: issue.patrolTaskTypeSub === daily ? undefined : issue.taskPlanName,
  category: issue.workSheetCategoryName,
  tags: issue.worksheetItemLabels,
  item: issue.workSheetItemName,
  history: (issue.processes ?? []).map(olderEntry),
});

const readStrategy = (issue: TacticsRectIssue): ReturnType<typeof readOlder> => ({
  answerKey: `${stepsKey(issue.id)}FEED_BACK`,
  answer: (navigation) => navigation.navigate('TaskFeedbackScreen', formatJumpParams(issue, true)),
  deadline: issue.allowExpiredTime,
  state: SelfTaskStatusMap[issue.status ?? ''],
  kind: kindOf(issue.taskSubType ?? issue.patrolTaskTypeSub, TaskSubTypeMap),
  task: issue.taskName,
  category: issue.worksheetCategoryName,
  tags: issue.accentedTermTags,
  item: issue.worksheetItemContent,
  history: (issue.process ?? []).map(strategyEntry),
});

/** What a card shows of an issue, whichever service has told of it. */
export const readIssue = (issue: TodayRectIssue | TacticsRectIssue, isGrayUser: boolean) => {
  // The shop seals what a daily disinfection has found whenever its builders come.
  const needsSealing = issue.patrolTaskTypeSub === daily;
  const { deadline, ...told } = isGrayUser ? readStrategy(issue) : readOlder(issue);
  return {
    ...told,
    deadline: needsSealing ? undefined : timeText(deadline, 'MM-DD HH:mm') || '-',
    needsSealing,
    files: filesOf(issue.issueResources),
  };
};
