/*
 * Serves the whole repair API of a shop: its assets, the device library, photo uploads, repair
 * orders, bills and contacts. Each handler reads the query or body, looks up rows in arrays shared
 * with repairOrders, changes them in place and wraps the result with answer. Orders advance
 * through numeric statuses by moveOrder, and most moves are guarded by a check of the current
 * status that throws a Refusal. Deciding a bill can move its order too. Uploaded files live in a
 * map in this module, so they last only as long as the process.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import {
  type Asset,
  addAsset,
  addOrder,
  assets,
  type Bill,
  billNames,
  bills,
  contacts,
  decideBill,
  engineerOf,
  type File,
  moveOrder,
  nextId,
  type Order,
  orders,
  picture,
  pictureOf,
  receiptOf,
  shopOf,
  statusName,
  textOf,
  warrantyType,
} from '../repairOrders';
import {
  dictionaries,
  libraryDevices,
  orderStatuses,
  reasons,
  repairShop,
  repairShopId,
  repairTypes,
} from '../samples/repairs';
import { shops } from '../samples/shops';
import { body, give, originOf, query, Refusal, service } from '../service';

export const routes = service();

const root = '/vorta/api';
/**
 * Fixes the third argument of give, so that the handlers here need only pass the context and the
 * value.
 */
const answer = (c: Context, data?: unknown) => give(c, data, 'data');

/**
 * Ids are compared as numbers because those from a query string arrive as text: "12" finds row 12.
 * A missing or non-numeric id becomes NaN, which equals nothing, and ends in the same refusal as
 * an unknown one. Callers can therefore use the row without checking it.
 */
const find = <Row extends { id: number }>(rows: readonly Row[], id: unknown, name: string) => {
  const row = rows.find((one) => one.id === Number(id));
  if (!row) throw new Refusal(`${name}不存在`);
  return row;
};

/**
 * Pages count from 1. With 23 rows, page 3 of size 10 slices from 20 to 30 and returns the last 3,
 * with pages at 3. A page past the end has empty records but the true total, and no rows at all
 * give 0 pages.
 */
const page = <Row>(rows: readonly Row[], { pageNo = 1, pageSize = 10 }) => ({
  records: rows.slice((pageNo - 1) * pageSize, pageNo * pageSize),
  total: rows.length,
  current: pageNo,
  pages: Math.ceil(rows.length / pageSize),
});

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

const ofShop = (shopId: string | undefined, kind: Asset['kind']) =>
  assets.filter((asset) => asset.shopId === shopId && asset.kind === kind);

/**
 * An asset with tips cannot be reported for repair: allowReport is simply the absence of that
 * text, which is sent along so the client can show it.
 */
const rowOf = (asset: Asset) => {
  const { id, name, inWarranty, tips, fnumber, category } = asset;
  return { id, name, pic: pictureOf(asset), inWarranty, allowReport: !tips, tips, fnumber, category };
};

// Home and shop

routes.get(`${root}/shop/getHomePageData`, (c) => {
  const { shopId } = c.req.query();
  return answer(c, {
    deviceCount: ofShop(shopId, 'DEVICE').length,
    facilityCount: ofShop(shopId, 'FACILITY').length,
    shopOrderCount: orders.filter((order) => order.shopId === shopId).length,
    auditCount: bills.filter((bill) => bill.order.shopId === shopId && bill.status === 300).length,
  });
});

routes.get(`${root}/shop/getShopInfo`, (c) => {
  const { shopId } = query(c, 'shopId');
  const name = shops.find((shop) => shop.shopId === shopId)?.shopName;
  // Only the sample shop has full details; for another shop the answer is its name, or an
  // undefined name if the id is unknown.
  return answer(c, shopId === repairShopId ? repairShop : { shopName: name });
});

routes.get(`${root}/support/dict/query`, (c) =>
  answer(
    c,
    dictionaries[query(c, 'code').code]?.map(([enumCode, enumValue]) => ({ enumCode, enumValue })) ?? [],
  ),
);

routes.post(`${root}/support/reason/query`, async (c) => {
  const { typeList } = await body<{ typeList: (number | string)[] }>(c, 'typeList');
  // Ids are built as type times 100 plus the index, and reasonText below takes them apart again.
  // The two formulas must change together.
  return answer(
    c,
    typeList.flatMap((type) =>
      (reasons[type] ?? []).map((reason, index) => ({ id: Number(type) * 100 + index, reason })),
    ),
  );
});

/**
 * Id 203 gives list 2, entry 3. An unknown list or entry gives undefined rather than an error, and
 * a list can hold no more than 100 entries before its ids overlap those of the next.
 */
const reasonText = (id: unknown) => reasons[Math.floor(Number(id) / 100)]?.[Number(id) % 100];

// Devices and facilities

for (const [path, kind, member] of [
  ['device', 'DEVICE', 'devices'],
  ['facility', 'FACILITY', 'facility'],
] as const) {
  // The paths, the kind and the name of the list in the answer differ between devices and
  // facilities; the handlers are shared.
  const base = `${root}/shop/material/${path}`;
  routes.get(`${base}/category/aggregation`, (c) => {
    const rows = ofShop(c.req.query('shopId'), kind).map(rowOf);
    // A shop that has facilities also gets the category 招牌, even if it is empty. A shop without
    // facilities gets no categories at all, because a length of 0 ends the condition early. The
    // set in byCategory keeps 招牌 from appearing twice when a facility already has it.
    return answer(c, byCategory(rows, member, rows.length && kind === 'FACILITY' ? ['招牌'] : []));
  });
  routes.get(`${base}/all`, (c) => answer(c, ofShop(c.req.query('shopId'), kind).map(rowOf)));
  routes.get(`${base}/get`, (c) => {
    const asset = find(assets, query(c, 'id').id, '资产');
    // Pulls out the fields that must not go out as stored: changes and category are dropped, start
    // is sent under two other names, and the photos are spread so that each stands at the top
    // level under its own name.
    const { photos, start, changes, category, ...facts } = asset;
    return answer(c, { ...facts, pic: pictureOf(asset), activeTime: start, completeTime: start, ...photos });
  });
  routes.post(`${base}/pic`, async (c) => {
    const { deviceId, facilityId, ...photos } = await body<Record<string, unknown>>(c);
    const asset = find(assets, deviceId ?? facilityId, '资产');
    // Lists the names sent, including those whose photo is empty and so removed. A body with no
    // names clears the whole set, which the record calls 全部照片.
    const names = Object.keys(photos).length ? Object.keys(photos).join('、') : '全部照片';
    // A photo that is left out is removed.
    asset.photos = photosOf(photos);
    // Goes to the front, so the newest change is first when the records are listed.
    asset.changes.unshift({
      createUserName: c.get('user').nickName,
      createTime: textOf(Date.now()),
      content: `更新照片：${names}`,
    });
    return answer(c, true);
  });
}

/**
 * Turns a body of named photos into the stored form. Entries that are null or have no url are
 * dropped, so { front: { url: "a" }, back: null } keeps only front. A photo that has an id keeps
 * it, and a new one gets the next id. The handlers above may use this constant before its
 * declaration because they run only after the module has loaded.
 */
const photosOf = (given: Record<string, unknown>): Asset['photos'] =>
  Object.fromEntries(
    Object.entries(given).flatMap(([name, photo]) => {
      const { id, url, fileName } = (photo ?? {}) as { id?: number; url?: string; fileName?: string };
      return url ? [[name, { id: id ?? nextId(), url, fileName }]] : [];
    }),
  );

/**
 * Builds fresh rows on each call, so adding the picture leaves the library samples unchanged.
 */
const libraryRows = () => libraryDevices.map((model) => ({ ...model, pic: picture(model.name) }));

// The category 清洁设备 is listed even when no library device belongs to it; its list is then empty.
routes.get(`${root}/erp/material/device/category/aggregation`, (c) =>
  answer(c, byCategory(libraryRows(), 'devices', ['清洁设备'])),
);
routes.get(`${root}/erp/material/device/all`, (c) => answer(c, libraryRows()));
routes.get(`${root}/erp/material/device/get`, (c) => {
  const { fnumber } = query(c, 'fnumber');
  // An unknown fnumber is answered without data here, whereas binding the same number is refused.
  return answer(
    c,
    libraryRows().find((model) => model.fnumber === fnumber),
  );
});

routes.post(`${root}/shop/material/device/bind`, async (c) => {
  // Whatever the body holds besides these two fields is taken for a photo, so a new plain field
  // must be named here to stay out of the photos.
  const { fnumber, shopId, ...photos } = await body<{ fnumber: string; shopId: string }>(
    c,
    'fnumber',
    'shopId',
  );
  const model = libraryDevices.find((one) => one.fnumber === fnumber);
  if (!model) throw new Refusal('设备型号不存在');
  // Takes the first 8 characters of a random UUID, which end just before its first hyphen.
  const snCode = `SN-${randomUUID().slice(0, 8)}`;
  // The model is spread first so that the shop, kind, serial number and photos given here win over
  // fields of the same name in the library.
  const device = addAsset({ ...model, shopId, kind: 'DEVICE', snCode, photos: photosOf(photos) });
  return answer(c, device.id);
});

routes.post(`${root}/shop/material/device/unbind`, async (c) => {
  const device = find(assets, (await body<{ id: number }>(c, 'id')).id, '设备');
  // Removes the asset from the shared array in place. Order rows read the asset from the order
  // itself, not from this array.
  assets.splice(assets.indexOf(device), 1);
  return answer(c, true);
});

routes.post(`${root}/shop/material/change/record/list`, async (c) =>
  answer(c, find(assets, (await body<{ materialId: number }>(c, 'materialId')).materialId, '资产').changes),
);

routes.get(`${root}/shop/material/repair/type`, (c) => answer(c, repairTypes));

// Tells the client the warranty of an asset before an order is made; nothing is stored.
routes.get(`${root}/shop/order/verifyShopOrderCreate`, (c) =>
  answer(c, { warrantyType: warrantyType(find(assets, query(c, 'assetId').assetId, '资产')) }),
);

// Files

const files = new Map<string, { bytes: ArrayBuffer; type: string }>();

routes.post(`${root}/vorta/file/upload`, async (c) => {
  const file = (await c.req.formData()).get('file');
  // A form field can be missing or hold plain text, and both are refused, since only a file has
  // the name and bytes read below.
  if (!file || typeof file === 'string') throw new Refusal('参数异常:缺少文件');
  // The random name keeps two uploads of photo.jpg apart. Only the part after the last dot is
  // kept, so a.b.png ends in png; a name without a dot is appended whole.
  const name = `${randomUUID()}.${file.name.split('.').at(-1)}`;
  files.set(name, { bytes: await file.arrayBuffer(), type: file.type });
  // The address must match the download route below, which is registered outside the API root.
  return answer(c, `${originOf(c)}/vorta/files/${name}`);
});

routes.get('/vorta/files/:name', (c) => {
  const file = files.get(c.req.param('name'));
  if (!file) return c.notFound();
  // A file uploaded without a known type has an empty one, and the fallback makes it plain binary
  // data.
  return c.body(file.bytes, 200, { 'Content-Type': file.type || 'application/octet-stream' });
});

// Orders

const priorityName = (priority: number) =>
  dictionaries.SHOP_ORDER_PRIORITY?.find(([code]) => Number(code) === priority)?.[1];

/**
 * Shared by the list and the detail, so a field added here appears in both.
 */
const orderRow = (order: Order) => ({
  id: order.id,
  createTime: order.createTime,
  type: order.type,
  pic: pictureOf(order.asset),
  title: order.title,
  priority: order.priority,
  priorityName: priorityName(order.priority),
  status: order.status,
  statusName: statusName(order.status),
});

routes.post(`${root}/shop/order/query`, async (c) => {
  const { shopId, title = '', ...paging } = await body<{ shopId?: string; title?: string }>(c);
  // The filter makes a new array, so the sort does not disturb the stored orders. Newest come
  // first, and the higher id goes first among orders with equal times. A request without a shopId
  // is not widened to all of the user's shops.
  const rows = orders
    .filter((order) => order.shopId === shopId && order.title.includes(title))
    .sort((one, other) => other.createTime.localeCompare(one.createTime) || other.id - one.id);
  return answer(c, page(rows.map(orderRow), paging));
});

routes.get(`${root}/shop/order/get`, (c) => {
  const order = find(orders, query(c, 'id').id, '工单');
  const { asset, code, serviceType, repairTypes: types, repairDesc, files: attached, receipt } = order;
  const pic = pictureOf(asset);
  // The asset's kind decides which of device and facility is filled; the other is null. The
  // receiptId is derived, not stored: order 12 with a receipt gives 12000, the number
  // listAuditProcess later expects as bizId.
  return answer(c, {
    ...orderRow(order),
    code,
    serviceType,
    repairTypes: types,
    repairDesc,
    files: attached,
    receiptId: receipt ? order.id * 1000 : null,
    device:
      asset.kind === 'DEVICE'
        ? {
            deviceId: asset.id,
            deviceName: asset.name,
            deviceBrand: asset.brand,
            deviceModel: asset.model,
            deviceSnCode: asset.snCode,
            devicePic: pic,
            warrantyType: warrantyType(asset),
          }
        : null,
    facility:
      asset.kind === 'FACILITY'
        ? {
            facilityId: asset.id,
            name: asset.name,
            fnumber: asset.fnumber,
            pic,
            warrantyType: warrantyType(asset),
          }
        : null,
    ...shopOf(order),
    ...engineerOf(order),
  });
});

routes.get(`${root}/shop/order/progress`, (c) => answer(c, find(orders, query(c, 'id').id, '工单').progress));
routes.get(`${root}/shop/order/status`, (c) =>
  answer(
    c,
    orderStatuses.map(([code, desc]) => ({ code, desc })),
  ),
);
routes.get(`${root}/shop/order/getReceiptByShopOrderId`, (c) =>
  answer(c, receiptOf(find(orders, query(c, 'id').id, '工单'))),
);

interface NewOrder {
  shopId: string;
  deviceId?: number;
  facilityId?: number;
  serviceType: string;
  priority: string;
  repairTypes: { repairTypeName: string }[];
  repairDesc?: string;
  files: File[];
  shopContact: string;
  shopContactMobile: string;
}

for (const path of ['device', 'facility']) {
  routes.post(`${root}/shop/order/${path}/add`, async (c) => {
    const given = await body<NewOrder>(
      c,
      'shopId',
      'serviceType',
      'priority',
      'repairTypes',
      'files',
      'shopContact',
    );
    const { shopId, serviceType, priority, repairDesc, shopContact, shopContactMobile } = given;
    // The asset comes from deviceId or, if that is missing, facilityId. The priority is sent as
    // text and stored as a number, the form in which priorityName compares it.
    const order = addOrder({
      shopId,
      asset: find(assets, given.deviceId ?? given.facilityId, '资产'),
      serviceType,
      priority: Number(priority),
      repairTypes: given.repairTypes,
      repairDesc,
      files: given.files,
      contact: { shopContact, shopContactMobile },
    });
    return answer(c, order.id);
  });
}

routes.post(`${root}/shop/order/closeV1`, async (c) => {
  const { orderId, closeReasonIds } = await body<{ orderId: number; closeReasonIds: number[] }>(
    c,
    'orderId',
    'closeReasonIds',
  );
  const order = find(orders, orderId, '工单');
  // Status 600 is the last at which an order can be cancelled.
  if (order.status > 600) throw new Refusal('服务已开始，工单不能取消');
  // Each reason id is turned into its text and the texts are joined into one progress entry, so
  // ids 101 and 102 give entries 1 and 2 of list 1.
  moveOrder(order, 1100, `已取消：${closeReasonIds.map(reasonText).join('、')}`);
  return answer(c, true);
});

routes.post(`${root}/shop/order/acceptance`, async (c) => {
  const order = find(orders, (await body<{ shopOrderId: number }>(c, 'shopOrderId')).shopOrderId, '工单');
  // Only an order at 800 can be accepted or rejected. Acceptance leads to 900, where it can be
  // rated, and rejection leads back to 700.
  if (order.status !== 800) throw new Refusal('工单不在待验收状态');
  moveOrder(order, 900, '门店已验收');
  return answer(c, true);
});

routes.post(`${root}/shop/order/review`, async (c) => {
  const { id, rating, description } = await body<{ id: number; rating: number; description: string }>(
    c,
    'id',
    'rating',
  );
  const order = find(orders, id, '工单');
  if (order.status !== 900) throw new Refusal('工单不在待评价状态');
  // Stored only after the status check, so a refused request leaves an earlier rating untouched.
  order.rating = { rating, description };
  moveOrder(order, 1000, `门店已评价：${rating} 星`);
  return answer(c, true);
});

routes.post(`${root}/shop/order/reject`, async (c) => {
  const { shopOrderId, reason } = await body<{ shopOrderId: number; reason: string }>(
    c,
    'shopOrderId',
    'reason',
  );
  const order = find(orders, shopOrderId, '工单');
  if (order.status !== 800) throw new Refusal('工单不在待验收状态');
  // listAuditProcess finds rejections by this opening and takes the reason from behind the
  // full-width colon, so the text is also a data format.
  moveOrder(order, 700, `验收驳回：${reason}`);
  return answer(c, true);
});

routes.post(`${root}/engineerOrder/listAuditProcess`, async (c) => {
  const { bizId } = await body<{ bizId: number }>(c, 'bizId');
  // Reverses the receiptId of the order detail, so 12000 finds order 12. If nothing matches, the
  // optional chain below leaves the answer without data.
  const order = orders.find((one) => one.id * 1000 === bizId);
  return answer(
    c,
    order?.progress
      .filter(({ content }) => content.startsWith('验收') || content.startsWith('门店已验收'))
      .map(({ content, createTime }) => ({
        operate: content.startsWith('验收驳回') ? 'REJECT' : 'APPROVE',
        operateName: content.startsWith('验收驳回') ? '驳回' : '通过',
        nodeName: '门店验收',
        userName: '王店长',
        createdTime: createTime,
        reason: content.split('：')[1],
      })),
  );
});

routes.post(`${root}/stats/eventLog/add`, (c) => answer(c, true));

// Bills

const billRow = ({ id, billType, status, order, commitTime }: Bill) => ({
  id,
  billType,
  billTypeName: billNames[billType],
  status,
  shopOrderId: order.id,
  shopOrderCode: order.code,
  shopOrderPic: pictureOf(order.asset),
  commitTime,
  ...shopOf(order),
});

interface BillFilter {
  tab?: number;
  shopId?: string;
  status?: number[];
  queryAllType?: boolean;
}

routes.post(`${root}/audit/page`, async (c) => {
  const { tab, shopId, status, queryAllType, ...paging } = await body<BillFilter>(c);
  // Used only when no shopId is sent: the list then covers all the shops of the signed-in user.
  const mine = c.get('user').shopIds;
  // If a status list is sent, the tab has no say, and an empty list matches nothing. Otherwise tab
  // 1 shows the bills at 100 and any other value shows the rest, so a bill at 300 is hidden on tab
  // 1 and shown on tab 2. Receipts appear only with queryAllType.
  const rows = bills
    .filter(
      (bill) =>
        (shopId ? bill.order.shopId === shopId : mine.includes(bill.order.shopId)) &&
        (queryAllType || bill.billType !== 'receipt') &&
        (status?.includes(bill.status) ?? (tab === 1) === (bill.status === 100)),
    )
    .sort((one, other) => other.commitTime.localeCompare(one.commitTime));
  return answer(c, page(rows.map(billRow), paging));
});

routes.get(`${root}/audit/detail`, (c) => {
  const { taskId, status, billType, order } = find(bills, query(c, 'id').id, '单据');
  // Separates the address so that it can be sent as address without also appearing as shopAddress.
  const { shopAddress: address, ...shop } = shopOf(order);
  const { asset } = order;
  return answer(c, {
    taskId,
    nodeName: '门店',
    auditStatus: status,
    billType,
    detailBaseInfo: {
      ...shop,
      address,
      supplierName: '康力厨房设备有限公司',
      shopOrderCode: order.code,
      auditSubmitter: '李工',
      auditSubmitterMobile: '13900000001',
      shopOrderSubmitTime: order.createTime,
      orderType: order.type,
      deviceName: asset.name,
      brandName: asset.brand,
      model: asset.model,
      sn: asset.snCode,
      fnumber: asset.fnumber,
      serviceTypeName: '上门维修',
      shopOrderRepairTypes: order.repairTypes,
      shopOrderRepairTypeDesc: order.repairDesc,
      shopOrderFiles: order.files.map(({ fileName, url }) => ({ filename: fileName, url })),
    },
    deviceDetailInfo: {
      diagnosisCategory: '加热系统',
      diagnosisDescription: '加热管老化，升温过慢',
      repairPlan: '更换加热管',
      totalCost: 280,
      costDetail: '配件 200 元，上门 80 元',
    },
    orderChangeInfo: { changeReason: '门店可自行更换滤网', changeRemark: '已电话指导' },
  });
});

routes.get(`${root}/audit/auditProcess`, (c) =>
  answer(c, find(bills, query(c, 'auditId').auditId, '单据').process),
);

routes.post(`${root}/audit/pass`, async (c) => {
  const { id } = await body<{ id: number; taskId: number }>(c, 'id', 'taskId');
  const bill = find(bills, id, '单据');
  decideBill(bill, 300, { userName: c.get('user').nickName });
  // Only a forecast_order bill moves its order on, and only from 500 to 600. The status check
  // keeps a later decision from pulling an order back that has gone further.
  if (bill.billType === 'forecast_order' && bill.order.status === 500) moveOrder(bill.order, 600);
  return answer(c, true);
});

routes.post(`${root}/audit/reject`, async (c) => {
  const { id, reasonId, remark } = await body<{ id: number; reasonId: number; remark?: string }>(
    c,
    'id',
    'reasonId',
  );
  // The reason is stored as text, looked up from its id, so the bill needs no later lookup to show
  // it.
  decideBill(find(bills, id, '单据'), 200, {
    userName: c.get('user').nickName,
    reason: reasonText(reasonId),
    remark,
  });
  return answer(c, true);
});

// Contacts

interface ContactBody {
  id: number;
  shopId: string;
  shopContact: string;
  shopContactMobile: string;
}

routes.post(`${root}/shop/contact/page`, async (c) => {
  const { shopId, ...paging } = await body<{ shopId?: string }>(c);
  return answer(
    c,
    page(
      contacts.filter((contact) => contact.shopId === shopId),
      paging,
    ),
  );
});

routes.post(`${root}/shop/contact/add`, async (c) => {
  const { shopId, shopContact, shopContactMobile } = await body<ContactBody>(
    c,
    'shopId',
    'shopContact',
    'shopContactMobile',
  );
  contacts.push({ id: nextId(), shopId, shopContact, shopContactMobile });
  return answer(c, true);
});

routes.post(`${root}/shop/contact/update`, async (c) => {
  const { id, shopContact, shopContactMobile } = await body<ContactBody>(c, 'id', 'shopContact');
  // Changes the stored object in place and leaves its id and shop alone, so a contact cannot be
  // moved to another shop this way.
  Object.assign(find(contacts, id, '联系人'), { shopContact, shopContactMobile });
  return answer(c, true);
});

routes.post(`${root}/shop/contact/delete`, async (c) => {
  const contact = find(contacts, (await body<ContactBody>(c, 'id')).id, '联系人');
  // The row came from this same array, so indexOf finds it and the splice removes exactly that
  // one.
  contacts.splice(contacts.indexOf(contact), 1);
  return answer(c, true);
});
