/** The tasks and reports of second-party auditors. */
import { orderBy } from 'es-toolkit';
import { patrolRows, statusOf } from '../patrolRows';
import { isSubmitted, type PatrolTask, patrolTasks } from '../patrolTasks';
import { body, give, isBetween, pageOf, service } from '../service';
import { reportRowOf } from '../strategy/reports';

export const routes = service();

interface Filters {
  pageNo: number;
  pageSize: number;
  startDate?: string;
  endDate?: string;
  shopIds?: unknown[];
  taskStatus?: string | null;
  reportStatus?: string | null;
}

/**
 * Ids are compared as text because the app may send numbers; a missing or empty list lets tasks of
 * any shop through.
 */
const isOfShop = ({ shopId }: PatrolTask, { shopIds }: Filters) =>
  !shopIds?.length || shopIds.map(String).includes(shopId);

routes.post('/jx-api/supplier/patrol/task-center/list-by-shop', async (c) => {
  const filters = await body<Filters>(c, 'pageNo', 'pageSize');
  // The status is worked out by `statusOf` for each task, and paging comes after the filters so
  // that the total counts matches only.
  const found = patrolTasks.filter(
    (task) =>
      task.inspectorId === c.get('user').id &&
      isBetween(task.beginTime, filters.startDate, filters.endDate) &&
      isOfShop(task, filters) &&
      (!filters.taskStatus || statusOf(task) === filters.taskStatus),
  );
  return give(c, pageOf(patrolRows(found), filters));
});

/**
 * The id is set after the spread, so it wins over one in the row: task 42 becomes report 100042.
 */
const reportOf = (task: PatrolTask) => ({
  ...reportRowOf(task.taskId),
  id: task.taskId + 100_000,
});

/**
 * Each key ends a path and its function decides whose tasks belong: `list` adds those with 稽核 in
 * their name, whoever inspected them.
 */
const lists = {
  'list-by-user': (task: PatrolTask, userId: number) => task.inspectorId === userId,
  list: (task: PatrolTask, userId: number) => task.inspectorId === userId || task.taskName.includes('稽核'),
};
for (const [path, belongs] of Object.entries(lists)) {
  routes.post(`/jx-api/supplier/app/patrolReport/${path}`, async (c) => {
    const filters = await body<Filters>(c, 'pageNo', 'pageSize');
    const { id, shopIds } = c.get('user');
    const found = patrolTasks.filter(
      (task) =>
        isSubmitted(task) &&
        shopIds.includes(task.shopId) &&
        belongs(task, id) &&
        isBetween(task.submitTime ?? task.beginTime, filters.startDate, filters.endDate) &&
        isOfShop(task, filters),
    );
    // Sorting comes first because it reads the task's `submitTime`, while the status filter needs
    // `reportStatus` from the finished row.
    const reports = orderBy(found, [({ submitTime }) => submitTime], ['desc'])
      .map(reportOf)
      .filter(({ reportStatus }) => !filters.reportStatus || reportStatus === filters.reportStatus);
    return give(c, pageOf(reports, filters));
  });
}
