/** The service orders and bills of the repair service, and how they move on. */
import {
  libraryDevices,
  orderStatuses,
  repairShop,
  repairShopId,
  repairTypes,
  sampleContacts,
  sampleDevices,
  sampleFacilities,
} from './samples/repairs';
import { Refusal } from './service';
import { shopTime } from './shopTime';

const day = 86_400_000;
/**
 * Takes whole or broken days back from now; 0 gives the present moment.
 */
const ago = (days: number) => shopTime(Date.now() - days * day);

/** A drawn device: the photo of what has none. */
export const picture = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 160" width="160" height="160">
    <rect width="160" height="160" fill="#eef2f6"/>
    <rect y="128" width="160" height="32" fill="#d5dce4"/>
    <path d="M44 124h12v12H44zM104 124h12v12h-12z" fill="#55606d"/>
    <rect x="30" y="22" width="100" height="106" rx="8" fill="#b8c2cd"/>
    <path d="M38 22h84a8 8 0 0 1 8 8v20H30V30a8 8 0 0 1 8-8z" fill="#8793a1"/>
    <circle cx="46" cy="36" r="6" fill="#fff"/>
    <circle cx="64" cy="36" r="6" fill="#fff"/>
    <rect x="84" y="30" width="36" height="12" rx="2" fill="#7fd1a0"/>
    <rect x="40" y="68" width="80" height="50" rx="4" fill="#55606d"/>
    <path d="M48 60h64" stroke="#fff" stroke-width="5" stroke-linecap="round"/>
    <path d="M48 102h64M48 88h64" stroke="#f4c65a" stroke-width="4"/>
  </svg>`,
)}`;

export interface File {
  fileName?: string;
  url: string;
}

interface Photo extends File {
  id: number;
}

interface Change {
  createUserName: string;
  createTime: string;
  content: string;
  reason?: string;
  files?: File[];
}

export interface Asset {
  id: number;
  shopId: string;
  kind: 'DEVICE' | 'FACILITY';
  category: string;
  name: string;
  fnumber: string;
  brand?: string;
  model?: string;
  provider?: string;
  snCode?: string;
  /**
   * In days, since it is compared with the asset's age in days.
   */
  warranty?: number;
  start?: string;
  /**
   * Worked out once when the asset is added and not renewed as time passes.
   */
  inWarranty: boolean;
  tips?: string;
  /**
   * Keyed by the slot of the photo, such as deviceMainPic or deviceNamePlatePic; an empty slot is
   * undefined.
   */
  photos: Record<string, Photo | undefined>;
  changes: Change[];
}

let lastId = 100;
/**
 * One counter serves assets, photos, progress entries, bills and contacts, so their ids never
 * collide with each other. Orders count separately, from 1.
 */
export const nextId = () => ++lastId;

export const assets: Asset[] = [];

export const assetsOf = (shopId: string | undefined, kind: Asset['kind']) =>
  assets.filter((asset) => asset.shopId === shopId && asset.kind === kind);

/** Adds an asset to a shop's register. */
export const addAsset = (
  asset: Pick<Asset, 'shopId' | 'kind' | 'category' | 'name' | 'fnumber'> & Partial<Asset>,
  age = 0,
) => {
  // The given asset is spread last, so its own fields win over these defaults. Without a warranty
  // the limit is 0 days and the asset counts as out of warranty; with a warranty of 365, an age of
  // 364 is still in and 365 is out.
  const added: Asset = {
    photos: {},
    changes: [],
    id: nextId(),
    start: ago(age),
    inWarranty: age < (asset.warranty ?? 0),
    ...asset,
  };
  assets.push(added);
  return added;
};

for (const { fnumber, age, snCode, tips } of sampleDevices) {
  const model = libraryDevices.find((one) => one.fnumber === fnumber);
  // A sample whose number is not in the library has no name or category to take over, so it is
  // left out.
  if (!model) continue;
  const device = addAsset({ ...model, shopId: repairShopId, kind: 'DEVICE', snCode, tips }, age);
  device.photos.deviceNamePlatePic = { id: nextId(), fileName: '铭牌.jpg', url: picture };
}
// Runs before the facilities are added, so the first asset here is a device; if none was made,
// nothing happens.
assets[0]?.changes.push({
  createUserName: '王店长',
  createTime: ago(3),
  content: '更新设备铭牌',
  reason: '原照片不清晰',
  files: [{ fileName: '铭牌.jpg', url: picture }],
});
for (const { age, ...facility } of sampleFacilities)
  addAsset({ ...facility, shopId: repairShopId, kind: 'FACILITY' }, age);

/**
 * Falls back from the device's main photo to the facility's and then to the drawing. A name plate
 * is not used, so the sample devices may show the drawing although they have a photo.
 */
export const pictureOf = (asset: Asset) =>
  asset.photos.deviceMainPic?.url ?? asset.photos.facilityMainPic?.url ?? picture;

export interface Order {
  id: number;
  shopId: string;
  code: string;
  /**
   * The codes grow as the order moves on, and the code here compares them by size: an engineer is
   * named from 400, a receipt exists from 800, and from 1000 the order is no longer open.
   */
  status: number;
  type: number;
  /**
   * The register's own object, not a copy, so a change to the asset shows in its orders too.
   */
  asset: Asset;
  title: string;
  serviceType: string;
  priority: number;
  repairTypes: { repairTypeName: string }[];
  repairDesc?: string;
  files: File[];
  createTime: string;
  contact: { shopContact?: string; shopContactMobile?: string };
  /**
   * Newest first; new entries go in at the front.
   */
  progress: { id: number; content: string; createTime: string }[];
  /** Whether the engineer has handed in a receipt; free of charge, or with parts. */
  receipt?: 'free' | 'parts';
  rating?: { rating: number; description: string };
}

export const orders: Order[] = [];

export const statusName = (status: number) => orderStatuses.find(([code]) => code === status)?.[1] ?? '';

/**
 * Sets any status without checking that it follows from the present one; that is left to the
 * caller. The first move into 800 to 1099 settles the kind of receipt by the warranty, and later
 * moves keep it. Each move leaves a progress entry, with the status's name unless a note is given.
 */
export const moveOrder = (order: Order, status: number, note = statusName(status)) => {
  order.status = status;
  if (status >= 800 && status < 1100) order.receipt ??= order.asset.inWarranty ? 'free' : 'parts';
  order.progress.unshift({ id: nextId(), content: note, createTime: shopTime() });
};

export const addOrder = (
  order: Pick<Order, 'shopId' | 'asset' | 'serviceType' | 'priority' | 'contact'> & Partial<Order>,
) => {
  // Order ids are positions in the list plus one, so orders must not be removed or the next id
  // would repeat. The id is set after the spread so that a caller cannot replace it. Order 7 gets
  // the code SO00000007.
  const id = orders.length + 1;
  const added: Order = {
    code: `SO${String(id).padStart(8, '0')}`,
    status: 100,
    type: order.asset.kind === 'DEVICE' ? 1 : 2,
    title: order.asset.name,
    repairTypes: [],
    files: [],
    createTime: shopTime(),
    progress: [],
    ...order,
    id,
  };
  // Uses the order's own creation time, so that a sample dated days back does not seem to have
  // been submitted now.
  added.progress.unshift({ id: nextId(), content: '工单已提交', createTime: added.createTime });
  orders.push(added);
  return added;
};

// Order 1 waits for acceptance; the others stand once in each status, and a long list of finished ones follows.
const sampleStatuses = [800, ...orderStatuses.map(([code]) => code), ...Array(13).fill(1000)];
// Each order takes the next asset, starting over when they run out, and was created one day
// earlier than the order before it.
sampleStatuses.forEach((status, index) => {
  const asset = assets[index % assets.length];
  if (!asset) return;
  const order = addOrder({
    shopId: repairShopId,
    asset,
    serviceType: index === 7 ? 'SHOP_SELF_REPAIR' : 'VISITING_REPAIR',
    priority: [20, 30, 40, 10][index % 4] ?? 20,
    contact: sampleContacts[0] ?? {},
    createTime: ago(index),
    repairTypes: repairTypes.slice(0, 1 + (index % 2)),
    repairDesc: index % 3 ? '开机后没有反应，重新插电也不行。' : undefined,
    files: [{ fileName: '故障.jpg', url: picture }],
  });
  // Goes through moveOrder rather than passing the status to addOrder, so that orders from 800 on
  // also get their receipt and a progress entry.
  moveOrder(order, status);
});

export interface Bill {
  id: number;
  taskId: number;
  shopId: string;
  order: Order;
  billType: 'forecast_order' | 'shop_self_repair' | 'receipt';
  /**
   * 100 while nobody has decided, 300 once passed; any other value counts as rejected, and the
   * samples use 200 for that.
   */
  status: number;
  commitTime: string;
  /**
   * Newest first, with the engineer's submission at the end.
   */
  process: {
    operate: string;
    operateName: string;
    nodeName: string;
    userName: string;
    createdTime: string;
    reason?: string;
    remark?: string;
  }[];
}

export const billNames = {
  forecast_order: '预估单',
  shop_self_repair: '门店自修变更',
  receipt: '维修回执单',
};

const engineer = '李工';

export const bills: Bill[] = [];
/**
 * Every bill starts undecided, and a sample with another status goes through decideBill so that
 * its history holds the decision as well. A missing order is passed over, which lets the sample
 * calls name positions beyond the end of the list. The first call has to come after decideBill is
 * defined, since a const cannot be used earlier.
 */
const addBill = (order: Order | undefined, billType: Bill['billType'], status: number, days: number) => {
  if (!order) return;
  const submitted = { operate: 'SUBMIT', operateName: '提交', nodeName: '工程师', userName: engineer };
  const bill: Bill = {
    id: nextId(),
    taskId: nextId(),
    shopId: order.shopId,
    order,
    billType,
    status: 100,
    commitTime: ago(days),
    process: [{ ...submitted, createdTime: ago(days) }],
  };
  bills.push(bill);
  if (status !== 100) decideBill(bill, status, { userName: '王店长' });
};

export const decideBill = (
  bill: Bill,
  status: number,
  { userName, reason, remark }: { userName: string; reason?: string; remark?: string },
) => {
  // A bill is decided once. Without this check a second request could overturn the first decision
  // and add another entry.
  if (bill.status !== 100) throw new Refusal('该单据已审批，请勿重复操作');
  // Only the bill changes here; the order keeps its status.
  bill.status = status;
  const isPassed = status === 300;
  bill.process.unshift({
    operate: isPassed ? 'APPROVE' : 'REJECT',
    operateName: isPassed ? '通过' : '驳回',
    nodeName: '门店',
    userName,
    createdTime: shopTime(),
    reason,
    remark,
  });
};

/** The bill of an order on which nobody has decided yet. */
export const openBillOf = (order: Order) => bills.find((bill) => bill.order === order && bill.status === 100);

addBill(orders[5], 'forecast_order', 100, 0);
addBill(orders[8], 'shop_self_repair', 100, 1);
addBill(orders[4], 'forecast_order', 200, 2);
// Every fourth one is a receipt: indexes 0, 4 and 8, for the orders at positions 12, 16 and 20.
// The bills are dated 3 to 14 days back, and all are passed.
for (let index = 0; index < 12; index++)
  addBill(orders[12 + index], index % 4 ? 'forecast_order' : 'receipt', 300, index + 3);

export const contacts = sampleContacts.map((contact) => ({ id: nextId(), shopId: repairShopId, ...contact }));

/** Moves an order on as the engineer and the platform do. */
export const advanceOrder = (id: number) => {
  const order = orders.find((one) => one.id === id);
  // Takes the first listed code above the present one, so the list of statuses has to be in
  // ascending order or steps would be skipped. Nothing goes beyond 1000.
  const next = orderStatuses.find(([code]) => order && code > order.status && code <= 1000);
  // An unknown id or an order that has reached 1000 is ignored without a refusal.
  if (!order || !next || order.status >= 1000) return;
  moveOrder(order, next[0]);
  // The estimate waits for the shop from here on. If it is still undecided when a later step
  // brings the order to 600, the platform passes it below; a bill that the shop has decided is
  // left alone.
  if (order.status === 500) addBill(order, 'forecast_order', 100, 0);
  // The platform can pass an estimate, too.
  const estimate = openBillOf(order);
  if (estimate && order.status === 600) decideBill(estimate, 300, { userName: '平台' });
};

export const openOrders = () => orders.filter(({ status }) => status < 1000);

export const orderLabel = ({ id, title, status }: Order) => `${id} ${title}（${statusName(status)}）`;

export const warrantyType = ({ inWarranty }: Asset) => (inWarranty ? 'IN_WARRANTY' : 'OUT_WARRANTY');

/**
 * The part that devices and facilities have in common in a receipt.
 */
const receiptAsset = (order: Order) => ({
  warrantyType: warrantyType(order.asset),
  repairTypeDesc: order.repairTypes.map(({ repairTypeName }) => repairTypeName).join('、'),
  repairDesc: order.repairDesc,
  files: order.files,
});

/** The receipt that the engineer has handed in for an order. */
export const receiptOf = (order: Order) => {
  const { asset, receipt } = order;
  const isDevice = asset.kind === 'DEVICE';
  // An order without a receipt is treated like one with parts, so callers have to look at the
  // receipt field first.
  const isFree = receipt === 'free';
  // Exactly one of the device and facility parts is filled and the other is null. The total of 280
  // is written out by hand and has to match the billing list, 80 + 200. The id is derived from the
  // order's, so order 3 always has receipt 3000.
  return {
    id: order.id * 1000,
    code: order.code,
    orderType: order.type,
    shopOrderStatus: order.status,
    serviceType: order.serviceType,
    engineerDeviceOrderResp: isDevice
      ? {
          ...receiptAsset(order),
          deviceName: asset.name,
          deviceBrand: asset.brand,
          deviceModel: asset.model,
          deviceSnCode: asset.snCode,
        }
      : null,
    engineerFacilityOrderResp: isDevice
      ? null
      : { ...receiptAsset(order), name: asset.name, fnumber: asset.fnumber },
    repairInfo: {
      diagnosisType: isFree ? 1 : 2,
      repairTypeDesc: '加热管老化',
      diagnosisDescription: '更换加热管后恢复正常',
      photoFiles: [{ fileName: '维修后.jpg', url: picture }],
      paperOrderInfoFiles: [],
    },
    engineerBill: {
      totalCost: 280,
      totalCostDesc: '含上门费',
      engineerBillingList: [
        { costType: 1, cost: 80 },
        { costType: 3, cost: 200 },
      ],
    },
    sparePartsList: isFree
      ? []
      : [{ code: 'P1', productName: '加热管', quantity: 2, unit: '根', deviceModel: 'H-220', cost: 100 }],
  };
};

/** Who waits at the shop for an order. */
export const shopOf = ({ contact }: Order) => ({
  shopName: repairShop.shopName,
  shopAddress: repairShop.address,
  ...contact,
});

/**
 * Below 400 the result is an empty object, so spreading it adds no engineer.
 */
export const engineerOf = ({ status }: Order) =>
  status >= 400 ? { engineerName: engineer, engineerMobile: '13900000001' } : {};
