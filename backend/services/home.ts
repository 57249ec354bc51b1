/** What the homes show that no other service here tells. */
import dayjs from 'dayjs';
import type { Context } from 'hono';
import { diagnosesOf, weeks } from '../diagnosis/diagnoses';
import { materials } from '../samples/materials';
import { reminders } from '../samples/reminders';
import { shops } from '../samples/shops';
import { statusOf, type TaskStatus, tasksOf } from '../selfTasks';
import { body, give, query, Refusal, service } from '../service';

export const routes = service();

/**
 * Hands the id back so that the check can wrap the value where it is used; a shop that is not the
 * user's ends the request with a refusal.
 */
const needsShop = (c: Context, shopId: string) => {
  if (!c.get('user').shopIds.includes(shopId)) throw new Refusal('无权查看该门店');
  return shopId;
};

// Both generations of the app get the same route, each with its own diagnoses.
for (const generation of ['qv-api', 'jx-api'] as const) {
  routes.get(`/${generation}/shop/diagnostic/period/current`, (c) => {
    const shopId = needsShop(c, query(c, 'shopId').shopId);
    // Just the first diagnosis is used; with none, the reply carries no data.
    const [found] = diagnosesOf(generation, [shopId], {});
    if (!found) return give(c);
    const { id, alarmLevel: level, score } = found;
    return give(c, { id, level, score, cycleStart: weeks[0]?.begin, cycleEnd: weeks[0]?.end });
  });
}

routes.post('/qv-api/self-task/selfTaskWaitDispDto', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  // `diff` counts whole days and drops the rest: a task ending in 23 hours gives 0 and is named,
  // one ending in 25 hours gives 1 and is not. Past ends give 0 or less, so expired tasks pass the
  // test however old they are.
  const namesOf = (status: TaskStatus) =>
    tasksOf(c.get('user'), shopId)
      .filter((task) => statusOf(task) === status && dayjs(task.end).diff(dayjs(), 'day') < 1)
      .map(({ taskName }) => taskName)
      .join('、');
  return give(c, { beforeDeadlineTitle: namesOf('IN_PROGRESS'), afterDeadlineTitle: namesOf('EXPIRED') });
});

/**
 * The shop is checked before the lookup, so callers need no check of their own. A shop without
 * materials gets two empty lists.
 */
const materialsOf = (c: Context, shopId: string) => {
  const found = materials.get(needsShop(c, shopId));
  return found ?? { opened: [], unopened: [] };
};

routes.get('/qv-api/shop/self-task/validity/list', (c) =>
  give(
    c,
    materialsOf(c, query(c, 'shopId').shopId).opened.map(({ id, name, expiry }) => ({
      id,
      name,
      expirationTime: expiry,
    })),
  ),
);

routes.post('/qv-api/shop/material/period/pageList', async (c) => {
  const { shopId } = await body<{ shopId: string }>(c, 'shopId');
  const rows = materialsOf(c, shopId).unopened.map(({ id, name, expiry }) => ({
    id,
    productName: name,
    expirationDate: expiry,
  }));
  // All rows go out at once, so the total is simply their number.
  return give(c, { data: rows, total: rows.length });
});

/** A material that is gone already is gone. */
const take = (kind: 'opened' | 'unopened', id: unknown) => {
  // The id is looked for in the lists of all shops. Both sides are compared as text, so 7 and "7"
  // match, and an unknown id changes nothing.
  for (const kinds of materials.values()) {
    kinds[kind] = kinds[kind].filter((material) => String(material.id) !== String(id));
  }
};

routes.post('/qv-api/shop/self-task/validity/check', async (c) => {
  // `data` is the id of the opened material itself, not an object around it.
  take('opened', (await body<{ data: number }>(c, 'data')).data);
  return give(c, true);
});

routes.post('/qv-api/shop/material/period/userUp', async (c) => {
  take('unopened', (await body<{ id: number; shopId: string }>(c, 'id', 'shopId')).id);
  return give(c, true);
});

routes.post('/qv-api/common/performance/dashboard/v2/realtimeTotalQuantity', async (c) => {
  const asked = await body<{ shopCode: string; businessDay: boolean }>(c, 'shopCode', 'businessDay');
  // The place of the shop in the list makes its figures differ from those of other shops. Place 2
  // on a business day gives 8000 + 1462 = 9462 revenue and 210 + 34 = 244 orders, thus 38.78 per
  // order.
  const place = shops.findIndex(({ shopId }) => shopId === needsShop(c, asked.shopCode));
  const revenue = 8000 + place * 731 + (asked.businessDay ? 0 : 1260);
  const orders = 210 + place * 17 + (asked.businessDay ? 0 : 34);
  // The update time is set back to the last half hour: 14:47 becomes 14:30, 14:12 becomes 14:00.
  return give(c, {
    estimatedRevenue: revenue,
    dataUpdateTime: dayjs()
      .minute(dayjs().minute() < 30 ? 0 : 30)
      .toDate(),
    dateType: asked.businessDay ? 'BUSINESS' : 'NATURAL',
    yesterdayRevenue: revenue - 420,
    estimatedRevenueYoy: (42 - place * 10) / 10,
    partitionEstimatedRevenueYoy: -1.8,
    tcOrderCount: orders,
    tcOrderCountYoy: 0,
    acRevenue: Number((revenue / orders).toFixed(2)),
    acRevenueYoy: 2.5,
  });
});

routes.get('/qv-api/patrol/issues/item/food-safety/exist', (c) =>
  give(c, { data: reminders.foodSafetyShopIds.includes(needsShop(c, query(c, 'shopId').shopId)) }),
);

/** Every shop takes part in the repair app. */
routes.get('/vorta/api/shop/verifyBetaAccess', (c) => {
  // Called for its refusal alone; the returned id is not needed.
  needsShop(c, query(c, 'shopId').shopId);
  return give(c, true, 'data');
});
