/** The states of a routine task. */
export { TaskStatusEnum as NormalTaskStatusEnum } from './taskCommonEnums';
