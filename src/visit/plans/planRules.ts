/*
 * Derives from a plan the line of text on its card and what the user may do with it. `isOwnOpen`
 * builds on `isOwn` and adds the conditions on state and origin.
 */
import { timeText } from '@/task/clock';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import type { PatrolPlan } from '../supervisorApi/plans';

const labels: Readonly<Record<string, string>> = {
  WAIT_START: '待开始',
  PROCESS: '进行中',
  FINISHED: '已结束',
  CANCELED: '已取消',
};

/**
 * Leaves the year out: "2026-05-01" becomes "05-01".
 */
const day = (date?: string) => timeText(date, 'MM-DD');

/** A plan's state and its days: "进行中 05-01 ~ 05-07". */
export const statusLine = ({ status = 'PROCESS', startDate, endDate }: PatrolPlan) =>
  `${labels[status] ?? ''} ${day(startDate)} ~ ${day(endDate)}`.trim();

/**
 * Also used alone by the list's checkbox, where finished and batch plans of the user count as
 * well.
 */
export const isOwn = ({ createUser }: PatrolPlan, userId?: ServiceId) => isSameId(createUser, userId);

/** Whether the user may still change and cancel a plan. */
export const isOwnOpen = (plan: PatrolPlan, userId?: ServiceId) =>
  (plan.status === 'WAIT_START' || plan.status === 'PROCESS') &&
  isOwn(plan, userId) &&
  plan.createType !== 'BATCH';
