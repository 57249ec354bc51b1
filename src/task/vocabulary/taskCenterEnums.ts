/** The states of a routine task. */
export { TaskStatusEnum as NormalTaskStatusEnum } from './taskCommonEnums';

/** How often a task comes, as its card says it. */
export const taskTagNameMap = { DAY: '日任务', WEEK: '周任务', MONTH: '月任务' } as const;
