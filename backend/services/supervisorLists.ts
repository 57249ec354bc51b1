/** What the main service tells brand staff of the work that waits for them. */
import { rowOf as disinfectionRow } from '../disinfection/answers';
import { tasksOf as disinfectionsOf } from '../disinfection/tasks';
import { groupsOf, oneGroup, openCoachings, openPatrols } from '../openPatrols';
import { oldPatrolRows } from '../patrolRows';
import { shopOf } from '../patrolTasks';
import { isOpenRoutine, ownRoutines, routineRow } from '../routineTasks';
import { reminders } from '../samples/reminders';
import type { SampleUser } from '../samples/users';
import { tasksOf as selfTasksOf } from '../selfTasks';
import { body, give, pageOf, Refusal, service } from '../service';

export const routes = service();

/** The self-checks that shops have submitted, as long as they can be reviewed. */
const selfReports = (user: SampleUser) =>
  selfTasksOf(user)
    .filter(({ submitted, end2 }) => submitted && end2 > new Date())
    .map((task) => ({
      appStatisticTaskType: 'SELF_TASK',
      taskId: task.id,
      ...shopOf(task),
      reportStatus: 'SUBMITTED',
      taskName: task.taskName,
      submitUserName: task.submitUserName,
      submitTime: task.submitTime,
      expiredTime: task.end2,
      sheetListNames: task.worksheets.map(({ name }) => name),
    }));

/**
 * The filter yields a new array, so sorting it in place leaves the order of the source list alone.
 * Creation times are compared as text, which puts the newest first as long as they share one
 * format that sorts by time.
 */
const openDisinfections = (user: SampleUser) =>
  disinfectionsOf(user)
    .filter(({ status }) => ['NEW', 'WAIT', 'RUNNING'].includes(status))
    .sort((one, other) => other.createTime.localeCompare(one.createTime));

/**
 * The task type is set before the row is spread, so a field of that name in the row would replace
 * it.
 */
const openRoutines = (user: SampleUser) =>
  ownRoutines(user)
    .filter(isOpenRoutine)
    .map((task) => ({ appStatisticTaskType: 'ROUTINES_TASK', ...routineRow(task) }));

/**
 * Without a queryType the caller gets all kinds of work together. The keyByUserId comes from an
 * earlier answer and has to be sent back for later pages.
 */
interface DayQuery {
  queryType?: string;
  firstQuery?: boolean;
  keyByUserId?: string;
  pageNo: number;
  pageSize: number;
}

routes.post('/qv-api/corp/app/task/list', async (c) => {
  const asked = await body<DayQuery>(c, 'pageNo', 'pageSize');
  const user = c.get('user');
  const keyByUserId = `schedule-${user.id}`;
  // The key is derived from the user's id, so user 7 gets "schedule-7". Page 1 is answered without
  // it, since the client learns the key from that answer; from page 2 on, a missing or different
  // key is refused.
  if (asked.pageNo > 1 && asked.keyByUserId !== keyByUserId) throw new Refusal('列表已过期，请下拉刷新');
  const { toReview, patrols, audits } = openPatrols(user);
  // Each entry is a function, so asking for one type builds that list alone. The order of the
  // entries is also the order in which the rows are joined when no type is asked for.
  const lists: Record<string, () => object[]> = {
    ONLY_SELF_TASK: () => selfReports(user),
    ONLY_PATROL_REPORT_FIRST_REVIEW: () => oldPatrolRows(toReview),
    // No report reaches a second review here; the counts below answer 0 for it accordingly.
    ONLY_PATROL_REPORT_SECOND_REVIEW: () => [],
    ONLY_ROUTINES_TASK: () => openRoutines(user),
    ONLY_PATROL_TASK: () => oldPatrolRows(patrols),
    ONLY_FOOD_SAFETY_TASK: () => oldPatrolRows(audits),
    ONLY_DISINFECTION_TASK: () =>
      openDisinfections(user).map((task) => ({
        appStatisticTaskType: 'DISINFECTION_TASK',
        ...disinfectionRow(c, user, task),
      })),
  };
  const { queryType } = asked;
  // An unknown type gives an empty list rather than an error, while a missing or empty type joins
  // the rows of all the lists.
  const rows = queryType ? (lists[queryType]?.() ?? []) : Object.values(lists).flatMap((load) => load());
  // Patrols and food safety audits are answered whole, as a single group that ignores the page
  // asked for. For the other types the rows are grouped first and the pages are cut from the
  // groups, so pageSize counts groups and not rows.
  const isWhole = queryType === 'ONLY_PATROL_TASK' || queryType === 'ONLY_FOOD_SAFETY_TASK';
  return give(c, { list: isWhole ? oneGroup(rows) : pageOf(groupsOf(rows), asked).data, keyByUserId });
});

routes.post('/qv-api/corp/app/task/list/uncomplate', async (c) => {
  const { queryType } = await body<{ queryType: string }>(c, 'queryType');
  const { patrols, audits } = openPatrols(c.get('user'));
  // The type is spelled without the "ONLY_" prefix here, and any value but this one means patrols.
  const tasks = queryType === 'FOOD_SAFETY_TASK' ? audits : patrols;
  return give(c, groupsOf(oldPatrolRows(tasks)), 'data');
});

routes.post('/qv-api/corp/app/task/list/uncomplate/patrolReview', async (c) => {
  const asked = await body<{ queryType: string; pageNo: number; pageSize: number }>(c, 'queryType', 'pageNo');
  // Any type other than the first review gets an empty page, in line with the empty second review
  // list above.
  const isFirst = asked.queryType === 'ONLY_PATROL_REPORT_FIRST_REVIEW';
  const { toReview } = openPatrols(c.get('user'));
  return give(c, pageOf(groupsOf(oldPatrolRows(isFirst ? toReview : [])), asked).data);
});

// The counts come from the same helpers that fill the task list, so a badge and its list agree as
// long as both go on using them.
routes.post('/qv-api/corp/app/task/count/sum', (c) => {
  const user = c.get('user');
  const { toReview, patrols, audits } = openPatrols(user);
  const reports = selfReports(user);
  // Tasks and shops are counted separately: three reports from shops A, A and B give a task count
  // of 3 and a shop count of 2. The unfinished total covers reviews, patrols and audits only, so
  // 2, 3 and 1 of these make 6, however many self-checks, routines or disinfections are open.
  return give(c, {
    daySelfTaskCount: reports.length,
    daySelfTaskShopCount: new Set(reports.map(({ shopId }) => shopId)).size,
    patrolTodayFirstReviewCount: toReview.length,
    patrolTodaySecondReviewCount: 0,
    dayRoutinesTaskCount: openRoutines(user).length,
    dayPatrolTaskCount: patrols.length,
    dayFoodSafetyTaskCount: audits.length,
    dayDisinfectionTaskCount: openDisinfections(user).length,
    unfinishedTaskCount: toReview.length + patrols.length + audits.length,
    patrolFirstReviewCount: toReview.length,
    patrolSecondReviewCount: 0,
    unfinishedPatrolTaskCount: patrols.length,
    unfinishedFoodSafetyTaskCount: audits.length,
  });
});

// Answers the bare number, unlike the appeal count below, which wraps its number in an object with
// a data field.
routes.get('/qv-api/corp/task-center/patrol/task/arrive/count', (c) =>
  give(c, openCoachings(c.get('user')).length),
);

routes.get('/wy-api/corp/shop-recruit/count', (c) => give(c, reminders.recruits));
routes.get('/qv-api/corp/task/report/appeal/wait-audit-count', (c) => give(c, { data: reminders.appeals }));
// The sample ids are narrowed to the user's own shops and keep the order of the samples. A user
// with none of these shops gets an empty list.
routes.get('/qv-api/patrol/issues/item/food-safety/shops', (c) => {
  const { shopIds } = c.get('user');
  return give(
    c,
    reminders.foodSafetyShopIds.filter((id) => shopIds.includes(id)).map((shopId) => shopOf({ shopId })),
  );
});
