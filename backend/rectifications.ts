import dayjs from 'dayjs';
import { remove } from 'es-toolkit';
import { type RectificationSample, rectifications as samples } from './samples/rectifications';
import { shops } from './samples/shops';
import { type SampleUser, users } from './samples/users';
import { findById, Refusal } from './service';
import { isBrandStaff, isShopStaff, userOf } from './staff';

/** What checks have found wanting in shops, as the main and the task service tell of it alike. */

interface Words {
  remark?: string;
  /** Ids of files, or paths on this server. */
  images: string[];
}

interface Step extends Words {
  operateAction: 'CREATED' | 'FEED_BACK' | 'REJECTED' | 'AUDITED' | 'CANCELED' | 'REVOCATION_ISSUE';
  operatorName: string;
  createTime: string;
}

/** One person's study for an issue. */
interface Study {
  id: number;
  userId: number;
  nickname: string;
  project: string;
  status: string;
}

export interface Rectification extends RectificationSample {
  id: number;
  /** The patrol whose report raised it, and the item that failed there. */
  taskId?: number;
  itemId?: number;
  shopId: string;
  worksheetName: string;
  categoryName: string;
  /** Ids of files, or paths on this server. */
  photos: string[];
  creator: SampleUser;
  copied: SampleUser[];
  createTime: string;
  deadline: string;
  steps: Step[];
  studies: Study[];
}

const all: Rectification[] = [];
let lastId = 90_000;
const newId = () => ++lastId;

const supervisor = userOf('20001');
const areaManager = userOf('20014');

/** What has led to where the sample stands, one step a quarter of an hour. */
const stepsOf = ({ status, wasRejected }: RectificationSample, staffName: string, createTime: string) => {
  const feedback: Omit<Step, 'createTime'> = {
    operateAction: 'FEED_BACK',
    operatorName: staffName,
    remark: '已按要求处理，见照片',
    images: ['/samples/fryer.svg'],
  };
  const own = { operatorName: supervisor.nickName, images: [] };
  const steps: Omit<Step, 'createTime'>[] = [{ operateAction: 'CREATED', ...own }];
  if (wasRejected) steps.push(feedback, { operateAction: 'REJECTED', remark: '照片看不清，请重拍', ...own });
  if (status === 'AUDITING' || status === 'COMPLETED') steps.push(feedback);
  if (status === 'COMPLETED') steps.push({ operateAction: 'AUDITED', ...own });
  if (status === 'CANCELED') steps.push({ operateAction: 'CANCELED', ...own });
  return steps.map((step, position) => ({
    ...step,
    createTime: dayjs(createTime)
      .add(position * 15, 'minute')
      .toISOString(),
  }));
};

const addRectification = (shopId: string, sample: RectificationSample, hoursAgo = 2) => {
  const staff = users.filter((user) => isShopStaff(user) && user.shopIds.includes(shopId));
  const createTime = dayjs().subtract(hoursAgo, 'hour').toISOString();
  const issue: Rectification = {
    ...sample,
    id: newId(),
    shopId,
    worksheetName: '门店检查表',
    categoryName: '食品安全',
    photos: sample.hasPhoto ? ['/samples/fryer.svg'] : [],
    creator: supervisor,
    copied: sample.isLoop ? [areaManager] : [],
    createTime,
    deadline: dayjs()
      .add(sample.daysLeft ?? 3, 'day')
      .toISOString(),
    steps: stepsOf(sample, staff[0]?.nickName ?? '门店员工', createTime),
    studies: staff.flatMap(({ id, nickName }, position) => {
      const { project, progress = [] } = sample.study ?? {};
      const status = progress[position];
      return project && status ? { id: newId(), userId: id, nickname: nickName, project, status } : [];
    }),
  };
  all.push(issue);
  return issue;
};

for (const [position, sample] of samples.entries())
  for (const { shopId } of shops) addRectification(shopId, sample, 2 + position * 5);

type Finding = Omit<
  Rectification,
  'id' | 'status' | 'creator' | 'copied' | 'createTime' | 'deadline' | 'steps' | 'studies'
> & { daysLeft: number };

/** What a patrol's report finds wanting is for the shop to put right. */
export const raiseRectification = (creator: SampleUser, finding: Finding) => {
  const createTime = new Date().toISOString();
  all.push({
    ...finding,
    id: newId(),
    status: 'WAITING_START',
    creator,
    copied: [],
    createTime,
    deadline: dayjs().add(finding.daysLeft, 'day').toISOString(),
    steps: [{ operateAction: 'CREATED', operatorName: creator.nickName, createTime, images: [] }],
    studies: [],
  });
};

/** What a patrol's report has raised. */
export const raisedBy = (taskId: number) => all.filter((issue) => issue.taskId === taskId);

/** Forgets what a patrol's report has raised and the shop has not answered. */
export const dropUnanswered = (taskId: number) =>
  remove(all, (issue) => issue.taskId === taskId && issue.status === 'WAITING_START');

/** What a user may see, of one shop or of all of theirs, the newest first. */
export const rectificationsOf = ({ shopIds }: SampleUser, shopId?: unknown) =>
  all
    .filter((issue) => shopIds.includes(issue.shopId) && (!shopId || issue.shopId === String(shopId)))
    .toSorted((one, other) => other.createTime.localeCompare(one.createTime));

export const findRectification = (user: SampleUser, id: unknown) =>
  findById(rectificationsOf(user), id, '整改任务不存在或无权查看');

const needs = (issue: Rectification, ...states: Rectification['status'][]) => {
  if (!states.includes(issue.status)) throw new Refusal('整改任务状态已变更，请刷新后重试');
};

const take = (
  issue: Rectification,
  user: SampleUser,
  operateAction: Step['operateAction'],
  { remark, images = [] }: Partial<Words> = {},
) =>
  issue.steps.push({
    operateAction,
    operatorName: user.nickName,
    createTime: new Date().toISOString(),
    remark,
    images,
  });

/** The shop says that it has put the issue right. */
export const answer = (user: SampleUser, id: unknown, words: Words) => {
  const issue = findRectification(user, id);
  needs(issue, 'WAITING_START');
  if (issue.mustUpload && !words.images.length) throw new Refusal('整改必须上传整改照片或视频');
  issue.status = 'AUDITING';
  take(issue, user, 'FEED_BACK', words);
};

export const withdrawAnswer = (user: SampleUser, id: unknown) => {
  const issue = findRectification(user, id);
  needs(issue, 'AUDITING');
  if (dayjs().isAfter(issue.deadline)) throw new Refusal('当前超过任务结束时间无法撤回');
  issue.status = 'WAITING_START';
  take(issue, user, 'REVOCATION_ISSUE');
};

/** Brand staff decides on the shop's answer. */
export const decide = (user: SampleUser, id: unknown, isPassed: boolean, words?: Partial<Words>) => {
  if (!isBrandStaff(user)) throw new Refusal('无权审核整改任务');
  const issue = findRectification(user, id);
  needs(issue, 'AUDITING');
  issue.status = isPassed ? 'COMPLETED' : 'WAITING_START';
  take(issue, user, isPassed ? 'AUDITED' : 'REJECTED', words);
};

/** Ends a rectification that would come back. */
export const stopLoop = (user: SampleUser, id: unknown, remark?: string) => {
  if (!isBrandStaff(user)) throw new Refusal('无权中止整改任务');
  const issue = findRectification(user, id);
  needs(issue, 'WAITING_START', 'AUDITING');
  if (!issue.isLoop) throw new Refusal('该整改任务不是循环整改');
  issue.isLoop = false;
  issue.status = 'CANCELED';
  take(issue, user, 'CANCELED', { remark });
};

/** The shop says that an AI patrol saw a fault where there is none. */
export const object = (user: SampleUser, id: unknown, words: Words) => {
  const issue = findRectification(user, id);
  if (issue.kind !== 'AI') throw new Refusal('只有AI巡检的问题可以申诉');
  needs(issue, 'WAITING_START');
  issue.status = 'CANCELED';
  take(issue, user, 'CANCELED', words);
};

const isLearned = ({ status }: Study) => status === 'COMPLETED' || status === 'EXPIRED_COMPLETE';

export const studyStatusOf = ({ studies }: Rectification) => {
  if (!studies.length) return 'NO_STUDY';
  return studies.every(isLearned) ? 'COMPLETED' : 'WAITING_COMPLETE';
};

/** What a user still has to learn for the issues of a shop. */
export const openStudies = (user: SampleUser, shopId?: unknown) =>
  rectificationsOf(user, shopId).flatMap((issue) =>
    issue.studies
      .filter((study) => study.userId === user.id && !isLearned(study))
      .map((study) => ({ issue, study })),
  );

export const findStudy = (user: SampleUser, id: unknown) => {
  const studies = rectificationsOf(user).flatMap((issue) => issue.studies);
  const study = studies.find((each) => String(each.id) === String(id) && each.userId === user.id);
  if (!study) throw new Refusal('学习任务不存在');
  return study;
};

export const finishStudy = (study: Study) => {
  if (!isLearned(study)) study.status = study.status.startsWith('EXPIRED') ? 'EXPIRED_COMPLETE' : 'COMPLETED';
};
