import { type SelfTask, statusOf, tasksOf } from '../selfTasks';
import { body, give, service } from '../service';

export const routes = service();

const descriptions = {
  IN_PROGRESS: '进行中',
  EXPIRED: '逾期进行中',
  OVERDUE: '已关闭',
  COMPLETED: '已提交',
};

/** A task as the lists show it. */
const rowOf = (task: SelfTask) => {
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

const isOpen = (task: SelfTask) => ['IN_PROGRESS', 'EXPIRED'].includes(statusOf(task));

routes.post('/qv-api/selfTaskCenter', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  const open = tasksOf(c.get('user'), shopId).filter(isOpen);
  return give(c, { selfTaskCenterDetailDtoList: open.map(rowOf) });
});

routes.get('/qv-api/shop/self-task/wait-task/count', (c) =>
  give(c, tasksOf(c.get('user'), c.req.query('shopId')).filter(isOpen).length),
);

routes.post('/qv-api/shop/self-task/cycle/selfTaskCount', async (c) => {
  const { shopId } = await body<{ shopId?: string }>(c);
  return give(c, tasksOf(c.get('user'), shopId).filter(isOpen).length);
});

interface Filters {
  shopId: string;
  status?: string;
  cyclicalPatterns?: string;
  startTime?: string;
  endTime?: string;
}

const filterTasks = (tasks: SelfTask[], { status, cyclicalPatterns, startTime, endTime }: Filters) =>
  tasks.filter(
    (task) =>
      (!status || statusOf(task) === status) &&
      (!cyclicalPatterns || task.taskFlag === cyclicalPatterns) &&
      (!startTime || task.end >= new Date(startTime)) &&
      (!endTime || task.start <= new Date(endTime)),
  );

routes.post('/qv-api/cycle/selfTask', async (c) => {
  const filters = await body<Filters>(c, 'shopId');
  return give(c, filterTasks(tasksOf(c.get('user'), filters.shopId), filters).map(rowOf));
});

routes.post('/qv-api/common/self-task-list', async (c) => {
  const asked = await body<Filters & { pageNo: number; pageSize: number }>(c, 'shopId', 'pageNo', 'pageSize');
  const rows = filterTasks(tasksOf(c.get('user'), asked.shopId), asked).map(rowOf);
  const first = (asked.pageNo - 1) * asked.pageSize;
  return give(c, { total: rows.length, data: rows.slice(first, first + asked.pageSize) });
});
