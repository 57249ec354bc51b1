import { isOpen, type PatrolTask, patrolTasks, shopOf, submitterOf } from './patrolTasks';
import type { SampleUser } from './samples/users';

/** The patrols that wait for a user, as the lists of both services have them. */

const isFoodSafety = ({ taskSubType }: PatrolTask) => taskSubType.startsWith('FOOD_SAFETY');

export const patrolsOf = (user: SampleUser) =>
  patrolTasks.filter(({ inspectorId }) => inspectorId === user.id);

export const openPatrols = (user: SampleUser) => {
  const open = patrolsOf(user).filter(isOpen);
  const toReview = open.filter(({ hasNeedReview }) => hasNeedReview);
  const own = open.filter(({ hasNeedReview }) => !hasNeedReview);
  return {
    toReview,
    patrols: own.filter((task) => !isFoodSafety(task)),
    audits: own.filter(isFoodSafety),
  };
};

/** The coachings after a food-safety audit that the user has to do. */
export const openCoachings = (user: SampleUser) =>
  patrolsOf(user).filter((task) => task.taskSubType === 'FOOD_SAFETY_ARRIVE_SHOP' && isOpen(task));

/** A report that waits for a review, in the task service's lists. */
export const reviewRow = (task: PatrolTask) => ({
  taskId: task.taskId,
  hasNeedReview: true,
  ...shopOf(task),
  taskName: task.taskName,
  submitUserName: submitterOf(task),
  submitTime: task.beginTime,
  expiredTime: task.expiredTime,
  sheetListNames: task.worksheets.map(({ name }) => name),
});

export const groupsOf = <Row>(rows: Row[]) => rows.map((row) => ({ taskResponse: [row] }));

/** Patrols are never asked for page by page: all of them come in one group. */
export const oneGroup = <Row>(rows: Row[]) => (rows.length ? [{ taskResponse: rows }] : []);
