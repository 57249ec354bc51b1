import { invert } from 'es-toolkit';
import { taskTagList } from './selfCheckTables';

/** Labels that the task centre, disinfection and transfers share. */

export const patrolTaskTypeSubNameMap: Record<string, string> = {
  NORMAL: '到店巡检',
  SELF: '门店自检',
  VIDEO: '视频云巡检',
  AI: 'AI巡检',
  FOOD_SAFETY_NORMAL: '食安线下稽核',
  FOOD_SAFETY_VIDEO: '食安线上稽核',
  DIAGNOSTIC: '诊断任务',
  DAILY_DISINFECTION: '日常消杀',
  EXIGENCY_DISINFECTION: '紧急消杀',
  FOOD_SAFETY_ARRIVE_SHOP: '食安稽核到店辅导',
};

export const patrolTaskTypeSubColorMap: Record<string, string> = {
  NORMAL: '#FF6A00',
  SELF: '#0084FF',
  VIDEO: '#FFCC00',
  AI: '#8BE8CE',
  FOOD_SAFETY_NORMAL: '#FFCC00',
  FOOD_SAFETY_VIDEO: '#8BE8CE',
  DIAGNOSTIC: '#E45151',
  DAILY_DISINFECTION: '#E45151',
};

/** A check item's tags. */
export const worksheetItemLabelsMap: Record<string, string> = Object.fromEntries(
  taskTagList.map(({ value, label }) => [value, label]),
);

/** What was done to a rectification record. */
export const OperationTypeEnum = {
  提交问题: 'CREATED',
  作废: 'CANCELED',
  提交: 'SUBMITTED',
  撤回: 'REVOCATION',
  点评: 'REVIEWS',
  撤回点评: 'REVOCATION_REVIEWS',
  确认: 'CONFIRMED',
  自检检查表撤回: 'REVOCATION_WORKSHEET',
  提交反馈: 'FEED_BACK',
  驳回: 'REJECTED',
  审核通过: 'AUDITED',
} as const;
export const OperationTypeMap: Record<string, string> = invert(OperationTypeEnum);

/** The states of a rectification; the task service's own are in `taskCommonEnums`. */
export const SelfTaskStatus = {
  待整改: 'WAITING_START',
  待审核: 'AUDITING',
  已过期: 'EXPIRED',
  整改完成: 'COMPLETED',
  已作废: 'CANCELED',
} as const;
export const SelfTaskStatusMap: Record<string, string> = invert(SelfTaskStatus);

export const TaskSubTypeEnum = {
  门店自检: 'SELF',
  到店巡检: 'NORMAL',
  视频云巡检: 'VIDEO',
} as const;
export const TaskSubTypeMap: Record<string, string> = invert(TaskSubTypeEnum);

/** What the feedback form needs of a rectification; the task service names some members differently. */
interface RectificationRecord {
  id?: number | string;
  issueId?: number | string;
  shopId?: number | string;
  patrolTaskTypeSub?: string;
  createUserName?: string;
  submitedUserName?: string;
  reformMustUpload?: boolean;
  rectifyMustUpload?: boolean;
  allowAlbum?: string;
}

const strategyParams = (record: RectificationRecord) => ({
  id: record.id,
  username: record.createUserName,
  rectifyMustUpload: record.reformMustUpload,
  allowAlbum: record.allowAlbum,
});

const olderParams = (record: RectificationRecord) => ({
  type: 'feedback',
  patrolTaskTypeSub: record.patrolTaskTypeSub,
  id: record.issueId,
  shopId: record.shopId,
  tips:
    record.patrolTaskTypeSub === 'EXIGENCY_DISINFECTION'
      ? '注：请于7天内提交封堵照片，确认完成封堵'
      : undefined,
  submitedUserName: record.submitedUserName,
  rectifyMustUpload: record.rectifyMustUpload,
});

/** The parameters of the rectification feedback form: "TaskFeedbackScreen" for the task service, else "TaskFeedback". */
export function formatJumpParams(
  record: RectificationRecord,
  isGrayUser: true,
): ReturnType<typeof strategyParams>;
export function formatJumpParams(
  record: RectificationRecord,
  isGrayUser: false,
): ReturnType<typeof olderParams>;
export function formatJumpParams(record: RectificationRecord, isGrayUser: boolean) {
  return isGrayUser ? strategyParams(record) : olderParams(record);
}
