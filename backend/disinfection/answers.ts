/** How the services tell the app of disinfection tasks and their issues. */
import type { Context } from 'hono';
import { filesOf } from '../files';
import { companies } from '../samples/disinfectionCompanies';
import { placeOf } from '../samples/places';
import { shops } from '../samples/shops';
import type { SampleUser } from '../samples/users';
import { type Issue, issuesOf } from './issues';
import { reportOf } from './report';
import { type Item, managerOf, mayWork, type Process, type Task } from './tasks';

/**
 * The remark goes out as JSON text, and a process without one keeps it undefined, so that the
 * field is missing from the answer. The images leave under another name, as files made for this
 * request.
 */
export const processOf = (c: Context, { images, remark, ...process }: Process) => ({
  ...process,
  remark: remark && JSON.stringify(remark),
  resourceImages: filesOf(c, images),
});

/**
 * The default of an empty answer lets an unfilled item pass through the same steps: it adds no
 * fields and hasFillItem becomes false. The answer's fields are spread after the item's, so they
 * win where both have the same name.
 */
const itemOf = (c: Context, task: Task, { answer = {}, ...item }: Item) => {
  const { itemImages, ...given } = answer;
  return {
    ...item,
    taskId: task.id,
    ...given,
    hasFillItem: Object.keys(answer).length > 0,
    resourceImages: filesOf(c, itemImages),
  };
};

/** The worksheets with their items; in a report with those alone that count, and as they do. */
export const sheetsOf = (c: Context, task: Task, answerOf?: (item: Item) => Item['answer']) =>
  task.sheets.map(({ categories, ...sheet }) => ({
    ...sheet,
    categories: categories.map(({ items, ...category }) => {
      // In a report, answerOf replaces each answer with the one that counts, and an item for which
      // it gives none disappears. Of ten items with two that do not apply, eight are left and
      // filledCount equals itemCount. Without answerOf all ten stay, and with four answered the
      // counts are 4 and 10.
      const shown = answerOf
        ? items.map((item) => ({ ...item, answer: answerOf(item) })).filter(({ answer }) => answer)
        : items;
      return {
        ...category,
        filledCount: shown.filter(({ answer }) => answer).length,
        itemCount: shown.length,
        items: shown.map((item) => itemOf(c, task, item)),
      };
    }),
  }));

/**
 * Keeps the order of the task's processes, whatever the order in which the actions are named.
 */
const of = (task: Task, ...actions: string[]) =>
  task.processes.filter(({ operateAction }) => actions.includes(operateAction));

/**
 * A shop that is not known still gets its id back, with the name, address and phone undefined.
 */
export const shopOf = (shopId: string) => {
  const place = placeOf(shopId);
  return {
    shopId,
    shopName: shops.find((shop) => shop.shopId === shopId)?.shopName,
    shopAddress: place?.address,
    shopPhone: place?.phone,
  };
};

/** A task as lists show it. */
export const rowOf = (c: Context, user: SampleUser, task: Task) => {
  // The first sign-in, or undefined before anyone has signed in; the overdue mark and
  // disinfectionUserSign are then false, and disinfectionSignProcess is missing.
  const [signed] = of(task, 'DISINFECTION_SIGN');
  const manager = managerOf(task);
  // Serves three figures below: all issues, those not yet REFORMED, and those that wait for an
  // audit by this very user. The last makes the row depend on who asks.
  const issues = issuesOf(task);
  // The figures are worked out from the answers each time a row is built, and only for a task that
  // has a report; until then the score and the number of checks are undefined.
  const report = task.report && reportOf(task);
  // Holds only the creation and the submission; sign-ins and signatures go out in lists of their
  // own.
  const history = of(task, 'NEW_TASK', 'SUBMIT_TASK').map((process) => processOf(c, process));
  return {
    id: task.id,
    ...shopOf(task.shopId),
    shopStatus: task.shopId === '1006' ? 3 : 2,
    ...(task.shopId === '1006' && {
      shopCloseTimeStart: task.createTime,
      shopCloseTimeEnd: task.arriveTime,
    }),
    disinfectionType: task.type,
    taskStatus: task.status,
    createTime: task.createTime,
    createUserName: task.creator.name,
    createUserPhone: task.creator.phone,
    arriveTime: task.arriveTime,
    taskOverdue: !!(signed?.remark as { isOverdue?: boolean } | undefined)?.isOverdue,
    disinfectionCompanyId: task.companyId,
    disinfectionCompanyName: companies.find(({ id }) => id === task.companyId)?.name,
    managerUserName: manager?.name,
    managerUserPhone: manager?.phone,
    managerUserSign: of(task, 'MANAGER_SIGN').length > 0,
    disinfectionUserSign: !!signed,
    pmSignProcessList: of(task, 'MANAGER_SIGN').map((process) => processOf(c, process)),
    disinfectionSignProcessList: of(task, 'DISINFECTION_SIGN', 'DISINFECTION_SIGN_OUT').map((process) =>
      processOf(c, process),
    ),
    disinfectionSignProcess: signed && processOf(c, signed),
    processList: history,
    worksheetNames: task.sheets.map(({ worksheetName }) => worksheetName),
    worksheetList: task.sheets.map(({ worksheetId, worksheetName }) => ({ worksheetId, worksheetName })),
    reportScore: report?.reportScore,
    reportCheckCount: report?.checkItemCount,
    reportIssueCount: issues.length,
    reportNoReformCount: issues.filter(({ status }) => status !== 'REFORMED').length,
    reportPositive: !!task.isPositive,
    reportCreateTime: task.report?.time,
    waitAuditCount: issues.filter(({ status, creator }) => status === 'WAIT_AUDIT' && creator.id === user.id)
      .length,
    hasOperatePermission: mayWork(user, task),
  };
};

/**
 * The reasons, remark and images are read from the item's answer at the time of asking, since the
 * issue refers to the item and holds no copy. A change to that answer therefore shows in the issue
 * too. The task, sheet and item are taken out of the issue so that only chosen fields of them are
 * sent.
 */
export const issueOf = (c: Context, { task, sheet, item, ...issue }: Issue) => ({
  id: issue.id,
  ...shopOf(task.shopId),
  taskPlanName: '虫害防治计划',
  worksheetName: sheet.worksheetName,
  worksheetCategoryName: issue.categoryName,
  worksheetItemName: item.worksheetItemContent,
  accentedTermTags: item.accentedTermTags ?? [],
  disinfectionType: task.type,
  status: issue.status,
  deadlineTime: issue.deadline,
  nonconformityReasons: item.answer?.selectedNonconformityReasons ?? [],
  otherReason: item.answer?.otherReason,
  itemRemark: item.answer?.itemRemark,
  itemImagesInfo: filesOf(c, item.answer?.itemImages),
  issueResources: [],
  createBy: issue.creator.id,
  createByName: issue.creator.name,
  createTime: issue.createTime,
  processes: issue.processes.map(({ images, ...process }) => ({
    ...process,
    issueImages: filesOf(c, images),
  })),
  copyRecipientNames: [],
  rectifyMustUpload: task.type === 'EXIGENCY',
});
