/*
 * Answers the requests on routine tasks: counting and listing them, showing one, accepting or
 * declining it, reporting progress and confirming the cost of a promotion. Handlers that concern
 * one task first look it up with findRoutine for the signed-in user, then read from it or pass it
 * to a function that changes it. The handlers themselves keep no state.
 */
import {
  answerRoutine,
  confirmPromotion,
  findRoutine,
  isOpenRoutine,
  ownRoutines,
  reportProgress,
  routineRow,
  shopRoutines,
} from '../routineTasks';
import { body, give, query, Refusal, service } from '../service';

export const routes = service();

const family = '/qv-api/common/routine/task';

routes.get(`${family}/getTaskProcessingCountMap`, (c) => {
  const open = shopRoutines(c.get('user'), c.req.query('shopId')).filter(isOpenRoutine);
  return give(c, { principal: open.length });
});

routes.get(`${family}/getTaskScheduleValue/:taskUserId`, (c) =>
  give(c, findRoutine(c.get('user'), c.req.param('taskUserId')).progress),
);

routes.post(`${family}/receiveTask`, async (c) => {
  const answer = await body<{ taskUserId: number; taskStatus: number; remark?: string }>(
    c,
    'taskUserId',
    'taskStatus',
  );
  // Must come before the call below, which only asks whether the status is 1. Without this check a
  // 3 would be taken as a 2.
  if (answer.taskStatus !== 1 && answer.taskStatus !== 2) throw new Refusal('任务状态无效');
  answerRoutine(findRoutine(c.get('user'), answer.taskUserId), answer.taskStatus === 1, answer.remark);
  return give(c, true);
});

interface Progress {
  taskUserId: number;
  scheduleValue: number;
  remark?: string;
  fileEntityList?: { bucketName: string; objectName: string; fileName: string }[];
}

routes.post(`${family}/processTask`, async (c) => {
  const sent = await body<Progress>(c, 'taskUserId', 'scheduleValue');
  // A report without files becomes one with an empty list, so reportProgress gets an array even
  // when the field is left out.
  const { scheduleValue: progress, remark, fileEntityList: files = [] } = sent;
  const user = c.get('user');
  reportProgress(findRoutine(user, sent.taskUserId), user, { progress, remark, files });
  return give(c, true);
});

// A promotion that is null is turned into undefined, so give sees one form of "none".
routes.get(`${family}/third-party/additional-info`, (c) =>
  give(c, findRoutine(c.get('user'), query(c, 'id').id).promotion ?? undefined),
);

routes.post(`${family}/third-party/flow/actual-cost`, async (c) => {
  const { id, actualCost } = await body<{ id: number; actualCost: number }>(c, 'id', 'actualCost');
  confirmPromotion(findRoutine(c.get('user'), id), actualCost);
  return give(c, true, 'data');
});

/** For the page that lists them: the shop's, or without one the user's own. */
routes.get(`${family}/list`, (c) => {
  // An empty shopId counts as none and leads to the user's own tasks.
  const shopId = c.req.query('shopId');
  const tasks = shopId ? shopRoutines(c.get('user'), shopId) : ownRoutines(c.get('user'));
  return give(c, tasks.map(routineRow));
});

/** For the task's own page. */
routes.get(`${family}/detail`, (c) => {
  const task = findRoutine(c.get('user'), query(c, 'taskUserId').taskUserId);
  // The row is the same as in the list; just the reason and the reports are added for this page.
  return give(c, { ...routineRow(task), reason: task.reason, reports: task.reports });
});
