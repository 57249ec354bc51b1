/*
 * Lists reports on self-checks and on patrols, page by page. The handlers pick the tasks that
 * count as reports in the user's shops and reduce them to an id and a time. listOf then sorts them
 * by that time, builds the rows, filters them and cuts out the page, in this order, so that pages
 * are cut from matching rows.
 */
import { orderBy } from 'es-toolkit';
import { type PatrolTask, patrolTasks } from '../patrolTasks';
import type { SampleUser } from '../samples/users';
import { body, give, isBetween, pageOf, service } from '../service';
import { strategyTasks } from '../strategy/details';
import { reportRowOf } from '../strategy/reports';

export const routes = service();

interface Filters {
  pageNo: number;
  pageSize: number;
  startDate: string;
  endDate: string;
  shopIds?: string[];
  groupId?: string;
  reportStatus?: string;
  taskSubType?: string;
  alarmLevel?: string;
  reviewStatus?: string;
}

/**
 * A filter that is missing or empty lets the row pass. The time comes separately because the
 * period is checked against the task's own time and not against a field of the row.
 */
const isFitting = (row: ReturnType<typeof reportRowOf>, time: Date, filters: Filters) => {
  // The type admits just names that filters and rows share, so the comparison by name below stays
  // valid if a field is renamed. Rows need not have an alarmLevel, which is why it is tested
  // apart; asking for a level drops rows without one.
  const wanted: (keyof Filters & keyof typeof row)[] = ['reportStatus', 'taskSubType', 'reviewStatus'];
  return (
    isBetween(time, filters.startDate, filters.endDate) &&
    (!filters.shopIds?.length || filters.shopIds.includes(row.shopId)) &&
    wanted.every((name) => !filters[name] || filters[name] === row[name]) &&
    (!filters.alarmLevel || ('alarmLevel' in row && row.alarmLevel === filters.alarmLevel))
  );
};

/** The newest reports first. */
const listOf = (tasks: { taskId: number; time: Date }[], filters: Filters) =>
  pageOf(
    orderBy(tasks, ['time'], ['desc'])
      .map(({ taskId, time }) => ({ row: reportRowOf(taskId), time }))
      .filter(({ row, time }) => isFitting(row, time, filters))
      .map(({ row }) => row),
    filters,
  );

/**
 * Kept as literal names so that body can check them against the fields of Filters.
 */
const needed = ['pageNo', 'pageSize', 'startDate', 'endDate'] as const;

for (const part of ['shop', 'corp']) {
  routes.post(`/jx-api/${part}/app/selfReport/list`, async (c) => {
    const { shopIds } = c.get('user');
    // Only submitted tasks have a report. Where no submit time is recorded, the start takes its
    // place for sorting and for the period.
    const done = strategyTasks.filter(({ submitted, shopId }) => submitted && shopIds.includes(shopId));
    return give(
      c,
      listOf(
        done.map(({ taskId, submitTime, start }) => ({ taskId, time: submitTime ?? start })),
        await body<Filters>(c, ...needed),
      ),
    );
  });
}

/**
 * A patrol counts as a report by its status, whoever carried it out, as long as the shop is one of
 * the user's.
 */
const isReport = ({ shopIds }: SampleUser, { shopId, taskStatus }: PatrolTask) =>
  shopIds.includes(shopId) && ['AUDITING', 'COMPLETED', 'CANCELED'].includes(taskStatus);

routes.post('/jx-api/common/patrol/report/list', async (c) => {
  // Patrols without a submit time, as a cancelled one may be, are sorted by their beginning.
  const reports = patrolTasks.filter((task) => isReport(c.get('user'), task));
  return give(
    c,
    listOf(
      reports.map(({ taskId, submitTime, beginTime }) => ({ taskId, time: submitTime ?? beginTime })),
      await body<Filters>(c, ...needed),
    ),
  );
});

/** What an audit has found at an item of the coaching that follows it. */
routes.get('/jx-api/common/report/worksheet/items/ref', (c) =>
  give(c, [
    { id: 1, itemReason: ['未执行', '执行不到位'], itemOtherReason: null, itemRemark: '两次稽核均未改善' },
  ]),
);
