/*
 * Keeps disinfection tasks in memory and takes them from NEW through WAIT and RUNNING to COMPLETE.
 * Assigning, signing in and submitting change the task object in place and add entries to its
 * history. Of these steps only assigning checks the status itself; for the others that check lives
 * in findWork, which also tests the user's company. Lookups search just the tasks that the user
 * may see, so a foreign id is refused with the same words as an unknown one.
 */
import dayjs from 'dayjs';
import { companies } from '../samples/disinfectionCompanies';
import type { SampleItem, SampleSheet } from '../samples/disinfectionSheets';
import type { SampleTask } from '../samples/disinfectionTasks';
import type { SampleUser } from '../samples/users';
import { findById, Refusal } from '../service';

/** One entry of a task's history; images are ids of files, or paths on this server. */
export interface Process {
  id: number;
  operateAction: string;
  operatorName: string;
  createTime: string;
  images: string[];
  remark?: object;
}

/** What the app says of an item; it sends the whole of it each time. */
export interface ItemAnswer {
  hasApply?: boolean;
  qualified?: boolean | null;
  itemScore?: number | null;
  selectedNonconformityReasons?: string[];
  otherReason?: string;
  itemRemark?: string;
  treatmentScheme?: string;
  itemImages?: string[];
}

export interface Item extends SampleItem {
  id: number;
  /**
   * Absent while nothing has been said of the item; submit fills the gaps.
   */
  answer?: ItemAnswer;
}

export interface Sheet extends Omit<SampleSheet, 'categories'> {
  id: number;
  categories: (Omit<SampleSheet['categories'][number], 'items'> & { items: Item[] })[];
}

export type Handling = 'SET_FULL_SCORE' | 'SET_NOT_APPLY';

export interface ExigencyRequest {
  positiveSituations: string[];
  otherPositiveSituation: boolean;
  positiveSituationExplain?: string;
  positiveSituationImageIds?: string[];
}

export interface Task {
  id: number;
  shopId: string;
  type: SampleTask['type'];
  status: SampleTask['status'];
  creator: { name: string; phone?: string };
  createTime: string;
  /**
   * Set on assignment if still empty; signing in compares with the end of this day.
   */
  arriveTime?: string;
  companyId?: number;
  hasNoStaff?: boolean;
  /**
   * Takes the right to work from the company, though the task stays in its list.
   */
  isForeign?: boolean;
  isPositive?: boolean;
  sheets: Sheet[];
  processes: Process[];
  request?: ExigencyRequest;
  report?: { summary: string; time: string };
}

export const tasks: Task[] = [];

/**
 * One counter serves sheets, items and history entries, so their ids do not collide; the first one
 * given out is 7001.
 */
let lastId = 7000;
export const newId = () => ++lastId;

/**
 * Copies the categories and items besides giving them ids, because answers are later written onto
 * the items and would otherwise land in the shared samples.
 */
export const sheetOf = ({ categories, ...sheet }: SampleSheet): Sheet => ({
  ...sheet,
  id: newId(),
  categories: categories.map(({ items, ...category }) => ({
    ...category,
    items: items.map((item) => ({ ...item, id: newId() })),
  })),
});

interface Entry {
  time?: string;
  remark?: object;
  images?: string[];
}

/**
 * Appends to the history, so entries stand in the order of the calls, not sorted by time. Without
 * an entry the time is now and there are no images.
 */
export const record = (
  task: Task,
  operateAction: string,
  operatorName: string,
  { time = new Date().toISOString(), remark, images = [] }: Entry = {},
) => {
  task.processes.push({ id: newId(), operateAction, operatorName, createTime: time, images, remark });
};

/**
 * Undefined for a user on no company's staff, which the functions below take to mean someone from
 * the shops.
 */
export const companyOf = (user: SampleUser) => companies.find(({ staffIds }) => staffIds.includes(user.id));

export const findCompany = (id: unknown) => findById(companies, id, '消杀公司不存在');

/** The tasks that a user may see: of the company that the user works for, else of the user's shops. */
export const tasksOf = (user: SampleUser) => {
  // Looked up once, before the filter, since it is the same for every task.
  const company = companyOf(user);
  return tasks.filter((task) =>
    company ? task.companyId === company.id : user.shopIds.includes(task.shopId),
  );
};

export const findTask = (user: SampleUser, id: unknown) =>
  findById(tasksOf(user), id, '任务不存在或无权查看');

/** Whether the user belongs to the company that does the work. */
export const mayWork = (user: SampleUser, { companyId, isForeign }: Task) =>
  companyId !== undefined && companyOf(user)?.id === companyId && !isForeign;

/** The same task, for a change that only its company may make while it stands like this. */
export const findWork = (user: SampleUser, id: unknown, ...states: Task['status'][]) => {
  // Refuses in three steps: not visible, not this company's work, then not in one of the given
  // states. With no states given, every task is refused.
  const task = findTask(user, id);
  if (!mayWork(user, task)) throw new Refusal('无权操作该任务');
  if (!states.includes(task.status)) throw new Refusal('任务状态已变更，请刷新后重试');
  return task;
};

export const isStructural = ({ type }: Pick<Task, 'type'>) =>
  type === 'FIRST_STRUCTURE' || type === 'SECOND_STRUCTURE';

/**
 * Works once per task, as the status leaves NEW here. The check comes before any change, so a
 * refused call leaves the task as it was.
 */
export const assign = (task: Task, companyId: number, operatorName: string, entry?: Entry) => {
  if (task.status !== 'NEW') throw new Refusal('任务已分配，请刷新后重试');
  task.companyId = companyId;
  task.status = 'WAIT';
  // An arrival time that was already asked for stays. Otherwise it is one day after the entry's
  // time, or after now without one: assigned Monday 10:00, due Tuesday 10:00.
  task.arriveTime ??= dayjs(entry?.time).add(1, 'day').toISOString();
  record(task, 'ASSIGN_COMPANY', operatorName, { remark: { isOverdue: false }, ...entry });
};

/**
 * Does not look at the current status, so the caller has to make sure that the task is waiting.
 */
export const signIn = (task: Task, operatorName: string, entry: Entry = {}) => {
  // Only the day counts: with arrival due Tuesday 10:00, signing in on Tuesday at 23:00 is in
  // time, on Wednesday at 00:05 overdue.
  const remark = { isOverdue: dayjs(entry.time).isAfter(dayjs(task.arriveTime).endOf('day')) };
  const manager = managerOf(task);
  // Structural work has the manager sign too, ahead of the worker and with the same time and
  // remark; without a known manager this entry is left out.
  if (isStructural(task) && manager) record(task, 'MANAGER_SIGN', manager.name, { ...entry, remark });
  record(task, 'DISINFECTION_SIGN', operatorName, { ...entry, remark });
  task.status = 'RUNNING';
};

/**
 * Undefined when the task is marked as having no staff or its company is not found; callers must
 * allow for that.
 */
export const managerOf = ({ companyId, hasNoStaff }: Task) => {
  const company = hasNoStaff ? undefined : companies.find(({ id }) => id === companyId);
  return company && { name: company.managerName, phone: company.managerPhone };
};

/** What is said of an item; one that was left open counts as asked for. */
export const settled = ({ answer, scoreMax }: Item, handling: Handling): ItemAnswer => {
  // Any answer object wins, even an empty one; the handling touches only items without one. With a
  // scoreMax of 5, SET_FULL_SCORE gives such an item 5 points.
  if (answer) return answer;
  return handling === 'SET_FULL_SCORE' ? { qualified: true, itemScore: scoreMax } : { hasApply: false };
};

/**
 * The default time is taken once, so both history entries and the report carry the same moment.
 * Signing out is recorded before submitting, each with its own image.
 */
export const submit = (
  task: Task,
  operatorName: string,
  { summary, handling }: { summary: string; handling: Handling },
  {
    signOut,
    signature,
    time = new Date().toISOString(),
  }: { signOut: string; signature: string; time?: string },
) => {
  record(task, 'DISINFECTION_SIGN_OUT', operatorName, { time, images: [signOut] });
  record(task, 'SUBMIT_TASK', operatorName, { time, images: [signature] });
  // Fills every open item before the task is marked complete, so a completed task has an answer on
  // each.
  for (const { categories } of task.sheets)
    for (const { items } of categories) for (const item of items) item.answer = settled(item, handling);
  task.report = { summary, time };
  task.status = 'COMPLETE';
};

/**
 * Compares ids as text, so 7012 and '7012' both match. The sheet is sought by its worksheetId, not
 * by the id that sheetOf gave it, and the item only within that sheet.
 */
export const findItem = (task: Task, worksheetId: unknown, itemId: unknown) => {
  const sheet = task.sheets.find((each) => String(each.worksheetId) === String(worksheetId));
  const category = sheet?.categories.find(({ items }) =>
    items.some(({ id }) => String(id) === String(itemId)),
  );
  const item = category?.items.find(({ id }) => String(id) === String(itemId));
  if (!sheet || !category || !item) throw new Refusal('检查项不存在');
  return { sheet, category, item };
};
