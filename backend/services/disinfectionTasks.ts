/*
 * Carries disinfection tasks from an urgent request through assignment, visit and scoring to
 * submission. A change finds the task for the user, checks its status, alters it in place and, for
 * most steps, adds an entry to its history. New tasks join the shared `tasks` array, which lasts
 * as long as the process. The first import takes no names: it is there to run its module.
 */
import '../disinfection/sampleTasks';
import dayjs from 'dayjs';
import { processOf, rowOf, sheetsOf, shopOf } from '../disinfection/answers';
import { raiseIssues } from '../disinfection/issues';
import {
  assign,
  type ExigencyRequest,
  findCompany,
  findItem,
  findTask,
  findWork,
  type Handling,
  type ItemAnswer,
  newId,
  record,
  sheetOf,
  signIn,
  submit,
  type Task,
  tasks,
  tasksOf,
} from '../disinfection/tasks';
import { fileOf } from '../files';
import { hall, kitchen } from '../samples/disinfectionSheets';
import { placeOf } from '../samples/places';
import type { SampleUser } from '../samples/users';
import { body, give, isBetween, pageOf, query, Refusal, service } from '../service';

export const routes = service();

routes.get('/qv-api/common/disinfection/task/detail', (c) => {
  const user = c.get('user');
  const task = findTask(user, query(c, 'id').id);
  return give(c, { ...rowOf(c, user, task), worksheetList: sheetsOf(c, task) });
});

routes.post('/qv-api/common/disinfection/processList', async (c) => {
  const { taskId, orderType } = await body<{ taskId: number; orderType?: string }>(c, 'taskId');
  const { processes } = findTask(c.get('user'), taskId);
  const history = processes.map((process) => processOf(c, process));
  // `map` has made a new array, so reversing it in place leaves the task's own history in order.
  return give(c, orderType === 'DESC' ? history.reverse() : history);
});

interface Filters {
  pageNo?: number;
  pageSize?: number;
  shopId?: string;
  shopIds?: string[];
  taskStatus?: string;
  disinfectionType?: string;
  arriveStart?: string;
  arriveTimeEnd?: string;
}

/**
 * A filter that is missing or empty lets any task pass. The newest task comes first: `createTime`
 * is compared as text, which suits the ISO times that `request` writes. `filter` returns a new
 * array, so the sort does not reorder the list passed in.
 */
const matching = (all: Task[], { shopId, shopIds, taskStatus, disinfectionType, ...range }: Filters) =>
  all
    .filter(
      (task) =>
        (!shopId || task.shopId === shopId) &&
        (!shopIds?.length || shopIds.includes(task.shopId)) &&
        (!taskStatus || task.status === taskStatus) &&
        (!disinfectionType || task.type === disinfectionType) &&
        isBetween(task.arriveTime, range.arriveStart, range.arriveTimeEnd),
    )
    .sort((one, other) => other.createTime.localeCompare(one.createTime));

/** The lists by who reads them, with what they hold. */
const lists: Record<string, (task: Task) => boolean> = {
  '/qv-api/disinfection/task/company-backlog-page': ({ status }) =>
    ['WAIT', 'RUNNING', 'SUSPEND'].includes(status),
  '/qv-api/disinfection/task/company-page': () => true,
  '/qv-api/shop/disinfection/task/list-page-app': ({ type }) => type === 'EXIGENCY',
};
for (const [path, isListed] of Object.entries(lists)) {
  routes.post(path, async (c) => {
    const user = c.get('user');
    const filters = await body<Filters>(c, 'pageNo', 'pageSize');
    // The path's own condition applies first, then the filters, then paging, so the total counts
    // what matches both. Histories are converted for the rows of this page only.
    const page = pageOf(matching(tasksOf(user).filter(isListed), filters), filters);
    const data = page.data.map((task) => ({
      ...rowOf(c, user, task),
      processes: task.processes.map((process) => processOf(c, process)),
    }));
    return give(c, { ...page, data });
  });
}

routes.get('/qv-api/common/disinfection/task/exigency-reported/:id/detail', (c) => {
  const task = findTask(c.get('user'), c.req.param('id'));
  if (!task.request) throw new Refusal('该任务没有申请信息');
  // The explanation and the pictures are taken out because they go out under other names, with
  // `positiveSituations` in the plural; missing pictures become an empty list.
  const { positiveSituationExplain, positiveSituationImageIds = [], ...situations } = task.request;
  return give(c, {
    taskId: task.id,
    ...shopOf(task.shopId),
    createUserName: task.creator.name,
    createTime: task.createTime,
    ...situations,
    positiveSituationsExplain: positiveSituationExplain,
    positiveSituationsImageFiles: positiveSituationImageIds.map((id) => fileOf(c, id)),
  });
});

/**
 * Creates an urgent task for a shop and is shared by both `exigency-reported` routes. The checks
 * come before the task is built, so a refused request leaves nothing behind. The task is returned
 * whole because one of the routes assigns it straight away.
 */
const request = (user: SampleUser, shopId: string, exigency: ExigencyRequest) => {
  if (!user.shopIds.includes(shopId)) throw new Refusal('无权为该门店发起任务');
  const { positiveSituations, otherPositiveSituation, positiveSituationExplain } = exigency;
  // `body` lets an empty array pass, as it looks only for undefined, null and empty text. An empty
  // list is accepted here if another situation is named, and that one then needs an explanation.
  if (!positiveSituations.length && !otherPositiveSituation) throw new Refusal('参数异常:缺少阳性情况');
  if (otherPositiveSituation && !positiveSituationExplain) throw new Refusal('参数异常:缺少情况说明');
  // Starts without a company or an arrival time, and with one sheet each for the kitchen and the
  // hall.
  const task: Task = {
    id: newId(),
    shopId,
    type: 'EXIGENCY',
    status: 'NEW',
    creator: { name: user.nickName, phone: user.mobile },
    createTime: new Date().toISOString(),
    sheets: [kitchen, hall].map(sheetOf),
    processes: [],
    request: exigency,
  };
  record(task, 'NEW_TASK', user.nickName);
  tasks.push(task);
  return task;
};

routes.post('/qv-api/shop/disinfection/task/exigency-reported', async (c) => {
  const { shopId, ...exigency } = await body<ExigencyRequest & { shopId: string }>(
    c,
    'shopId',
    'positiveSituations',
  );
  return give(c, request(c.get('user'), shopId, exigency).id);
});

routes.post('/qv-api/corp/disinfection/task/exigency-reported', async (c) => {
  const { shopId, assignDisinfectionCompanyId, ...exigency } = await body<
    ExigencyRequest & { shopId: string; assignDisinfectionCompanyId: number }
  >(c, 'shopId', 'positiveSituations', 'assignDisinfectionCompanyId');
  // The company is looked up before the task is created, so a lookup that throws leaves no
  // unassigned task in the list.
  const company = findCompany(assignDisinfectionCompanyId);
  const user = c.get('user');
  const task = request(user, shopId, exigency);
  assign(task, company.id, user.nickName);
  return give(c, task.id);
});

routes.put('/qv-api/corp/disinfection/assignTask', async (c) => {
  const sent = await body<{ disinfectionCompanyId: string; taskId: string }>(
    c,
    'disinfectionCompanyId',
    'taskId',
  );
  const user = c.get('user');
  // Both lookups finish before `assign` starts. The id is taken from the company found, so the
  // task gets it in the form the company data has, not as the text that was sent.
  assign(findTask(user, sent.taskId), findCompany(sent.disinfectionCompanyId).id, user.nickName);
  return give(c, true);
});

routes.put('/qv-api/corp/disinfection/reject', async (c) => {
  const { taskId, reasonInfo } = await body<{ taskId: number; reasonInfo: { reason: string } }>(
    c,
    'taskId',
    'reasonInfo',
  );
  const user = c.get('user');
  const task = findTask(user, taskId);
  // Only an urgent task that is still new can be rejected; the check comes before any change, so a
  // late call leaves the task as it is.
  if (task.type !== 'EXIGENCY' || task.status !== 'NEW') throw new Refusal('任务状态已变更，请刷新后重试');
  // `body` sees only that `reasonInfo` is there, so the reason inside it is checked separately,
  // before the status changes.
  if (!reasonInfo.reason) throw new Refusal('参数异常:缺少驳回原因');
  task.status = 'REJECT';
  record(task, 'REJECT_TASK', user.nickName, { remark: reasonInfo });
  return give(c, true);
});

routes.put('/qv-api/disinfection/task/suspend', async (c) => {
  const { taskId, reasonInfo } = await body<{ taskId: number; reasonInfo: object }>(
    c,
    'taskId',
    'reasonInfo',
  );
  const user = c.get('user');
  const task = findTask(user, taskId);
  // Only a waiting task can be suspended, which is why `restart` can put it back to `WAIT` without
  // remembering an earlier status.
  if (task.status !== 'WAIT') throw new Refusal('任务状态已变更，请刷新后重试');
  task.status = 'SUSPEND';
  record(task, 'SUSPEND_TASK', user.nickName, { remark: reasonInfo });
  return give(c, true);
});

/** The task that is to be visited at another time. */
const findArrival = (user: SampleUser, sent: { taskId: number; arriveTime: string }) => {
  // An unreadable time must not reach the task: comparisons with an invalid date are false, so
  // `isBetween` would let the task through whatever the range.
  if (!dayjs(sent.arriveTime).isValid()) throw new Refusal('参数异常:到店时间不正确');
  return findTask(user, sent.taskId);
};

routes.put('/qv-api/disinfection/task/restart', async (c) => {
  const sent = await body<{ taskId: number; arriveTime: string }>(c, 'taskId', 'arriveTime');
  const user = c.get('user');
  const task = findArrival(user, sent);
  if (task.status !== 'SUSPEND') throw new Refusal('任务状态已变更，请刷新后重试');
  // Status and time change together, so a task that waits again has the new arrival time and not
  // the one from before it was suspended.
  Object.assign(task, { status: 'WAIT', arriveTime: sent.arriveTime });
  record(task, 'RESET_TASK', user.nickName);
  return give(c, true);
});

routes.put('/qv-api/disinfection/task/arrive-time', async (c) => {
  const sent = await body<{ taskId: number; arriveTime: string }>(c, 'taskId', 'arriveTime');
  const user = c.get('user');
  const task = findArrival(user, sent);
  // A suspended task is left out because its new time comes through `restart`, which also sets the
  // status back.
  if (!['NEW', 'WAIT', 'RUNNING'].includes(task.status)) throw new Refusal('任务状态已变更，请刷新后重试');
  // Built before the assignment below, or `before` would already show the new time. A task that
  // had no time yet gets an undefined `before`.
  const remark = { before: task.arriveTime, after: sent.arriveTime };
  task.arriveTime = sent.arriveTime;
  record(task, 'UPDATE_TASK_ARRIVE_TIME', user.nickName, { remark });
  return give(c, true);
});

routes.put('/qv-api/disinfection/task/item/scoring', async (c) => {
  const { taskId, worksheetId, taskWorksheetItemId, ...sent } = await body<
    ItemAnswer & Record<'taskId' | 'worksheetId' | 'taskWorksheetItemId', number>
  >(c, 'taskId', 'worksheetId', 'taskWorksheetItemId');
  // Sign-in asks for a task in `WAIT`, scoring and submission for one in `RUNNING`, which sets the
  // order of these calls.
  const task = findWork(c.get('user'), taskId, 'RUNNING');
  const { sheet, category, item } = findItem(task, worksheetId, taskWorksheetItemId);
  // Goes through the pictures before the answer is stored, so an id on which `fileOf` throws
  // leaves the earlier answer in place.
  for (const id of sent.itemImages ?? []) fileOf(c, id);
  // The members are picked by name so that anything else in the body does not end up in the stored
  // answer.
  const { hasApply, qualified, itemScore, itemImages = [] } = sent;
  const { selectedNonconformityReasons, otherReason, itemRemark, treatmentScheme } = sent;
  // Replaces the answer as a whole: a member left out of this call is lost, so a correction has to
  // send the full answer again.
  item.answer = {
    hasApply,
    qualified,
    itemScore,
    itemImages,
    selectedNonconformityReasons,
    otherReason,
    itemRemark,
    treatmentScheme,
  };
  // The count includes the item just stored. With two of five items answered before, a third gives
  // 3, and scoring that third item again still gives 3.
  return give(c, {
    scoringWorksheetId: sheet.worksheetId,
    scoringItemCategoryId: category.worksheetCategoryId,
    scoringItemCategoryFilledCount: category.items.filter(({ answer }) => answer).length,
  });
});

/** A phone stands anywhere when it is no played one: at this shop it may. */
const signedDistance = (shopId: string) => (shopId === '1002' ? 30_000_000 : 500);

routes.get('/qv-api/disinfection/task/:taskId/sign-shop-info', (c) => {
  const { shopId } = findTask(c.get('user'), c.req.param('taskId'));
  const place = placeOf(shopId);
  // A shop without a known place goes out without coordinates, as JSON drops undefined members;
  // the distance is sent in either case.
  return give(c, {
    ...shopOf(shopId),
    shopAddressLatitude: place?.latitude,
    shopAddressLongitude: place?.longitude,
    shopSignedDistance: signedDistance(shopId),
  });
});

// The router takes the double slash as a path of its own, so without the second entry a call to
// that form would not reach this handler.
for (const path of ['/qv-api/disinfection/task/signIn', '/qv-api//disinfection/task/signIn']) {
  routes.put(path, async (c) => {
    const sent = await body<Record<'taskId' | 'image' | 'lat' | 'log' | 'distance', string>>(
      c,
      'taskId',
      'image',
      'distance',
    );
    const user = c.get('user');
    const task = findWork(user, sent.taskId, 'WAIT');
    fileOf(c, sent.image);
    // The single picture is wrapped in a list, the form in which feedback and scoring pass their
    // pictures too.
    signIn(task, user.nickName, { images: [sent.image] });
    return give(c, true);
  });
}

routes.put('/qv-api/disinfection/task/submit', async (c) => {
  // `summaryContent` is not among the required names, so a task can be submitted without a
  // summary.
  const sent = await body<{
    taskId: number;
    notFilledItemHandleType: Handling;
    signOutInfo: object;
    summaryContent: string;
    signatureImage: string;
    signOutImage: string;
  }>(c, 'taskId', 'notFilledItemHandleType', 'signOutInfo', 'signatureImage', 'signOutImage');
  const user = c.get('user');
  const task = findWork(user, sent.taskId, 'RUNNING');
  const { signatureImage: signature, signOutImage: signOut } = sent;
  // Both pictures are gone through before `submit`, so an id on which `fileOf` throws leaves the
  // task running.
  for (const id of [signature, signOut]) fileOf(c, id);
  submit(
    task,
    user.nickName,
    { summary: sent.summaryContent, handling: sent.notFilledItemHandleType },
    { signOut, signature },
  );
  // Issues are raised after the submission, so one that throws leaves none behind for a task that
  // is still open.
  raiseIssues(task, { id: user.id, name: user.nickName });
  return give(c, true);
});
