/** Estimates and receipts, on which a shop decides. */
import { answer, find, own, page, reasonText, root } from '../repairAnswers';
import { type Bill, billNames, bills, decideBill, moveOrder, pictureOf, shopOf } from '../repairOrders';
import { body, query, service } from '../service';

/**
 * Both decisions below work in the same order: find the bill, record the verdict on it with
 * decideBill, then move its order if that order stands at 500. Status 300 marks a bill passed and
 * 200 a bill rejected.
 */
export const routes = service();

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
  // A status list, when sent, decides alone: [200, 300] keeps rejected and passed bills whatever
  // the tab, and an empty list keeps none. Without it, tab 1 keeps the bills at 100, and another
  // tab, or no tab, keeps those that are not at 100. Receipts stay out unless queryAllType is set.
  // The filter yields a new array, so sorting it, newest first, does not reorder the stored bills.
  const rows = own(c, bills)
    .filter(
      (bill) =>
        (!shopId || bill.shopId === shopId) &&
        (queryAllType || bill.billType !== 'receipt') &&
        (status?.includes(bill.status) ?? (tab === 1) === (bill.status === 100)),
    )
    .sort((one, other) => other.commitTime.localeCompare(one.commitTime));
  return answer(c, page(rows.map(billRow), paging));
});

routes.get(`${root}/audit/detail`, (c) => {
  const { taskId, status, billType, order } = find(c, bills, query(c, 'id').id, '单据');
  // Takes shopAddress out of the spread, so the answer carries it as address alone and not under
  // both names.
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
  answer(c, find(c, bills, query(c, 'auditId').auditId, '单据').process),
);

routes.post(`${root}/audit/pass`, async (c) => {
  const { id } = await body<{ id: number; taskId: number }>(c, 'id', 'taskId');
  const bill = find(c, bills, id, '单据');
  decideBill(bill, 300, { userName: c.get('user').nickName });
  // Passing a forecast_order bill lets its order go on from 500 to 600. An order at another status
  // stays where it is, and so does the order of a bill of another type.
  if (bill.billType === 'forecast_order' && bill.order.status === 500) moveOrder(bill.order, 600);
  return answer(c, true);
});

routes.post(`${root}/audit/reject`, async (c) => {
  const { id, reasonId, remark } = await body<{ id: number; reasonId: number; remark?: string }>(
    c,
    'id',
    'reasonId',
  );
  // The bill is held in a variable because its order is needed again after the decision.
  const bill = find(c, bills, id, '单据');
  decideBill(bill, 200, { userName: c.get('user').nickName, reason: reasonText(reasonId), remark });
  // The engineer makes another estimate.
  if (bill.order.status === 500) moveOrder(bill.order, 400);
  return answer(c, true);
});
