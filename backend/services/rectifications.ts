/*
 * Tells and changes the rectifications of shops for two services whose rows and kinds of checks
 * differ. Reading calls take the issues that rectificationsOf gives for the user, narrow them by
 * kind and status, and turn them into rows of the old or the new form, both built on the same
 * common members. The old calls also mix in open or answered issues of disinfections, which come
 * from a separate source. Changing calls read the body, gather remark and images, and leave the
 * change itself to the rectifications module.
 */
import type { Context } from 'hono';
import { type Issue as DisinfectionIssue, issuesFor } from '../disinfection/issues';
import { fileOf, filesOf } from '../files';
import { shopsOf } from '../organisations';
import { shopOf } from '../patrolTasks';
import {
  answer,
  decide,
  object,
  type Rectification,
  rectificationsOf,
  stopLoop,
  studyStatusOf,
  withdrawAnswer,
} from '../rectifications';
import { taskNames } from '../samples/rectifications';
import type { SampleUser } from '../samples/users';
import { body, give, isBetween, pageOf, service } from '../service';

export const routes = service();

/** Each service knows the kinds of checks that it runs itself. */
const isOld = ({ kind }: Rectification) => kind !== 'FOOD_SAFETY_ARRIVE_SHOP';
/**
 * Apart from FOOD_SAFETY_ARRIVE_SHOP and AI, every kind is both old and new, so most tests on
 * isOld and isNew overlap. A NORMAL issue, for one, shows up in the lists of both services.
 */
const isNew = ({ kind }: Rectification) => kind !== 'AI';

/**
 * The shop has to act on open issues; on answered ones a decision is due.
 */
const isOpen = ({ status }: Rectification) => status === 'WAITING_START';
const isAnswered = ({ status }: Rectification) => status === 'AUDITING';

/**
 * Members that both forms share, with the issue's id under two names. The rows spread this first,
 * so a member of the same name written after it would win.
 */
const common = (c: Context, issue: Rectification) => ({
  id: issue.id,
  issueId: issue.id,
  ...shopOf(issue),
  worksheetName: issue.worksheetName,
  nonconformityReasons: issue.reasons,
  otherReason: issue.otherReason,
  itemRemark: issue.remark,
  issueResources: filesOf(c, issue.photos),
  copyRecipientNames: issue.copied.map(({ nickName }) => nickName),
  studyStatus: studyStatusOf(issue),
});

/** An issue as the task service tells it. */
export const newRowOf = (c: Context, issue: Rectification) => ({
  ...common(c, issue),
  status: issue.status,
  expiredTime: issue.deadline,
  allowExpiredTime: issue.deadline,
  taskSubType: issue.kind,
  taskName: taskNames[issue.kind],
  worksheetCategoryName: issue.categoryName,
  accentedTermTags: issue.tags ?? [],
  worksheetItemContent: issue.item,
  process: issue.steps.map(({ images, ...step }) => ({
    ...step,
    taskId: issue.id,
    imageResources: filesOf(c, images),
  })),
  createUserName: issue.creator.nickName,
  reformMustUpload: !!issue.mustUpload,
  allowAlbum: issue.allowAlbum ?? 'FOLLOWING_SYSTEM',
  efficientLoopTaskFlag: !!issue.isLoop,
});

/**
 * The wording of each step for the old form. Three kinds of rejection read alike, and an action
 * that is not listed gets an undefined typeStr.
 */
const stepTexts: Record<string, string> = {
  CREATED: '提交问题',
  FEED_BACK: '提交反馈',
  REJECTED: '驳回',
  REJECT_ONLINE: '驳回',
  REJECT_OFFLINE: '驳回',
  AUDITED: '审核通过',
  CANCELED: '已作废',
  REVOCATION_ISSUE: '撤回问题反馈',
};

/**
 * Just the members that oldProcesses reads, so that steps of disinfections can be passed in as
 * well.
 */
type Step = Pick<Rectification['steps'][number], 'operatorName' | 'createTime' | 'remark' | 'images'>;

/**
 * The spellings of these members are part of the answer; correcting them would change what callers
 * receive.
 */
const oldProcesses = (c: Context, steps: (Step & { operateAction: string })[]) =>
  steps.map((step) => ({
    submitedUserName: step.operatorName,
    typeStr: stepTexts[step.operateAction],
    sumbimitedTime: step.createTime,
    text: step.remark,
    issueResources: filesOf(c, step.images),
  }));

/** The same as the main service tells it. */
const oldRowOf = (c: Context, issue: Rectification) => ({
  ...common(c, issue),
  status: 'CREATED',
  statusStr: '待整改',
  expiredAt: issue.deadline,
  patrolTaskTypeSub: issue.kind,
  taskPlanName: taskNames[issue.kind],
  workSheetCategoryName: issue.categoryName,
  worksheetItemLabels: issue.tags ?? [],
  workSheetItemName: issue.item,
  processes: oldProcesses(c, issue.steps),
  submitedUserName: issue.creator.nickName,
  rectifyMustUpload: !!issue.mustUpload,
});

/**
 * Types not listed here become STRUCT_DISINFECTION in the row below.
 */
const disinfectionKinds: Partial<Record<DisinfectionIssue['task']['type'], string>> = {
  DAILY: 'DAILY_DISINFECTION',
  EXIGENCY: 'EXIGENCY_DISINFECTION',
};

/** What disinfections have found stands among the shop's other rectifications. */
const disinfectionRowOf = (c: Context, { task, sheet, item, ...issue }: DisinfectionIssue) => ({
  id: issue.id,
  issueId: issue.id,
  ...shopOf(task),
  status: 'CREATED',
  statusStr: '待整改',
  expiredAt: issue.deadline,
  patrolTaskTypeSub: disinfectionKinds[task.type] ?? 'STRUCT_DISINFECTION',
  taskPlanName: '虫害防治计划',
  worksheetName: sheet.worksheetName,
  workSheetCategoryName: issue.categoryName,
  worksheetItemLabels: item.accentedTermTags ?? [],
  workSheetItemName: item.worksheetItemContent,
  nonconformityReasons: item.answer?.selectedNonconformityReasons ?? [],
  otherReason: item.answer?.otherReason,
  itemRemark: item.answer?.itemRemark,
  issueResources: filesOf(c, item.answer?.itemImages),
  copyRecipientNames: [],
  studyStatus: 'NO_STUDY',
  processes: oldProcesses(c, issue.processes),
  submitedUserName: issue.creator.name,
  rectifyMustUpload: task.type === 'EXIGENCY',
});

/**
 * Without a shopId, the open issues of all shops that issuesFor gives are kept. With one, it is
 * compared as text, so 1001 and "1001" find the same shop.
 */
const openDisinfections = (user: SampleUser, shopId?: unknown) =>
  issuesFor(user).filter(
    ({ status, task }) => status === 'WAIT_REFORM' && (!shopId || task.shopId === String(shopId)),
  );

/**
 * The list and both counts for shops go through here and through openDisinfections, which keeps
 * the numbers in step with the rows.
 */
const openOld = (user: SampleUser, shopId?: unknown) =>
  rectificationsOf(user, shopId).filter((issue) => isOld(issue) && isOpen(issue));

routes.post('/qv-api/shop-owner/task/today/rectification/list', async (c) => {
  const { shopId } = await body<{ shopId?: string }>(c, 'shopId');
  const user = c.get('user');
  // Disinfections stand after all other issues; the two parts are not sorted together.
  return give(c, [
    ...openOld(user, shopId).map((issue) => oldRowOf(c, issue)),
    ...openDisinfections(user, shopId).map((issue) => disinfectionRowOf(c, issue)),
  ]);
});

routes.post('/qv-api/shop-owner/task/today/rectification/count', async (c) => {
  // No member is named to body here, unlike in the list, so the call is also meant to work without
  // a shopId.
  const { shopId } = await body<{ shopId?: string }>(c);
  const user = c.get('user');
  return give(c, openOld(user, shopId).length + openDisinfections(user, shopId).length);
});

/** All issues of a kind, which the web pages list for brand staff. */
routes.post('/qv-api/shop-owner/task/all/rectification/list', async (c) => {
  const asked = await body<{ status: string; patrolTaskTypeSub: string }>(c, 'status', 'patrolTaskTypeSub');
  // Status and kind must match exactly. Asking for FOOD_SAFETY_ARRIVE_SHOP finds nothing, because
  // isOld drops it first.
  const found = rectificationsOf(c.get('user')).filter(
    (issue) => isOld(issue) && issue.status === asked.status && issue.kind === asked.patrolTaskTypeSub,
  );
  return give(
    c,
    found.map((issue) => oldRowOf(c, issue)),
  );
});

routes.post('/jx-api/shop/uncompletedIssueTaskList', async (c) => {
  const { shopId } = await body<{ shopId?: string }>(c, 'shopId');
  // The counterpart of openOld for the task service: arrivals for food safety are in, AI is out,
  // and disinfections are not added.
  const open = rectificationsOf(c.get('user'), shopId).filter((issue) => isNew(issue) && isOpen(issue));
  return give(
    c,
    open.map((issue) => newRowOf(c, issue)),
  );
});

/** The members in which both services count the kinds of checks. */
const kindCounts = {
  shopSelfTask: 'SELF',
  patrolTask: 'NORMAL',
  videoTask: 'VIDEO',
  aiTask: 'AI',
  diagnosticTask: 'DIAGNOSTIC',
  foodSafetyPatrolTask: 'FOOD_SAFETY_NORMAL',
  foodSafetyVideoTask: 'FOOD_SAFETY_VIDEO',
  foodSafetyArriveShopTask: 'FOOD_SAFETY_ARRIVE_SHOP',
};

/**
 * Each member of kindCounts is present in the result, with 0 where no issue has its kind. Two
 * NORMAL issues give patrolTask 2 and zeros elsewhere.
 */
const countKinds = (issues: Rectification[]) =>
  Object.fromEntries(
    Object.entries(kindCounts).map(([member, kind]) => [
      member,
      issues.filter((issue) => issue.kind === kind).length,
    ]),
  );

routes.post('/qv-api/shop/app/rectification/task', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  const user = c.get('user');
  // Disinfections are no kind of Rectification, so countKinds cannot count them and their number
  // is added beside it.
  const disinfectionTask = openDisinfections(user, shopId).length;
  return give(c, { ...countKinds(openOld(user, shopId)), disinfectionTask }, 'data');
});

/** What brand staff has to decide on, as the main service knows it. */
const answeredOld = (user: SampleUser) => ({
  issues: rectificationsOf(user).filter((issue) => isOld(issue) && isAnswered(issue)),
  disinfectionTask: issuesFor(user).filter(({ status }) => status === 'WAIT_AUDIT').length,
});

routes.post('/qv-api/corp/app/rectification/task', (c) => {
  const { issues, disinfectionTask } = answeredOld(c.get('user'));
  return give(c, { ...countKinds(issues), disinfectionTask }, 'data');
});

/** To this the app adds the task service's own count for whoever has the newer features. */
routes.post('/qv-api/corp/app/rectification/task/count', (c) => {
  const user = c.get('user');
  const { issues, disinfectionTask } = answeredOld(user);
  // Diagnostics are never counted here. For a user with gray set, the kinds the task service knows
  // drop out too, which leaves only AI; otherwise they would be counted twice. With two AI, three
  // NORMAL and one DIAGNOSTIC issue and one disinfection, such a user gets 2 + 1 = 3, others 5 + 1
  // = 6.
  const counted = issues.filter((issue) => issue.kind !== 'DIAGNOSTIC' && !(user.gray && isNew(issue)));
  return give(c, counted.length + disinfectionTask);
});

interface Span {
  beginDate?: string;
  endDate?: string;
}

routes.post('/jx-api/corp/app/rectification/task', async (c) => {
  const span = await body<Span>(c, 'beginDate', 'endDate');
  // The span is held against the time the issue was created, not the time of the answer.
  const issues = rectificationsOf(c.get('user')).filter(
    (issue) => isNew(issue) && isAnswered(issue) && isBetween(issue.createTime, span.beginDate, span.endDate),
  );
  // The total is the length of the list, so it would include an issue whose kind has no member in
  // kindCounts.
  return give(c, { ...countKinds(issues), totalCount: issues.length }, 'data');
});

interface Filters extends Span {
  pageNo: number;
  pageSize: number;
  groupId?: string;
  shopIds?: string[];
  taskStatus?: string;
  taskSubType?: string;
  onlyLookCopyMe?: boolean;
  onlyMeSubmitted?: boolean;
}

// Shops and brand staff use different paths to the same handler; what each sees depends on the
// user given to rectificationsOf.
for (const path of ['/jx-api/shop/issueTaskCenter', '/jx-api/common/issueTaskCenter']) {
  routes.post(path, async (c) => {
    const asked = await body<Filters>(c, 'pageNo', 'pageSize');
    const user = c.get('user');
    // A set, since it is asked once per issue. The group narrows shopIds further: a shop named
    // there but outside the group yields nothing.
    const group = new Set(shopsOf(asked.groupId).map(({ shopId }) => shopId));
    // Filters that are missing, empty or false let everything through; the rest must all hold.
    // Shop ids are compared as text.
    const found = rectificationsOf(user).filter(
      (issue) =>
        isNew(issue) &&
        isBetween(issue.createTime, asked.beginDate, asked.endDate) &&
        group.has(issue.shopId) &&
        (!asked.shopIds?.length || asked.shopIds.map(String).includes(issue.shopId)) &&
        (!asked.taskStatus || issue.status === asked.taskStatus) &&
        (!asked.taskSubType || issue.kind === asked.taskSubType) &&
        (!asked.onlyLookCopyMe || issue.copied.some(({ id }) => id === user.id)) &&
        (!asked.onlyMeSubmitted || issue.creator.id === user.id),
    );
    const page = pageOf(found, asked);
    // Rows are built after paging, so files are looked up only for the issues on this page. The
    // other members of the page stay as pageOf gave them.
    return give(c, { ...page, data: page.data.map((issue) => newRowOf(c, issue)) });
  });
}

interface Answer {
  id: number;
  remark?: string;
  images?: string[];
}

/**
 * Missing images become an empty list, also when undefined is passed on purpose by the calls
 * below. Null is not covered and would fail in the loop.
 */
const wordsOf = (c: Context, { remark, images = [] }: Pick<Answer, 'remark' | 'images'>) => {
  // The files themselves are not used. Each id is looked up before anything is changed, so if
  // fileOf throws, the answer or decision is not made.
  for (const id of images) fileOf(c, id);
  return { remark, images };
};

routes.post('/jx-api/common/issue/submitRectification', async (c) => {
  const sent = await body<Answer>(c, 'id');
  answer(c.get('user'), sent.id, wordsOf(c, sent));
  return give(c, true);
});

routes.post('/jx-api/common/issue/rejectRectification', async (c) => {
  const sent = await body<Answer>(c, 'id');
  // The third argument is the verdict: false sends the issue back with remark and images, true
  // below passes it without any.
  decide(c.get('user'), sent.id, false, wordsOf(c, sent));
  return give(c, true);
});

routes.post('/jx-api/common/issue/passRectification', async (c) => {
  const { id } = await body<Answer>(c, 'id');
  decide(c.get('user'), id, true);
  return give(c, true);
});

routes.post('/jx-api/shop/issue/revocationRectification', async (c) => {
  const { id } = await body<Answer>(c, 'id');
  withdrawAnswer(c.get('user'), id);
  return give(c, true);
});

routes.post('/jx-api/common/loop/issue/task/close', async (c) => {
  const { taskId, remark } = await body<{ taskId: number; remark: string }>(c, 'taskId', 'remark');
  // Here the issue is named by taskId, the same id that newRowOf gives to each step.
  stopLoop(c.get('user'), taskId, remark);
  return give(c, true);
});

/** Issues of disinfections go to their own service first. */
routes.post('/qv-api/shop-owner/task/all/rectification/submit-rectification', async (c) => {
  const { id, text, images } = await body<Answer & { text?: string }>(c, 'id', 'images');
  // This form sends its words as text, which becomes the remark that answer expects.
  answer(c.get('user'), id, wordsOf(c, { remark: text, images }));
  return give(c, true);
});

routes.post('/qv-api/ai/patrol/report/anomaly-identification', async (c) => {
  const sent = await body<{ reportId: number; text?: string; images?: string[] }>(c, 'reportId');
  // object is the imported function that contests a finding; it gets the reportId in the place
  // where answer gets the issue's id.
  object(c.get('user'), sent.reportId, wordsOf(c, { remark: sent.text, images: sent.images }));
  return give(c, true);
});
