/*
 * Holds the codes as constant objects whose keys are names for the code and whose values are the
 * strings compared with records. Where a type of the same name follows, `CodeOf` derives it from
 * the values, so adding an entry widens the type too. Several sets describe similar states with
 * different strings, so a value has to be compared with the set of its own source.
 * `TaskStatusEnum` is the one real enum, mostly of numbers.
 */
import type { CodeOf } from './taskConfigEnums';

/** Codes that the task lists of several features share. */

export { AllowUploadSystemFile as AllowAlbum, FileType, Tag as AccentedTermTag } from './taskConfigEnums';

/** States of a task of the task service, as filters name them. */
export const kfqTaskStatusCNToEnEnum = {
  待开始: 'WAITING_START',
  进行中: 'RUNNING',
  审核中: 'AUDITING',
  已完成: 'COMPLETED',
  已作废: 'CANCELED',
  已逾期: 'EXPIRED',
  逾期进行中: 'EXPIRED_RUNNING',
  执行确认中: 'WAITING_CONFIRM_ARRIVE',
  转办审核中: 'TRANSFER_AUDIT',
} as const;

/**
 * `isRemote` compares a task's `taskSubType` with two of these values, `FOOD_SAFETY_VIDEO` and
 * `VIDEO`, to tell patrols made without going to the shop.
 */
export const CheckWayCNToEnEnum = {
  到店巡检: 'NORMAL',
  AI巡检: 'AI',
  食安线下稽核: 'FOOD_SAFETY_NORMAL',
  食安线上稽核: 'FOOD_SAFETY_VIDEO',
  诊断巡检: 'DIAGNOSTIC',
  食安稽核到店辅导: 'FOOD_SAFETY_ARRIVE_SHOP',
  视频巡检: 'VIDEO',
} as const;

/** States of a task of the task service; a rectification's are in `taskVocabulary`. */
export const SelfTaskStatus = {
  AuditExpired: 'AUDIT_EXPIRED',
  Auditing: 'AUDITING',
  Canceled: 'CANCELED',
  Completed: 'COMPLETED',
  Expired: 'EXPIRED',
  ExpiredRunning: 'EXPIRED_RUNNING',
  Running: 'RUNNING',
  TransferAudit: 'TRANSFER_AUDIT',
  WaitingStart: 'WAITING_START',
} as const;
/**
 * The union of the values, such as 'WAITING_START', not of keys such as `WaitingStart`.
 */
export type SelfTaskStatus = CodeOf<typeof SelfTaskStatus>;

export const TaskSubType = {
  AI: 'AI',
  DailyDisinfection: 'DAILY_DISINFECTION',
  Diagnostic: 'DIAGNOSTIC',
  FoodSafetyArriveShop: 'FOOD_SAFETY_ARRIVE_SHOP',
  FoodSafetyNormal: 'FOOD_SAFETY_NORMAL',
  FoodSafetyVideo: 'FOOD_SAFETY_VIDEO',
  Normal: 'NORMAL',
  Self: 'SELF',
  StructDisinfection: 'STRUCT_DISINFECTION',
  Video: 'VIDEO',
} as const;
export type TaskSubType = CodeOf<typeof TaskSubType>;

export const TaskCycleType = {
  Daily: 'DAILY',
  Monthly: 'MONTHLY',
  Quarterly: 'QUARTERLY',
  Weekly: 'WEEKLY',
} as const;
export type TaskCycleType = CodeOf<typeof TaskCycleType>;

/**
 * `进行中` is 'IN_PROGRESS' here but 'RUNNING' in `kfqTaskStatusCNToEnEnum` and `CNStatus`; equal
 * keys do not mean equal codes.
 */
export const selftaskStatusEnum = {
  进行中: 'IN_PROGRESS',
  已完成: 'COMPLETED',
  已结束: 'FINISHED',
} as const;

/** The states of a routine task; a name leads to its number and back. */
export enum TaskStatusEnum {
  /**
   * The numbers are written out because other tables use them as keys:
   * `taskNormalTagStatusTextMap` has chips for 0, 1 and 5. Renumbering would attach those to other
   * states.
   */
  Waiting = 0,
  InProgress = 1,
  Rejected = 2,
  Completed = 3,
  Terminated = 4,
  Delayed = 5,
  All = 6,
  WaitToStart = 7,
  End = 8,
  Cancel = 9,
  waitForCheckig = -1,
  /**
   * A string member has no way back: `TaskStatusEnum[3]` is 'Completed', but looking up 'examine'
   * finds nothing. It also makes the enum's type wider than a number.
   */
  EXAMINE = 'examine',
}

export const TaskTypeEnum = {
  Waiting: 'waiting',
  Principal: 'principal',
  Created: 'created',
  Recipients: 'recipients',
  Under: 'under',
} as const;

export const SortEnum = { ASC: 'asc', DESC: 'desc' } as const;

export const disinfectionTypeStatus = {
  FIRST_STRUCTURE: 'FIRST_STRUCTURE',
  SECOND_STRUCTURE: 'SECOND_STRUCTURE',
  DAILY: 'DAILY',
  EXIGENCY: 'EXIGENCY',
} as const;

/**
 * Close to the task service's codes but not the same: 'WAIT' and 'COMPLETE' here, 'WAITING_START'
 * and 'COMPLETED' there.
 */
export const CNStatus = {
  待开始: 'WAIT',
  进行中: 'RUNNING',
  已完成: 'COMPLETE',
  待分配: 'NEW',
  已关闭: 'CLOSE',
  中止: 'SUSPEND',
} as const;

export const OperateAction = {
  Audited: 'AUDITED',
  Canceled: 'CANCELED',
  Confirmed: 'CONFIRMED',
  Created: 'CREATED',
  FeedBack: 'FEED_BACK',
  Rejected: 'REJECTED',
  Reviews: 'REVIEWS',
  Revocation: 'REVOCATION',
  RevocationReviews: 'REVOCATION_REVIEWS',
  RevocationWorksheet: 'REVOCATION_WORKSHEET',
  Submitted: 'SUBMITTED',
} as const;
export type OperateAction = CodeOf<typeof OperateAction>;

export const ShopStatus = {
  Close: 'CLOSE',
  Invalid: 'INVALID',
  Offline: 'OFFLINE',
  Open: 'OPEN',
  Preparing: 'PREPARING',
  TO_BE_OPENED: 'TO_BE_OPENED',
} as const;
export type ShopStatus = CodeOf<typeof ShopStatus>;

/**
 * `shopTypeNames` takes its keys from these values, so a new type shows no label until it is added
 * there.
 */
export const ShopType = { Direct: 'DIRECT', Join: 'JOIN' } as const;
export type ShopType = CodeOf<typeof ShopType>;

export const TaskKind = { Base: 'BASE', Extend: 'EXTEND' } as const;
export type TaskKind = CodeOf<typeof TaskKind>;

export const TaskType = { Issue: 'ISSUE', Patrol: 'PATROL', Review: 'REVIEW', Self: 'SELF' } as const;
export type TaskType = CodeOf<typeof TaskType>;
