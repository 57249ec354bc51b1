import dayjs from 'dayjs';
import { findFile } from './files';
import { type PatrolSample, type PatrolStatus, patrols, type SignType } from './samples/patrols';
import { shops } from './samples/shops';
import type { SampleUser } from './samples/users';
import { Refusal } from './service';
import { idOf, personOf, shopStaffOf } from './staff';

/** The patrols of shops, as all lists, visits, transfers and details see them. */

/** A visit's beginning or end. */
export interface SignNote {
  time: Date;
  /** The id of the photo. */
  image: string;
  latitude: number;
  longitude: number;
  distance: number;
}

export interface PatrolTask extends Omit<PatrolSample, 'count' | 'begun'> {
  taskId: number;
  taskSubType: string;
  inspectorId: number;
  taskStatus: PatrolStatus;
  signType: SignType;
  beginTime: Date;
  expiredTime: Date;
  /** The diagnosis from which it came. */
  diagnosisId?: number;
  mustCount: number;
  worksheets: { id: number; name: string; isFree: boolean; isChosen: boolean }[];
  signedIn?: SignNote;
  signedOut?: SignNote;
  submitTime?: Date;
}

export const patrolTasks: PatrolTask[] = [];
let lastId = 60_000;
const newId = () => ++lastId;

const worksheetsOf = (mustCount: number) => [
  ...['食品安全检查表', '服务质量检查表', '设备设施检查表'].map((name) => ({
    id: newId(),
    name,
    isFree: mustCount > 0,
    isChosen: mustCount === 0,
  })),
  { id: newId(), name: '红线问题检查表', isFree: false, isChosen: true },
];

type NewPatrol = Pick<PatrolTask, 'taskName' | 'shopId' | 'inspectorId'> & Partial<PatrolTask>;

/** Whether its report stands. */
export const isSubmitted = ({ taskStatus }: Pick<PatrolTask, 'taskStatus'>) =>
  taskStatus === 'AUDITING' || taskStatus === 'COMPLETED';

/** A sign-in that nobody has made. */
export const sampleVisit = (): SignNote => ({
  time: new Date(),
  image: '',
  latitude: 0,
  longitude: 0,
  distance: 0,
});

export const addPatrol = (task: NewPatrol) => {
  const { mustCount = 0, taskStatus = 'WAITING_START' } = task;
  const first = dayjs().subtract(taskStatus.includes('EXPIRED') ? 4 : 0, 'day');
  const added: PatrolTask = {
    taskId: newId(),
    taskSubType: 'NORMAL',
    taskStatus,
    signType: 'SYSTEM',
    beginTime: first.startOf('day').toDate(),
    expiredTime: first.add(3, 'day').endOf('day').toDate(),
    // Whoever takes the report back cannot sign in any more.
    ...(isSubmitted({ taskStatus }) && { signedIn: sampleVisit(), submitTime: new Date() }),
    mustCount,
    worksheets: worksheetsOf(mustCount),
    ...task,
  };
  patrolTasks.push(added);
  return added;
};

export const findPatrol = (taskId: unknown) => {
  const task = patrolTasks.find((each) => String(each.taskId) === String(taskId));
  if (!task) throw new Refusal('任务不存在');
  return task;
};

export const shopOf = ({ shopId }: Pick<PatrolTask, 'shopId'>) => {
  const { shopName } = shops.find((shop) => shop.shopId === shopId) ?? { shopName: '' };
  return { shopId, shopName };
};

/** Who has carried a patrol out: its inspector, or the shop when they only review it. */
export const submitterOf = ({ hasNeedReview, shopId, inspectorId }: PatrolTask) =>
  hasNeedReview ? shopStaffOf(shopId)?.nickName : personOf(inspectorId)?.nickname;

/** A patrol that is still the user's. */
export const findOwnPatrol = (user: SampleUser, taskId: unknown) => {
  const task = findPatrol(taskId);
  if (task.inspectorId !== user.id) throw new Refusal('任务已转给他人，请刷新列表');
  return task;
};

const noteOf = (note: Omit<SignNote, 'time'>): SignNote => {
  if (!findFile(note.image)) throw new Refusal('照片不存在，请重新拍摄');
  return { ...note, time: new Date() };
};

/** Whether it can still be carried out. */
export const isOpen = ({ taskStatus }: PatrolTask) =>
  ['WAITING_START', 'RUNNING', 'EXPIRED_RUNNING', 'WAITING_CONFIRM_ARRIVE'].includes(taskStatus);

export const needsOpen = (task: PatrolTask, refusal = '任务状态已变化，请刷新列表') => {
  if (!isOpen(task)) throw new Refusal(refusal);
};

/** A patrol that the user still carries out, so that its answers can change. */
export const findRunningPatrol = (user: SampleUser, taskId: unknown) => {
  const task = findOwnPatrol(user, taskId);
  needsOpen(task, '检查表已提交，不能修改');
  return task;
};

/** Signs in for all of the tasks or none. A second request for the same, after a lost answer, changes nothing. */
export const signIn = (user: SampleUser, taskIds: unknown[], note: Omit<SignNote, 'time'>) => {
  const tasks = taskIds.map((id) => findOwnPatrol(user, id));
  const signedIn = noteOf(note);
  for (const task of tasks) needsOpen(task);
  for (const task of tasks) {
    task.signedIn ??= signedIn;
    task.taskStatus = 'RUNNING';
  }
};

export const signOut = (user: SampleUser, taskId: unknown, note: Omit<SignNote, 'time'>) => {
  const task = findOwnPatrol(user, taskId);
  if (!task.signedIn) throw new Refusal('请先签到');
  task.signedOut ??= noteOf(note);
};

/** Under the system's own rule users sign in and out. */
const needsSignOut = ({ signType }: PatrolTask) => signType === 'SYSTEM' || signType === 'SIGN_IN_OUT';

/** Submits the report of a patrol; the shop still has to confirm it. */
export const submitPatrol = (user: SampleUser, taskId: unknown) => {
  const task = findOwnPatrol(user, taskId);
  if (task.taskStatus === 'AUDITING') return;
  if (task.taskStatus !== 'RUNNING') throw new Refusal('任务状态已变化，请刷新列表');
  if (needsSignOut(task) && !task.signedOut) throw new Refusal('请先签离');
  task.taskStatus = 'AUDITING';
  task.submitTime = new Date();
};

export const withdrawPatrol = (user: SampleUser, taskId: unknown) => {
  const task = findOwnPatrol(user, taskId);
  if (!isSubmitted(task)) throw new Refusal('任务未提交，不能撤回');
  task.taskStatus = 'RUNNING';
  task.submitTime = undefined;
};

/** Whoever comes second finds the choice that was made. */
export const chooseWorksheets = (taskId: unknown, worksheetIds: number[]) => {
  const task = findPatrol(taskId);
  if (!task.mustCount) return;
  const chosen = task.worksheets.filter(({ id, isFree }) => isFree && worksheetIds.includes(id));
  if (chosen.length !== task.mustCount) throw new Refusal(`请选择${task.mustCount}个检查表`);
  for (const worksheet of task.worksheets) {
    worksheet.isChosen = !worksheet.isFree || chosen.includes(worksheet);
  }
  task.mustCount = 0;
};

/** Gives a user a patrol out of the samples. */
export const addSample = (
  account: string,
  { count = 1, begun, ...sample }: PatrolSample,
  taskName?: string,
) => {
  const add = (position: number) =>
    addPatrol({
      ...sample,
      ...(begun && { signedIn: sampleVisit() }),
      taskName: `${taskName ?? sample.taskName}${count > 1 ? position + 1 : ''}`,
      inspectorId: idOf(account),
    });
  return Array.from({ length: count }, (_, position) => add(position));
};

for (const [account, samples] of Object.entries(patrols)) {
  for (const sample of samples) addSample(account, sample);
}
