/*
 * Holds in memory what is filled in for each task and turns it into the shapes that are sent out.
 * Self-checks are built when the module loads, while a patrol gets its detail on the first
 * findDetail call; both then share one map by task id. Callers change details and items in place,
 * so later reads see the changes, whereas views and figures settle open items without touching the
 * stored answers. worksheetsOf must have run before taskOfReview can resolve a review task id.
 */
import dayjs from 'dayjs';
import { findFile, recordOf } from '../files';
import { findPatrol, isSubmitted, type PatrolTask, patrolTasks, shopOf, submitterOf } from '../patrolTasks';
import type { PatrolStatus } from '../samples/patrols';
import { placeOf } from '../samples/places';
import { shops } from '../samples/shops';
import {
  patrolWorksheet,
  type StrategySampleItem,
  type StrategySampleWorksheet,
  type StrategySelfSample,
  strategySelfTasks,
} from '../samples/strategyWorksheets';
import type { SampleUser } from '../samples/users';
import { findById, Refusal } from '../service';
import { shopStaffOf } from '../staff';

/** What stands in the tasks of the task service: worksheets, answers, reviews and reports. */

/** As the app sends them; photos by their ids. */
type Answer = Record<string, unknown>;

export interface Item extends StrategySampleItem {
  id: number;
  baseTaskId: number;
  worksheetId: number;
  worksheetItemId: string;
  itemType: StrategySampleWorksheet['type'];
  answer?: Answer;
  review?: Answer;
  expiries: { expirationTime: string; imageId?: string }[];
}

export interface Worksheet {
  id: number;
  name: string;
  type: StrategySampleWorksheet['type'];
  supportOverdue: boolean;
  submitted: boolean;
  categories: { id: number; name: string; items: Item[] }[];
}

export interface Detail {
  taskId: number;
  worksheets: Worksheet[];
  summary?: string;
  reviewSummaries: { username: string; roleNames: string[]; summary: string }[];
  isReviewed: boolean;
  /** How the worksheets that were asked for last count open items. */
  notFilled?: NotFilled;
  exam: { confirm: boolean; remark?: string };
  /**
   * Newest entry first: note puts its entry at the front, and reportRowOf reverses a copy to list
   * them in order of time.
   */
  log: { operatorName: string; updateTime: Date; operateAction: string; remark?: string }[];
}

interface StrategySelfTask {
  taskId: number;
  taskName: string;
  shopId: string;
  start: Date;
  end: Date;
  submitted: boolean;
  submitTime?: Date;
  cycle: NonNullable<StrategySelfSample['cycle']>;
  /** How many worksheets are still to be chosen. */
  mustCount: number;
}

/**
 * Fixed lengths, so a month counts as 30 days whatever the calendar says; they only serve to
 * reckon the start back from the end.
 */
const cycleDays = { DAILY: 1, WEEKLY: 7, MONTHLY: 30, QUARTERLY: 90 };

export const strategyTasks: StrategySelfTask[] = [];
const details = new Map<number, Detail>();

/**
 * One counter serves tasks, worksheets, categories and items, so ids drawn from it differ from one
 * another; the first is 800001.
 */
let lastId = 800_000;
const newId = () => ++lastId;

/**
 * Builds an unanswered worksheet from a sample. Items get new ids each time, so building it again
 * would cut the link to whatever refers to the old ones. A patrol passes the id of its choice, by
 * which chosenWorksheets finds the worksheet again.
 */
const worksheetOf = (
  taskId: number,
  { categories, supportOverdue = false, ...sample }: StrategySampleWorksheet,
  id = newId(),
): Worksheet => ({
  ...sample,
  id,
  supportOverdue,
  submitted: false,
  categories: categories.map(({ name, items }) => ({
    id: newId(),
    name,
    items: items.map((item) => ({
      ...item,
      id: newId(),
      baseTaskId: taskId,
      worksheetId: id,
      worksheetItemId: `${sample.name}/${item.worksheetItemContent}`,
      itemType: sample.type,
      expiries: [],
    })),
  })),
});

const newDetail = (taskId: number, worksheets: Worksheet[]) => {
  const detail: Detail = {
    taskId,
    worksheets,
    reviewSummaries: [],
    isReviewed: false,
    exam: { confirm: false },
    log: [],
  };
  details.set(taskId, detail);
  return detail;
};

/** Gives a shop a self-check. Of the samples the id is the shop's with the place behind it. */
export const addStrategyTask = (shopId: string, sample: StrategySelfSample, taskId = newId()) => {
  const { cycle = 'DAILY', mustCount = 0, isDone = false } = sample;
  // The end is 4 o'clock on the next day, or on the day before for a late sample. Made on 10 May,
  // a daily task runs from 10 May 04:00 to 11 May 04:00, and a late one from 8 May 04:00 to 9 May
  // 04:00.
  const end = dayjs()
    .startOf('day')
    .add(sample.isLate ? -1 : 1, 'day')
    .hour(4);
  const task: StrategySelfTask = {
    taskId,
    taskName: sample.taskName,
    shopId,
    start: end.subtract(cycleDays[cycle], 'day').toDate(),
    end: end.toDate(),
    submitted: isDone,
    submitTime: isDone ? new Date() : undefined,
    cycle,
    mustCount,
  };
  strategyTasks.push(task);
  const detail = newDetail(
    taskId,
    sample.worksheets.map((worksheet) => worksheetOf(taskId, worksheet)),
  );
  for (const worksheet of detail.worksheets) worksheet.submitted = isDone;
  if (task.submitTime) {
    const operatorName = shopStaffOf(shopId)?.nickName ?? '';
    detail.log.push({ operatorName, updateTime: task.submitTime, operateAction: 'SUBMITTED' });
  }
  return task;
};

// Ids are joined from the shop id and the position, so they are the same after each start: shop
// 1001 gets 10011 for its first sample. The ids of worksheets and items still come from the
// counter.
for (const { shopId } of shops)
  for (const [position, sample] of strategySelfTasks.entries())
    addStrategyTask(shopId, sample, Number(`${shopId}${position + 1}`));

/**
 * Gives the stored items themselves, not copies, in the order of worksheets and categories;
 * sendReport relies on this when it writes settled answers back.
 */
export const allItems = ({ worksheets }: Pick<Detail, 'worksheets'>) =>
  worksheets.flatMap(({ categories }) => categories.flatMap(({ items }) => items));

const scoreOf = ({ snap }: Item) => Number((snap as { scoreMax?: number } | undefined)?.scoreMax ?? 0);

const passed = (item: Item): Answer => ({ hasApply: true, itemJudge: true, itemScore: scoreOf(item) });

/** The worksheets that a patrol has now; those that it had before keep their answers. */
const chosenWorksheets = ({ taskId, worksheets }: PatrolTask, earlier: Worksheet[] = []) =>
  worksheets
    .filter(({ isChosen }) => isChosen)
    .map(
      ({ id, name }) =>
        earlier.find((worksheet) => worksheet.id === id) ?? worksheetOf(taskId, patrolWorksheet(name), id),
    );

/** What stands in a task; a patrol's worksheets are made when it is first opened. */
export const findDetail = (taskId: unknown): Detail => {
  // The map's keys are numbers, so an id that arrives as a string is converted first. Self-checks
  // are found here, since addStrategyTask has stored them; the rest goes on as a patrol.
  const known = details.get(Number(taskId));
  if (known) return known;
  const task = findPatrol(taskId);
  const detail = newDetail(task.taskId, chosenWorksheets(task));
  if (isSubmitted(task) || task.hasNeedReview) {
    // Sample answers for a patrol that is submitted or awaits review when first opened. Indexes 1,
    // 5, 9 and so on fail, so of six items two fail and four pass. Later calls return from the
    // map, so this happens once, and withdrawReport has to open the detail before it changes the
    // status.
    for (const [index, item] of allItems(detail).entries())
      item.answer =
        index % 4 === 1
          ? {
              hasApply: true,
              itemJudge: false,
              itemScore: 0,
              itemReason: ['未执行'],
              itemRemark: '现场无人负责',
              issueAtOnceRemark: '已当场处理',
            }
          : passed(item);
    detail.summary = '整体良好，个别问题已要求整改';
    detail.log.push({
      operatorName: submitterOf(task) ?? '',
      updateTime: task.submitTime ?? task.beginTime,
      operateAction: 'SUBMITTED',
    });
  }
  return detail;
};

/** Gives a patrol that was opened before the choice the worksheets that were chosen. */
export const renewWorksheets = (taskId: unknown) => {
  const detail = findDetail(taskId);
  // Worksheets chosen before are taken over with their item ids and answers. One that is no longer
  // chosen drops out, and choosing it again later starts it empty.
  detail.worksheets = chosenWorksheets(findPatrol(taskId), detail.worksheets);
};

export const statusOf = (task: StrategySelfTask) => {
  if (task.submitted) return 'COMPLETED';
  return dayjs().isBefore(task.end) ? 'RUNNING' : 'EXPIRED_RUNNING';
};

/** Adds a step to the history of a task. */
export const note = (taskId: unknown, { nickName }: SampleUser, operateAction: string) =>
  findDetail(taskId).log.unshift({ operatorName: nickName, updateTime: new Date(), operateAction });

/** Whose signature a patrol still needs. */
const reportStatuses: Partial<Record<PatrolStatus, string>> = {
  AUDITING: 'WAITING_CONFIRM',
  COMPLETED: 'CONFIRMED',
  CANCELED: 'CANCELED',
};

export const infoOf = (taskId: unknown) => {
  const detail = findDetail(taskId);
  const common = { taskId: detail.taskId, summary: detail.summary };
  const self = strategyTasks.find((task) => task.taskId === detail.taskId);
  if (self) {
    return {
      ...common,
      ...shopOf(self),
      shopPhone: placeOf(self.shopId)?.phone,
      taskName: self.taskName,
      taskStatus: statusOf(self),
      taskSubType: 'SELF',
      reportStatus: self.submitted ? 'CONFIRMED' : 'WAITING_SUBMIT',
      reviewStatus: 'NO_NEEDED_REVIEWS',
      taskStartTime: self.start,
      taskEndTime: self.end,
    };
  }
  const task = findPatrol(taskId);
  const needsReview = task.hasNeedReview ? 'NOT_REVIEWED' : 'NO_NEEDED_REVIEWS';
  return {
    ...common,
    ...shopOf(task),
    shopPhone: placeOf(task.shopId)?.phone,
    taskName: task.taskName,
    taskStatus: task.taskStatus,
    taskSubType: task.taskSubType,
    reportStatus: reportStatuses[task.taskStatus] ?? 'WAITING_SUBMIT',
    reviewStatus: detail.isReviewed ? 'REVIEWED' : needsReview,
    taskStartTime: task.beginTime,
    taskEndTime: task.expiredTime,
    signType: task.signType,
    leaveTime: task.signedOut?.time,
    alarmLevel: task.alarmLevel,
    diagnosticId: task.diagnosisId,
    diagnosticScore: task.diagnosticWeightScore,
    diagnosticWeightScore: task.diagnosticWeightScore,
  };
};

export type NotFilled = 'SET_FULL_SCORE' | 'SET_NOT_APPLY';

export const settled = (item: Item, verdict: Answer | undefined, notFilled?: NotFilled) => {
  // Without a rule nothing is settled, and a verdict already given stands, be it pass, fail or not
  // applicable.
  if (!notFilled || typeof verdict?.itemJudge === 'boolean' || verdict?.hasApply === false) return verdict;
  // With a top score of 5, SET_FULL_SCORE turns an open item into a pass with 5 points;
  // SET_NOT_APPLY takes it out of the figures altogether.
  return notFilled === 'SET_FULL_SCORE' ? passed(item) : { hasApply: false };
};

/** What a reviewer has said of an item; what they left open is settled as they wish, if it is to be reviewed at all. */
export const settledReview = (item: Item, notFilled?: NotFilled) =>
  (item.reviewItemSnap as { type?: string } | undefined)?.type === 'NO_REVIEWS_NEEDED'
    ? item.review
    : settled(item, item.review, notFilled);

const filesOf = (ids: unknown, origin: string) =>
  (Array.isArray(ids) ? ids : []).flatMap((id) => {
    const file = findFile(String(id));
    return file ? recordOf(file, origin) : [];
  });

const expiryStatus = (time: string) => {
  // Compared by the minute: at 10:30:40 a time of 10:30 is still TODAY_PAST_DUE, while 10:29 is
  // PAST_DUE. A missing time is past due too.
  if (!time || dayjs(time).isBefore(dayjs(), 'minute')) return 'PAST_DUE';
  return dayjs(time).isSame(dayjs(), 'day') ? 'TODAY_PAST_DUE' : 'VALID';
};

/** The review tasks of worksheets that wait for a reviewer, by their ids. */
const reviewTasks = new Map<number, Detail>();

const reviewTaskOf = (detail: Detail, { id }: Worksheet) => {
  // The id follows from the worksheet's, so viewing again yields the same one and the map gets no
  // second entry: worksheet 42 gives 1000042.
  const reviewTaskId = id + 1_000_000;
  reviewTasks.set(reviewTaskId, detail);
  return reviewTaskId;
};

export const taskOfReview = (reviewTaskId: unknown) => {
  // Knows just the ids that worksheetsOf has handed out since the start; others are refused.
  const detail = reviewTasks.get(Number(reviewTaskId));
  if (!detail) throw new Refusal('点评任务不存在');
  return detail;
};

interface View {
  origin: string;
  /**
   * With this flag the reviewer's verdicts are shown with open ones settled; with hasReviewReport
   * alone they are shown just as given, and with neither no result is sent.
   */
  hasReview: boolean;
  hasReviewReport: boolean;
  notFilled?: NotFilled;
}

/**
 * The stored answer comes first so that the fields after it win: its photo ids are replaced by
 * file records. With no expiries the spread is of 0, which adds nothing.
 */
const answerOf = ({ baseTaskId, id, expiries }: Item, answer: Answer | undefined, origin: string) => ({
  ...answer,
  ...(expiries.length && { validityStatus: 'FILLED' }),
  taskId: baseTaskId,
  taskItemId: id,
  itemImages: filesOf(answer?.itemImages, origin),
  issueAtOnceImages: filesOf(answer?.issueAtOnceImageIds, origin),
});

const itemOf = (item: Item, reviewTaskId: number | undefined, { origin, notFilled, ...view }: View) => {
  const { answer: given, review, expiries, snap, hasSample, ...rest } = item;
  // Outside a review, open items of a patrol are shown as the rule in the view would settle them.
  // In a review the rule goes to the reviewer's verdicts instead, and the inspector's answers
  // appear as given.
  const answer = item.itemType === 'PATROL' && !view.hasReview ? settled(item, given, notFilled) : given;
  const reviewed = view.hasReview ? settledReview(item, notFilled) : review;
  const picture = { url: `${origin}/samples/fryer.svg`, snapshotUrl: `${origin}/samples/fryer.svg` };
  return {
    ...rest,
    worksheetItemSnap: snap && JSON.stringify(snap),
    simpleImages: hasSample ? [picture] : [],
    data: answer || expiries.length ? answerOf(item, answer, origin) : undefined,
    reviewTaskId,
    result:
      reviewed && (view.hasReview || view.hasReviewReport)
        ? [{ ...reviewed, taskType: 'REVIEW', taskId: reviewTaskId }]
        : [],
    validityDetails: expiries.map(({ expirationTime, imageId }) => {
      const image = filesOf([imageId], origin)[0];
      return { expirationTime, status: expiryStatus(expirationTime), imageId, imageUrl: image?.url, image };
    }),
  };
};

export const worksheetsOf = (detail: Detail, view: View) => {
  const task = patrolTasks.find(({ taskId }) => taskId === detail.taskId);
  return detail.worksheets.map((worksheet) => {
    const reviewTaskId = task?.hasNeedReview ? reviewTaskOf(detail, worksheet) : undefined;
    return {
      id: worksheet.id,
      name: worksheet.name,
      type: worksheet.type,
      supportOverdue: worksheet.supportOverdue,
      selfStatus:
        worksheet.type === 'PATROL' ? undefined : worksheet.submitted ? 'SUBMITTED' : 'UN_SUBMITTED',
      reviewTaskId,
      reviewExpiredTime: reviewTaskId && task?.expiredTime,
      data: worksheet.categories.map(({ id, name, items }) => ({
        id,
        name,
        data: items.map((item) => itemOf(item, reviewTaskId, view)),
      })),
    };
  });
};

/** Of what was judged: a photo alone, or the reason why a product has no date, neither passes nor fails. */
const figuresOf = (all: Item[], notFilled?: NotFilled) => {
  const items = all.map((item) => ({ ...item, answer: settled(item, item.answer, notFilled) }));
  const counted = items.filter(
    ({ answer }) => typeof answer?.itemJudge === 'boolean' && answer.hasApply !== false,
  );
  // If of two judged items worth 5 each one passes with 5 and one fails with 0, this gives 2
  // items, 1 qualified, a score of 5 and a total of 10.
  return {
    itemCount: counted.length,
    qualifiedItemCount: counted.filter(({ answer }) => answer?.itemJudge === true).length,
    score: counted.reduce((sum, { answer }) => sum + Number(answer?.itemScore ?? 0), 0),
    totalScore: counted.reduce((sum, item) => sum + scoreOf(item), 0),
  };
};

export const statisticsOf = (detail: Detail) => {
  const all = figuresOf(allItems(detail), detail.notFilled);
  // The percentage is 50 for a score of 5 out of 10, and 0 when nothing counted has a top score,
  // which avoids dividing by zero.
  return {
    ...all,
    percentScore: all.totalScore ? (all.score / all.totalScore) * 100 : 0,
    categoryStatistics: detail.worksheets.flatMap(({ categories }) =>
      categories.map(({ id, name, items }) => ({ id, name, ...figuresOf(items, detail.notFilled) })),
    ),
  };
};

export const findItem = (detail: Detail, id: unknown) => findById(allItems(detail), id, '检查项不存在');
