import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';

/** The codes of disinfection by their labels; other services have tables of the same names. */

export { ShopStatusEnum } from '@/task/taskApi/taskCenterApi';

export const TaskStatusEnum = {
  /** Of filters alone. */
  全部: 'ALL',
  待分配: 'NEW',
  待开始: 'WAIT',
  进行中: 'RUNNING',
  中止: 'SUSPEND',
  已关闭: 'CLOSE',
  已完成: 'COMPLETE',
  已驳回: 'REJECT',
} as const;
export type TaskStatus = Exclude<CodeOf<typeof TaskStatusEnum>, 'ALL'>;

export const DisinfectionTypeEnum = {
  /** Of filters alone. */
  全部: 'ALL',
  一道结构消杀: 'FIRST_STRUCTURE',
  二道结构消杀: 'SECOND_STRUCTURE',
  紧急消杀: 'EXIGENCY',
  日常消杀: 'DAILY',
} as const;
export type DisinfectionType = Exclude<CodeOf<typeof DisinfectionTypeEnum>, 'ALL'>;

/** What an entry of a task's history records. */
export const OperateActionEnum = {
  分配食安主管: 'ASSIGN_SUPERVISION',
  分配消杀公司: 'ASSIGN_COMPANY',
  项目经理打卡: 'MANAGER_SIGN',
  消杀人员打卡: 'DISINFECTION_SIGN',
  消杀人员签离: 'DISINFECTION_SIGN_OUT',
  重启任务: 'RESET_TASK',
  提交任务: 'SUBMIT_TASK',
  新建任务: 'NEW_TASK',
  开始执行任务: 'START_TASK',
  中止任务: 'SUSPEND_TASK',
  关闭任务: 'CLOSE_TASK',
  修改任务到店时间: 'UPDATE_TASK_ARRIVE_TIME',
  变更项目经理: 'CHANGE_MANAGER',
  提交了整改反馈: 'FEED_BACK',
  提交报告: 'SUBMIT_REPORT',
  驳回了消杀请求: 'REJECT_TASK',
} as const;
export type OperateAction = CodeOf<typeof OperateActionEnum>;

/** Who removes the cause of a finding. */
export const SolutionEnum = {
  门店自行处理: 'SHOP_SELF_HANDLE',
  需工程封堵: 'NEED_ENGINEERING_BARRIER',
} as const;
export type Solution = CodeOf<typeof SolutionEnum>;

/** The tabs of a disinfection company's tasks. */
export enum TaskTabEnum {
  待办任务 = 0,
  待办整改 = 1,
  任务中心 = 2,
}

export enum TaskDetailTabs {
  任务详情 = 0,
  任务进度 = 1,
}

export enum ReportDetailTabs {
  报告详情 = 0,
  任务进度 = 1,
}
