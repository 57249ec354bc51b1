import { commonPaths } from '@/shell/commonPaths';

/** Paths of brand staff's lists and counts. */
export const supervisorPaths = {
  planList: 'qv-api/corp/app/patrol/plan/list',
  systemConfig: commonPaths.systemConfig,
  supervisorHomeTaskCountSum: 'qv-api/corp/app/task/count/sum',
  rectificationTaskCount: 'qv-api/corp/app/rectification/task/count',
  scheduleTaskList: 'qv-api/corp/app/task/list',
  waitTodoTaskList: 'qv-api/corp/app/task/list/uncomplate',
  patrolPlanCount: 'qv-api/corp/app/patrol/plan/count',
  disinfectionReport: '/qv-api/common/disinfection/report/app-page',
  arriveTaskCount: 'qv-api/corp/task-center/patrol/task/arrive/count',
  recruitDemandCount: 'wy-api/corp/shop-recruit/count',
  appealListCount: 'qv-api/corp/task/report/appeal/wait-audit-count',
  auditRectificationTaskCount: 'qv-api/patrol/issues/item/food-safety/shops',
} as const;
