/*
 * Keeps the face photo of each user, lets a superior decide on a changed one, and runs face
 * checks. The state is held in memory and shared by the routes: `faces` from the samples, plus
 * `tasks`, `logs` and `checks`. A submitted photo either becomes the face at once or opens a task
 * while the old photo stays in place; the decision on that task writes back to `faces`. A check
 * goes in order: an id is created, the phone reports the outcome under it, and the result is then
 * asked for.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { type FileNote, recordOf, registerFile } from '../files';
import { acceptedFace, type FaceRecord, faces, faceTasks } from '../samples/faces';
import { type SampleUser, users } from '../samples/users';
import { body, findById, give, originOf, pageOf, Refusal, service } from '../service';
import { auditRoles, holdsRole } from '../staff';

export const routes = service();

const day = 86_400_000;

/** A changed face on which a superior decides. */
interface Task extends Pick<FaceRecord, 'approveResult' | 'approveRemark'> {
  id: number;
  /**
   * When unset, a decision changes the task alone and leaves `faces` as it is.
   */
  account?: string;
  applyUserName: string;
  applyUserPhone: string;
  applyUserNewUrl: string;
  status: 'APPROVING' | 'COMPLETED' | 'REJECT';
  applyTime: string;
  approveTime?: string;
}

interface FacePhoto extends FileNote {
  /** In bytes. */
  fileSize: number;
  deviceType: string;
}

/**
 * Ids count from 1 in sample order. A task with `daysAgo` 3 was applied for three days ago and
 * decided two days ago, unless it still waits.
 */
const tasks: Task[] = faceTasks.map(({ daysAgo, ...task }, index) => ({
  ...task,
  id: index + 1,
  applyUserNewUrl: '/samples/face.svg',
  applyTime: new Date(Date.now() - daysAgo * day).toISOString(),
  approveTime:
    task.status === 'APPROVING' ? undefined : new Date(Date.now() - (daysAgo - 1) * day).toISOString(),
}));

const logs = new Map<string, { operation: string; createTime: string }[]>(
  users.map(({ account }) => {
    const first = { operation: 'ADD', createTime: new Date(Date.now() - 40 * day).toISOString() };
    return [account, faceOf(account).faceUrl ? [first] : []];
  }),
);

/**
 * Users without an entry share `acceptedFace`, so the handlers replace the whole entry in `faces`;
 * changing the returned object would change the face of all of them.
 */
function faceOf(account: string) {
  return faces[account] ?? acceptedFace;
}

/**
 * Sample photos are stored as paths and need the origin of the request in front; whole addresses
 * and undefined pass through unchanged.
 */
const whole = (c: Context, path?: string) => (path?.startsWith('/') ? originOf(c) + path : path);

/** Nobody decides on their own face. */
const mayDecide = (user: SampleUser, account?: string) =>
  user.account !== account && holdsRole(user, auditRoles);

/**
 * Prefers a superior with the same `gray` value, then takes the first one in `users`; undefined if
 * nobody may decide.
 */
const approver = ({ account, gray }: SampleUser) => {
  const superiors = users.filter((other) => mayDecide(other, account));
  return (superiors.find((other) => other.gray === gray) ?? superiors[0])?.nickName;
};

routes.get('/qv-api/corp/ali/faceBody/getUserInfo', (c) => {
  const user = c.get('user');
  const { faceUrl, ...face } = faceOf(user.account);
  return give(c, {
    ...face,
    nickname: user.nickName,
    phone: user.mobile,
    faceUrl: whole(c, faceUrl),
    faceSnapUrl: whole(c, faceUrl),
    approveName: face.userFaceStatus === 'APPROVING' ? approver(user) : undefined,
  });
});

routes.get('/qv-api/corp/ali/faceBody/getUserInfoModifyLog', (c) =>
  give(c, logs.get(c.get('user').account) ?? []),
);

/** The first face is taken; every other one looks different enough to ask a superior. */
routes.post('/qv-api/corp/ali/faceBody/setUserFaceUrl', async (c) => {
  const photo = await body<FacePhoto>(c, 'key', 'bucket', 'fileSize', 'deviceType');
  if (!['ANDROID', 'IOS'].includes(photo.deviceType)) throw new Refusal('参数异常:设备类型错误');
  const user = c.get('user');
  const { account } = user;
  const { url } = recordOf(registerFile(photo), originOf(c));
  const face = faceOf(account);
  const now = new Date().toISOString();
  // `face` was read before `faces` is written below, so it still tells whether this is a first
  // photo or a change.
  logs.get(account)?.unshift({ operation: face.faceUrl ? 'MODIFY' : 'ADD', createTime: now });
  if (!face.faceUrl) {
    faces[account] = { userFaceStatus: 'COMPLETED', faceUrl: url };
    return give(c, { status: 'COMPLETED' });
  }
  // The old photo stays the user's face until a superior agrees; the new one is kept in the task
  // alone.
  faces[account] = { userFaceStatus: 'APPROVING', faceUrl: face.faceUrl };
  // Tasks are added but not removed, so the length plus one is a free id: after five tasks the
  // next is 6. The newest goes to the front.
  tasks.unshift({
    id: tasks.length + 1,
    account,
    applyUserName: user.nickName,
    applyUserPhone: user.mobile,
    applyUserNewUrl: url,
    status: 'APPROVING',
    applyTime: now,
  });
  return give(c, { status: 'APPROVED', approveUserName: approver(user) });
});

routes.post('/qv-api/corp/ali/faceBody/useOldFace', (c) => {
  const { account } = c.get('user');
  const { faceUrl } = faceOf(account);
  // Writing a fresh entry also drops the result and remark of an earlier rejection.
  faces[account] = { userFaceStatus: faceUrl ? 'COMPLETED' : 'NONE', faceUrl };
  return give(c, true);
});

/** The outcome of each check; none while it has not ended. */
const checks = new Map<string, string | undefined>();

routes.post('/qv-api/corp/ali/faceBody/createCertifyId', async (c) => {
  const { metaInfo } = await body<{ metaInfo: unknown }>(c, 'metaInfo');
  if (typeof metaInfo !== 'object') throw new Refusal('参数异常:metaInfo 格式错误');
  if (!faceOf(c.get('user').account).faceUrl) return give(c, { code: '418', message: '请先录入人脸' });
  const certifyId = randomUUID();
  // The id is stored with no outcome yet, so that `has` can tell a running check from an unknown
  // id when the phone reports.
  checks.set(certifyId, undefined);
  return give(c, { code: '200', message: 'success', certifyId });
});

/** The phone's part of a check tells this service how it went. */
routes.post('/face-check/:certifyId', (c) => {
  const id = c.req.param('certifyId');
  if (!checks.has(id)) throw new Refusal('认证不存在');
  checks.set(id, c.req.query('passed'));
  return give(c, true);
});

routes.post('/qv-api/corp/ali/faceBody/describeFaceVerify', async (c) => {
  const { certifyId } = await body<{ certifyId: string; deviceType: string }>(c, 'certifyId', 'deviceType');
  // A check that has not ended and an id that is not known both read as not passed.
  return give(c, { passed: checks.get(certifyId) ?? 'F' });
});

/**
 * The account is left out of what the client gets, and the one photo serves as both picture and
 * snapshot.
 */
const taskRecord = (c: Context, { account: _account, ...task }: Task) => {
  const applyUserNewUrl = whole(c, task.applyUserNewUrl);
  return { ...task, applyUserNewUrl, applyUserNewSnapUrl: applyUserNewUrl };
};

/**
 * Count, list, lookup and decision all start from this list, so the rule of `mayDecide` holds for
 * each of them.
 */
const tasksFor = (user: SampleUser) => tasks.filter(({ account }) => mayDecide(user, account));

routes.get('/qv-api/corp/ali/faceBody/getApproveTaskCount', (c) => {
  const waiting = tasksFor(c.get('user')).filter(({ status }) => status === 'APPROVING');
  return give(c, waiting.length, 'data');
});

routes.post('/qv-api/corp/ali/faceBody/getApproveTaskList', async (c) => {
  const asked = await body<{ pageNo: number; pageSize: number; status: string[] }>(
    c,
    'pageNo',
    'pageSize',
    'status',
  );
  const seen = tasksFor(c.get('user')).filter((task) => asked.status.includes(task.status));
  const page = pageOf(seen, asked);
  // Rows are built after paging, so addresses are completed just for the page that is sent.
  return give(c, { ...page, data: page.data.map((task) => taskRecord(c, task)) });
});

/**
 * A task the user may not decide on is treated like one that does not exist.
 */
const findTask = (user: SampleUser, id: unknown) => findById(tasksFor(user), id, '审批任务不存在');

routes.post('/qv-api/corp/ali/faceBody/getApproveTaskById', async (c) => {
  const { taskId } = await body<{ taskId: number }>(c, 'taskId');
  return give(c, taskRecord(c, findTask(c.get('user'), taskId)));
});

routes.post('/qv-api/corp/ali/faceBody/approveTask', async (c) => {
  const decision = await body<Pick<Task, 'status' | 'approveResult' | 'approveRemark'> & { taskId: number }>(
    c,
    'taskId',
    'status',
  );
  const task = findTask(c.get('user'), decision.taskId);
  // A task is decided once; a second decision would overwrite the first and the user's face with
  // it.
  if (task.status !== 'APPROVING') throw new Refusal('该申请已处理');
  const { status, approveResult, approveRemark } = decision;
  Object.assign(task, { status, approveResult, approveRemark, approveTime: new Date().toISOString() });
  if (task.account) {
    const { faceUrl } = faceOf(task.account);
    // Agreement makes the new photo the face. Otherwise the old photo stays, and the result and
    // remark are kept with it so that the user's own info can show them.
    faces[task.account] =
      status === 'COMPLETED'
        ? { userFaceStatus: status, faceUrl: task.applyUserNewUrl }
        : { userFaceStatus: 'REJECT', faceUrl, approveResult, approveRemark };
  }
  return give(c, true);
});
