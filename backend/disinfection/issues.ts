/*
 * Keeps the items that reports found wanting in one list in memory and leads each to being put
 * right. raiseIssues fills the list from a task's answers; feedBack then moves an issue from
 * WAIT_REFORM to WAIT_AUDIT, and audit either ends it as REFORMED or returns it to WAIT_REFORM for
 * another round. Both look for the issue only among those of tasks that the user has, and check
 * its status before they change anything.
 */
import dayjs from 'dayjs';
import type { SampleUser } from '../samples/users';
import { findById, Refusal } from '../service';
import { companyOf, type Item, newId, type Sheet, type Task, tasksOf } from './tasks';

export type IssueStatus = 'WAIT_REFORM' | 'WAIT_AUDIT' | 'EXPIRED' | 'REFORMED';

interface IssueProcess {
  operateAction: string;
  operatorName: string;
  createTime: string;
  remark?: string;
  images: string[];
  isOverdue?: boolean;
}

export interface Issue {
  id: number;
  task: Task;
  sheet: Sheet;
  categoryName: string;
  item: Item;
  status: IssueStatus;
  creator: { id: number; name: string };
  createTime: string;
  deadline: string;
  processes: IssueProcess[];
}

export const issues: Issue[] = [];

/** Every item that a report finds wanting is an issue. */
export const raiseIssues = (task: Task, creator: Issue['creator'], createTime = new Date().toISOString()) => {
  for (const sheet of task.sheets) {
    for (const { worksheetCategoryName: categoryName, items } of sheet.categories) {
      for (const item of items) {
        // Only an explicit false in hasApply leaves an item out, so an answer that does not
        // mention it counts as applying. Unanswered items raise nothing.
        if (!item.answer || item.answer.hasApply === false || item.answer.qualified) continue;
        issues.push({
          id: newId(),
          task,
          sheet,
          categoryName,
          item,
          status: 'WAIT_REFORM',
          creator,
          createTime,
          deadline: dayjs(createTime).add(7, 'day').toISOString(),
          processes: [],
        });
      }
    }
  }
};

export const issuesOf = (task: Task) => issues.filter((issue) => issue.task === task);

export const issuesFor = (user: SampleUser) => {
  // Compares the task objects themselves, so an issue must keep the very object that is in the
  // task list.
  const seen = new Set(tasksOf(user));
  return issues.filter(({ task }) => seen.has(task));
};

const findIssue = (user: SampleUser, id: unknown) => findById(issuesFor(user), id, '问题不存在或无权查看');

interface Words {
  remark?: string;
  images: string[];
}

/** The shop says that it has put an issue right. Those of daily disinfections nobody audits. */
export const feedBack = (
  user: SampleUser,
  id: unknown,
  words: Words,
  createTime = new Date().toISOString(),
) => {
  const issue = findIssue(user, id);
  if (issue.status !== 'WAIT_REFORM') throw new Refusal('问题状态已变更，请刷新后重试');
  issue.status = issue.task.type === 'DAILY' ? 'REFORMED' : 'WAIT_AUDIT';
  // A late feedback is accepted as long as the status allows it; the lateness is only noted in the
  // process.
  issue.processes.push({
    operateAction: 'FEED_BACK',
    operatorName: user.nickName,
    createTime,
    ...words,
    isOverdue: dayjs(createTime).isAfter(issue.deadline),
  });
};

export const audit = (
  user: SampleUser,
  { id, operateAction, ...words }: Words & { id: unknown; operateAction: string },
  isPassed: boolean,
) => {
  const issue = findIssue(user, id);
  // Having raised the issue is not enough: the user must also belong to a company.
  if (issue.creator.id !== user.id || !companyOf(user)) throw new Refusal('无权审核该问题');
  if (issue.status !== 'WAIT_AUDIT') throw new Refusal('问题状态已变更，请刷新后重试');
  issue.status = isPassed ? 'REFORMED' : 'WAIT_REFORM';
  const createTime = new Date().toISOString();
  issue.processes.push({ operateAction, operatorName: user.nickName, createTime, ...words });
};
