/*
 * Lists, counts and cancels patrol plans and answers the lookups that go with them: plan names by
 * word, staff, and worksheets. The reading calls filter the shared plans afresh on each request,
 * while cancelling is left to cancelPlan with the user's id.
 */
import { cancelPlan, plans, planWorksheets } from '../plans';
import { body, give, pageOf, query, service } from '../service';
import { staff } from '../staff';

export const routes = service();

interface Filters {
  pageNo: number;
  pageSize: number;
  status: string;
  planTypeList: string[];
  createUserId?: number;
  planId?: number;
  worksheetId?: number;
}

routes.post('/qv-api/corp/app/patrol/plan/list', async (c) => {
  const filters = await body<Filters>(c, 'pageNo', 'pageSize', 'status', 'planTypeList');
  const { status, planTypeList, createUserId, planId, worksheetId } = filters;
  // Status and type must fit; the three ids count only when given. They are compared strictly, so
  // the text "7" does not find plan 7. Asking for CANCELED finds nothing, since such plans are
  // compared as FINISHED.
  const found = plans.filter(
    (plan) =>
      // Those that were called off stand with the ended ones.
      (plan.status === 'CANCELED' ? 'FINISHED' : plan.status) === status &&
      planTypeList.includes(plan.type) &&
      (!createUserId || plan.createUser === createUserId) &&
      (!planId || plan.id === planId) &&
      (!worksheetId || plan.worksheetId === worksheetId),
  );
  return give(c, pageOf(found, filters));
});

routes.post('/qv-api/corp/app/patrol/plan/count', async (c) => {
  const { planTypeList } = await body<{ planTypeList: string[] }>(c, 'planTypeList');
  // Only plans in PROCESS count, whatever status a list is showing.
  const running = plans.filter(({ status, type }) => status === 'PROCESS' && planTypeList.includes(type));
  return give(c, running.length);
});

routes.post('/qv-api/corp/patrol/plan/cancel', async (c) => {
  cancelPlan(c.get('user').id, (await body<{ id: number }>(c, 'id')).id);
  return give(c, true);
});

routes.get('/qv-api/common/patrol/plan/name-by-app', (c) => {
  const { word } = query(c, 'word');
  return give(
    c,
    plans.filter(({ name }) => name.includes(word)).map(({ id, name }) => ({ id, name })),
  );
});

// Answers with the whole staff; the request is not looked at.
routes.post('/zk-api/pvx/getUnderUserInfoByUserId', (c) =>
  give(
    c,
    staff.map(({ id, nickName }) => ({ userId: id, nickname: nickName })),
  ),
);

/** The worksheets of disinfections are another service's. */
routes.post('/qv-api/corp/worksheet/effective/list/simple', async (c, next) => {
  const { planType } = await body<{ planType: string }>(c, 'planType');
  // For any other planType, next hands the request to whichever handler matches after this one.
  return planType === 'PATROL' ? give(c, planWorksheets, 'data') : next();
});
