/** The devices and facilities of the shops, and the photos of them. */
import { randomUUID } from 'node:crypto';
import { answer, checkShop, find, own, root } from '../repairAnswers';
import {
  type Asset,
  addAsset,
  assets,
  assetsOf,
  nextId,
  picture,
  pictureOf,
  warrantyType,
} from '../repairOrders';
import { libraryDevices, repairTypes } from '../samples/repairs';
import { body, originOf, query, Refusal, service } from '../service';
import { shopTime } from '../shopTime';

export const routes = service();

/** Rows under the categories they name. */
const byCategory = <Row extends { category: string }>(
  rows: readonly Row[],
  member: 'devices' | 'facility',
  others: string[] = [],
) =>
  [...new Set([...rows.map(({ category }) => category), ...others])].map((categoryName, index) => ({
    categoryId: index + 1,
    categoryName,
    [member]: rows.filter(({ category }) => category === categoryName),
  }));

/**
 * A device or facility with tips cannot be reported, and the tips go out beside allowReport as the
 * explanation.
 */
const rowOf = (asset: Asset) => {
  const { id, name, inWarranty, tips, fnumber, category } = asset;
  return { id, name, pic: pictureOf(asset), inWarranty, allowReport: !tips, tips, fnumber, category };
};

/**
 * Used only for the wording of change records; a name not listed stands there as it was sent.
 */
const photoNames: Record<string, string> = {
  deviceMainPic: '设备主图',
  deviceNamePlatePic: '设备铭牌',
  deviceOtherPic: '其他',
  facilityMainPic: '设施主图',
  facilityOtherPic: '其他',
};

// Devices and facilities get the same four calls. "as const" keeps kind and member as literal
// types, which byCategory needs for its member.
for (const [path, kind, member] of [
  ['device', 'DEVICE', 'devices'],
  ['facility', 'FACILITY', 'facility'],
] as const) {
  const base = `${root}/shop/material/${path}`;
  routes.get(`${base}/category/aggregation`, (c) => {
    const rows = own(c, assetsOf(c.req.query('shopId'), kind)).map(rowOf);
    // Categories come in the order of their first row, numbered from 1, so an id can shift when
    // rows change. A shop with at least one facility is also shown 招牌, even if empty; a shop with
    // none gets an empty list.
    return answer(c, byCategory(rows, member, rows.length && kind === 'FACILITY' ? ['招牌'] : []));
  });
  routes.get(`${base}/all`, (c) => answer(c, own(c, assetsOf(c.req.query('shopId'), kind)).map(rowOf)));
  routes.get(`${base}/get`, (c) => {
    const asset = find(c, assets, query(c, 'id').id, '资产');
    const { photos, start, changes, category, ...facts } = asset;
    // The photos are spread as members of their own, such as deviceMainPic, and come last, so they
    // win over equal names. Both times are the same start.
    return answer(c, { ...facts, pic: pictureOf(asset), activeTime: start, completeTime: start, ...photos });
  });
  routes.post(`${base}/pic`, async (c) => {
    const { deviceId, facilityId, ...photos } = await body<Record<string, unknown>>(c);
    // Either id will do, and deviceId wins if both are sent. The rest of the body is taken as
    // photos.
    const asset = find(c, assets, deviceId ?? facilityId, '资产');
    const names = Object.keys(photos).map((name) => photoNames[name] ?? name);
    // A photo that is left out is removed.
    asset.photos = photosOf(photos);
    // Newest change first. The names are those that were sent, including photos sent empty; if
    // none were sent, the record speaks of all photos.
    asset.changes.unshift({
      createUserName: c.get('user').nickName,
      createTime: shopTime(),
      content: `更新照片：${names.join('、') || '全部照片'}`,
    });
    return answer(c, true);
  });
}

/**
 * Keeps only entries with a url and gives a new id where none came. A mainPic with url "a" and an
 * otherPic of null leave just mainPic. The handlers above may use this constant because they run
 * only after the module has loaded.
 */
const photosOf = (given: Record<string, unknown>): Asset['photos'] =>
  Object.fromEntries(
    Object.entries(given).flatMap(([name, photo]) => {
      const { id, url, fileName } = (photo ?? {}) as { id?: number; url?: string; fileName?: string };
      return url ? [[name, { id: id ?? nextId(), url, fileName }]] : [];
    }),
  );

/**
 * Each model is copied and given the one shared picture.
 */
const libraryRows = () => libraryDevices.map((model) => ({ ...model, pic: picture }));

routes.get(`${root}/erp/material/device/category/aggregation`, (c) =>
  answer(c, byCategory(libraryRows(), 'devices', ['清洁设备'])),
);
routes.get(`${root}/erp/material/device/all`, (c) => answer(c, libraryRows()));
routes.get(`${root}/erp/material/device/get`, (c) => {
  const { fnumber } = query(c, 'fnumber');
  return answer(
    c,
    libraryRows().find((model) => model.fnumber === fnumber),
  );
});

routes.post(`${root}/shop/material/device/bind`, async (c) => {
  const { fnumber, shopId, ...photos } = await body<{ fnumber: string; shopId: string }>(
    c,
    'fnumber',
    'shopId',
  );
  // Shop and model are both checked before addAsset, so a refused call adds no device.
  checkShop(c, shopId);
  const model = libraryDevices.find((one) => one.fnumber === fnumber);
  if (!model) throw new Refusal('设备型号不存在');
  const snCode = `SN-${randomUUID().slice(0, 8)}`;
  // The model's facts are copied into the new device first, so the shop, kind and serial number
  // given here win. Everything else in the body goes through photosOf.
  const device = addAsset({ ...model, shopId, kind: 'DEVICE', snCode, photos: photosOf(photos) });
  return answer(c, device.id);
});

routes.post(`${root}/shop/material/device/unbind`, async (c) => {
  const device = find(c, assets, (await body<{ id: number }>(c, 'id')).id, '设备');
  // find must hand back the very object in assets. For a copy, indexOf would give -1, and splice
  // would then remove the last asset.
  assets.splice(assets.indexOf(device), 1);
  return answer(c, true);
});

routes.post(`${root}/shop/material/change/record/list`, async (c) =>
  answer(
    c,
    find(c, assets, (await body<{ materialId: number }>(c, 'materialId')).materialId, '资产').changes,
  ),
);

routes.get(`${root}/shop/material/repair/type`, (c) => answer(c, repairTypes));

routes.get(`${root}/shop/order/verifyShopOrderCreate`, (c) =>
  answer(c, { warrantyType: warrantyType(find(c, assets, query(c, 'assetId').assetId, '资产')) }),
);

/**
 * Uploads live only in memory, under the names made below, and are gone after a restart.
 */
const files = new Map<string, { bytes: ArrayBuffer; type: string }>();

routes.post(`${root}/vorta/file/upload`, async (c) => {
  const file = (await c.req.formData()).get('file');
  // A form member can also be plain text, which has no bytes to keep.
  if (!file || typeof file === 'string') throw new Refusal('参数异常:缺少文件');
  // The random name keeps uploads apart even when their names are equal. Only what follows the
  // last dot is taken over: "a.b.jpg" ends in ".jpg", and a name without a dot is appended whole.
  const name = `${randomUUID()}.${file.name.split('.').at(-1)}`;
  files.set(name, { bytes: await file.arrayBuffer(), type: file.type });
  return answer(c, `${originOf(c)}/vorta/files/${name}`);
});

routes.get('/vorta/files/:name', (c) => {
  const file = files.get(c.req.param('name'));
  if (!file) return c.notFound();
  // The type sent with the upload is given back; an empty one would leave the content undescribed,
  // so it becomes general binary data.
  return c.body(file.bytes, 200, { 'Content-Type': file.type || 'application/octet-stream' });
});
