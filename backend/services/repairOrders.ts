/** Repairs from the request to the rating. */
import { answer, find, own, page, reasonText, root } from '../repairAnswers';
import {
  addOrder,
  assetsOf,
  decideBill,
  engineerOf,
  type File,
  moveOrder,
  type Order,
  openBillOf,
  orders,
  pictureOf,
  receiptOf,
  shopOf,
  statusName,
  warrantyType,
} from '../repairOrders';
import { dictionaries, orderStatuses } from '../samples/repairs';
import { body, query, Refusal, service } from '../service';

export const routes = service();

/**
 * Dictionary codes are compared as numbers because an order holds its priority as a number. A
 * priority without an entry, or a missing dictionary, gives undefined and no error.
 */
const priorityName = (priority: number) =>
  dictionaries.SHOP_ORDER_PRIORITY?.find(([code]) => Number(code) === priority)?.[1];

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
  // Only an exact shopId matches, so a request without one does not widen to the caller's other
  // shops. The default empty title is contained in every title and so filters nothing. Orders made
  // at the same time fall back to the higher id first, which keeps pages stable.
  const rows = own(c, orders)
    .filter((order) => order.shopId === shopId && order.title.includes(title))
    .sort((one, other) => other.createTime.localeCompare(one.createTime) || other.id - one.id);
  return answer(c, page(rows.map(orderRow), paging));
});

// Starts from the same fields as a list row and adds the details. Exactly one of device and
// facility is filled, by the asset's kind, and the other is null. The receiptId is the order id
// times 1000, so order 7 with a receipt gives 7000; without a receipt it is null.
routes.get(`${root}/shop/order/get`, (c) => {
  const order = find(c, orders, query(c, 'id').id, '工单');
  const { asset, code, serviceType, repairTypes: types, repairDesc, files: attached, receipt } = order;
  const pic = pictureOf(asset);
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

routes.get(`${root}/shop/order/progress`, (c) =>
  answer(c, find(c, orders, query(c, 'id').id, '工单').progress),
);
routes.get(`${root}/shop/order/status`, (c) =>
  answer(
    c,
    orderStatuses.map(([code, desc]) => ({ code, desc })),
  ),
);
routes.get(`${root}/shop/order/getReceiptByShopOrderId`, (c) =>
  answer(c, receiptOf(find(c, orders, query(c, 'id').id, '工单'))),
);

interface NewOrder {
  shopId: string;
  deviceId?: number;
  facilityId?: number;
  serviceType: string;
  /**
   * Arrives as text and is turned into a number before the order is stored, which priorityName
   * relies on.
   */
  priority: string;
  repairTypes: { repairTypeName: string }[];
  repairDesc?: string;
  files: File[];
  shopContact: string;
  shopContactMobile: string;
}

// Registers one route for each kind of asset. The kind also limits which assets the new order may
// name.
for (const [path, kind] of [
  ['device', 'DEVICE'],
  ['facility', 'FACILITY'],
] as const) {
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
    // The asset is looked up only among those of the given shop and kind, so a facility's id sent
    // to the device route, or an asset of another shop, is refused as not found. A deviceId wins
    // when both ids are sent.
    const order = addOrder({
      shopId,
      asset: find(c, assetsOf(shopId, kind), given.deviceId ?? given.facilityId, '资产'),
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
  const order = find(c, orders, orderId, '工单');
  // This check has to come before the next one: 1100 is also above 600, so a cancelled order would
  // otherwise be told that service has begun. Status 600 itself can still be cancelled.
  if (order.status === 1100) throw new Refusal('工单已取消');
  if (order.status > 600) throw new Refusal('服务已开始，工单不能取消');
  const reason = closeReasonIds.map(reasonText).join('、');
  moveOrder(order, 1100, `已取消：${reason}`);
  // A bill still open when its order is cancelled is rejected with the same reasons, so it does
  // not go on waiting for a decision. An order without an open bill skips this.
  const bill = openBillOf(order);
  if (bill) decideBill(bill, 200, { userName: c.get('user').nickName, reason });
  return answer(c, true);
});

routes.post(`${root}/shop/order/acceptance`, async (c) => {
  const order = find(c, orders, (await body<{ shopOrderId: number }>(c, 'shopOrderId')).shopOrderId, '工单');
  // Acceptance and its rejection both start from 800: the first leads to 900, the second back to
  // 700.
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
  const order = find(c, orders, id, '工单');
  // A rating is taken only at 900, and the move to 1000 that follows keeps a second one from
  // replacing it.
  if (order.status !== 900) throw new Refusal('工单不在待评价状态');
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
  const order = find(c, orders, shopOrderId, '工单');
  if (order.status !== 800) throw new Refusal('工单不在待验收状态');
  // The text before the colon is more than wording: listAuditProcess recognises a rejection by
  // this prefix and reads the reason after the colon. Change both together.
  moveOrder(order, 700, `验收驳回：${reason}`);
  return answer(c, true);
});

routes.post(`${root}/engineerOrder/listAuditProcess`, async (c) => {
  const { bizId } = await body<{ bizId: number }>(c, 'bizId');
  // Undoes the receiptId of the order detail: 7000 finds order 7. The comparison is strict, so the
  // id must arrive as a number.
  const order = own(c, orders).find((one) => one.id * 1000 === bizId);
  // Rebuilds the acceptance history from the progress texts. An entry such as 验收驳回：漏水 becomes
  // REJECT with the reason 漏水, while 门店已验收 becomes APPROVE with an undefined reason, as it has no
  // colon. If no order matches, the answer has no data.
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
