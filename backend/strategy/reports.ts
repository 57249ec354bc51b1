import { findPatrol, type PatrolTask, submitPatrol, withdrawPatrol } from '../patrolTasks';
import { dropUnanswered, raisedBy, raiseRectification } from '../rectifications';
import type { SampleUser } from '../samples/users';
import * as patrolTransfers from '../transfers/patrolTransfers';
import * as strategyTransfers from '../transfers/strategyTransfers';
import {
  allItems,
  findDetail,
  type Item,
  infoOf,
  type NotFilled,
  note,
  settled,
  statisticsOf,
} from './details';

const isForShop = ({ issueItemSnap, answer }: Item) => {
  const { issueType, reformEnable } = (issueItemSnap ?? {}) as { issueType?: string; reformEnable?: boolean };
  const chosen = (answer?.issueConfigDTO as { issueType?: string } | undefined)?.issueType;
  const isDoneAtOnce = issueType === 'AT_ONCE_ISSUE' || chosen === 'SELECT_AT_ONCE_ISSUE';
  return answer?.itemJudge === false && answer.hasApply !== false && !!reformEnable && !isDoneAtOnce;
};

/** Who carries a task out hands it over no more. */
const keepTask = (user: SampleUser, task: PatrolTask) => {
  const older = patrolTransfers.undecidedOf(task);
  if (older) patrolTransfers.cancel(user, older);
  const newer = strategyTransfers.undecidedOf(task);
  if (newer) strategyTransfers.cancel(user, newer.id);
};

/** Ends a patrol with its report: open items count as the inspector says, and the shop gets what has failed. */
export const sendReport = (user: SampleUser, taskId: number, notFilled?: NotFilled) => {
  const task = findPatrol(taskId);
  const { shopId, taskSubType, taskStatus } = task;
  const detail = findDetail(taskId);
  submitPatrol(user, taskId);
  if (taskStatus === 'AUDITING') return;
  keepTask(user, task);
  for (const item of allItems(detail)) item.answer = settled(item, item.answer, notFilled);
  note(taskId, user, 'SUBMITTED');
  // What the shop has answered before the report was taken back is not raised twice.
  const known = new Set(raisedBy(taskId).map(({ itemId }) => itemId));
  for (const { name: worksheetName, categories } of detail.worksheets) {
    for (const { name: categoryName, items } of categories) {
      for (const item of items.filter((each) => isForShop(each) && !known.has(each.id))) {
        const { itemReason, itemOtherReason, itemRemark, itemImages, reformLimit } = item.answer as {
          itemReason?: string[];
          itemOtherReason?: string;
          itemRemark?: string;
          itemImages?: string[];
          reformLimit?: number;
        };
        raiseRectification(user, {
          kind: taskSubType,
          taskId,
          itemId: item.id,
          shopId,
          worksheetName,
          categoryName,
          item: item.worksheetItemContent,
          reasons: itemReason ?? [],
          otherReason: itemOtherReason,
          remark: itemRemark,
          tags: item.accentedTermTags,
          photos: itemImages ?? [],
          daysLeft: reformLimit ?? 3,
        });
      }
    }
  }
};

/** Takes a report back, and with it what the shop has not put right yet. */
export const withdrawReport = (user: SampleUser, taskId: number) => {
  // A sample's answers are made as long as it is submitted.
  findDetail(taskId);
  withdrawPatrol(user, taskId);
  dropUnanswered(taskId);
  note(taskId, user, 'REVOCATION');
};

/** A report as the report centres list it. */
export const reportRowOf = (taskId: number) => {
  const info = infoOf(taskId);
  const detail = findDetail(taskId);
  const { itemCount, qualifiedItemCount, percentScore } = statisticsOf(detail);
  const unqualifiedCount = itemCount - qualifiedItemCount;
  const raised = raisedBy(taskId);
  const waiting = raised.filter(({ status }) => status !== 'COMPLETED' && status !== 'CANCELED');
  return {
    ...info,
    id: `R${taskId}`,
    baseTaskId: taskId,
    baseTaskStatus: info.taskStatus,
    score: percentScore,
    issueStatus: raised.length ? (waiting.length ? 'WAIT_REFORM' : 'REFORMED') : undefined,
    process: detail.log
      .map(({ updateTime, ...entry }) => ({ ...entry, createTime: updateTime }))
      .toReversed(),
    worksheetItemCount: allItems(detail).length,
    unqualifiedCount,
    waitAuditCount: waiting.length,
    worksheetNameList: detail.worksheets.map(({ name }) => name),
  };
};
