import { TaskSubType } from '@/task/vocabulary/taskCommonEnums';

/** One row of the entry screen: the member of its count and where it leads. */
interface OlderKind {
  label: string;
  count: string;
  /** The web page with the list; without one the app's own list of disinfection issues. */
  url?: string;
}

const page = (query: string) => `/tasks/pollingAbarbeitung/paTaskList?${query}`;
const patrols = (type: string) =>
  page(`pollingType=NormalPolling&&NormalType=${type}&noOnlyMeSubmitted=true`);

export const olderKinds: OlderKind[] = [
  {
    label: '门店自检整改任务',
    count: 'shopSelfTask',
    url: page('pollingType=SelfPolling&noOnlyMeSubmitted=true'),
  },
  { label: '到店巡检整改任务', count: 'patrolTask', url: patrols('Normal') },
  { label: '视频巡检整改任务', count: 'videoTask', url: patrols('Video') },
  { label: 'AI巡检整改任务', count: 'aiTask', url: page('pollingType=AIPolling') },
  { label: '食安线下稽核整改任务', count: 'foodSafetyPatrolTask', url: patrols('FOOD_SAFETY_NORMAL') },
  { label: '食安线上稽核整改任务', count: 'foodSafetyVideoTask', url: patrols('FOOD_SAFETY_VIDEO') },
  { label: '消杀整改任务', count: 'disinfectionTask' },
];

/** The kinds of the task service, for the newer features. */
export const strategyKinds = [
  { label: '门店自检整改任务（新）', count: 'shopSelfTask', taskSubType: TaskSubType.Self },
  { label: '到店巡检整改任务（新）', count: 'patrolTask', taskSubType: TaskSubType.Normal },
  { label: '视频巡检整改任务（新）', count: 'videoTask', taskSubType: TaskSubType.Video },
  { label: '诊断整改任务（新）', count: 'diagnosticTask', taskSubType: TaskSubType.Diagnostic },
  {
    label: '食安线上稽核整改任务（新）',
    count: 'foodSafetyVideoTask',
    taskSubType: TaskSubType.FoodSafetyVideo,
  },
  {
    label: '食安线下稽核整改任务（新）',
    count: 'foodSafetyPatrolTask',
    taskSubType: TaskSubType.FoodSafetyNormal,
  },
  {
    label: '食安稽核到店辅导整改任务（新）',
    count: 'foodSafetyArriveShopTask',
    taskSubType: TaskSubType.FoodSafetyArriveShop,
  },
];
