import { TaskStatus, TaskTransferStatus } from '../taskApi/rectificationSteps';
import { ESign, SignTypeText } from '../vocabulary/signTypes';
import { CheckWayCNToEnEnum } from '../vocabulary/taskCommonEnums';
import type { PatrolSubTask, PatrolTask } from './patrolTask';

/** What a patrol's card offers. */
export enum PatrolAction {
  签到 = 0,
  签离 = 1,
  签到并巡店 = 2,
  巡店 = 3,
  查看报告 = 4,
  撤回 = 5,
  去点评 = 6,
}

type Signed = Pick<PatrolTask, 'signType'>;

/** Before the patrol; `systemSign` is the system's rule, not a number while nobody knows it. */
export const needsSignIn = ({ signType }: Signed, systemSign: number) =>
  signType === SignTypeText.签到 ||
  signType === SignTypeText.签到签离 ||
  (signType === SignTypeText.跟随系统 &&
    (systemSign === ESign.需要签到 || systemSign === ESign.需要签到签离));

const isFreeToSign = ({ signType }: Signed, systemSign: number) =>
  signType === SignTypeText.无需签到签离 ||
  (signType === SignTypeText.跟随系统 && systemSign === ESign.不需要签到);

/** Whether somebody else may soon have the task: nothing is done with it until that is decided. */
export const isInTransfer = ({ applicationStatus }: PatrolSubTask) =>
  applicationStatus === TaskTransferStatus.转办待审核;

/** Whether the user signs in for all tasks of the shop together before patrolling any. */
export const isGroupSignIn = (items: readonly PatrolSubTask[], systemSign: number) =>
  items.some((item) => !isInTransfer(item) && needsSignIn(item, systemSign)) &&
  items.some(({ taskStatus }) => taskStatus === TaskStatus.待开始);

/** Whether the patrol is made without going to the shop. */
export const isRemote = ({ taskSubType }: Pick<PatrolTask, 'taskSubType'>) =>
  taskSubType === CheckWayCNToEnEnum.食安线上稽核 || taskSubType === CheckWayCNToEnEnum.视频巡检;

/** The buttons of a card in their order. */
export const patrolActions = (task: PatrolTask, systemSign: number): PatrolAction[] => {
  const { status, hasSigned } = task;
  if (task.hasNeedReview) return [PatrolAction.去点评];
  if (isGroupSignIn(task.items ?? [], systemSign)) return [PatrolAction.签到];
  if (isRemote(task)) return [PatrolAction.撤回];
  if (status === TaskStatus.已完成 || status === TaskStatus.已提交) {
    return [PatrolAction.撤回, PatrolAction.查看报告];
  }
  if (status !== TaskStatus.待开始 && status !== TaskStatus.进行中) return [];
  const isRunning = status === TaskStatus.进行中;
  if (isFreeToSign(task, systemSign)) {
    return [isRunning && hasSigned ? PatrolAction.签离 : PatrolAction.签到, PatrolAction.巡店];
  }
  if (needsSignIn(task, systemSign)) return [isRunning ? PatrolAction.巡店 : PatrolAction.签到并巡店];
  return [];
};
