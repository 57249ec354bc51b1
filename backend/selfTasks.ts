/*
 * Keeps the shops' self-check tasks in memory and applies the rules for submitting and withdrawing
 * them. Loading the module fills one shared list from the samples, so a restart discards all
 * changes. Callers first find a task, item or product through the user, which is where access is
 * limited to the user's shops; the functions that submit or withdraw take the task as given and do
 * not check that again. Whether something is submitted is stored, while its status is worked out
 * from the clock at each call.
 */
import dayjs from 'dayjs';
import { earlierTasks, type SampleItem, type SampleTask, selfTasks } from './samples/selfTasks';
import { shops } from './samples/shops';
import type { SampleUser } from './samples/users';
import { findById, Refusal } from './service';

/** An answer as the app sends it, its photos by their ids. */
export interface Answer {
  normalFlag: boolean | null;
  abnormalReasons: string[];
  otherReason?: string;
  images: string[];
  text: string;
}

export interface CheckItem extends SampleItem {
  taskWorksheetItemId: number;
  /**
   * The same in every task made from the same worksheet, such as "前厅开店检查/门头灯箱", whereas
   * taskWorksheetItemId is new in each task.
   */
  worksheetItemId: string;
  answer?: Answer;
}

export interface Product {
  taskItemId: number;
  worksheetItemId: string;
  categoryId: number;
  content: string;
  explain?: string;
  status?: string;
  expirationTimes: { instant: string; imageId?: string }[];
}

export interface Worksheet {
  worksheetId: number;
  name: string;
  worksheetType: 'SELF' | 'VALIDITY';
  supportOverdue: boolean;
  submitted: boolean;
  categories: { name: string; items: CheckItem[]; products: Product[] }[];
}

export interface SelfTask {
  id: number;
  shopId: string;
  taskName: string;
  taskFlag: SampleTask['taskFlag'];
  start: Date;
  end: Date;
  /** Until then it may still be submitted late. */
  end2: Date;
  submitted: boolean;
  /**
   * Set by submitTask alone. Sample history counts as submitted without it, and a withdrawal
   * leaves the old value, so read it together with submitted.
   */
  submitTime?: Date;
  submitUserName?: string;
  worksheets: Worksheet[];
}

export const closingTime = '22:00';

const tasks: SelfTask[] = [];
/**
 * One counter serves tasks, worksheets, categories, items and products, so no two of them share a
 * number. The first id given is 1001.
 */
let lastId = 1000;
const newId = () => ++lastId;

const lengths = { DAY: 1, WEEK: 7, MONTH: 30 };

export const addTask = (shopId: string, sample: SampleTask) => {
  // The shops' day ends at four in the morning.
  const { isLate, endedBefore = isLate ? 1 : 0 } = sample;
  // Counts from the calendar day on which the task is added: with endedBefore 0 it ends tomorrow
  // at 04:00, with 1 today at 04:00, with 4 three days ago.
  const end = dayjs()
    .startOf('day')
    .add(1 - endedBefore, 'day')
    .hour(4);
  // The first condition keeps current tasks open, since 0 is even too. For the history, 4 and 6
  // days ago give submitted tasks, 7 and 9 open ones.
  const submitted = endedBefore > 1 && endedBefore % 2 === 0;
  const task: SelfTask = {
    id: newId(),
    shopId,
    taskName: sample.taskName,
    taskFlag: sample.taskFlag,
    start: end.subtract(lengths[sample.taskFlag], 'day').toDate(),
    end: end.toDate(),
    end2: end.add(2, 'day').toDate(),
    submitted,
    worksheets: sample.worksheets.map(({ categories, supportOverdue = false, ...worksheet }) => ({
      ...worksheet,
      supportOverdue,
      worksheetId: newId(),
      submitted,
      categories: categories.map(({ name, items = [], products = [] }) => {
        // Taken once per category and repeated in its products, because the category itself
        // carries no id.
        const categoryId = newId();
        return {
          name,
          items: items.map((item) => ({
            ...item,
            taskWorksheetItemId: newId(),
            worksheetItemId: `${worksheet.name}/${item.content}`,
          })),
          products: products.map((product) => ({
            ...product,
            taskItemId: newId(),
            worksheetItemId: `${worksheet.name}/${product.content}`,
            categoryId,
            expirationTimes: [],
          })),
        };
      }),
    })),
  };
  tasks.push(task);
  return task;
};

for (const { shopId } of shops) for (const sample of selfTasks) addTask(shopId, sample);
// Only shop 1001 gets the 23 tasks of history.
for (const sample of earlierTasks) addTask('1001', sample);

/** The tasks of the shop that a user names, or of all the user's shops. */
export const tasksOf = (user: SampleUser, shopId = '') =>
  tasks.filter((task) => user.shopIds.includes(task.shopId) && (!shopId || task.shopId === String(shopId)));

/**
 * Searches just the user's own tasks, so a task of another shop is treated like an unknown id.
 */
export const findTask = (user: SampleUser, id: unknown) =>
  findById(tasksOf(user), id, '任务不存在或无权查看');

export type TaskStatus = 'IN_PROGRESS' | 'EXPIRED' | 'OVERDUE' | 'COMPLETED';

/**
 * A submitted task stays COMPLETED whatever the time. Otherwise EXPIRED covers the two days from
 * end to end2, when submitting is still possible, and OVERDUE means closed.
 */
export const statusOf = ({ submitted, end, end2 }: SelfTask): TaskStatus => {
  if (submitted) return 'COMPLETED';
  if (dayjs().isBefore(end)) return 'IN_PROGRESS';
  return dayjs().isBefore(end2) ? 'EXPIRED' : 'OVERDUE';
};

export const deadlineOf = (task: SelfTask, worksheet: Pick<Worksheet, 'supportOverdue'>) =>
  worksheet.supportOverdue ? task.end2 : task.end;

const needsOpen = (task: SelfTask) => {
  if (task.submitted) throw new Refusal('任务已提交');
  if (statusOf(task) === 'OVERDUE') throw new Refusal('任务已关闭');
};

const findWorksheet = (task: SelfTask, worksheetId: unknown) => {
  // Compared as text, so an id matches whether it arrives as a number or a string.
  const worksheet = task.worksheets.find((each) => String(each.worksheetId) === String(worksheetId));
  if (!worksheet) throw new Refusal('检查表不存在');
  return worksheet;
};

export const submitWorksheet = (task: SelfTask, worksheetId: unknown) => {
  needsOpen(task);
  const worksheet = findWorksheet(task, worksheetId);
  if (worksheet.submitted) throw new Refusal('检查表已提交');
  worksheet.submitted = true;
};

export const withdrawWorksheet = (task: SelfTask, worksheetId: unknown) => {
  const worksheet = findWorksheet(task, worksheetId);
  if (!worksheet.submitted) throw new Refusal('检查表未提交');
  if (dayjs().isAfter(deadlineOf(task, worksheet))) throw new Refusal('已过截止时间，不能撤回');
  worksheet.submitted = false;
  // A submitted task must not contain an open worksheet, so the task opens again too. Its other
  // worksheets stay submitted.
  task.submitted = false;
};

/** Expiry worksheets go with the task; the others have to be submitted before. */
export const submitTask = (task: SelfTask, { nickName }: SampleUser) => {
  needsOpen(task);
  const open = task.worksheets.filter(({ submitted }) => !submitted);
  // Checked before anything is changed, so a refusal leaves the task as it was. In the opening
  // task, kitchen and hall have to be submitted already, while the expiry worksheet may still be
  // open.
  if (open.some(({ worksheetType }) => worksheetType === 'SELF')) throw new Refusal('还有检查表未提交');
  for (const worksheet of open) worksheet.submitted = true;
  Object.assign(task, { submitted: true, submitTime: new Date(), submitUserName: nickName });
};

/** Opens a submitted task again, with all its worksheets. */
export const withdrawTask = (task: SelfTask) => {
  if (!task.submitted) throw new Refusal('任务已撤回，请刷新列表');
  task.submitted = false;
  for (const worksheet of task.worksheets) worksheet.submitted = false;
};

/**
 * Goes through all categories of the user's tasks until pick returns something. The result is the
 * stored object, not a copy, so the caller's changes go straight into the task. As ids are unique,
 * the first hit decides, and a closed worksheet or task is refused instead of searched past.
 */
const findIn = <Found>(
  user: SampleUser,
  pick: (category: Worksheet['categories'][number]) => Found | undefined,
) => {
  for (const task of tasksOf(user)) {
    for (const worksheet of task.worksheets) {
      for (const category of worksheet.categories) {
        const found = pick(category);
        if (!found) continue;
        if (worksheet.submitted) throw new Refusal('检查表已提交，不能修改');
        needsOpen(task);
        return found;
      }
    }
  }
  throw new Refusal('检查项不存在');
};

/** An item, or a product, that can still be changed. */
export const findOpenItem = (user: SampleUser, id: number) =>
  findIn(user, ({ items }) => items.find((item) => item.taskWorksheetItemId === id));
export const findOpenProduct = (user: SampleUser, id: unknown) =>
  findIn(user, ({ products }) => products.find((product) => String(product.taskItemId) === String(id)));

/**
 * At 15:20, an instant of 15:19 is PAST_DUE, 15:20 up to 21:59 is TODAY_PAST_DUE, and 22:00 or
 * later is VALID.
 */
export const expiryStatus = (instant: string) => {
  const [hour = 0, minute = 0] = closingTime.split(':').map(Number);
  // Dropping the seconds matters: otherwise 22:00:00 would lie before a closing time of 22:00:37
  // and count as expiring today.
  const closing = dayjs().hour(hour).minute(minute).startOf('minute');
  // The present moment counts as not yet expired.
  if (dayjs(instant).isBefore(dayjs(), 'minute')) return 'PAST_DUE';
  return dayjs(instant).isBefore(closing) ? 'TODAY_PAST_DUE' : 'VALID';
};
