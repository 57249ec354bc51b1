/*
 * Serves the calls by which patrol tasks are handed from one inspector to another: listing
 * applications, counting those that wait, showing one, offering people to choose from, and
 * deciding. Lists, counts and details read the shared applications, narrowed by what the signed-in
 * user has to do with each. Every decision first passes through decisionOf, which reads the body
 * and finds the application, and is then carried out by the transfer module. Those calls answer
 * without data.
 */
import type { Context } from 'hono';
import { findDiagnosis } from '../diagnosis/diagnoses';
import { oldStatusOf } from '../patrolRows';
import type { SampleUser } from '../samples/users';
import { body, give, isBetween, pageOf, query, service } from '../service';
import { auditRoles, holdsRole, personOf } from '../staff';
import {
  type Application,
  accept,
  applications,
  apply,
  approve,
  cancel,
  colleaguesOf,
  decides,
  findApplication,
  isNamedOutsider,
  outsidersOf,
  refuse,
  reject,
} from '../transfers/patrolTransfers';

export const routes = service();

const base = '/qv-api/corp/patrol/transfer-application';

const rowOf = (application: Application) => {
  const { id, task, status, confirmStatus, createTime, applicantId } = application;
  return {
    id,
    taskId: task.taskId,
    taskType: task.taskSubType,
    status,
    confirmStatus,
    createTime,
    dqpUser: personOf(applicantId),
  };
};

const detailOf = (application: Application) => {
  const { task, reason, rejectReason, confirmRemark, newInspectorId, applicantId } = application;
  // Only a task with a diagnosisId is looked up. For others the empty object leaves id undefined,
  // so diagnosticInfo below is undefined too.
  const { id, shop, alarmLevel, score, categoryScores } = task.diagnosisId
    ? findDiagnosis('qv-api', task.diagnosisId)
    : {};
  return {
    ...rowOf(application),
    taskName: task.taskName,
    taskStatus: oldStatusOf(task),
    reason,
    rejectReason,
    confirmRemark,
    applicant: personOf(applicantId),
    newInspector: personOf(newInspectorId),
    auditRoles,
    diagnosticInfo: id && { id, shop, alarmLevel, score, categoryScores },
  };
};

interface Filters {
  pageNo: number;
  pageSize: number;
  startDate?: string;
  endDate?: string;
  status?: string | null;
  confirmStatuses?: string[] | null;
  userId?: number | null;
  taskType?: string | null;
}

/**
 * Tells whether an application belongs in a given user's list.
 */
type Choice = (user: SampleUser, application: Application) => boolean;

/**
 * The keys are the ends of the paths. isNamedOutsider must stay the bare function here, since the
 * loop below compares it by identity; wrapped in an arrow, it would no longer switch off the
 * status filter.
 */
const lists: Record<string, Choice> = {
  list: decides,
  'list/me-confirm-app': isNamedOutsider,
  'list/me': (user, { applicantId }) => applicantId === user.id,
};

for (const [path, belongs] of Object.entries(lists)) {
  routes.post(`${base}/${path}`, async (c) => {
    const filters = await body<Filters>(c, 'pageNo', 'pageSize');
    // Whoever is named from outside sees applications that were approved before.
    const status = belongs === isNamedOutsider ? undefined : filters.status;
    // Filters that are missing, null, zero or an empty list let everything through. The others
    // must all hold at once, on top of the user's tie to the application.
    const found = applications.filter(
      (application) =>
        belongs(c.get('user'), application) &&
        (!status || application.status === status) &&
        (!filters.confirmStatuses?.length || filters.confirmStatuses.includes(application.confirmStatus)) &&
        (!filters.userId || application.applicantId === Number(filters.userId)) &&
        (!filters.taskType || application.task.taskSubType === filters.taskType) &&
        isBetween(application.createTime, filters.startDate, filters.endDate),
    );
    // Newest first. filter has made a new array, so sorting in place leaves the shared
    // applications in their order.
    const newest = found.sort((one, other) => Number(other.createTime) - Number(one.createTime));
    // Sorting comes before paging, so page one holds the newest. Only the rows are sent, without
    // the rest of what pageOf gives.
    return give(c, pageOf(newest, filters).data.map(rowOf));
  });
}

routes.get(`${base}/list/count-by-type`, (c) => {
  const user = c.get('user');
  // Counts what waits for this user: new applications to decide on, and transfers to accept as the
  // named outsider. The two cases are joined by "or" in one filter, so an application that meets
  // both counts once.
  const waiting = applications.filter(
    (application) =>
      (application.status === 'CREATED' && decides(user, application)) ||
      (application.confirmStatus === 'WAIT_ACCEPT' && isNamedOutsider(user, application)),
  );
  return give(c, waiting.length);
});

routes.get(`${base}/detail`, (c) => give(c, detailOf(findApplication(c.get('user'), query(c, 'id').id))));

routes.get(`${base}/has-apply-select-transfer`, (c) =>
  give(c, { hasApplySelectTransfer: holdsRole(c.get('user'), [103, 104]), hasTransfer: true }),
);

/**
 * Both calls for inspectors answer in this form; the account goes out as staffCode.
 */
const offer = (people: SampleUser[]) =>
  people.map(({ id, nickName, mobile, account }) => ({
    userId: id,
    nickName,
    phone: mobile,
    staffCode: account,
  }));

routes.get(`${base}/inspector-by-user`, (c) => give(c, offer(colleaguesOf(c.get('user')))));

routes.get(`${base}/inspector`, (c) => {
  const keyword = c.req.query('keyword') ?? '';
  // The keyword may stand anywhere in the nickname or the account, and upper and lower case
  // differ.
  const found = outsidersOf(c.get('user')).filter(
    ({ nickName, account }) => nickName.includes(keyword) || account.includes(keyword),
  );
  return give(c, offer(found));
});

routes.post(`${base}/create`, async (c) => {
  apply(c.get('user'), await body(c, 'taskId', 'reason'));
  return give(c);
});

/**
 * One type serves all five decision calls. taskId and applicationId are named to body each time,
 * the reason only where something is turned down.
 */
interface Decision {
  taskId: number;
  applicationId: number;
  reason: string;
  newInspector?: number;
  newInspectorPermissionType?: 'IN' | 'OUT';
}

/** Reads what is decided on which application. */
const decisionOf = async (c: Context, user: SampleUser, ...needed: (keyof Decision)[]) => {
  const decision = await body<Decision>(c, 'taskId', 'applicationId', ...needed);
  // The application is looked up by applicationId alone and for this user; taskId plays no part in
  // the search.
  return { decision, application: findApplication(user, decision.applicationId) };
};

routes.post(`${base}/approve`, async (c) => {
  const { decision, application } = await decisionOf(c, c.get('user'));
  // The whole decision is passed on, because the new inspector and the permission type travel in
  // it.
  approve(c.get('user'), application, decision);
  return give(c);
});

routes.post(`${base}/reject`, async (c) => {
  const { decision, application } = await decisionOf(c, c.get('user'), 'reason');
  reject(c.get('user'), application, decision.reason);
  return give(c);
});

routes.put(`${base}/accept`, async (c) => {
  accept(c.get('user'), (await decisionOf(c, c.get('user'))).application);
  return give(c);
});

// Turning down an offered transfer goes through refuse, while turning down the application itself
// goes through reject above.
routes.put(`${base}/reject-accept`, async (c) => {
  const { decision, application } = await decisionOf(c, c.get('user'), 'reason');
  refuse(c.get('user'), application, decision.reason);
  return give(c);
});

routes.post(`${base}/cancel`, async (c) => {
  cancel(c.get('user'), (await decisionOf(c, c.get('user'))).application);
  return give(c);
});
