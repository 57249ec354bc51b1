import { findPatrol, submitPatrol } from '../patrolTasks';
import { raisedBy, raiseRectification } from '../rectifications';
import type { SampleUser } from '../samples/users';
import { allItems, findDetail, type Item, infoOf, type NotFilled, settled, statisticsOf } from './details';

const isForShop = ({ issueItemSnap, answer }: Item) => {
  const { issueType, reformEnable } = (issueItemSnap ?? {}) as { issueType?: string; reformEnable?: boolean };
  const chosen = (answer?.issueConfigDTO as { issueType?: string } | undefined)?.issueType;
  const isDoneAtOnce = issueType === 'AT_ONCE_ISSUE' || chosen === 'SELECT_AT_ONCE_ISSUE';
  return answer?.itemJudge === false && answer.hasApply !== false && !!reformEnable && !isDoneAtOnce;
};

/** Ends a patrol with its report: open items count as the inspector says, and the shop gets what has failed. */
export const sendReport = (user: SampleUser, taskId: number, notFilled?: NotFilled) => {
  const { shopId, taskSubType, taskStatus } = findPatrol(taskId);
  const detail = findDetail(taskId);
  submitPatrol(user, taskId);
  if (taskStatus === 'AUDITING') return;
  for (const item of allItems(detail)) item.answer = settled(item, item.answer, notFilled);
  detail.log.unshift({
    operatorName: user.nickName,
    updateTime: new Date(),
    operateAction: 'SUBMITTED',
  });
  // A report that was taken back and sent again does not raise the same twice.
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

/** A report as the report centres list it. */
export const reportRowOf = (taskId: number) => {
  const info = infoOf(taskId);
  const detail = findDetail(taskId);
  const { itemCount, qualifiedItemCount, percentScore } = statisticsOf(detail);
  const unqualifiedCount = itemCount - qualifiedItemCount;
  const raised = raisedBy(taskId);
  const waiting = raised.filter(({ status }) => status !== 'COMPLETED' && status !== 'CANCELED');
  // The samples' reports have raised nothing: what they found still waits.
  const waitingCount = raised.length ? waiting.length : unqualifiedCount;
  return {
    ...info,
    id: `R${taskId}`,
    baseTaskId: taskId,
    baseTaskStatus: info.taskStatus,
    score: percentScore,
    issueStatus: waitingCount ? 'WAIT_REFORM' : 'REFORMED',
    process: detail.log
      .map(({ updateTime, ...entry }) => ({ ...entry, createTime: updateTime }))
      .toReversed(),
    worksheetItemCount: allItems(detail).length,
    unqualifiedCount,
    waitAuditCount: waitingCount,
    worksheetNameList: detail.worksheets.map(({ name }) => name),
  };
};
