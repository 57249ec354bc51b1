/** The visits of supervisors and second-party auditors: sign-in, choice of worksheets, sign-out and report. */
import { chooseWorksheets, findPatrol, type SignNote, shopOf, signIn, signOut } from '../patrolTasks';
import { placeOf, shopTypeOf } from '../samples/places';
import { shops } from '../samples/shops';
import { body, give, query, Refusal, service } from '../service';
import { type NotFilled, renewWorksheets } from '../strategy/details';
import { sendReport, withdrawReport } from '../strategy/reports';
import { chooseSelfWorksheets, selfChoice } from '../strategy/selfTasks';

export const routes = service();

/** The supplier's calls name the point in one way, the others in two. */
interface Visit extends Omit<SignNote, 'time' | 'distance'> {
  taskId: number;
  taskIds?: number[];
  lat: number;
  log: number;
  distance: number | string;
}

/**
 * Brings both ways of naming the point to one. latitude falls back to lat and longitude to log
 * only when undefined. lat and log must come first in the pattern, since a default can use only
 * names already bound. Texts become numbers: lat "31.2" gives latitude 31.2.
 */
const noteOf = ({ image, lat, log, latitude = lat, longitude = log, distance }: Visit) => ({
  image,
  latitude: Number(latitude),
  longitude: Number(longitude),
  distance: Number(distance),
});

// Both base paths get the same three handlers, so a change here reaches both.
for (const base of ['/qv-api/corp/patrol/task', '/jx-api/corp/task/patrol']) {
  routes.post(`${base}/sign-in`, async (c) => {
    const visit = await body<Visit>(c, 'taskId', 'image', 'lat', 'log', 'distance');
    // signIn takes a list of tasks, so a single sign-in is a batch of one.
    signIn(c.get('user'), [visit.taskId], noteOf(visit));
    return give(c, true);
  });
  routes.post(`${base}/sign-in/batch`, async (c) => {
    const visit = await body<Visit>(c, 'taskIds', 'image', 'lat', 'log', 'distance');
    // One note, with the same image and point, serves all tasks of the batch.
    signIn(c.get('user'), visit.taskIds ?? [], noteOf(visit));
    return give(c, true);
  });
  routes.post(`${base}/sign-out`, async (c) => {
    const visit = await body<Visit>(c, 'taskId', 'image', 'lat', 'log', 'distance');
    signOut(c.get('user'), visit.taskId, noteOf(visit));
    return give(c, true);
  });
}

/**
 * Gives signIn the parameters of signOut, with one task instead of a list, so that the loop below
 * can call either in the same way.
 */
const auditCalls = {
  'sign-in': (...[user, taskId, note]: Parameters<typeof signOut>) => signIn(user, [taskId], note),
  'sign-out': signOut,
};
for (const [name, sign] of Object.entries(auditCalls)) {
  routes.post(`/jx-api/supplier/task/patrol/${name}`, async (c) => {
    const visit = await body<Visit>(c, 'taskId', 'image', 'latitude', 'longitude', 'distance');
    // The check runs on the text form, which needs exactly four decimals: "12.3400" passes, while
    // the number 12.34 becomes "12.34" and is refused. It comes before sign, so a refused call
    // changes nothing.
    if (!/^\d+\.\d{4}$/.test(String(visit.distance))) throw new Refusal('参数异常:距离格式错误');
    sign(c.get('user'), visit.taskId, noteOf(visit));
    return give(c, true);
  });
}

for (const path of [
  '/qv-api/corp/patrol/report/submit',
  '/jx-api/corp/task/patrol/submit',
  '/jx-api/supplier/task/patrol/submit',
]) {
  routes.post(path, async (c) => {
    const report = await body<{ taskId: number; notFilledItemHandleType?: NotFilled }>(c, 'taskId');
    // notFilledItemHandleType may be missing and is then passed on as undefined.
    sendReport(c.get('user'), report.taskId, report.notFilledItemHandleType);
    return give(c, true);
  });
}

for (const part of ['corp', 'supplier']) {
  routes.post(`/jx-api/${part}/task/revocation-base-task`, async (c) => {
    withdrawReport(c.get('user'), (await body<{ taskId: number }>(c, 'taskId')).taskId);
    return give(c, true);
  });
}

routes.post('/qv-api/patrol/play/shop/list', async (c) => {
  const { shopIds } = await body<{ shopIds: unknown[] }>(c, 'shopIds');
  // Shop ids may arrive as numbers, but the samples hold texts; without this, includes would find
  // none.
  const wanted = shopIds.map(String);
  // The answer follows the order of shops, not of the request. Unknown ids are left out, and an id
  // sent twice gives one row.
  const found = shops.filter(({ shopId }) => wanted.includes(shopId));
  return give(
    c,
    found.map(({ shopId, shopName }) => {
      // A shop without a place still gets its row, only with address, point and telephone
      // undefined.
      const { address, phone, latitude, longitude } = placeOf(shopId) ?? {};
      return {
        shopId,
        shopName,
        shopType: shopTypeOf(shopId),
        shopAddress: address,
        latitude,
        longitude,
        headMobile: phone,
      };
    }),
  );
});

routes.get('/jx-api/supplier/queryShopInfo', (c) => {
  const { shopId } = query(c, 'shopId');
  const place = placeOf(shopId);
  // Here a missing place refuses the whole call, unlike in the list above.
  if (!place) throw new Refusal('门店不存在');
  return give(c, {
    ...shopOf({ shopId }),
    shopType: shopTypeOf(shopId),
    shopAddress: place.address,
    shopAddressLatitude: place.latitude,
    shopAddressLongitude: place.longitude,
    shopSignedDistance: 500,
    shopPhone: place.phone,
  });
});

routes.post('/qv-api/upload/error/address', async (c) => {
  await body<Record<'longitude' | 'latitude' | 'title' | 'shopId', unknown>>(
    c,
    'longitude',
    'latitude',
    'title',
    'shopId',
  );
  // The report is read and acknowledged; nothing is stored here.
  return give(c, true);
});

/** The worksheets of a patrol: once they are chosen, none is free any more. */
const patrolChoice = (taskId: unknown) => {
  const { mustCount, worksheets } = findPatrol(taskId);
  // While mustCount is not zero, all worksheets are told with their own isFree. At zero, only the
  // chosen ones remain, as copies marked not free, so the patrol's own worksheets stay unchanged.
  return mustCount
    ? worksheets
    : worksheets.filter(({ isChosen }) => isChosen).map((worksheet) => ({ ...worksheet, isFree: false }));
};

routes.get('/qv-api/corp/patrol/task/selectorSheetList', (c) =>
  give(
    c,
    patrolChoice(query(c, 'taskId').taskId).map(({ id, name, isFree }) => ({
      workSheetId: id,
      workSheetName: name,
      selectorSwitch: isFree,
    })),
  ),
);

routes.get('/jx-api/common/task/sign-task-item-select-list', (c) => {
  const { taskId } = query(c, 'taskId');
  // Self tasks are tried first. Only null or undefined moves on to the patrol, so an empty list
  // from selfChoice would be told as it is.
  const worksheets = selfChoice(taskId) ?? patrolChoice(taskId);
  return give(c, {
    taskId,
    workSheetList: worksheets.map(({ id, name, isFree }) => ({
      workSheetId: String(id),
      worksheetSheetName: name,
      must: isFree,
    })),
  });
});

/**
 * The choice must be stored before the worksheets are renewed. If chooseWorksheets throws,
 * renewWorksheets does not run.
 */
const choosePatrolWorksheets = (taskId: number, ids: number[]) => {
  chooseWorksheets(taskId, ids);
  renewWorksheets(taskId);
};

routes.post('/qv-api/corp/patrol/task/chooseWorksheets', async (c) => {
  const choice = await body<{ taskId: number; worksheetIds: number[] }>(c, 'taskId', 'worksheetIds');
  choosePatrolWorksheets(choice.taskId, choice.worksheetIds);
  return give(c, true);
});

routes.post('/jx-api/common/task/sign-select-task-item-update', async (c) => {
  const choice = await body<{ taskId: number; selectWorkSheetIds: number[] }>(
    c,
    'taskId',
    'selectWorkSheetIds',
  );
  // The same test as in the list above decides whose worksheets are changed, so both calls take a
  // task id for the same kind of task.
  if (selfChoice(choice.taskId))
    chooseSelfWorksheets(c.get('user'), choice.taskId, choice.selectWorkSheetIds);
  else choosePatrolWorksheets(choice.taskId, choice.selectWorkSheetIds);
  return give(c, true);
});
