import type { SampleUser } from '../samples/users';
import { Refusal } from '../service';
import { isShopStaff } from '../staff';
import { findDetail, findItem, statusOf, strategyTasks } from './details';

/** What shop staff does with the self-checks of the task service. */

/** A self-check that the user may change: one of a shop where they work. */
const findSelfTask = (user: SampleUser, taskId: unknown) => {
  const task = strategyTasks.find((each) => String(each.taskId) === String(taskId));
  if (!task || !user.shopIds.includes(task.shopId)) throw new Refusal('任务不存在或无权查看');
  if (!isShopStaff(user)) throw new Refusal('自检由门店员工完成，不能修改');
  return task;
};

/** An item of a self-check that can still be changed. */
export const findOpenItem = (user: SampleUser, taskId: unknown, id: unknown) => {
  const task = findSelfTask(user, taskId);
  const detail = findDetail(taskId);
  const item = findItem(detail, id);
  const worksheet = detail.worksheets.find((each) => each.id === item.worksheetId);
  if (task.submitted || worksheet?.submitted) throw new Refusal('检查表已提交，不能修改');
  return item;
};

export const changeWorksheet = (user: SampleUser, taskId: unknown, id: unknown, submitted: boolean) => {
  const task = findSelfTask(user, taskId);
  const worksheet = findDetail(taskId).worksheets.find((each) => String(each.id) === String(id));
  if (!worksheet) throw new Refusal('检查表不存在');
  if (worksheet.submitted === submitted) throw new Refusal(submitted ? '检查表已提交' : '检查表未提交');
  worksheet.submitted = submitted;
  if (!submitted) task.submitted = false;
};

export const submitSelfTask = (user: SampleUser, taskId: unknown) => {
  const task = findSelfTask(user, taskId);
  if (task.submitted) throw new Refusal('任务已提交');
  if (findDetail(taskId).worksheets.some(({ submitted }) => !submitted))
    throw new Refusal('还有检查表未提交');
  task.submitted = true;
  task.submitTime = new Date();
};

/** Opens a submitted self-check again; false for a task that is none of this service. */
export const withdrawSelfTask = (user: SampleUser, taskId: unknown) => {
  if (!strategyTasks.some((each) => String(each.taskId) === String(taskId))) return false;
  const task = findSelfTask(user, taskId);
  if (!task.submitted) throw new Refusal('任务已撤回，请刷新列表');
  task.submitted = false;
  for (const worksheet of findDetail(taskId).worksheets) worksheet.submitted = false;
  return true;
};

/** A shop's self-checks as its lists show them. */
export const selfRows = (user: SampleUser, shopId: string) =>
  strategyTasks
    .filter((task) => task.shopId === shopId && user.shopIds.includes(shopId))
    .map((task) => {
      const { worksheets } = findDetail(task.taskId);
      return {
        id: task.taskId,
        taskCycleType: task.cycle,
        taskName: task.taskName,
        status: statusOf(task),
        mustCount: task.mustCount,
        hasNeedReview: false,
        worksheetCount: worksheets.length,
        finishWorksheetCount: worksheets.filter(({ submitted }) => submitted).length,
        noFinishWorksheetCount: worksheets.filter(({ submitted }) => !submitted).length,
        beginTime: task.start,
        expiredTime: task.end,
        submitTime: task.submitTime,
        worksheetList: worksheets.map(({ id, name, submitted }) => ({
          id,
          worksheetId: id,
          worksheetName: name,
          isSubmit: submitted,
        })),
      };
    });

/** Those that the shop still has to do. */
export const openSelfRows = (user: SampleUser, shopId: string) =>
  selfRows(user, shopId).filter(({ status }) => status !== 'COMPLETED');

/** The worksheets of a self-check among which the shop chooses; nothing for a patrol. */
export const selfChoice = (taskId: unknown) => {
  const task = strategyTasks.find((each) => String(each.taskId) === String(taskId));
  if (!task) return undefined;
  const isFree = task.mustCount > 0;
  return findDetail(taskId).worksheets.map(({ id, name }) => ({ id, name, isFree }));
};

/** Whoever comes second finds the choice that was made. */
export const chooseSelfWorksheets = (user: SampleUser, taskId: unknown, ids: unknown[]) => {
  const task = findSelfTask(user, taskId);
  if (!task.mustCount) return;
  const detail = findDetail(taskId);
  const chosen = detail.worksheets.filter(({ id }) => ids.map(String).includes(String(id)));
  if (chosen.length !== task.mustCount) throw new Refusal(`请选择${task.mustCount}个检查表`);
  detail.worksheets = chosen;
  task.mustCount = 0;
};
