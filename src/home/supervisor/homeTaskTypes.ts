import { holdsAny } from '@/shell/roles/permissionHooks';
import { supervisorPermission } from '@/shell/routes/permissions/permissionEnums';

/** Brand staff's tasks by kind: what each is called, where it is counted and who may see it. */
export interface HomeTaskTypeRow {
  title: string;
  /** The member of the counts that holds this kind's number. */
  field?: string;
  /** Names the kind to the lists and to the tab "Task". */
  queryType: string;
  /** Whether the user may see the kind with the privileges of now. */
  readonly permission?: boolean;
}

const { SchedulePermissionEnum } = supervisorPermission;

const codes = {
  自检待点评: SchedulePermissionEnum.报告中心_自检报告,
  巡检第一待点评: SchedulePermissionEnum['今日&待办任务_巡检第一待点评'],
  巡检第二待点评: SchedulePermissionEnum['今日&待办任务_巡检第二待点评'],
  常规任务: SchedulePermissionEnum.创建任务_常规任务,
  巡检任务: SchedulePermissionEnum['今日&待办任务_巡检任务'],
  稽核任务: SchedulePermissionEnum.创建任务_稽核任务,
  消杀任务: SchedulePermissionEnum.报告中心_消杀报告,
} as const;
type Kind = keyof typeof codes;
type Code = (typeof codes)[Kind];

/** From a kind to its privilege code, and back. */
export const PermissionEnum = {
  ...codes,
  ...(Object.fromEntries(Object.entries(codes).map(([kind, code]) => [code, kind])) as Record<Code, Kind>),
};

/** A kind that takes a privilege of its own. */
const guarded = (title: Kind, field: string, queryType: string): HomeTaskTypeRow => ({
  title,
  field,
  queryType,
  get permission() {
    return holdsAny([codes[title]]);
  },
});

/** What is due on the day. */
const dayTaskTypes: readonly HomeTaskTypeRow[] = [
  {
    title: '全部',
    queryType: 'ALL',
    get permission() {
      return Object.values(codes).every((code) => holdsAny([code]));
    },
  },
  guarded('自检待点评', 'daySelfTaskCount', 'ONLY_SELF_TASK'),
  guarded('巡检第一待点评', 'patrolTodayFirstReviewCount', 'ONLY_PATROL_REPORT_FIRST_REVIEW'),
  guarded('巡检第二待点评', 'patrolTodaySecondReviewCount', 'ONLY_PATROL_REPORT_SECOND_REVIEW'),
  guarded('常规任务', 'dayRoutinesTaskCount', 'ONLY_ROUTINES_TASK'),
  guarded('巡检任务', 'dayPatrolTaskCount', 'ONLY_PATROL_TASK'),
  guarded('稽核任务', 'dayFoodSafetyTaskCount', 'ONLY_FOOD_SAFETY_TASK'),
  guarded('消杀任务', 'dayDisinfectionTaskCount', 'ONLY_DISINFECTION_TASK'),
];

/** What is still to be done, whatever its day. */
const waitTodoTaskTypes: readonly HomeTaskTypeRow[] = [
  guarded('巡检第一待点评', 'patrolFirstReviewCount', 'ONLY_PATROL_REPORT_FIRST_REVIEW'),
  guarded('巡检第二待点评', 'patrolSecondReviewCount', 'ONLY_PATROL_REPORT_SECOND_REVIEW'),
  guarded('巡检任务', 'unfinishedPatrolTaskCount', 'PATROL_TASK'),
  guarded('稽核任务', 'unfinishedFoodSafetyTaskCount', 'FOOD_SAFETY_TASK'),
];

/** Of users with the newer features. */
const tacticsTodayTaskList: readonly HomeTaskTypeRow[] = [
  {
    title: '待点评',
    field: 'dayWaitReviewReportCount',
    queryType: 'ONLY_REVIEW_TASK_REPORT',
    permission: true,
  },
  { title: '巡检任务', field: 'dayPatrolTaskCount', queryType: 'ONLY_PATROL_TASK', permission: true },
];

const tacticsTodoTaskList: readonly HomeTaskTypeRow[] = [
  { title: '巡检任务', field: 'unfinishedPatrolTaskCount', queryType: 'PATROL_TASK' },
  { title: '点评任务', field: 'unfinishedReviewTaskCount', queryType: 'COMMENT_TASK' },
];

/** The counts until the service has answered. */
const taskCountSumInitData = {
  dayPatrolTaskCount: 0,
  dayRoutinesTaskCount: 0,
  daySelfTaskCount: 0,
  patrolTodayFirstReviewCount: 0,
  patrolTodaySecondReviewCount: 0,
  daySelfTaskShopCount: 0,
  dayTaskCountSum: 0,
  dayFoodSafetyTaskCount: 0,
  dayDiagnosticTaskCount: 0,
  dayDisinfectionTaskCount: 0,
};

export const homeTaskTypes = {
  PermissionEnum,
  dayTaskTypes,
  waitTodoTaskTypes,
  tacticsTodayTaskList,
  tacticsTodoTaskList,
  taskCountSumInitData,
};

/** What waits in all kinds that the user may see. */
export const sumOfPermitted = (counts: Partial<Record<string, number>>, rows: readonly HomeTaskTypeRow[]) =>
  rows.reduce((sum, { field, permission }) => sum + ((permission && field && counts[field]) || 0), 0);
