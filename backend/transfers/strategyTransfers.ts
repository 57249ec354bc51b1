/*
 * Keeps, in memory, the record of patrol tasks passing from one inspector to another. An
 * application starts as CREATED and ends as APPROVED, REJECTED or CANCELED; approval puts the new
 * inspector on the task and opens a confirmation, in which that person says whether the shop can
 * be reached in time. Saying no there raises a new application that points back to the
 * confirmation, so deciding on it also settles the confirmation. Entries hold the task object
 * itself, and a log of steps grows beside them. Loading the module fills the lists with samples.
 */
import dayjs from 'dayjs';
import { findDiagnosis } from '../diagnosis/diagnoses';
import {
  addPatrol,
  findOwnPatrol,
  needsOpen,
  type PatrolTask,
  patrolTasks,
  sampleVisit,
} from '../patrolTasks';
import type { SampleUser } from '../samples/users';
import { findById, Refusal } from '../service';
import { auditRoles, holdsRole, idOf, isColleague, userOf, userWithId } from '../staff';

/** The transfers of the task service, for the newer features. */

interface Entry {
  id: number;
  /**
   * The task itself, not its id: undecidedOf compares it by identity, and approve and reject
   * change the inspector and the expiry through it.
   */
  task: PatrolTask;
  /**
   * In an application CREATED means undecided. In a confirmation it means that its holder has said
   * no and the application about that is still open.
   */
  status: 'WAITING_CONFIRM' | 'CREATED' | 'APPROVED' | 'REJECTED' | 'CANCELED';
  createTime: Date;
  applicantId: number;
  /**
   * May stay empty in an application, which leaves the choice to whoever approves it.
   */
  newInspectorId?: number;
  reason?: string;
}

/** Somebody asks to hand a task over. */
export interface Application extends Entry {
  rejectReason?: string;
  /**
   * Confirmations lack this field, so findEntry uses its presence to tell the two kinds apart.
   */
  auditDeadline: Date;
  /** The applicant said that the shop cannot be reached in time: a refusal may give more of it. */
  adjustTaskExecuteTimeFlag?: boolean;
  /** The entry by which the task came to the applicant. */
  confirmation?: Confirmation;
}

/** A task came to somebody, who is to say whether the shop can be reached in time. */
export interface Confirmation extends Entry {
  newInspectorId: number;
}

interface Step {
  taskId: number;
  processorId: number;
  operateAction: string;
  createTime: Date;
}

export const applications: Application[] = [];
export const confirmations: Confirmation[] = [];
const steps: Step[] = [];
/**
 * Shared by applications and confirmations, so that an id names one entry across both lists, as
 * findEntry needs. It is raised before use: the first entry gets 501.
 */
let lastId = 500;

/** By how many hours a refusal can extend a task's period. */
export const extension = 30;

/** Until when somebody has to decide on an application. */
const deadlineOf = (createTime: Date) => dayjs(createTime).add(48, 'hour').toDate();

/**
 * Steps are kept in the order of the calls, which stepsOf merely reverses without looking at
 * createTime. A back-dated step must therefore be noted before the later ones.
 */
const note = (task: PatrolTask, processorId: number, operateAction: string, createTime = new Date()) =>
  steps.push({ taskId: task.taskId, processorId, operateAction, createTime });

/** The newest first. */
export const stepsOf = (taskId: unknown) =>
  steps.filter((step) => String(step.taskId) === String(taskId)).reverse();

/**
 * Needs both a colleague of the applicant and one of the audit roles. An applicant who is no
 * longer known gives false, so nobody can decide then.
 */
export const decides = (user: SampleUser, { applicantId }: Application) => {
  const applicant = userWithId(applicantId);
  return !!applicant && isColleague(user, applicant) && holdsRole(user, auditRoles);
};

/**
 * Ids are compared as text, so '501' from a request finds entry 501. The applicant and the new
 * inspector may see an entry; those who could decide on it may see it only if it is an
 * application.
 */
export const findEntry = (user: SampleUser, id: unknown) => {
  const entry = [...applications, ...confirmations].find((each) => String(each.id) === String(id));
  const isConcerned =
    entry &&
    (entry.applicantId === user.id ||
      entry.newInspectorId === user.id ||
      ('auditDeadline' in entry && decides(user, entry)));
  // A missing entry and a forbidden one get the same answer, so the reply does not tell which ids
  // exist.
  if (!isConcerned) throw new Refusal('转办申请不存在或无权查看');
  return entry;
};

/**
 * Lets only undecided applications through, so approve, reject and cancel can close each one just
 * once.
 */
const findApplication = (id: unknown) => {
  const application = findById(applications, id, '转办申请不存在');
  if (application.status !== 'CREATED') throw new Refusal('该申请已处理');
  return application;
};

/** The application on which nobody has decided yet. */
export const undecidedOf = (task: PatrolTask) =>
  applications.find((each) => each.task === task && each.status === 'CREATED');

export const apply = (
  user: SampleUser,
  { taskId, newInspector, reason }: { taskId: number; newInspector?: number; reason: string },
  others?: Partial<Application>,
) => {
  // The checks come before anything is stored, so a refusal leaves no entry and no step behind. A
  // task can have one undecided application at a time.
  const task = findOwnPatrol(user, taskId);
  needsOpen(task);
  if (undecidedOf(task)) throw new Refusal('该任务已申请转办，请勿重复提交');
  // The values in others are spread last and win over the defaults; confirmPeriod uses this to
  // attach its confirmation.
  const application: Application = {
    id: ++lastId,
    task,
    status: 'CREATED',
    createTime: new Date(),
    applicantId: user.id,
    newInspectorId: newInspector,
    reason,
    auditDeadline: deadlineOf(new Date()),
    ...others,
  };
  applications.push(application);
  note(task, user.id, others?.confirmation ? 'UN_ARRIVE_APPLY_CREATE' : 'CREATE_WAIT_AUDIT');
  return application;
};

const needsAuditor = (user: SampleUser, application: Application) => {
  if (!decides(user, application)) throw new Refusal('无权处理该申请');
};

export const approve = (user: SampleUser, id: unknown, newInspector?: number) => {
  const application = findApplication(id);
  needsAuditor(user, application);
  // The auditor's choice goes before the applicant's wish. With neither, or with a choice of 0,
  // which ?? lets through, the approval is refused.
  const inspector = newInspector ?? application.newInspectorId;
  if (!inspector) throw new Refusal('请选择转办人员');
  const { task, applicantId } = application;
  needsOpen(task);
  application.status = 'APPROVED';
  // Turns an id that arrives as text into a number, since findEntry and confirmPeriod compare it
  // with === to the user's id.
  application.newInspectorId = Number(inspector);
  // What others have said of the time, or had still to say, went with the task.
  for (const confirmation of confirmations) if (confirmation.task === task) confirmation.status = 'CANCELED';
  task.inspectorId = application.newInspectorId;
  note(task, user.id, 'TRANSFER_APPROVED');
  // Must follow the loop above, which would otherwise cancel this new entry too. The applicant
  // here is the one who gave the task away.
  confirmations.push({
    id: ++lastId,
    task,
    status: 'WAITING_CONFIRM',
    createTime: new Date(),
    applicantId,
    newInspectorId: application.newInspectorId,
  });
};

export const reject = (
  user: SampleUser,
  id: unknown,
  answer: { reason?: string; executeDurationAddFlag?: boolean },
) => {
  const application = findApplication(id);
  needsAuditor(user, application);
  // Either answer will do: a flag of false counts as one, and only a missing flag makes the reason
  // necessary.
  if (!answer.reason && answer.executeDurationAddFlag === undefined) throw new Refusal('请填写驳回理由');
  const { task, confirmation } = application;
  application.status = 'REJECTED';
  application.rejectReason = answer.reason;
  // The applicant keeps the task, so the doubt about the time is settled and the confirmation
  // closes.
  if (confirmation) confirmation.status = 'APPROVED';
  // Counts from the old expiry, not from now: Monday 10:00 becomes Tuesday 16:00.
  if (answer.executeDurationAddFlag)
    task.expiredTime = dayjs(task.expiredTime).add(extension, 'hour').toDate();
  note(task, user.id, 'TRANSFER_REJECT');
};

export const cancel = (user: SampleUser, id: unknown) => {
  const application = findApplication(id);
  if (application.applicantId !== user.id) throw new Refusal('只能取消自己的申请');
  application.status = 'CANCELED';
  // Puts the question of the time to the applicant again: confirmPeriod finds only confirmations
  // in this state.
  if (application.confirmation) application.confirmation.status = 'WAITING_CONFIRM';
  note(application.task, user.id, 'TRANSFER_CANCEL');
};

export const confirmPeriod = (
  user: SampleUser,
  { taskId, confirmedOnTime, reason }: { taskId: number; confirmedOnTime: boolean; reason?: string },
) => {
  const confirmation = confirmations.find(
    ({ task, newInspectorId, status }) =>
      String(task.taskId) === String(taskId) && newInspectorId === user.id && status === 'WAITING_CONFIRM',
  );
  // Also reached when the task waits for somebody else or was never handed over, not only after an
  // answer.
  if (!confirmation) throw new Refusal('该任务已确认');
  if (confirmedOnTime) {
    confirmation.status = 'APPROVED';
    note(confirmation.task, user.id, 'CONFIRM_ARRIVE');
    return;
  }
  if (!reason) throw new Refusal('请填写原因');
  // Comes before the change of status: if apply refuses, the confirmation still waits and can be
  // answered again.
  apply(user, { taskId, reason }, { confirmation, adjustTaskExecuteTimeFlag: true });
  confirmation.status = 'CREATED';
};

const addApplications = () => {
  const inspector = idOf('20001');
  const colleague = idOf('20002');
  const manager = idOf('20014');
  const samples: [taskSubType: string, others: Partial<Application>][] = [
    ['NORMAL', {}],
    ['FOOD_SAFETY_NORMAL', { newInspectorId: colleague }],
    ['DIAGNOSTIC', { newInspectorId: colleague }],
    ['FOOD_SAFETY_ARRIVE_SHOP', { adjustTaskExecuteTimeFlag: true }],
    ['NORMAL', { status: 'APPROVED', newInspectorId: colleague }],
    ['NORMAL', { status: 'REJECTED', rejectReason: '请按原计划到店' }],
    ['NORMAL', { status: 'CANCELED' }],
  ];
  samples.forEach(([taskSubType, others], position) => {
    const diagnosis = findDiagnosis('jx-api', position + 1);
    // The approved sample already belongs to the colleague, as approve would have left it; the
    // others stay with the applicant.
    const task = addPatrol({
      taskName: `巡检计划${position + 1}`,
      taskSubType,
      shopId: diagnosis.shop.shopId,
      inspectorId: others.status === 'APPROVED' ? colleague : inspector,
      taskStatus: 'WAITING_START',
      diagnosisId: taskSubType === 'DIAGNOSTIC' ? diagnosis.id : undefined,
    });
    // The samples are 1, 8, 15 and up to 43 hours old, so at the start their deadlines of 48 hours
    // still lie ahead.
    const createTime = dayjs()
      .subtract(position * 7 + 1, 'hour')
      .toDate();
    applications.push({
      id: ++lastId,
      task,
      status: 'CREATED',
      createTime,
      applicantId: inspector,
      reason: '当天需要参加区域会议，无法按时到店',
      auditDeadline: deadlineOf(createTime),
      ...others,
    });
    note(task, inspector, 'CREATE_WAIT_AUDIT', createTime);
    // These steps take the present time and so follow the back-dated creation noted above.
    if (others.status === 'APPROVED') note(task, manager, 'TRANSFER_APPROVED');
    if (others.status === 'REJECTED') note(task, manager, 'TRANSFER_REJECT');
    if (others.status === 'CANCELED') note(task, inspector, 'TRANSFER_CANCEL');
  });
};

const addConfirmations = () => {
  const inspector = idOf('20001');
  const signedIn = sampleVisit();
  const samples: [facts: Partial<PatrolTask>, status?: Confirmation['status']][] = [
    [{}, 'WAITING_CONFIRM'],
    [{ mustCount: 2 }],
    [{ taskSubType: 'FOOD_SAFETY_NORMAL', taskStatus: 'RUNNING', signedIn }],
    [{ taskSubType: 'VIDEO', taskStatus: 'RUNNING' }],
    [{ taskStatus: 'COMPLETED' }],
    [{ signType: 'SIGN_NEITHER' }],
    [{}, 'CANCELED'],
  ];
  // A sample without a status counts as already confirmed, so only the first one still waits for
  // an answer.
  samples.forEach(([facts, status = 'APPROVED'], position) => {
    const { shop } = findDiagnosis('jx-api', position + 1);
    // The facts are spread first, so they cannot replace the name, the shop or the inspector set
    // here.
    const task = addPatrol({
      ...facts,
      taskName: `转办巡检${position + 1}`,
      shopId: shop.shopId,
      inspectorId: inspector,
    });
    confirmations.push({
      id: ++lastId,
      task,
      status,
      createTime: dayjs()
        .subtract(position * 9 + 2, 'hour')
        .toDate(),
      applicantId: idOf('20002'),
      newInspectorId: inspector,
    });
  });
};

addApplications();
addConfirmations();

/** One of a shop's tasks that lists show together waits for somebody else. */
const addToGroup = () => {
  const inspector = userOf('20001');
  // Goes through apply, so its checks run, unlike for the samples pushed directly. Without a
  // grouped task of this inspector nothing is added.
  const task = patrolTasks.find(({ group, inspectorId }) => group && inspectorId === inspector.id);
  if (task) apply(inspector, { taskId: task.taskId, reason: '当天需要参加区域会议' });
};
addToGroup();
