/*
 * Serves disinfection reports: finished ones in detail, a preview, and filtered lists. Tasks are
 * looked up with the user, through `findTask` or `tasksOf`. `reportOf` gives the figures together
 * with `answerOf`, which is not sent but handed to `sheetsOf` to build the worksheets. Routes for
 * finished reports refuse or leave out a task without `report`, while the preview needs none.
 */
import { processOf, rowOf, sheetsOf } from '../disinfection/answers';
import { issuesOf } from '../disinfection/issues';
import { reportOf } from '../disinfection/report';
import { findTask, type Handling, mayWork, type Task, tasksOf } from '../disinfection/tasks';
import { body, give, isBetween, pageOf, query, Refusal, service } from '../service';

export const routes = service();

/**
 * Returns the report so that the caller can read it without a further check for undefined.
 */
const needsReport = (task: Task) => {
  if (!task.report) throw new Refusal('报告未提交');
  return task.report;
};

routes.get('/qv-api/common/disinfection/report/reportDetail', (c) => {
  const user = c.get('user');
  const task = findTask(user, query(c, 'id').id);
  const { summary } = needsReport(task);
  const { reportIssueCount, reportNoReformCount, hasOperatePermission, waitAuditCount } = rowOf(
    c,
    user,
    task,
  );
  // Takes the first submission in the history; if there is none, `reportSubmitTaskProcess` drops
  // out of the answer.
  const submission = task.processes.find(({ operateAction }) => operateAction === 'SUBMIT_TASK');
  // `issueProcesses` holds the last step of each issue that waits for its audit. `slice(-1)` of an
  // empty history is empty, so three waiting issues of which one has no steps give two entries.
  return give(c, {
    reportSummary: summary,
    reportIssueCount,
    reportNoReformCount,
    hasOperatePermission,
    waitAuditCount,
    issueProcesses: issuesOf(task)
      .filter(({ status }) => status === 'WAIT_AUDIT')
      .flatMap(({ processes }) => processes.slice(-1))
      .map(({ createTime, operatorName, operateAction }) => ({ createTime, operatorName, operateAction })),
    reportSubmitTaskProcess: submission && processOf(c, submission),
  });
});

routes.get('/qv-api/common/disinfection/report/worksheetDetail', (c) => {
  const task = findTask(c.get('user'), query(c, 'taskId').taskId);
  // Called only for its refusal; the report is worked out again below, without the handling that
  // the preview passes.
  needsReport(task);
  const { answerOf, ...report } = reportOf(task);
  return give(c, { ...report, worksheetList: sheetsOf(c, task, answerOf) });
});

routes.get('/qv-api/disinfection/task/report/preview', (c) => {
  const { taskId, notFilledItemHandleType } = query(c, 'taskId', 'notFilledItemHandleType');
  const user = c.get('user');
  const task = findTask(user, taskId);
  const { answerOf, ...report } = reportOf(task, notFilledItemHandleType as Handling);
  // The preview also opens for a task that cannot be submitted; `submittable` tells the app
  // whether the task is running and this user may work on it.
  return give(c, {
    ...report,
    worksheetList: sheetsOf(c, task, answerOf),
    submittable: task.status === 'RUNNING' && mayWork(user, task),
  });
});

interface Filters {
  pageNo: number;
  pageSize: number;
  shopId?: string;
  shopIds?: string[];
  disinfectionType?: string;
  disinfectionCompanyId?: number;
  workSheetId?: number;
  workSheetIds?: number[];
  reportPositive?: boolean;
  reportCreateTimeStart?: string;
  reportCreateTimeEnd?: string;
}

/**
 * A single id wins over the list of the same kind: `shopId` 1001 with `shopIds` of 1002 looks for
 * 1001 alone. A task without a report never matches, and testing that first keeps
 * `task.report.time` from failing. `reportPositive` is compared with undefined because false is a
 * filter too: it keeps tasks whose `isPositive` is false or not set.
 */
const isMatching = (task: Task, filters: Filters) => {
  const shopIds = filters.shopId ? [filters.shopId] : filters.shopIds;
  const sheetIds = (filters.workSheetId ? [filters.workSheetId] : filters.workSheetIds)?.map(Number);
  const { disinfectionType, disinfectionCompanyId, reportPositive } = filters;
  return (
    task.report &&
    (!shopIds?.length || shopIds.includes(task.shopId)) &&
    (!sheetIds?.length || task.sheets.some(({ worksheetId }) => sheetIds.includes(worksheetId))) &&
    (!disinfectionType || task.type === disinfectionType) &&
    (!disinfectionCompanyId || String(task.companyId) === String(disinfectionCompanyId)) &&
    (reportPositive === undefined || !!task.isPositive === reportPositive) &&
    isBetween(task.report.time, filters.reportCreateTimeStart, filters.reportCreateTimeEnd)
  );
};

// Both paths run the same handler; what they list depends on the user through `tasksOf`, not on
// the path.
for (const path of [
  '/qv-api/common/disinfection/report/app-page',
  '/qv-api/shop/disinfection/record/report/page',
]) {
  routes.post(path, async (c) => {
    const filters = await body<Filters>(c, 'pageNo', 'pageSize');
    const user = c.get('user');
    // Newest report first. The empty text only satisfies the types, since the filter has already
    // dropped tasks without a report.
    const found = tasksOf(user)
      .filter((task) => isMatching(task, filters))
      .sort((one, other) => (other.report?.time ?? '').localeCompare(one.report?.time ?? ''));
    const page = pageOf(found, filters);
    // `sheetId` is built from the task's id, so task 12 gives `report 12`, and it replaces one
    // from the row.
    return give(c, {
      ...page,
      data: page.data.map((task) => ({ ...rowOf(c, user, task), sheetId: `report ${task.id}` })),
    });
  });
}
