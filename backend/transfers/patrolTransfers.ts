/*
 * Takes an application to hand a patrol over from its creation to a decision. apply makes one, and
 * approve or reject settles it; an approval for an outsider leaves the task where it is until that
 * person accepts or refuses. The steps share the applications array and change its entries in
 * place, and each checks the person and the state before it writes. Callers pass the application
 * itself, such as findApplication returns it. Sample applications are added when the module loads.
 */
import dayjs from 'dayjs';
import { findDiagnosis } from '../diagnosis/diagnoses';
import { addPatrol, findOwnPatrol, needsOpen, type PatrolTask } from '../patrolTasks';
import type { SampleUser } from '../samples/users';
import { Refusal } from '../service';
import { auditRoles, holdsCode, holdsRole, idOf, isColleague, staff, userWithId } from '../staff';

/** The applications of the main service to hand a task over. */

export interface Application {
  id: number;
  task: PatrolTask;
  applicantId: number;
  /**
   * First the applicant's wish, if there is one; approve overwrites it with the person decided on.
   */
  newInspectorId?: number;
  /**
   * Stays APPROVED when an outsider refuses, so the outcome of such a transfer has to be read from
   * confirmStatus.
   */
  status: 'CREATED' | 'APPROVED' | 'REJECTED' | 'CANCELED';
  /** Of an inspector from outside the approver's region. */
  confirmStatus: 'NONE' | 'WAIT_ACCEPT' | 'ACCEPT' | 'REFUSED' | 'CANCELED';
  createTime: Date;
  reason: string;
  rejectReason?: string;
  confirmRemark?: string;
}

export const applications: Application[] = [];
let lastId = 300;

/** People of the same kind, for each generation sees its own transfers only. */
export const colleaguesOf = (user: SampleUser) =>
  staff.filter((one) => one.id !== user.id && one.gray === user.gray && isColleague(one, user));

export const outsidersOf = (user: SampleUser) =>
  staff.filter((one) => one.gray === user.gray && !isColleague(one, user));

/** Whether the user decides on it: on shop visits by role, on diagnosis tasks by privilege. */
export const decides = (user: SampleUser, { task, applicantId }: Application) => {
  const applicant = userWithId(applicantId);
  if (!applicant || applicant.id === user.id || !isColleague(user, applicant)) return false;
  return task.taskSubType === 'DIAGNOSTIC'
    ? holdsCode(user, '$app$diagnose$transfer$check')
    : holdsRole(user, auditRoles);
};

/**
 * NONE means that nobody outside was asked, so a colleague who is merely named gains no access by
 * this.
 */
export const isNamedOutsider = (user: SampleUser, { newInspectorId, confirmStatus }: Application) =>
  newInspectorId === user.id && confirmStatus !== 'NONE';

export const findApplication = (user: SampleUser, id: unknown) => {
  const application = applications.find((each) => String(each.id) === String(id));
  // An unknown id and one that the user may not see end in the same refusal.
  if (
    !application ||
    !(application.applicantId === user.id || decides(user, application) || isNamedOutsider(user, application))
  ) {
    throw new Refusal('转办申请不存在或无权查看');
  }
  return application;
};

/** The application on which somebody still has to say who takes the task over. */
export const undecidedOf = (task: PatrolTask) =>
  applications.find(
    (each) => each.task === task && (each.status === 'CREATED' || each.confirmStatus === 'WAIT_ACCEPT'),
  );

export const apply = (
  user: SampleUser,
  { taskId, newInspector, reason }: { taskId: number; newInspector?: number; reason: string },
) => {
  const task = findOwnPatrol(user, taskId);
  needsOpen(task);
  // Only an undecided application blocks another: a rejection, a cancellation or an outsider's
  // refusal no longer stands in the way of a new one.
  if (undecidedOf(task)) throw new Refusal('该任务已申请转办，请勿重复提交');
  const application: Application = {
    id: ++lastId,
    task,
    applicantId: user.id,
    newInspectorId: newInspector,
    status: 'CREATED',
    confirmStatus: 'NONE',
    createTime: new Date(),
    reason,
  };
  applications.push(application);
  return application;
};

const needsWaiting = ({ status }: Application) => {
  if (status !== 'CREATED') throw new Refusal('该申请已处理');
};

const needsUnconfirmed = (user: SampleUser, application: Application) => {
  if (!isNamedOutsider(user, application)) throw new Refusal('无权处理该申请');
  if (application.confirmStatus !== 'WAIT_ACCEPT') throw new Refusal('该申请已处理');
};

interface Approval {
  newInspector?: number;
  newInspectorPermissionType?: 'IN' | 'OUT';
}

export const approve = (user: SampleUser, application: Application, approval: Approval) => {
  if (!decides(user, application)) throw new Refusal('无权处理该申请');
  needsWaiting(application);
  needsOpen(application.task);
  // The approver's choice goes before the applicant's, and with neither the approver takes the
  // task: choice 7 beats wish 5, and without both approver 9 gets it.
  const inspector = approval.newInspector ?? application.newInspectorId ?? user.id;
  // A number is needed because isNamedOutsider compares ids strictly.
  application.newInspectorId = Number(inspector);
  application.status = 'APPROVED';
  // For an outsider the task keeps its inspector until accept changes it; otherwise it changes
  // hands at once.
  if (approval.newInspectorPermissionType === 'OUT') application.confirmStatus = 'WAIT_ACCEPT';
  else application.task.inspectorId = application.newInspectorId;
};

export const reject = (user: SampleUser, application: Application, reason: string) => {
  if (!decides(user, application)) throw new Refusal('无权处理该申请');
  needsWaiting(application);
  application.status = 'REJECTED';
  application.rejectReason = reason;
};

export const accept = (user: SampleUser, application: Application) => {
  needsUnconfirmed(user, application);
  needsOpen(application.task);
  application.confirmStatus = 'ACCEPT';
  application.task.inspectorId = user.id;
};

export const refuse = (user: SampleUser, application: Application, reason: string) => {
  needsUnconfirmed(user, application);
  application.confirmStatus = 'REFUSED';
  application.confirmRemark = reason;
};

export const cancel = (user: SampleUser, application: Application) => {
  if (application.applicantId !== user.id) throw new Refusal('只能取消自己的申请');
  // An application that waits for an outsider is already APPROVED, so needsWaiting would refuse
  // it; it is let through here, and the others must still be CREATED.
  if (application.confirmStatus === 'WAIT_ACCEPT') application.confirmStatus = 'CANCELED';
  else needsWaiting(application);
  application.status = 'CANCELED';
};

/** Tasks of the applicant: some already asked for, the last two of each kind still their own. */
const addSamples = () => {
  const applicant = idOf('20011');
  const approver = idOf('20012');
  const outsider = idOf('20013');
  const shopIds = ['1001', '1002', '1003', '1004'];
  const samples: [Application['status'], Partial<Application>?][] = [
    ['CREATED'],
    ['CREATED', { newInspectorId: approver }],
    ['APPROVED', { newInspectorId: approver }],
    ['APPROVED', { newInspectorId: outsider, confirmStatus: 'WAIT_ACCEPT' }],
    [
      'APPROVED',
      { newInspectorId: outsider, confirmStatus: 'REFUSED', confirmRemark: '当天已有其他门店的巡检' },
    ],
    ['REJECTED', { rejectReason: '请按原计划到店' }],
    ['CANCELED'],
  ];
  for (const taskSubType of ['NORMAL', 'DIAGNOSTIC']) {
    const add = (position: number) => {
      const isDiagnosis = taskSubType === 'DIAGNOSTIC';
      // Of these shops the last two have raised an alarm.
      const shop = isDiagnosis ? 3 + (position % 2) : 1 + (position % shopIds.length);
      // Position 5 gives 1 + 5 % 4 = 2 for a shop visit and 3 + 5 % 2 = 4 for a diagnosis task.
      const diagnosis = findDiagnosis('qv-api', shop);
      return addPatrol({
        taskName: `${isDiagnosis ? '诊断任务' : '到店巡检'}${position + 1}`,
        taskSubType,
        shopId: diagnosis.shop.shopId,
        // Of those that were approved one has been taken over, and carried out.
        inspectorId: position === 2 ? approver : applicant,
        taskStatus: position === 2 ? 'COMPLETED' : 'WAITING_START',
        diagnosisId: isDiagnosis ? diagnosis.id : undefined,
      });
    };
    samples.forEach(([status, others], position) => {
      // The defaults come before the spread, so a sample can replace them, such as confirmStatus.
      // createTime goes back 5 hours per position, which is 15 hours for the fourth sample.
      applications.push({
        id: ++lastId,
        task: add(position),
        applicantId: applicant,
        status,
        confirmStatus: 'NONE',
        createTime: dayjs()
          .subtract(position * 5, 'hour')
          .toDate(),
        reason: '当天需要参加区域会议，无法按时到店',
        ...others,
      });
    });
    add(samples.length);
    add(samples.length + 1);
  }
};
// Has to stand after the array, the counter and the arrow functions it uses, which cannot be read
// before their definitions have run.
addSamples();
