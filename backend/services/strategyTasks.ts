/** One task of the task service: what it holds, how it is answered, reviewed and confirmed. */
import { setTimeout as wait } from 'node:timers/promises';
import { findPatrol, findRunningPatrol, isOpen, isSubmitted, patrolTasks } from '../patrolTasks';
import type { SampleUser } from '../samples/users';
import { findTask, withdrawTask } from '../selfTasks';
import { body, give, originOf, pageOf, query, Refusal, service } from '../service';
import {
  allItems,
  type Detail,
  findDetail,
  findItem,
  infoOf,
  type NotFilled,
  note,
  settledReview,
  statisticsOf,
  taskOfReview,
  worksheetsOf,
} from '../strategy/details';
import {
  changeWorksheet,
  findOpenItem,
  openSelfRows,
  selfRows,
  submitSelfTask,
  withdrawSelfTask,
} from '../strategy/selfTasks';

export const routes = service();

const report = '/jx-api/common/report';

routes.get(`${report}/base-info`, (c) => give(c, infoOf(query(c, 'id').id)));

routes.get(`${report}/worksheet/items`, (c) => {
  // Query values arrive as text. Only the exact word 'true' counts as yes, so '1' or 'TRUE' mean
  // no.
  const { id, hasReview, hasReviewReport } = query(c, 'id', 'hasReview', 'hasReviewReport');
  const view = {
    origin: originOf(c),
    hasReview: hasReview === 'true',
    hasReviewReport: hasReviewReport === 'true',
    notFilled: c.req.query('notFilledItemHandleType') as NotFilled | undefined,
  };
  const detail = findDetail(id);
  // A reading request that also writes: the choice is kept on the detail because the statistics
  // request does not carry it. Leaving the parameter out resets it.
  detail.notFilled = view.notFilled;
  return give(c, { data: worksheetsOf(detail, view) });
});

// Statistics are computed after the pause, so a choice the worksheet request stores in the
// meantime is taken into account. Moving the pause behind the computation would make it useless.
routes.get(`${report}/detail-statistics`, async (c) => {
  const { id } = query(c, 'id');
  // How a preview counts open items is told by the request for its worksheets alone, which comes in the same moment.
  if (infoOf(id).reportStatus === 'WAITING_SUBMIT') await wait(100);
  return give(c, statisticsOf(findDetail(id)));
});

routes.get(`${report}/review-summary`, (c) => {
  // Without a summary an empty object is sent, not a key with an empty list.
  const { reviewSummaries } = findDetail(query(c, 'baseTaskId').baseTaskId);
  return give(c, reviewSummaries.length ? { 一: reviewSummaries } : {});
});

routes.get(`${report}/operation-log`, (c) => give(c, findDetail(query(c, 'id').id).log));

/** What a shop still has to do. */
routes.post('/jx-api/shop/uncompletedSelfTaskList', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  return give(c, openSelfRows(c.get('user'), shopId));
});

interface SelfFilters {
  shopId: string;
  pageNo: number;
  pageSize: number;
  startTime?: string;
  endTime?: string;
  taskCycleType?: string;
  taskStatus?: string;
}

/** All of a shop's self-checks, also those that are over. */
routes.post('/jx-api/shop/selfTaskCenter', async (c) => {
  const asked = await body<SelfFilters>(c, 'shopId', 'pageNo', 'pageSize');
  // The times test for overlap, so a task that began before startTime stays in if it expires at or
  // after it. Filters left out or empty let everything pass.
  const found = selfRows(c.get('user'), asked.shopId).filter(
    (task) =>
      (!asked.taskCycleType || task.taskCycleType === asked.taskCycleType) &&
      (!asked.taskStatus || task.status === asked.taskStatus) &&
      (!asked.startTime || task.expiredTime >= new Date(asked.startTime)) &&
      (!asked.endTime || task.beginTime <= new Date(asked.endTime)),
  );
  return give(c, pageOf(found, asked));
});

/**
 * Here id names an item within the task. The open index lets handlers take the remaining fields as
 * they come, without a list of what an answer may hold.
 */
interface Answered {
  baseTaskId: number;
  id: number;
  [field: string]: unknown;
}

routes.post('/jx-api/shop/task/self/item/save', async (c) => {
  const { baseTaskId, id, ...answer } = await body<Answered>(c, 'baseTaskId', 'id');
  // The new answer replaces the earlier one whole; fields that are not sent again are gone.
  findOpenItem(c.get('user'), baseTaskId, id).answer = answer;
  return give(c, true);
});

// Both parts run the same handlers on the same tasks and differ in the path alone.
for (const part of ['corp', 'supplier']) {
  routes.post(`/jx-api/${part}/task/patrol/item/save`, async (c) => {
    const { baseTaskId, id, ...answer } = await body<Answered>(c, 'baseTaskId', 'id');
    // Looked up before the answer is written, so nothing is saved if the user has no such running
    // patrol and the lookup throws. The task itself is needed below for its status.
    const task = findRunningPatrol(c.get('user'), baseTaskId);
    findItem(findDetail(baseTaskId), id).answer = answer;
    // Where nobody signs in, this begins it.
    if (task.taskStatus === 'WAITING_START') task.taskStatus = 'RUNNING';
    return give(c, true);
  });

  routes.post(`/jx-api/${part}/report/summary`, async (c) => {
    const { taskId, summary } = await body<{ taskId: number; summary: string }>(c, 'taskId', 'summary');
    // The result is not used: the call stands here to stop the request before the summary is
    // written.
    findRunningPatrol(c.get('user'), taskId);
    findDetail(taskId).summary = summary;
    return give(c, true);
  });
}

interface Expiry {
  baseTaskId: number;
  id: number;
  expirationTime: string;
  imageId?: string;
}

/**
 * Adds a time to the item's list, so one item can hold several. Both the single and the batch
 * route go through here and thus through findOpenItem.
 */
const recordExpiry = (user: SampleUser, { baseTaskId, id, expirationTime, imageId }: Expiry) =>
  findOpenItem(user, baseTaskId, id).expiries.push({ expirationTime, imageId });

routes.post('/jx-api/shop/task/self/item-validity/save', async (c) => {
  recordExpiry(c.get('user'), await body<Expiry>(c, 'baseTaskId', 'id', 'expirationTime'));
  return give(c, true);
});

routes.post('/jx-api/shop/task/self/item-validity/save-batch', async (c) => {
  const { data } = await body<{ baseTaskId: number; data: Expiry[] }>(c, 'baseTaskId', 'data');
  // The entries name their own task and item, which is what counts here. They are recorded one by
  // one, so if one throws, those before it stay recorded.
  for (const expiry of data) recordExpiry(c.get('user'), expiry);
  return give(c, true);
});

routes.post('/jx-api/shop/task/self/item-validity/update-status', async (c) => {
  const { baseTaskId, id, status } = await body<Answered>(c, 'baseTaskId', 'id');
  const item = findOpenItem(c.get('user'), baseTaskId, id);
  // Merged into the answer, unlike a normal save: { score: 5 } becomes { score: 5, validityStatus:
  // status }. An item without an answer gets one that holds just the status.
  item.answer = { ...item.answer, validityStatus: status };
  return give(c, true);
});

// Name in the path and the state it leads to. Written as constants so that the second value keeps
// its type of exactly true or false.
for (const [name, submitted] of [
  ['submit', true],
  ['revocation', false],
] as const) {
  routes.post(`/jx-api/shop/task/self/worksheet/${name}`, async (c) => {
    const ids = await body<{ baseTaskId: number; worksheetId: number }>(c, 'baseTaskId', 'worksheetId');
    changeWorksheet(c.get('user'), ids.baseTaskId, ids.worksheetId, submitted);
    // Submitting a single worksheet leaves no entry in the log; that is written once, when the
    // whole task is submitted. Taking a worksheet back is noted each time.
    if (!submitted) note(ids.baseTaskId, c.get('user'), 'REVOCATION_WORKSHEET');
    return give(c, true);
  });
}

routes.post('/jx-api/shop/task/self/submit', async (c) => {
  const { taskId } = await body<{ taskId: number }>(c, 'taskId');
  submitSelfTask(c.get('user'), taskId);
  // Noted after the change, so a submission that throws leaves no entry.
  note(taskId, c.get('user'), 'SUBMITTED');
  return give(c, true);
});

/** Takes the tasks of the main service, too. */
routes.post('/jx-api/shop/task/self/revocation', async (c) => {
  const { taskId } = await body<{ taskId: number }>(c, 'taskId');
  const user = c.get('user');
  // A true result means the task was found and withdrawn here, and it is noted. Otherwise the id
  // is looked up among the tasks of the main service, which get no entry in this log.
  if (withdrawSelfTask(user, taskId)) note(taskId, user, 'REVOCATION');
  else withdrawTask(findTask(user, taskId));
  return give(c, true);
});

routes.get('/jx-api/common/review/task/start', (c) => give(c, !!query(c, 'taskId').taskId));

/** A report on which the last word is not spoken. */
const needsReview = (detail: Detail) => {
  // Returns the detail it was given, so callers can wrap a lookup in it. The three review handlers
  // below pass through here before they write, which freezes a report once isReviewed is set.
  if (detail.isReviewed) throw new Refusal('报告已点评');
  return detail;
};

routes.post('/jx-api/corp/task/item/review', async (c) => {
  const { taskId, taskItemId, ...review } = await body<{ taskId: number; taskItemId: number }>(
    c,
    'taskId',
    'taskItemId',
  );
  // The detail is found with taskOfReview, not with findDetail as in the two handlers that follow,
  // so the ids are resolved by another path. Everything sent besides the two ids becomes the
  // review and replaces an earlier one.
  findItem(needsReview(taskOfReview(taskId)), taskItemId).review = review;
  return give(c, true);
});

routes.post('/jx-api/corp/task/corp-summary', async (c) => {
  const { taskId, summary = '' } = await body<{ taskId: number; summary?: string }>(c, 'taskId');
  const { nickName, roles } = c.get('user');
  const roleNames = roles.map(({ roleName }) => roleName);
  const detail = needsReview(findDetail(taskId));
  // There is at most one summary, by the last person who wrote it. An empty or missing text
  // removes it.
  detail.reviewSummaries = summary ? [{ username: nickName, roleNames, summary }] : [];
  return give(c, true);
});

routes.post('/jx-api/corp/task/review-submit', async (c) => {
  const { baseTaskId, notFilledItemHandleType } = await body<{
    baseTaskId: number;
    notFilledItemHandleType: NotFilled;
  }>(c, 'baseTaskId', 'notFilledItemHandleType');
  // The check has to come before the loop, or a second submission would settle the items again.
  const detail = needsReview(findDetail(baseTaskId));
  // Every item of the report gets a settled review, those nobody reviewed included; the sent
  // choice is handed on for the items left unfilled.
  for (const item of allItems(detail)) item.review = settledReview(item, notFilledItemHandleType);
  detail.isReviewed = true;
  // Completes the patrol from the reviewer's side. A shop that tries to confirm afterwards is told
  // that the report is already confirmed.
  findPatrol(baseTaskId).taskStatus = 'COMPLETED';
  note(baseTaskId, c.get('user'), 'REVIEWS');
  return give(c, true);
});

routes.post('/jx-api/shop/task/patrol/confirm', async (c) => {
  const { taskId } = await body<{ taskId: number }>(c, 'taskId');
  const task = findPatrol(taskId);
  // Asked first so that a report taken back gets its own message. In the other order an open task
  // with a status other than AUDITING would be reported as already confirmed.
  if (isOpen(task)) throw new Refusal('报告已撤回');
  if (task.taskStatus !== 'AUDITING') throw new Refusal('报告已确认');
  // AUDITING to COMPLETED is the one step made here, so a second confirmation ends at the check
  // above.
  task.taskStatus = 'COMPLETED';
  note(taskId, c.get('user'), 'CONFIRMED');
  return give(c, true);
});

const coaching = '/jx-api/common/patrol/task/food-safety/arrive-shop/:taskId';

routes.get(`${coaching}/exam-situation/detail`, (c) => give(c, findDetail(c.req.param('taskId')).exam));

routes.get(`${coaching}/parent-report-id`, (c) => {
  const { shopId } = findPatrol(c.req.param('taskId'));
  // Takes the first submitted patrol of the same shop, in the order of the list, that is not
  // itself a coaching visit. If there is none, parentId is undefined and disappears from the JSON.
  const audit = patrolTasks.find(
    (task) => task.shopId === shopId && task.taskSubType !== 'FOOD_SAFETY_ARRIVE_SHOP' && isSubmitted(task),
  );
  return give(c, { parentId: audit?.taskId });
});

routes.post('/jx-api/corp/patrol/task/food-safety/arrive-shop/exam-situation/confirm', async (c) => {
  // All that is sent besides the task id is kept as the exam and replaces an earlier one.
  const { taskId, ...exam } = await body<Detail['exam'] & { taskId: number }>(c, 'taskId', 'confirm');
  // Again called for its check alone, before the exam is written.
  findRunningPatrol(c.get('user'), taskId);
  findDetail(taskId).exam = exam;
  return give(c, true);
});
