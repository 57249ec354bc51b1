import { DeviceEventEmitter } from 'react-native';

/** By which a screen above the detail of a task tells that one to load its worksheets again. */
export const TaskDetailEventEmitter = DeviceEventEmitter;

export const TaskDetailType = 'TaskDetailNotice';

export enum TaskDetailNotice {
  /** Answers have changed. */
  TaskDetailUpdateWorksheet = 'TaskDetailUpdateWorksheet',
  /** A worksheet was submitted: the next one is to be shown. */
  TaskDetailNextWorksheet = 'TaskDetailNextWorksheet',
}

export const noticeTaskDetail = (type: TaskDetailNotice) =>
  TaskDetailEventEmitter.emit(TaskDetailType, { type });
