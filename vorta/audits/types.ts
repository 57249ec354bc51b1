/*
 * Describes the bills as the audit service sends them, in lists and in detail. Most fields are
 * optional, so readers must cope with gaps; types are gone at runtime and check nothing.
 */
import type { Id } from '../http/types';
import type { AuditStatus } from './auditVocabulary';

/** A bill in a list. */
export interface AuditRecord {
  /**
   * Names the bill, while `shopOrderId` names the order behind it; the two are not
   * interchangeable.
   */
  id: Id;
  billType?: string;
  billTypeName?: string;
  status?: AuditStatus;
  shopOrderId?: Id;
  shopOrderCode?: string;
  shopOrderPic?: string;
  commitTime?: string;
  shopName?: string;
  shopContact?: string;
  shopContactMobile?: string;
  shopAddress?: string;
}

export interface AuditPage {
  records?: AuditRecord[];
  /**
   * Counts from 1, as the first request does; there are more pages while it is below `pages`.
   */
  current: number;
  pages: number;
}

/** The order and the shop behind a bill. */
export interface DetailBaseInfo {
  supplierName?: string;
  shopOrderCode?: string;
  auditSubmitter?: string;
  auditSubmitterMobile?: string;
  shopOrderSubmitTime?: string;
  shopName?: string;
  shopContact?: string;
  shopContactMobile?: string;
  address?: string;
  /**
   * Compared with `OrderType.Device`; any other value is shown as a facility.
   */
  orderType?: number;
  deviceName?: string;
  brandName?: string;
  model?: string;
  sn?: string;
  fnumber?: string;
  serviceTypeName?: string;
  shopOrderRepairTypes?: { repairTypeName?: string }[];
  shopOrderRepairTypeDesc?: string;
  shopOrderFiles?: { filename?: string; url: string }[];
}

/** What the engineer found, and means to do. */
export interface DeviceDetailInfo {
  diagnosisCategory?: string;
  diagnosisDescription?: string;
  repairPlan?: string;
  totalCost?: number;
  costDetail?: string;
}

export interface OrderChangeInfo {
  changeReason?: string;
  changeRemark?: string;
}

export interface AuditDetail {
  /** The step of the approval that a decision answers. */
  taskId?: Id;
  /**
   * Goes back with `taskId` when the bill is rejected.
   */
  nodeName?: string;
  auditStatus?: AuditStatus;
  billType?: string;
  detailBaseInfo?: DetailBaseInfo;
  deviceDetailInfo?: DeviceDetailInfo;
  orderChangeInfo?: OrderChangeInfo;
}
