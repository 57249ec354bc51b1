/*
 * Shows a shop's self-checks and routine tasks together, as lists and as counts. Both kinds are
 * turned into rows, self-checks by rowOf and routine tasks by routineRow, and joined with the
 * self-checks in front. openRows picks what is still to be done, filteredRows what passes the
 * filters of a request. The counts are the length of what openRows gives, so they agree with the
 * list of open tasks.
 */
import { isOpenRoutine, type RoutineTask, routineRow, shopRoutines } from '../routineTasks';
import type { SampleUser } from '../samples/users';
import { type SelfTask, statusOf, tasksOf } from '../selfTasks';
import { body, give, pageOf, service } from '../service';

export const routes = service();

/**
 * Indexed by what statusOf returns. EXPIRED is past its time but can still be worked on, whereas
 * OVERDUE is closed.
 */
const descriptions = {
  IN_PROGRESS: '进行中',
  EXPIRED: '逾期进行中',
  OVERDUE: '已关闭',
  COMPLETED: '已提交',
};

/** A task as the lists show it. */
const rowOf = (task: SelfTask) => {
  // Both counts below derive from this one: with three worksheets of which two are submitted, the
  // row says 2 finished and 1 not finished.
  const finished = task.worksheets.filter(({ submitted }) => submitted).length;
  return {
    id: task.id,
    taskFlag: task.taskFlag,
    taskName: task.taskName,
    beginTime: task.start,
    expiredTime: task.end,
    statusDesc: descriptions[statusOf(task)],
    deadlinedFlag: Date.now() > task.end.getTime(),
    worksheetCount: task.worksheets.length,
    finishWorksheetCount: finished,
    noFinishWorksheetCount: task.worksheets.length - finished,
    workSheetId: null,
    taskWorksheetItemDtoList: task.worksheets.map(({ worksheetId, name, submitted }) => ({
      id: worksheetId,
      taskId: task.id,
      workSheetId: worksheetId,
      name,
      isSubmit: submitted,
    })),
  };
};

/**
 * An expired self-check still counts as open, so it stays in the list and in the counts until its
 * status changes.
 */
const isOpen = (task: SelfTask) => ['IN_PROGRESS', 'EXPIRED'].includes(statusOf(task));

/** What the shop still has to do, its self-checks before its routine tasks. */
const openRows = (user: SampleUser, shopId?: string) => [
  ...tasksOf(user, shopId).filter(isOpen).map(rowOf),
  ...shopRoutines(user, shopId).filter(isOpenRoutine).map(routineRow),
];

routes.post('/qv-api/selfTaskCenter', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  return give(c, { selfTaskCenterDetailDtoList: openRows(c.get('user'), shopId) });
});

routes.get('/qv-api/shop/self-task/wait-task/count', (c) =>
  give(c, openRows(c.get('user'), c.req.query('shopId')).length),
);

routes.post('/qv-api/shop/self-task/cycle/selfTaskCount', async (c) => {
  const { shopId } = await body<{ shopId?: string }>(c);
  return give(c, openRows(c.get('user'), shopId).length);
});

/**
 * Apart from shopId, a filter that is missing or empty lets everything pass.
 */
interface Filters {
  shopId: string;
  status?: string;
  cyclicalPatterns?: string;
  startTime?: string;
  endTime?: string;
}

/** A routine task's state as the filters of self-checks name it. */
const routineStatusOf = ({ status, deadline }: RoutineTask) => {
  // The final states are settled first, so a completed task stays COMPLETED after its deadline.
  // Any other status depends on the clock alone: one minute past the deadline gives EXPIRED, one
  // minute before it IN_PROGRESS.
  if (status === 'Completed') return 'COMPLETED';
  if (status === 'Rejected' || status === 'Terminated') return 'OVERDUE';
  return Date.now() > new Date(deadline).getTime() ? 'EXPIRED' : 'IN_PROGRESS';
};

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const day = 86_400_000;

/** The tasks of a shop, whatever their state, that pass the filters. */
const filteredRows = (user: SampleUser, filters: Filters) => {
  const { shopId, status, cyclicalPatterns, startTime, endTime } = filters;
  // The period test asks for overlap, not containment: a task that began before startTime passes
  // if it ends at or after it. A time that cannot be parsed compares as false, so no task passes
  // then.
  const isWanted = (taskFlag: string, taskStatus: string, start: Date, end: Date) =>
    (!status || taskStatus === status) &&
    (!cyclicalPatterns || taskFlag === cyclicalPatterns) &&
    (!startTime || end >= new Date(startTime)) &&
    // The last day counts as a whole.
    (!endTime || start.getTime() < Date.parse(endTime) + day);
  // A routine task has no start of its own here, so its last update stands in for it and its
  // deadline is the end. Its flag is the fixed text 'ROUTINE', so a cyclicalPatterns of another
  // value drops all routine tasks.
  return [
    ...tasksOf(user, shopId)
      .filter((task) => isWanted(task.taskFlag, statusOf(task), task.start, task.end))
      .map(rowOf),
    ...shopRoutines(user, shopId)
      .filter((task) =>
        isWanted('ROUTINE', routineStatusOf(task), new Date(task.updateTime), new Date(task.deadline)),
      )
      .map(routineRow),
  ];
};

// Earlier tasks belong to the history.
routes.post('/qv-api/cycle/selfTask', async (c) => {
  const filters = await body<Filters>(c, 'shopId');
  // Placed after the spread below, this replaces a startTime the request may carry. A task that
  // ended 73 hours ago is left out, one that ended 71 hours ago stays.
  const startTime = new Date(Date.now() - 3 * day).toISOString();
  return give(c, filteredRows(c.get('user'), { ...filters, startTime }));
});

routes.post('/qv-api/common/self-task-list', async (c) => {
  const asked = await body<Filters & { pageNo: number; pageSize: number }>(c, 'shopId', 'pageNo', 'pageSize');
  // Filtering comes before paging, so the pages are cut from the tasks that passed.
  return give(c, pageOf(filteredRows(c.get('user'), asked), asked));
});
