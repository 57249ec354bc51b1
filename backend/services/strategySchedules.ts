/** What the task service tells brand staff of the work that waits for them. */
import { groupsOf, oneGroup, openPatrols, reviewRow } from '../openPatrols';
import { shopsOf } from '../organisations';
import { patrolRows, statusOf } from '../patrolRows';
import { type PatrolTask, patrolTasks } from '../patrolTasks';
import type { SampleUser } from '../samples/users';
import { body, give, pageOf, service } from '../service';

export const routes = service();

interface Page {
  pageNo: number;
  pageSize: number;
}

/**
 * The one source of reports to review for the lists and the count below, so their numbers agree.
 */
const reportsOf = (user: SampleUser) => openPatrols(user).toReview.map(reviewRow);

/**
 * Ordinary patrols and audits are handed over as one list, patrols first, and are counted together
 * as well.
 */
const patrolsOf = (user: SampleUser) => {
  const { patrols, audits } = openPatrols(user);
  return patrolRows([...patrols, ...audits]);
};

routes.post('/jx-api/corp/app/task/list', async (c) => {
  const asked = await body<Page & { queryType?: string }>(c, 'pageNo', 'pageSize');
  const user = c.get('user');
  // The type stands before the spread, so a report that has its own appStatisticTaskType keeps it.
  const reports = reportsOf(user).map((report) => ({ appStatisticTaskType: 'SELF_TASK', ...report }));
  // Functions rather than finished lists, so that only the kind asked for is built. The keys are
  // the values queryType can take, and their order decides the order when both are wanted.
  const lists: Record<string, () => { taskResponse: object[] }[]> = {
    ONLY_REVIEW_TASK_REPORT: () => pageOf(groupsOf(reports), asked).data,
    ONLY_PATROL_TASK: () => oneGroup(patrolsOf(user)),
  };
  const { queryType } = asked;
  // No queryType joins both kinds, with the groups of reports before the patrols. An unknown one
  // gives an empty list instead of an error.
  const list = queryType ? (lists[queryType]?.() ?? []) : Object.values(lists).flatMap((load) => load());
  return give(c, { list });
});

routes.post('/jx-api/corp/app/task/list/uncomplate', async (c) => {
  await body<{ queryType: string }>(c, 'queryType');
  return give(c, oneGroup(patrolsOf(c.get('user'))));
});

routes.post('/jx-api/corp/app/wait-start/review/task/list', async (c) => {
  const asked = await body<Page>(c, 'pageNo', 'pageSize');
  // The groups are paged, not the single reports, so a page of 10 can hold more than 10 reports.
  return give(c, pageOf(groupsOf(reportsOf(c.get('user'))), asked).data);
});

routes.post('/jx-api/corp/app/task/count/sum', (c) => {
  const user = c.get('user');
  // One number serves two fields each: 2 reports and 3 patrols give 2 in both review counts and 3
  // in both patrol counts.
  const [reports, patrols] = [reportsOf(user).length, patrolsOf(user).length];
  return give(c, {
    dayWaitReviewReportCount: reports,
    dayPatrolTaskCount: patrols,
    unfinishedPatrolTaskCount: patrols,
    unfinishedReviewTaskCount: reports,
  });
});

/**
 * Everything beyond the page is optional, and an empty value or empty list of shops sets no limit.
 */
interface Filters extends Page {
  startDate?: string;
  endDate?: string;
  groupId?: string;
  shopIds?: string[];
  taskStatus?: string;
  taskSubType?: string;
  alarmLevel?: string;
}

/**
 * The dates test for overlap: a task that began before startDate passes if it expires at or after
 * it. A group is resolved to its shops, and the task's shop has to be among them. The status is
 * compared with what statusOf derives, not with the stored field.
 */
const isWanted = (task: PatrolTask, asked: Filters) =>
  (!asked.startDate || task.expiredTime >= new Date(asked.startDate)) &&
  (!asked.endDate || task.beginTime <= new Date(asked.endDate)) &&
  (!asked.groupId || shopsOf(asked.groupId).some(({ shopId }) => shopId === task.shopId)) &&
  (!asked.shopIds?.length || asked.shopIds.includes(task.shopId)) &&
  (!asked.taskStatus || statusOf(task) === asked.taskStatus) &&
  (!asked.taskSubType || task.taskSubType === asked.taskSubType) &&
  (!asked.alarmLevel || task.alarmLevel === asked.alarmLevel);

/**
 * The key is the last part of the path, the function says whose tasks are shown there. The first
 * looks at the inspector, the second at the shop, so it includes tasks that others carry out in
 * the user's shops.
 */
const centres: Record<string, (task: PatrolTask, user: SampleUser) => boolean> = {
  'list-by-user': ({ inspectorId }, { id }) => inspectorId === id,
  'list-by-shop': ({ shopId }, { shopIds }) => shopIds.includes(shopId),
};
for (const [path, belongs] of Object.entries(centres)) {
  routes.post(`/jx-api/corp/patrol/task-center/${path}`, async (c) => {
    const asked = await body<Filters>(c, 'pageNo', 'pageSize');
    // Ownership is tested together with the filters, so a request for other shops can narrow the
    // user's tasks but not widen them.
    const found = patrolTasks.filter((task) => belongs(task, c.get('user')) && isWanted(task, asked));
    return give(c, pageOf(patrolRows(found), asked));
  });
}
