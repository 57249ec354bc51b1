/** How the lists of both services tell the app of patrols. */
import { groupBy } from 'es-toolkit';
import { isOpen, type PatrolTask, shopOf } from './patrolTasks';
import type { PatrolStatus } from './samples/patrols';
import { placeOf, shopTypeOf } from './samples/places';
import * as patrolTransfers from './transfers/patrolTransfers';
import * as strategyTransfers from './transfers/strategyTransfers';

const oldStatuses: Record<PatrolStatus, string> = {
  WAITING_CONFIRM_ARRIVE: 'NOT_READY',
  WAITING_START: 'NOT_READY',
  RUNNING: 'PROCESS',
  AUDITING: 'COMPLETED',
  TRANSFER_AUDIT: 'CREATED',
  COMPLETED: 'COMPLETED',
  CANCELED: 'CANCELED',
  AUDIT_EXPIRED: 'EXPIRED',
  EXPIRED: 'EXPIRED',
  EXPIRED_RUNNING: 'PROCESS',
};

/** A state in the main service's words. */
export const oldStatusOf = ({ taskStatus }: PatrolTask) => oldStatuses[taskStatus];

const isInTransfer = (task: PatrolTask) =>
  !!(patrolTransfers.undecidedOf(task) ?? strategyTransfers.undecidedOf(task));

/** A state in the task service's words. */
export const statusOf = (task: PatrolTask): PatrolStatus =>
  isInTransfer(task) ? 'TRANSFER_AUDIT' : task.taskStatus;

const addressOf = ({ shopId }: PatrolTask) => {
  const place = placeOf(shopId);
  return {
    shopType: shopTypeOf(shopId),
    shopAddress: place?.address,
    shopPhone: place?.phone,
  };
};

const subTaskOf = (task: PatrolTask) => ({
  id: task.taskId,
  taskName: task.taskName,
  taskStatus: statusOf(task),
  applicationStatus: isInTransfer(task) ? 'CREATED' : 'NONE',
  hasTransfer: !!task.hasTransfer,
  supportChooseTransfer: !!task.supportChooseTransfer,
  taskSubType: task.taskSubType,
  mustCount: task.mustCount,
  hasNeedReview: !!task.hasNeedReview,
  signType: task.signType,
});

const rowOf = (task: PatrolTask, items: PatrolTask[] = []) => ({
  id: task.taskId,
  taskId: task.taskId,
  appStatisticTaskType: 'PATROL_TASK',
  ...shopOf(task),
  ...addressOf(task),
  status: statusOf(task),
  signType: task.signType,
  hasSigned: !!task.signedIn,
  hasLeaved: !!task.signedOut,
  hasNeedReview: !!task.hasNeedReview,
  mustCount: task.mustCount,
  beginTime: task.beginTime,
  expiredTime: task.expiredTime,
  taskType: task.hasNeedReview ? 'REVIEW' : 'PATROL',
  taskName: task.taskName,
  taskSubType: task.taskSubType,
  alarmLevel: task.alarmLevel,
  diagnosticWeightScore: task.diagnosticWeightScore,
  items: items.map(subTaskOf),
});

/**
 * The tasks of the task service's lists; those of one group are one, which is over when all of them are. One that is
 * being handed over stands for the others only when none of them can be carried out.
 */
export const patrolRows = (tasks: PatrolTask[]) =>
  Object.values(
    groupBy(tasks, ({ group, taskId, shopId }) => (group ? `${shopId} ${group}` : taskId)),
  ).flatMap((items) => {
    const open = items.filter(isOpen);
    const first = open.find((task) => !isInTransfer(task)) ?? open[0] ?? items[0];
    return first ? rowOf(first, items.length > 1 ? items : []) : [];
  });

/** The main service's lists show all tasks of a shop together. */
export const oldPatrolRows = (tasks: PatrolTask[]) =>
  Object.values(groupBy(tasks, ({ shopId }) => shopId)).flatMap((ofShop) => {
    const [first] = ofShop;
    if (!first) return [];
    return {
      appStatisticTaskType: first.taskSubType.startsWith('FOOD_SAFETY') ? 'FOOD_SAFETY_TASK' : 'PATROL_TASK',
      taskDate: first.beginTime,
      ...shopOf(first),
      ...addressOf(first),
      startTime: first.beginTime,
      expiredTime: first.expiredTime,
      items: ofShop.map((task) => ({
        id: task.taskId,
        taskName: task.taskName,
        taskType: task.taskSubType === 'DIAGNOSTIC' ? 'DIAGNOSTIC' : 'NORMAL',
        displayStatus: isInTransfer(task) ? 'CREATED' : oldStatusOf(task),
        mustCheck: !task.hasTransfer,
        alarmLevel: task.alarmLevel,
        hasNeedReview: !!task.hasNeedReview,
        hasNeedSecondReview: false,
        hasSigned: !!task.signedIn,
        signType: task.signType,
        selectionCompleted: task.mustCount === 0,
        selectorNumber: task.mustCount,
        start: task.beginTime,
        end: task.expiredTime,
      })),
    };
  });
