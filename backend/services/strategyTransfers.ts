/*
 * Lets inspectors hand patrol tasks over to others. An application is filed, then approved,
 * rejected or cancelled, while confirmations are listed for the new inspector, who can also
 * confirm the period. Lists, counts and details read the shared applications and confirmations,
 * and the three lists use one function to filter, sort and page. Changes are passed on with the
 * signed-in user to the functions that carry them out.
 */
import { findDiagnosis } from '../diagnosis/diagnoses';
import { shopOf } from '../patrolTasks';
import { placeOf } from '../samples/places';
import { body, give, isBetween, pageOf, query, service } from '../service';
import { auditRoles, personOf } from '../staff';
import { colleaguesOf } from '../transfers/patrolTransfers';
import {
  type Application,
  applications,
  apply,
  approve,
  type Confirmation,
  cancel,
  confirmations,
  confirmPeriod,
  decides,
  extension,
  findEntry,
  reject,
  stepsOf,
} from '../transfers/strategyTransfers';

export const routes = service();

const base = '/jx-api/corp/task/transfer';

/**
 * Filters may be null as well as missing, and both mean no limit, as does an empty list of shops.
 */
interface Filters {
  pageNo: number;
  pageSize: number;
  startDate?: string;
  endDate?: string;
  transferApplicationStatus?: string | null;
  taskSubType?: string | null;
  taskType?: string | null;
  userId?: number | null;
  shopIds?: string[];
}

/** One page of what the filters let pass, the newest first. */
const newestOf = <Entry extends Application | Confirmation>(entries: Entry[], filters: Filters) => {
  // Every entry concerns a patrol, so a taskType other than 'PATROL' empties the list. The userId
  // is converted first, so '12' finds applicant 12. It means the applicant in all three lists,
  // also in the one of confirmations.
  const found = entries.filter(
    ({ task, status, createTime, applicantId }) =>
      (!filters.transferApplicationStatus || status === filters.transferApplicationStatus) &&
      (!filters.taskSubType || task.taskSubType === filters.taskSubType) &&
      (!filters.taskType || filters.taskType === 'PATROL') &&
      (!filters.userId || applicantId === Number(filters.userId)) &&
      (!filters.shopIds?.length || filters.shopIds.includes(task.shopId)) &&
      isBetween(createTime, filters.startDate, filters.endDate),
  );
  // Sorting works in place, which is harmless because filter has made a new array. Sorting the
  // entries themselves would reorder the lists that all requests share.
  const newest = found.sort((one, other) => Number(other.createTime) - Number(one.createTime));
  // Only the entries of the page are returned, without the facts on paging.
  return pageOf(newest, filters).data;
};

/**
 * The deadline is shown just while the application waits for a decision; in any other status it is
 * left undefined and so drops out of the JSON.
 */
const applicationRow = ({ id, task, applicantId, status, createTime, auditDeadline }: Application) => ({
  id,
  ...shopOf(task),
  applicantUserInfo: personOf(applicantId),
  taskSubType: task.taskSubType,
  transferApplicationStatus: status,
  createTime,
  auditDeadline: status === 'CREATED' ? auditDeadline : undefined,
});

routes.post(`${base}/approve-list`, async (c) => {
  const filters = await body<Filters>(c, 'pageNo', 'pageSize');
  // What the user may decide is narrowed down before the filters apply, so these cannot bring in
  // applications meant for others.
  const own = applications.filter((application) => decides(c.get('user'), application));
  return give(c, newestOf(own, filters).map(applicationRow));
});

routes.post(`${base}/my-submit-list`, async (c) => {
  const filters = await body<Filters>(c, 'pageNo', 'pageSize');
  const own = applications.filter(({ applicantId }) => applicantId === c.get('user').id);
  return give(c, newestOf(own, filters).map(applicationRow));
});

routes.post(`${base}/confirm-list`, async (c) => {
  const filters = await body<Filters>(c, 'pageNo', 'pageSize');
  // Goes by the new inspector, not by the applicant, as it is the receiver who has to confirm.
  const own = confirmations.filter(({ newInspectorId }) => newInspectorId === c.get('user').id);
  return give(
    c,
    newestOf(own, filters).map(({ id, task, status, newInspectorId, ...confirmation }) => ({
      id,
      taskId: task.taskId,
      transferApplicationStatus: status,
      taskStatus: task.taskStatus,
      taskSubType: task.taskSubType,
      dqpUser: personOf(newInspectorId),
      createTime: confirmation.createTime,
      ...shopOf(task),
      shopAddress: placeOf(task.shopId)?.address,
      shopContact: placeOf(task.shopId)?.phone,
      beginTime: task.beginTime,
      expiredTime: task.expiredTime,
      signType: task.signType,
      hasSigned: !!task.signedIn,
      mustCount: task.mustCount,
    })),
  );
});

routes.get(`${base}/detail`, (c) => {
  const entry = findEntry(c.get('user'), query(c, 'id').id);
  const { id, task, applicantId, newInspectorId, createTime, reason, status } = entry;
  // Both kinds of entry can come back from findEntry, and having this key is what marks an
  // application. A confirmation that gained an auditDeadline would be taken for one, and the two
  // fields read from applications alone would be looked up on it.
  const isApplication = 'auditDeadline' in entry;
  const { diagnosisId } = task;
  // Of the task types only 'NORMAL' gets a patrolShopType. The added duration is the shared
  // extension with an H behind it, so 24 would read '24H'. A diagnosis is looked up just for tasks
  // that name one.
  return give(c, {
    id,
    taskId: task.taskId,
    shop: shopOf(task),
    patrolShopType: task.taskSubType === 'NORMAL' ? 'RECHECK' : undefined,
    taskName: task.taskName,
    beginTime: task.beginTime,
    expiredTime: task.expiredTime,
    createTime,
    applicantInfo: personOf(applicantId),
    newInspectorInfo: personOf(newInspectorId),
    reason,
    rejectReason: isApplication ? entry.rejectReason : undefined,
    transferApplicationStatus: status,
    auditRoles,
    adjustTaskExecuteTimeFlag: isApplication && !!entry.adjustTaskExecuteTimeFlag,
    auditAddExecuteDuration: `${extension}H`,
    diagnosticInfo: diagnosisId ? findDiagnosis('jx-api', diagnosisId) : undefined,
  });
});

routes.get(`${base}/inspector-by-user`, (c) =>
  give(
    c,
    colleaguesOf(c.get('user')).map(({ id }) => personOf(id)),
  ),
);

routes.get(`${base}/count`, (c) => {
  const user = c.get('user');
  // Unlike the lists, these count open entries only: a confirmation still waiting for this user,
  // an application still CREATED that this user decides. Handled entries stay in the lists but
  // leave the counts.
  return give(c, {
    waitConfirmCount: confirmations.filter(
      ({ status, newInspectorId }) => status === 'WAITING_CONFIRM' && newInspectorId === user.id,
    ).length,
    waitAuditCount: applications.filter(
      (application) => application.status === 'CREATED' && decides(user, application),
    ).length,
  });
});

routes.get(`${base}/queryTransferLogByTaskId`, (c) =>
  give(
    c,
    stepsOf(query(c, 'taskId').taskId).map(({ processorId, operateAction, createTime }) => ({
      processorInfo: personOf(processorId),
      operateAction,
      createTime,
    })),
  ),
);

routes.post(`${base}/create`, async (c) => {
  // The body is handed on as it was sent.
  apply(c.get('user'), await body(c, 'taskId', 'reason'));
  return give(c);
});

/**
 * Shared by approving, rejecting and cancelling, hence the optional fields. The handlers find the
 * application by applicationId; taskId is required but does not select it.
 */
interface Decision {
  taskId: number;
  applicationId: number;
  newInspector?: number;
  reason?: string;
  executeDurationAddFlag?: boolean;
}

routes.post(`${base}/approve`, async (c) => {
  const { applicationId, newInspector } = await body<Decision>(c, 'taskId', 'applicationId');
  // Without a newInspector undefined is passed on, and approve has to deal with that.
  approve(c.get('user'), applicationId, newInspector);
  return give(c);
});

routes.post(`${base}/reject`, async (c) => {
  const { applicationId, ...answer } = await body<Decision>(c, 'taskId', 'applicationId');
  // The answer is everything but the applicationId, so the reason reaches reject together with the
  // other fields sent.
  reject(c.get('user'), applicationId, answer);
  return give(c);
});

routes.post(`${base}/cancel`, async (c) => {
  cancel(c.get('user'), (await body<Decision>(c, 'taskId', 'applicationId')).applicationId);
  return give(c);
});

routes.post(`${base}/execute-time/confirm`, async (c) => {
  // The names are those body requires; the sent object goes on unchanged, and the user tells whose
  // confirmation it is.
  confirmPeriod(c.get('user'), await body(c, 'taskId', 'confirmedOnTime'));
  return give(c);
});
