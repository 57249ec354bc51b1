import type { Id, RepairFile } from '../http/types';
import type { Priority, Status } from './orderVocabulary';

export interface ShopOrderRow {
  id: Id;
  createTime?: string;
  type?: number;
  pic?: string;
  title?: string;
  priority?: Priority;
  priorityName?: string;
  status?: Status;
  statusName?: string;
}

export interface OrderPage {
  records?: ShopOrderRow[];
  /** Of all orders that match the filter. */
  total?: number;
}

export interface ShopOrder {
  id: Id;
  /** The number under which people speak of the order. */
  code?: string;
  type?: number;
  serviceType?: string;
  status?: Status;
  priority?: Priority;
  priorityName?: string;
  device?: {
    deviceId?: Id;
    deviceName?: string;
    deviceBrand?: string;
    deviceModel?: string;
    deviceSnCode?: string;
    devicePic?: string;
    warrantyType?: string;
  };
  facility?: {
    facilityId?: Id;
    name?: string;
    fnumber?: string;
    pic?: string;
    warrantyType?: string;
  };
  repairTypes?: { repairTypeName?: string }[];
  repairDesc?: string;
  files?: RepairFile[];
  createTime?: string;
  /** There once the engineer has handed in the receipt. */
  receiptId?: Id;
  engineerName?: string;
  engineerMobile?: string;
  shopName?: string;
  shopContact?: string;
  shopContactMobile?: string;
  shopAddress?: string;
}

interface ReceiptAsset {
  warrantyType?: string;
  repairTypeDesc?: string;
  repairDesc?: string;
  files?: RepairFile[];
}

export interface SparePart {
  code?: string;
  productName?: string;
  quantity?: number;
  unit?: string;
  deviceModel?: string;
  /** For one piece, in yuan. */
  cost?: number;
}

/** What the engineer did, and what it costs. */
export interface OrderReceipt {
  /** The receipt's own id, by which its approvals are found. */
  id?: Id;
  code?: string;
  orderType?: number;
  shopOrderStatus?: Status;
  serviceType?: string;
  engineerDeviceOrderResp?: ReceiptAsset & {
    deviceName?: string;
    deviceBrand?: string;
    deviceModel?: string;
    deviceSnCode?: string;
  };
  engineerFacilityOrderResp?: ReceiptAsset & { name?: string; fnumber?: string };
  repairInfo?: {
    diagnosisType?: number;
    repairTypeDesc?: string;
    diagnosisDescription?: string;
    photoFiles?: RepairFile[];
    paperOrderInfoFiles?: RepairFile[];
  };
  engineerBill?: {
    totalCost?: number;
    totalCostDesc?: string;
    engineerBillingList?: { costType: number; cost?: number }[];
  };
  sparePartsList?: SparePart[];
}

export interface OrderProgressItem {
  id: Id;
  content?: string;
  createTime?: string;
}

export interface OrderReason {
  id: Id;
  reason: string;
}

/** A step of an approval. */
export interface AuditProcessNode {
  operate?: 'APPROVE' | 'REJECT' | (string & {});
  operateName?: string;
  nodeName?: string;
  userName?: string;
  createdTime?: string;
  remark?: string;
  /** Of a rejection. */
  reason?: string;
  auditNodeFiles?: RepairFile[];
}
