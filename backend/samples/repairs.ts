/** What the repair service knows before anybody has asked for anything. All of it belongs to shop 1001. */
export const repairShopId = '1001';

export const repairShop = {
  shopName: '上海南京东路店',
  contact: '王店长',
  contactMobile: '13800010001',
  address: '上海市黄浦区南京东路 300 号 1 楼',
};

const models = [
  ['M-FRY-2', '双缸电炸炉', '康力', 'FRY-2', '康力厨房设备有限公司', 365],
  ['M-FRG-6', '六门冷柜', '北极', 'ICE-600', '北极制冷有限公司', 730],
  ['M-OVN-1', '万能蒸烤箱', undefined, 'OV-10', '康力厨房设备有限公司', 365],
  ['M-ICE-3', '方冰制冰机', '北极', 'ICE-80', '北极制冷有限公司', 0],
  ['M-POS-1', '收银一体机', '云台', 'P5', '云台科技有限公司', undefined],
] as const;

/** The models that a shop can register. */
export const libraryDevices = models.map(([fnumber, name, brand, model, provider, warranty]) => ({
  fnumber,
  name,
  brand,
  model,
  provider,
  warranty,
  category: fnumber === 'M-POS-1' ? '收银设备' : fnumber.match(/FR|IC/) ? '制冷与油炸' : '烹饪设备',
}));

/** Devices of the shop: model, serial number, days since the warranty began, and why no repair can be asked for. */
export const sampleDevices = [
  { fnumber: 'M-FRY-2', snCode: 'FRY-0001', age: 30 },
  { fnumber: 'M-FRY-2', snCode: 'FRY-0002', age: 500 },
  { fnumber: 'M-FRG-6', snCode: 'ICE-0610', age: 90 },
  { fnumber: 'M-OVN-1', snCode: 'OV-1003', age: 20 },
  { fnumber: 'M-ICE-3', snCode: 'ICE-8001', age: 40, tips: '该设备已有进行中的工单，请勿重复提交。' },
];

/** Facilities of the shop, by category. */
export const sampleFacilities = [
  { category: '水电设施', name: '后厨排水管道', fnumber: 'F-DRN-1', age: 200, warranty: 365 },
  { category: '水电设施', name: '大堂照明线路', fnumber: 'F-LGT-2', age: 900, warranty: 365 },
  { category: '门窗装修', name: '自动感应门', fnumber: 'F-DOR-1', age: 10, warranty: 180 },
];

/** -100 stands for "something else", which has to be described. */
export const repairTypes = [
  { repairTypeId: 1, repairTypeName: '不通电' },
  { repairTypeId: 2, repairTypeName: '温度异常' },
  { repairTypeId: 3, repairTypeName: '漏水漏油' },
  { repairTypeId: -100, repairTypeName: '其他故障' },
];

export const dictionaries: Record<string, [code: string, value: string][]> = {
  DEVICE_MAIN_PIC_REQUIRED: [['true', '是']],
  SHOP_ORDER_PRIORITY: [
    ['10', '低'],
    ['20', '普通'],
    ['30', '重要'],
    ['40', '紧急'],
  ],
  SHOP_ORDER_SERVICE_TYPE: [
    ['VISITING_REPAIR', '上门维修'],
    ['CONSULTATION_SERVICE', '咨询服务'],
    ['SHOP_SELF_REPAIR', '门店自修'],
  ],
};

export const orderStatuses = [
  [100, '待处理'],
  [200, '待派单'],
  [300, '待接单'],
  [400, '待预估'],
  [500, '预估审核中'],
  [600, '待上门'],
  [700, '服务中'],
  [800, '待验收'],
  [900, '待评价'],
  [1000, '已完成'],
  [1100, '已取消'],
] as const;

/** By what they explain: 1 the rejection of an estimate, 3 a cancellation, 4 of a repair, 5 of self-repair. */
export const reasons: Record<string, string[]> = {
  1: ['预估费用过高', '维修方案不合理', '不需要维修了'],
  3: ['设备已恢复正常', '信息填写有误', '重复提交'],
  4: ['故障没有修好', '产生了新的故障', '其他'],
  5: ['门店没有维修条件', '仍需要工程师上门'],
};

export const sampleContacts = [
  { shopContact: '王店长', shopContactMobile: '13800010001' },
  { shopContact: '张小美', shopContactMobile: '13800010002' },
];
