/** Labels, colours and state numbers of the task cards. */

export {
  TaskStatusEnum as NormalTaskStatusEnum,
  TaskTypeEnum as NormalTaskTypeEnum,
} from './taskCommonEnums';

/** The kind of a task; the two services name the cycles differently. */
export const taskTagNameMap = {
  DAY: '日任务',
  DAILY: '日任务',
  WEEK: '周任务',
  WEEKLY: '周任务',
  MONTH: '月任务',
  MONTHLY: '月任务',
  QUARTERLY: '季任务',
  ROUTINE: '常规任务',
} as const;
export type TaskTag = keyof typeof taskTagNameMap;

export const taskTagBackgroundMap: Readonly<Record<TaskTag, string>> = {
  DAY: '#E0EAFF',
  DAILY: '#E0EAFF',
  WEEK: '#FFEBE0',
  WEEKLY: '#FFEBE0',
  MONTH: '#E4FEFF',
  MONTHLY: '#E4FEFF',
  QUARTERLY: '#FFE9DB',
  ROUTINE: '#ECE8FA',
};

export const taskTagColorMap: Readonly<Record<TaskTag, string>> = {
  DAY: '#378BFF',
  DAILY: '#378BFF',
  WEEK: '#F9894C',
  WEEKLY: '#F9894C',
  MONTH: '#0AA5A8',
  MONTHLY: '#0AA5A8',
  QUARTERLY: '#FE9049',
  ROUTINE: '#9479F6',
};

/** The chip of a routine task, by its `NormalTaskStatusEnum`; the other states have none of their own. */
export const taskNormalTagStatusTextMap: Readonly<Record<number, string>> = {
  0: '待确认',
  1: '进行中',
  5: '已延期',
};

export const taskNormalTagStatusColorMap: Readonly<Record<number, string>> = {
  0: '#378BFF',
  1: '#6CCD5F',
  5: '#FF7B29',
};

/** Whether a progress report of a routine task must carry a file. */
export enum RequiredStatusEnum {
  required = 1,
  notRequired = 0,
}

/** The states of a periodic self-check, as `statusDesc` names them. */
export enum TaskCircleStatus {
  进行中 = 0,
  已关闭 = 1,
  已提交 = 2,
  已过期 = 3,
  逾期进行中 = 4,
}

export const taskCircleTagBackgroundColorMap: Readonly<Record<string, string>> = {
  进行中: '#D8EEDD',
  已关闭: '#FAFAFA',
  已提交: '#FAFAFA',
  已过期: '#FAFAFA',
  逾期进行中: '#E0B9B9',
};

/** Of the chip's border and text. */
export const taskCircleTagBorderColorMap: Readonly<Record<string, string>> = {
  进行中: '#3DB86D',
  已关闭: '#DBDBDB',
  已提交: '#DBDBDB',
  已过期: '#DBDBDB',
  逾期进行中: '#C58E8E',
};
