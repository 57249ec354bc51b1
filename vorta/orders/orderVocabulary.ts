export enum Status {
  PENDING_HANDLE = 100,
  PENDING_DISPATCH = 200,
  PENDING_ORDER = 300,
  PENDING_ESTIMATION = 400,
  ESTIMATING = 500,
  PENDING_ONSITE = 600,
  IN_SERVICE = 700,
  /** The engineer has handed in the receipt; the shop is to accept the work. */
  PENDING_ACCEPTANCE = 800,
  PENDING_REVIEW = 900,
  COMPLETED = 1000,
  CLOSED = 1100,
}

export enum Priority {
  Low = 10,
  Ordinary = 20,
  Important = 30,
  Emergency = 40,
}

/** The look of a priority's tag; its text comes with the order. */
export const PriorityEnum = { 10: 'info', 20: 'success', 30: 'warning', 40: 'error' } as const;

export enum OrderType {
  Device = 1,
  Facility = 2,
}

export const OrderTypeEnum: Record<number, string> = { 1: '设备维修', 2: '设施维修' };

export const Service = {
  SHOP_SELF_REPAIR: 'SHOP_SELF_REPAIR',
  CONSULTATION_SERVICE: 'CONSULTATION_SERVICE',
  VISITING_REPAIR: 'VISITING_REPAIR',
} as const;

export const ServiceEnum: Record<string, string> = {
  SHOP_SELF_REPAIR: '门店自修',
  CONSULTATION_SERVICE: '咨询服务',
  VISITING_REPAIR: '上门维修',
};

export const Warranty = {
  InWarranty: 'IN_WARRANTY',
  OutWarranty: 'OUT_WARRANTY',
  ServiceWarranty: 'SERVICE_WARRANTY',
} as const;

export const WarrantyEnum: Record<string, string> = {
  IN_WARRANTY: '保内',
  OUT_WARRANTY: '保外',
  SERVICE_WARRANTY: '服务质保',
};

export enum Diagnosis {
  Natural = 1,
  Human = 2,
  Newly = 3,
}

export const DiagnosisEnum: Record<number, string> = { 1: '设备质量问题', 2: '人为损坏', 3: '新增改造' };

export const costTypeEnum: Record<number, string> = {
  1: '上门服务费',
  2: '维修费',
  3: '配件费',
  4: '其他费',
};
