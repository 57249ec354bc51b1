/*
 * Lists, shows and decides applications about when, and by whom, a shop is visited for coaching
 * after an audit. The sample applications are built once in memory, and decisions change them in
 * place, so lists and statistics reflect a decision at once. `decides` is the shared rule on who
 * may handle an application: the list, the decision and the statistics all use it. `rowOf` turns
 * the stored ids into names, phones and a shop for the client.
 */
import dayjs from 'dayjs';
import { orderBy } from 'es-toolkit';
import type { Context } from 'hono';
import { openCoachings } from '../openPatrols';
import { shops } from '../samples/shops';
import type { SampleUser } from '../samples/users';
import { body, findById, give, isBetween, pageOf, Refusal, service } from '../service';
import { idOf, isColleague, personOf, userWithId } from '../staff';

export const routes = service();

/** Applications around the coaching of shops after a food-safety audit. */

type Type = '_48_HOURS_ARRIVE_SHOP' | 'OVER_48_HOURS_ARRIVE_SHOP' | 'OVER_72_HOURS_ARRIVE_SHOP';

interface Application {
  id: number;
  taskId: number;
  type: Type;
  status: 'TO_BE_AUDITED' | 'AGREE' | 'REJECTED';
  applicantId: number;
  createTime: Date;
  applyReason?: string;
  /**
   * The handler fields stay unset while the application waits and are filled together by a
   * decision.
   */
  handlerId?: number;
  handlerTime?: Date;
  handlerRemark?: string;
  assignedId?: number;
}

/**
 * The position in this list counts: it goes into the sample ids, and the types after the first are
 * the ones that get an assigned person.
 */
const types: Type[] = ['_48_HOURS_ARRIVE_SHOP', 'OVER_48_HOURS_ARRIVE_SHOP', 'OVER_72_HOURS_ARRIVE_SHOP'];
const states: Application['status'][] = ['TO_BE_AUDITED', 'TO_BE_AUDITED', 'AGREE', 'REJECTED'];

/** Of each type some that wait, one that was agreed to and one that was not. */
const applications: Application[] = ['20001', '20011'].flatMap((account, turn) =>
  types.flatMap((type, kind) =>
    states.map((status, position) => {
      // Turn, type and state each have their own place in the number, so ids do not collide: turn
      // 1, kind 2, position 3 gives 900 + 50 + 20 + 3 = 973. The same example is dated 3 * 5 + 2 =
      // 17 hours back.
      const id = 900 + turn * 50 + kind * 10 + position;
      const isDecided = status !== 'TO_BE_AUDITED';
      return {
        id,
        taskId: 70_000 + id,
        type,
        status,
        applicantId: idOf(account),
        createTime: dayjs()
          .subtract(position * 5 + kind, 'hour')
          .toDate(),
        applyReason: position === 1 ? '门店当天停电，需延后到店' : undefined,
        handlerId: isDecided ? idOf('20014') : undefined,
        handlerTime: isDecided ? new Date() : undefined,
        handlerRemark: status === 'REJECTED' ? '请按原时段到店' : undefined,
        assignedId: isDecided && kind > 0 ? idOf('20002') : undefined,
      };
    }),
  ),
);

const base = '/qv-api/corp/patrol/task/food-safety-arrive-shop/exe-period/apply';

/**
 * The applicant must still be found among the staff, must be someone else, and must be a colleague
 * of the user.
 */
const decides = (user: SampleUser, { applicantId }: Application) => {
  const applicant = userWithId(applicantId);
  return !!applicant && applicantId !== user.id && isColleague(user, applicant);
};

const rowOf = ({ applicantId, handlerId, assignedId, ...application }: Application) => {
  // The shop follows from the id, so an application shows the same one on every request.
  const { shopId, shopName } = shops[application.id % shops.length] ?? {};
  const [applicant, handler, assigned] = [applicantId, handlerId, assignedId].map(personOf);
  return {
    ...application,
    shopId,
    shopName,
    taskName: '食安稽核到店辅导',
    taskCreateTime: dayjs(application.createTime).subtract(1, 'day'),
    createUserName: applicant?.nickname,
    createPhone: applicant?.phone,
    handlerUserName: handler?.nickname,
    assignUserName: assigned?.nickname,
    assignUserPhone: assigned?.phone,
  };
};

interface Filters {
  pageNo: number;
  pageSize: number;
  types: Type[];
  status?: string;
  applyUserId?: number;
  applyTimeBegin?: string;
  applyTimeEnd?: string;
  onlyMySubmitted?: boolean;
}

routes.post(`${base}/list-page`, async (c) => {
  const filters = await body<Filters>(c, 'pageNo', 'pageSize', 'types');
  const user = c.get('user');
  // `onlyMySubmitted` switches between two separate sets: the user's own applications, or those of
  // others on which the user may decide. Filters left empty let everything through.
  const found = applications.filter(
    (application) =>
      (filters.onlyMySubmitted ? application.applicantId === user.id : decides(user, application)) &&
      filters.types.includes(application.type) &&
      (!filters.status || application.status === filters.status) &&
      (!filters.applyUserId || application.applicantId === Number(filters.applyUserId)) &&
      isBetween(application.createTime, filters.applyTimeBegin, filters.applyTimeEnd),
  );
  // Sorting comes before paging, so that page one holds the newest applications of the whole
  // result.
  return give(c, pageOf(orderBy(found, ['createTime'], ['desc']).map(rowOf), filters));
});

const find = (id: unknown) => findById(applications, id, '申请不存在');

routes.get(`${base}/:id/detail`, (c) => give(c, rowOf(find(c.req.param('id')))));

/**
 * Both decisions share these steps; `needed` adds the fields that just one of them requires, such
 * as the reason of a rejection. All checks come before the write, so a refused request leaves the
 * application unchanged.
 */
const decide = async (c: Context, user: SampleUser, status: Application['status'], ...needed: 'reason'[]) => {
  const decision = await body<{ id: number; taskId: number; reason: string; assignUserId?: number }>(
    c,
    'id',
    'taskId',
    ...needed,
  );
  const application = find(decision.id);
  if (!decides(user, application)) throw new Refusal('无权处理该申请');
  if (application.status !== 'TO_BE_AUDITED') throw new Refusal('该申请已处理');
  // For the types other than the first, the decision must also name who takes over the visit.
  const isHandOver = application.type !== '_48_HOURS_ARRIVE_SHOP';
  if (isHandOver && !decision.assignUserId) throw new Refusal('请选择指派人员');
  // The status leaves TO_BE_AUDITED here, which is what makes a second decision fail the check
  // above.
  Object.assign(application, {
    status,
    handlerId: user.id,
    handlerTime: new Date(),
    handlerRemark: decision.reason,
    assignedId: decision.assignUserId,
  });
  return give(c);
};

routes.put(`${base}/agree`, (c) => decide(c, c.get('user'), 'AGREE'));
routes.put(`${base}/reject`, (c) => decide(c, c.get('user'), 'REJECTED', 'reason'));

routes.get('/qv-api/corp/task-center/patrol/task/food-safety/arrive-shop/statistics', (c) => {
  const user = c.get('user');
  const waiting = applications.filter(
    (application) => application.status === 'TO_BE_AUDITED' && decides(user, application),
  );
  // Waiting applications are split in two by type. A user who may decide on both sample applicants
  // starts with 12 waiting: 4 change the period and the other 8 concern the staff.
  const changes = waiting.filter(({ type }) => type === '_48_HOURS_ARRIVE_SHOP').length;
  return give(c, {
    exePeriodNotConfirmCount: 0,
    taskPendingCount: openCoachings(user).length,
    exePeriodChangeApplyPendingCount: changes,
    exeStaffAdjustmentApplyPendingCount: waiting.length - changes,
  });
});
